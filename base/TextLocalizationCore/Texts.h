/*
 * Gives the game's texts names that the compiler checks, each standing for the id under which
 * TextLocalization keeps the text. The constants hold ids and no words, so a text is looked up
 * when its value is asked for, in the language of that moment. Nested structs group the names, and
 * the lists at the end gather some of the constants for a random draw or a search by enumerator.
 * Those lists are built from the constants and have to follow them. The arrays carry a cursor that
 * the whole program shares, while the constants and dictionaries stay as they are.
 */
#pragma once

#include "base/GameKinds.h"
#include "base/TextLocalizationCore/TextArray.h"
#include "base/TextLocalizationCore/TextDictionary.h"

// clang-format off
namespace Ambrell::Localization
{

// All texts of the game by their names. This file is written by ./texts.
//
//     label.SetValue(Texts::Buttons::Claim);
struct Texts
{
    // The ids have to equal those of the entries in the asset. One that matches no entry still
    // compiles; asking for its text then logs a warning and gives an empty string. Negative ids
    // are as good as positive ones, but 0 is taken, since it marks the empty reference. The 21
    // constants from here to TicketsCutting are the ones that Task and TaskDictionary list, in the
    // same order.
    static constexpr TextReference SuitcasePacking{1474766167};
    static constexpr TextReference Wrapping{-536128242};
    static constexpr TextReference PassportControl{-1674885541};
    static constexpr TextReference WeightSuitcases{147186845};
    static constexpr TextReference DutyFree{1903098891};
    static constexpr TextReference FindPair{-407868132};
    static constexpr TextReference Runner{1991137240};
    static constexpr TextReference FillBus{1316443942};
    static constexpr TextReference SeatingPeople{-618417178};
    static constexpr TextReference FoodDiscovery{-995469674};
    static constexpr TextReference Dialog{-1891244603};
    static constexpr TextReference BaggageSorting{1782205899};
    static constexpr TextReference FindDifferences{-699025230};
    static constexpr TextReference PassportStamp{-614262291};
    static constexpr TextReference BoardingThePlane{-1683696579};
    static constexpr TextReference MovingAroundSalon{-855386932};
    static constexpr TextReference HumanXRay{1857743205};
    static constexpr TextReference StencilDrawing{-686620466};
    static constexpr TextReference LayingPath3D{453300143};
    static constexpr TextReference DutyRace{1425630176};
    static constexpr TextReference TicketsCutting{-1250585670};
    static constexpr TextReference Goal{-352320418};
    static constexpr TextReference Level{804113525};
    static constexpr TextReference VIP{1765935986};
    static constexpr TextReference TapToPlay{1645918569};
    static constexpr TextReference Spin{1684286304};
    static constexpr TextReference NoThankYou{433858230};
    static constexpr TextReference SpecialOfferText{-1262396014};
    static constexpr TextReference MissionCompleted{-1871171389};
    static constexpr TextReference Completed{1746991007};
    static constexpr TextReference Settings{-1039419625};
    static constexpr TextReference Haptic{-199181596};
    static constexpr TextReference ShareText{-920184303};
    static constexpr TextReference Subscribe{473102539};
    static constexpr TextReference VipPerson{2129437064};
    // The eight names from here to Grendox make up CharactersName and CharactersNameDictionary.
    // Declaring another constant beside them doesn't add it to either: it can be drawn or found
    // only once it is entered there too. VipPerson, just above, is in neither.
    static constexpr TextReference Lady{-1224545415};
    static constexpr TextReference Dastrel{682905577};
    static constexpr TextReference Rock{1861814391};
    static constexpr TextReference Zumbric{1719158340};
    static constexpr TextReference Velmor{694644989};
    static constexpr TextReference African{729287161};
    static constexpr TextReference Korean{-15390873};
    static constexpr TextReference Grendox{744583800};
    static constexpr TextReference Musicians{-15060472};
    static constexpr TextReference Travelers{1848662673};
    static constexpr TextReference ArmyMen{-1687928906};
    static constexpr TextReference Politicians{1199012209};
    static constexpr TextReference GameName{-228931877};

    // A nested struct gives its names a scope of their own: Title is 249037402 here and
    // -1283279306 in LikeTheGame, two separate texts. Data refers to a grouped text by a key with
    // the group before a slash, so Buttons::Claim is spelled Buttons/Claim there.
    struct InternetPopup
    {
        static constexpr TextReference Title{249037402};
        static constexpr TextReference Message{-2010874730};
    }; // InternetPopup

    struct LikeTheGame
    {
        static constexpr TextReference Title{-1283279306};
    }; // LikeTheGame

    // A constant can be passed where a const std::string& is wanted, because TextReference
    // converts itself by calling Value(). That fixes the words of the moment: a string copied from
    // Buttons::Next keeps the old language after a change, whereas a stored TextReference gives
    // the new words the next time it is asked.
    struct Buttons
    {
        static constexpr TextReference Yes{-320067293};
        static constexpr TextReference No{151286386};
        static constexpr TextReference Ok{2147453181};
        static constexpr TextReference Upgrade{-1673143302};
        static constexpr TextReference Retry{223169706};
        static constexpr TextReference Next{-1055112774};
        static constexpr TextReference GetIt{-383994041};
        static constexpr TextReference UnlockFree{-513145975};
        static constexpr TextReference Done{1202966131};
        static constexpr TextReference Visa{905295549};
        static constexpr TextReference Reject{-1832353818};
        static constexpr TextReference Approve{-874801797};
        static constexpr TextReference Claim{-716046302};
        static constexpr TextReference TapToContinue{1814625288};
        static constexpr TextReference Take{36514047};
    }; // Buttons

    struct AirplaneSeatUpgradePopup
    {
        static constexpr TextReference Title{1990556585};
    }; // AirplaneSeatUpgradePopup

    struct ChancePopup
    {
        static constexpr TextReference TopText{-59062184};
    }; // ChancePopup

    // These four are in none of the arrays below. Code that wants to draw one at random needs a
    // TextArray of its own and has to keep it between draws, since a new array starts a new round
    // and may bring the same text again.
    struct VictoryPopup
    {
        static constexpr TextReference Perfect{1221357143};
        static constexpr TextReference Awesome{1217968175};
        static constexpr TextReference GoosJob{264131877};
        static constexpr TextReference Fantastic{-908724288};
    }; // VictoryPopup

    struct Ads
    {
        static constexpr TextReference NotAvailable{1843782320};
        static constexpr TextReference Title{-669110787};
    }; // Ads

    // PassportControl above is a single text, while this struct is a scope for others, so the two
    // names can't stand in for each other. The same goes for DutyRace, WeightSuitcases, DutyFree,
    // SeatingPeople, Dialog, Runner and FillBus and the structs that add Scene to those names.
    struct PassportControlScene
    {
        static constexpr TextReference PassengerInfo{-1948978951};
        static constexpr TextReference NameText{1573828406};
        static constexpr TextReference OtherText{-2123300385};
        static constexpr TextReference CorrectStamp{1967311157};
        static constexpr TextReference InCorrectStamp{1758756355};
    }; // PassportControlScene

    struct DutyRaceScene
    {
        static constexpr TextReference SaleText{-742132887};
    }; // DutyRaceScene

    // Value() hands a text out just as it is stored, with a {0} still in it if it has one. Values
    // go in through the overload of TextLocalization::GetTranslations that takes an id, a language
    // and parameters. For a text "{0} kg" and the value "12" it gives "12 kg"; a value that isn't
    // passed leaves an empty place.
    struct WeightSuitcasesScene
    {
        static constexpr TextReference Kg{-1473987690};
    }; // WeightSuitcasesScene

    struct DutyFreeScene
    {
        static constexpr TextReference Select{-1419431732};
        static constexpr TextReference Combo{2094472190};
        static constexpr TextReference Great{-1183309339};
    }; // DutyFreeScene

    struct CardSpecialOffer
    {
        static constexpr TextReference Title{101111858};
    }; // CardSpecialOffer

    struct SeatingPeopleScene
    {
        static constexpr TextReference PostName{841052886};
        static constexpr TextReference HashTag{-386072732};
    }; // SeatingPeopleScene

    // Replicas and answers are tied together by their names alone; no type records which belongs
    // to which. FirstReplica and SecondReplica have an Answer1 and an Answer2, but LastReplica has
    // just an Answer1, so code that handles the three alike can't count on a second answer.
    struct DialogScene
    {
        static constexpr TextReference FirstReplica{1554519024};
        static constexpr TextReference Answer1FirstReplica{-1714639257};
        static constexpr TextReference Answer2FirstReplica{14983493};
        static constexpr TextReference AngryReplica{-280026777};
        static constexpr TextReference SecondReplica{-1656162542};
        static constexpr TextReference Answer1SecondReplica{67153710};
        static constexpr TextReference Answer2SecondReplica{1618415066};
        static constexpr TextReference LastReplica{-314175319};
        static constexpr TextReference Answer1LastReplica{-355657404};
        static constexpr TextReference StatusText{395622106};
        static constexpr TextReference PutAway{1092774485};
    }; // DialogScene

    // The names have no numbers, unlike those from ChatCat on, so they don't tell a sequence. The
    // order of declaration has no effect at run time either: constants can't be walked through,
    // and code that shows several of them has to list them itself.
    struct ChatSoup
    {
        static constexpr TextReference Waiting{-579222417};
        static constexpr TextReference Clapped{-176867647};
        static constexpr TextReference Spoon{591174505};
        static constexpr TextReference Stranger{1787107257};
        static constexpr TextReference Magnet{1203876003};
        static constexpr TextReference HowMuch{-625578824};
        static constexpr TextReference TwoBowls{-124520372};
        static constexpr TextReference Starter{-1156327319};
        static constexpr TextReference PlaneFood{-113171551};
        static constexpr TextReference Anything{-73383080};
        static constexpr TextReference TinySpoon{1988695790};
        static constexpr TextReference Week{191319625};
        static constexpr TextReference Dig{1440458151};
        static constexpr TextReference ThePilot{1299566060};
        static constexpr TextReference Thin{193095126};
        static constexpr TextReference Water{-1380903104};
        static constexpr TextReference Table{-1197070872};
    }; // ChatSoup

    // Next is -163852215 here and -1055112774 in Buttons. Both have the same type, so naming the
    // wrong struct compiles and, as long as both ids are known, shows the other text without a
    // warning.
    struct ChatTulips
    {
        static constexpr TextReference Here{996288258};
        static constexpr TextReference Wave{699258493};
        static constexpr TextReference Waving{1259459813};
        static constexpr TextReference Hugged{1085272726};
        static constexpr TextReference Palm{1065014149};
        static constexpr TextReference Moose{-1695848301};
        static constexpr TextReference HowMany{-1480630251};
        static constexpr TextReference Two{-1968232565};
        static constexpr TextReference WhoNeeds{-418421342};
        static constexpr TextReference Plan{1837590783};
        static constexpr TextReference Stay{-636839104};
        static constexpr TextReference Taxi{843144210};
        static constexpr TextReference ThatWasYou{-1327023197};
        static constexpr TextReference WavingAgain{-1266721675};
        static constexpr TextReference Bus{-1005298765};
        static constexpr TextReference Flight{1081327525};
        static constexpr TextReference MeetMe{-1611512054};
        static constexpr TextReference Moving{361040875};
        static constexpr TextReference Guess{-789352212};
        static constexpr TextReference Cleaner{-1213972265};
        static constexpr TextReference Grandpa{-2113125237};
        static constexpr TextReference Lift{431377297};
        static constexpr TextReference Driving{-217354819};
        static constexpr TextReference Next{-163852215};
        static constexpr TextReference Other{-1941616871};
        static constexpr TextReference Keep{56062953};
        static constexpr TextReference Huff{1140791346};
    }; // ChatTulips

    // The names follow a scheme. Numbers run from 1 to 4, each with an Ask, and a Kind, Absurd or
    // Cheeky has an After with the same number: Kind1 goes with AfterKind1. Absurd1 doesn't exist
    // here, though Absurd2 to Absurd4 do. Since the compiler resolves the names, code written for
    // a full set fails to build at the gap instead of showing an empty text.
    struct ChatCat
    {
        static constexpr TextReference Ask1{658693203};
        static constexpr TextReference Kind1{2031260122};
        static constexpr TextReference AfterKind1{1066830713};
        static constexpr TextReference Cheeky1{1278025584};
        static constexpr TextReference AfterCheeky1{955095545};
        static constexpr TextReference Ask2{-574523107};
        static constexpr TextReference Kind2{-1081044030};
        static constexpr TextReference AfterKind2{313204567};
        static constexpr TextReference Absurd2{780683585};
        static constexpr TextReference AfterAbsurd2{1211545194};
        static constexpr TextReference Cheeky2{899680650};
        static constexpr TextReference AfterCheeky2{973841504};
        static constexpr TextReference Ask3{-110515975};
        static constexpr TextReference Kind3{20741117};
        static constexpr TextReference AfterKind3{-965916344};
        static constexpr TextReference Absurd3{-1181384748};
        static constexpr TextReference AfterAbsurd3{-989435847};
        static constexpr TextReference Cheeky3{24700744};
        static constexpr TextReference AfterCheeky3{-1233013383};
        // At the last number Kind and Absurd have more than one After: AfterKind4 is joined by
        // AfterKind4b and ByeKind4, and Absurd likewise. Cheeky4 has AfterCheeky4 alone. The other
        // chats on this scheme do the same at their own last number.
        static constexpr TextReference Ask4{-1692538504};
        static constexpr TextReference Kind4{-1045003947};
        static constexpr TextReference AfterKind4{667401875};
        static constexpr TextReference AfterKind4b{-1448088959};
        static constexpr TextReference ByeKind4{-1945862607};
        static constexpr TextReference Absurd4{-1193361273};
        static constexpr TextReference AfterAbsurd4{-488722291};
        static constexpr TextReference AfterAbsurd4b{-530698270};
        static constexpr TextReference ByeAbsurd4{2034333891};
        static constexpr TextReference Cheeky4{-294959387};
        static constexpr TextReference AfterCheeky4{-604832256};
        // Belongs to no number. The six chats on this scheme have one each, with an id of its own.
        static constexpr TextReference Blocked{-297252774};
    }; // ChatCat

    // Two numbers have a choice less: 1 is without Absurd and 2 without Cheeky. ChatCat shares the
    // first gap but has a Cheeky2, so a template that takes either struct could not use that name.
    struct ChatPie
    {
        static constexpr TextReference Ask1{1154936685};
        static constexpr TextReference Kind1{144269350};
        static constexpr TextReference AfterKind1{-1105027863};
        static constexpr TextReference Cheeky1{-847568590};
        static constexpr TextReference AfterCheeky1{747656217};
        static constexpr TextReference Ask2{1141699844};
        static constexpr TextReference Kind2{2089614219};
        static constexpr TextReference AfterKind2{1993476227};
        static constexpr TextReference Absurd2{342510592};
        static constexpr TextReference AfterAbsurd2{747038369};
        static constexpr TextReference Ask3{-2097980987};
        static constexpr TextReference Kind3{1159812358};
        static constexpr TextReference AfterKind3{-5389973};
        static constexpr TextReference Absurd3{1397584038};
        static constexpr TextReference AfterAbsurd3{253345132};
        static constexpr TextReference Cheeky3{1332749282};
        static constexpr TextReference AfterCheeky3{-781390803};
        static constexpr TextReference Ask4{1976829251};
        static constexpr TextReference Kind4{-1615402377};
        static constexpr TextReference AfterKind4{-902563772};
        static constexpr TextReference AfterKind4b{-1777819992};
        static constexpr TextReference ByeKind4{-970889367};
        static constexpr TextReference Absurd4{-1329304891};
        static constexpr TextReference AfterAbsurd4{1164887512};
        static constexpr TextReference AfterAbsurd4b{768862443};
        static constexpr TextReference ByeAbsurd4{460021525};
        static constexpr TextReference Cheeky4{-214329258};
        static constexpr TextReference AfterCheeky4{-716075462};
        static constexpr TextReference Blocked{878908703};
    }; // ChatPie

    // Runs to 5 and has a second opening text, Ask1b, which ChatCat and ChatPie lack. Kind, Absurd
    // and Cheeky exist for each number from 1 to 5. The names with b and Bye move along with the
    // last number, so ChatCat's AfterKind4b corresponds to AfterKind5b here.
    struct ChatPilot
    {
        static constexpr TextReference Ask1{1023539294};
        static constexpr TextReference Ask1b{281418832};
        static constexpr TextReference Kind1{-1478911699};
        static constexpr TextReference AfterKind1{848418203};
        static constexpr TextReference Absurd1{-1925334791};
        static constexpr TextReference AfterAbsurd1{-1859390419};
        static constexpr TextReference Cheeky1{710722141};
        static constexpr TextReference AfterCheeky1{636874120};
        static constexpr TextReference Ask2{-1547107627};
        static constexpr TextReference Kind2{876170940};
        static constexpr TextReference AfterKind2{-857467308};
        static constexpr TextReference Absurd2{-309874037};
        static constexpr TextReference AfterAbsurd2{-1323832504};
        static constexpr TextReference Cheeky2{2010946576};
        static constexpr TextReference AfterCheeky2{-175721713};
        static constexpr TextReference Ask3{-857558510};
        static constexpr TextReference Kind3{934525198};
        static constexpr TextReference AfterKind3{-2089283953};
        static constexpr TextReference Absurd3{-1120532918};
        static constexpr TextReference AfterAbsurd3{557421077};
        static constexpr TextReference Cheeky3{499446068};
        static constexpr TextReference AfterCheeky3{1318618130};
        static constexpr TextReference Ask4{-1887208782};
        static constexpr TextReference Kind4{769243691};
        static constexpr TextReference AfterKind4{-1153539145};
        static constexpr TextReference Absurd4{381509174};
        static constexpr TextReference AfterAbsurd4{-42168427};
        static constexpr TextReference Cheeky4{-918784983};
        static constexpr TextReference AfterCheeky4{1839819166};
        static constexpr TextReference Ask5{-1940453719};
        static constexpr TextReference Kind5{914463967};
        static constexpr TextReference AfterKind5{-1298310756};
        static constexpr TextReference AfterKind5b{-1496382977};
        static constexpr TextReference ByeKind5{-864578127};
        static constexpr TextReference Absurd5{1462037565};
        static constexpr TextReference AfterAbsurd5{1735520320};
        static constexpr TextReference AfterAbsurd5b{215206700};
        static constexpr TextReference ByeAbsurd5{1649366329};
        static constexpr TextReference Cheeky5{-174516977};
        static constexpr TextReference AfterCheeky5{-1281279481};
        static constexpr TextReference Blocked{1744286495};
    }; // ChatPilot

    // Declares the same 41 names as ChatPilot with ids of its own, so a template could take either
    // struct. That holds as long as a name is added to or removed from both.
    struct ChatSuitcase
    {
        static constexpr TextReference Ask1{-460644682};
        static constexpr TextReference Ask1b{-1643492376};
        static constexpr TextReference Kind1{-1605035443};
        static constexpr TextReference AfterKind1{1685002128};
        static constexpr TextReference Absurd1{-464401746};
        static constexpr TextReference AfterAbsurd1{-619970246};
        static constexpr TextReference Cheeky1{-147393728};
        static constexpr TextReference AfterCheeky1{-1914162561};
        static constexpr TextReference Ask2{31120387};
        static constexpr TextReference Kind2{2058411869};
        static constexpr TextReference AfterKind2{-1928685372};
        static constexpr TextReference Absurd2{1973465212};
        static constexpr TextReference AfterAbsurd2{1635707475};
        static constexpr TextReference Cheeky2{471206862};
        static constexpr TextReference AfterCheeky2{1415072042};
        static constexpr TextReference Ask3{59515085};
        static constexpr TextReference Kind3{1251836816};
        static constexpr TextReference AfterKind3{-1240792673};
        static constexpr TextReference Absurd3{-1344258508};
        static constexpr TextReference AfterAbsurd3{-566424908};
        static constexpr TextReference Cheeky3{275722187};
        static constexpr TextReference AfterCheeky3{1807275301};
        static constexpr TextReference Ask4{425271301};
        static constexpr TextReference Kind4{-1693864863};
        static constexpr TextReference AfterKind4{477062346};
        static constexpr TextReference Absurd4{2022332489};
        static constexpr TextReference AfterAbsurd4{-54087515};
        static constexpr TextReference Cheeky4{2077043384};
        static constexpr TextReference AfterCheeky4{865139103};
        static constexpr TextReference Ask5{-1289391718};
        static constexpr TextReference Kind5{-887280684};
        static constexpr TextReference AfterKind5{665461058};
        static constexpr TextReference AfterKind5b{-65389034};
        static constexpr TextReference ByeKind5{2005248021};
        static constexpr TextReference Absurd5{409397121};
        static constexpr TextReference AfterAbsurd5{1792710899};
        static constexpr TextReference AfterAbsurd5b{-923878978};
        static constexpr TextReference ByeAbsurd5{1671377712};
        static constexpr TextReference Cheeky5{1506937402};
        static constexpr TextReference AfterCheeky5{-1831416029};
        static constexpr TextReference Blocked{-1534440882};
    }; // ChatSuitcase

    // Runs to 6, which makes 5 an ordinary number: AfterKind5 exists, but AfterKind5b and
    // ByeKind5, which ChatPilot has, don't. No constant holds a chat's last number, so code that
    // ends a chat has to know it for the one at hand.
    struct ChatSurprise
    {
        static constexpr TextReference Ask1{-1039993792};
        static constexpr TextReference Ask1b{-779761220};
        static constexpr TextReference Kind1{1905809204};
        static constexpr TextReference AfterKind1{-522310765};
        static constexpr TextReference Absurd1{-1158211687};
        static constexpr TextReference AfterAbsurd1{-1836133098};
        static constexpr TextReference Cheeky1{547926595};
        static constexpr TextReference AfterCheeky1{-588598231};
        static constexpr TextReference Ask2{-1687839625};
        static constexpr TextReference Kind2{-1735826497};
        static constexpr TextReference AfterKind2{212904433};
        static constexpr TextReference Absurd2{-360168085};
        static constexpr TextReference AfterAbsurd2{1655251210};
        static constexpr TextReference Cheeky2{349455582};
        static constexpr TextReference AfterCheeky2{357293540};
        static constexpr TextReference Ask3{-237696767};
        static constexpr TextReference Kind3{-1416704703};
        static constexpr TextReference AfterKind3{-104170840};
        static constexpr TextReference Absurd3{1795266007};
        static constexpr TextReference AfterAbsurd3{-1772015306};
        static constexpr TextReference Cheeky3{-205432393};
        static constexpr TextReference AfterCheeky3{-491442478};
        static constexpr TextReference Ask4{-418612832};
        static constexpr TextReference Kind4{1412164830};
        static constexpr TextReference AfterKind4{-117466667};
        static constexpr TextReference Absurd4{-892863352};
        static constexpr TextReference AfterAbsurd4{-1512471994};
        static constexpr TextReference Cheeky4{1977001274};
        static constexpr TextReference AfterCheeky4{-1617421805};
        static constexpr TextReference Ask5{979290115};
        static constexpr TextReference Kind5{1531392716};
        static constexpr TextReference AfterKind5{333429837};
        static constexpr TextReference Absurd5{1355066187};
        static constexpr TextReference AfterAbsurd5{1436598297};
        static constexpr TextReference Cheeky5{-1066904818};
        static constexpr TextReference AfterCheeky5{-535237226};
        static constexpr TextReference Ask6{-1349969042};
        static constexpr TextReference Kind6{2007363186};
        static constexpr TextReference AfterKind6{1039741008};
        static constexpr TextReference AfterKind6b{1893444612};
        static constexpr TextReference ByeKind6{-707806459};
        static constexpr TextReference Absurd6{1828915144};
        static constexpr TextReference AfterAbsurd6{-1818632583};
        static constexpr TextReference AfterAbsurd6b{1175262991};
        static constexpr TextReference ByeAbsurd6{815532423};
        static constexpr TextReference Cheeky6{625845493};
        static constexpr TextReference AfterCheeky6{892181175};
        static constexpr TextReference Blocked{792412782};
    }; // ChatSurprise

    // Has the same 48 names as ChatSurprise, so what fits one of the two structs fits the other.
    struct ChatEmoji
    {
        static constexpr TextReference Ask1{-1423235010};
        static constexpr TextReference Ask1b{11622620};
        static constexpr TextReference Kind1{-741404706};
        static constexpr TextReference AfterKind1{-1675656160};
        static constexpr TextReference Absurd1{-1830850980};
        static constexpr TextReference AfterAbsurd1{522716382};
        static constexpr TextReference Cheeky1{-1427086322};
        static constexpr TextReference AfterCheeky1{-55933633};
        static constexpr TextReference Ask2{727548846};
        static constexpr TextReference Kind2{-665527980};
        static constexpr TextReference AfterKind2{-2070997434};
        static constexpr TextReference Absurd2{-639833714};
        static constexpr TextReference AfterAbsurd2{-437590015};
        static constexpr TextReference Cheeky2{-836295021};
        static constexpr TextReference AfterCheeky2{223267110};
        static constexpr TextReference Ask3{440691402};
        static constexpr TextReference Kind3{832147590};
        static constexpr TextReference AfterKind3{415117673};
        static constexpr TextReference Absurd3{1310477460};
        static constexpr TextReference AfterAbsurd3{-694079108};
        static constexpr TextReference Cheeky3{-481721226};
        static constexpr TextReference AfterCheeky3{1414600556};
        static constexpr TextReference Ask4{1408229164};
        static constexpr TextReference Kind4{-2014397078};
        static constexpr TextReference AfterKind4{-1663680197};
        static constexpr TextReference Absurd4{-2086910002};
        static constexpr TextReference AfterAbsurd4{1734548474};
        static constexpr TextReference Cheeky4{1717556205};
        static constexpr TextReference AfterCheeky4{1458464200};
        static constexpr TextReference Ask5{1154979183};
        static constexpr TextReference Kind5{-1094236170};
        static constexpr TextReference AfterKind5{-434551078};
        static constexpr TextReference Absurd5{-120851853};
        static constexpr TextReference AfterAbsurd5{-167734216};
        static constexpr TextReference Cheeky5{-695717160};
        static constexpr TextReference AfterCheeky5{-1404662490};
        static constexpr TextReference Ask6{-899442416};
        static constexpr TextReference Kind6{1369439106};
        static constexpr TextReference AfterKind6{778268701};
        static constexpr TextReference AfterKind6b{1287655337};
        static constexpr TextReference ByeKind6{-448343024};
        static constexpr TextReference Absurd6{-1377196770};
        static constexpr TextReference AfterAbsurd6{-1377010316};
        static constexpr TextReference AfterAbsurd6b{-2006767957};
        static constexpr TextReference ByeAbsurd6{125607850};
        static constexpr TextReference Cheeky6{1974968467};
        static constexpr TextReference AfterCheeky6{1719930425};
        static constexpr TextReference Blocked{-1253503982};
    }; // ChatEmoji

    struct DefeatPopup
    {
        static constexpr TextReference Title{304958141};
    }; // DefeatPopup

    // VipTitle is a text of its own and not a form that Title switches to; the caller decides
    // which to ask for.
    struct Wheel
    {
        static constexpr TextReference Title{1094962264};
        static constexpr TextReference VipTitle{-2000193331};
    }; // Wheel

    struct RunnerScene
    {
        static constexpr TextReference ChooseRide{2135108492};
    }; // RunnerScene

    struct FillBusScene
    {
        static constexpr TextReference Select{-2056852857};
    }; // FillBusScene

    struct SettingsPopup
    {
        static constexpr TextReference Invitation{1152683387};
    }; // SettingsPopup

    // Not const, because a random draw moves the cursor. Callers share one round: 21 draws,
    // wherever they come from, bring each text once, and the 22nd shuffles anew. A copy goes on
    // with a round of its own, so hold the array by reference to stay in the common one. An index
    // follows the order written here, since the shuffle works on a second vector: Task[2] is
    // PassportControl whatever has been drawn. Indexes run from 0 to 20; others throw.
    static inline TextArray Task{{
        SuitcasePacking,
        Wrapping,
        PassportControl,
        WeightSuitcases,
        DutyFree,
        FindPair,
        Runner,
        FillBus,
        SeatingPeople,
        FoodDiscovery,
        Dialog,
        BaggageSorting,
        FindDifferences,
        PassportStamp,
        BoardingThePlane,
        MovingAroundSalon,
        HumanXRay,
        StencilDrawing,
        LayingPath3D,
        DutyRace,
        TicketsCutting,
    }};
    // The search runs from the top and takes the first match, so a second pair for the same mode
    // would have no effect. A mode that isn't listed gives an empty text after a warning;
    // ContainsKey tells beforehand without one. Use this and not an index into Task to get from a
    // mode to its text: GameModes::Runner finds Runner, which stands at Task[6] whatever number
    // the enumerator has.
    static inline const TextDictionary<Tarmora::GameModes> TaskDictionary{
        {Tarmora::GameModes::SuitcasePacking, SuitcasePacking},
        {Tarmora::GameModes::Wrapping, Wrapping},
        {Tarmora::GameModes::PassportControl, PassportControl},
        {Tarmora::GameModes::WeightSuitcases, WeightSuitcases},
        {Tarmora::GameModes::DutyFree, DutyFree},
        {Tarmora::GameModes::FindPair, FindPair},
        {Tarmora::GameModes::Runner, Runner},
        {Tarmora::GameModes::FillBus, FillBus},
        {Tarmora::GameModes::SeatingPeople, SeatingPeople},
        {Tarmora::GameModes::FoodDiscovery, FoodDiscovery},
        {Tarmora::GameModes::Dialog, Dialog},
        {Tarmora::GameModes::BaggageSorting, BaggageSorting},
        {Tarmora::GameModes::FindDifferences, FindDifferences},
        {Tarmora::GameModes::PassportStamp, PassportStamp},
        {Tarmora::GameModes::BoardingThePlane, BoardingThePlane},
        {Tarmora::GameModes::MovingAroundSalon, MovingAroundSalon},
        {Tarmora::GameModes::HumanXRay, HumanXRay},
        {Tarmora::GameModes::StencilDrawing, StencilDrawing},
        {Tarmora::GameModes::LayingPath3D, LayingPath3D},
        {Tarmora::GameModes::DutyRace, DutyRace},
        {Tarmora::GameModes::TicketsCutting, TicketsCutting},
    };

    // Building this copies ids and reads no texts, so it needs neither the asset nor a language at
    // that point. The words are looked up when a text is taken as a string. GetValue() copies
    // them, eight strings in the language of the moment, and they stay in it when the player
    // changes the language. The round is separate from that of Task.
    static inline TextArray CharactersName{{
        Lady,
        Dastrel,
        Rock,
        Zumbric,
        Velmor,
        African,
        Korean,
        Grendox,
    }};
    // Nothing but the matching lists ties this to CharactersName. A name missing here could still
    // be drawn there, but a search by its CharacterType would give an empty text and log the
    // enumerator's name.
    static inline const TextDictionary<Tarmora::CharacterType> CharactersNameDictionary{
        {Tarmora::CharacterType::Lady, Lady},
        {Tarmora::CharacterType::Dastrel, Dastrel},
        {Tarmora::CharacterType::Rock, Rock},
        {Tarmora::CharacterType::Zumbric, Zumbric},
        {Tarmora::CharacterType::Velmor, Velmor},
        {Tarmora::CharacterType::African, African},
        {Tarmora::CharacterType::Korean, Korean},
        {Tarmora::CharacterType::Grendox, Grendox},
    };

    // RandomNextKey suits code that has to remember or compare what was drawn: references are
    // equal when their ids are, whatever the language, so a drawn key can be tested against
    // Texts::ArmyMen. After a draw, RandomCurrentKey returns the same key without using up another
    // of the four.
    static inline TextArray PassportControlGoal{{
        Musicians,
        Travelers,
        ArmyMen,
        Politicians,
    }};
    // Enumerators and texts are named differently here, as in Army and ArmyMen or Travel and
    // Travelers. The compiler can't check the pairing, so two swapped texts would build and show
    // without a warning. The search goes from enumerator to text; TextDictionary offers no way
    // back from a text drawn from PassportControlGoal to its ProfessionType.
    static inline const TextDictionary<Tarmora::ProfessionType> PassportControlGoalDictionary{
        {Tarmora::ProfessionType::Musician, Musicians},
        {Tarmora::ProfessionType::Travel, Travelers},
        {Tarmora::ProfessionType::Army, ArmyMen},
        {Tarmora::ProfessionType::Politic, Politicians},
    };
};

} // namespace Ambrell::Localization

#pragma once

// Files with the same records as another program writes them: its library has another name, and its lists have spare
// places.
namespace Tarmora
{

// clang-format off
// Loop 3, level 4, day 5, global level 1000; Rock, Velmor and Lady are through; replaying.
inline constexpr char OtherLevelData[] =
    "\000\001\000\000\000\377\377\377\377\001\000\000\000\000\000\000\000\014\002\000\000\000;game, Version=0.0.0"
    ".0, Culture=neutral, PublicKeyToken=null\005\001\000\000\000\021Tarmora.LevelData\006\000\000\000\011LevelLo"
    "op\013LevelNumber\003Day\013GlobalLevel\023CompletedCharacters\022AllCyclesCompleted\000\000\000\000\003\000"
    "\010\010\010\010wSystem.Collections.Generic.List`1[[Tarmora.CharacterType, game, Version=0.0.0.0, Culture=ne"
    "utral, PublicKeyToken=null]]\001\002\000\000\000\003\000\000\000\004\000\000\000\005\000\000\000\350\003\000"
    "\000\011\003\000\000\000\001\004\003\000\000\000wSystem.Collections.Generic.List`1[[Tarmora.CharacterType, g"
    "ame, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null]]\003\000\000\000\006_items\005_size\010_version"
    "\004\000\000\027Tarmora.CharacterType[]\002\000\000\000\010\010\011\004\000\000\000\003\000\000\000\005\000"
    "\000\000\007\004\000\000\000\000\001\000\000\000\004\000\000\000\004\025Tarmora.CharacterType\002\000\000"
    "\000\005\373\377\377\377\025Tarmora.CharacterType\001\000\000\000\007value__\000\010\002\000\000\000\001\000"
    "\000\000\001\372\377\377\377\373\377\377\377\013\000\000\000\001\371\377\377\377\373\377\377\377\015\000\000"
    "\000\001\370\377\377\377\373\377\377\377\015\000\000\000\013";

// Korean, -150 stars, the helmet from level 2 and the dynamite from level 5.
inline constexpr char OtherPlayerData[] =
    "\000\001\000\000\000\377\377\377\377\001\000\000\000\000\000\000\000\014\002\000\000\000;game, Version=0.0.0"
    ".0, Culture=neutral, PublicKeyToken=null\005\001\000\000\000\030Tarmora.PlayerData+Model\003\000\000\000\015"
    "CharacterType\005Stars\007Rewards\004\000\003\025Tarmora.CharacterType\002\000\000\000\010\203\001System.Col"
    "lections.Generic.List`1[[Tarmora.PlayerData+RewardReceived, game, Version=0.0.0.0, Culture=neutral, PublicKe"
    "yToken=null]]\002\000\000\000\005\375\377\377\377\025Tarmora.CharacterType\001\000\000\000\007value__\000"
    "\010\002\000\000\000\005\000\000\000j\377\377\377\011\004\000\000\000\004\004\000\000\000\203\001System.Coll"
    "ections.Generic.List`1[[Tarmora.PlayerData+RewardReceived, game, Version=0.0.0.0, Culture=neutral, PublicKey"
    "Token=null]]\003\000\000\000\006_items\005_size\010_version\004\000\000#Tarmora.PlayerData+RewardReceived[]"
    "\002\000\000\000\010\010\011\005\000\000\000\002\000\000\000\002\000\000\000\007\005\000\000\000\000\001\000"
    "\000\000\004\000\000\000\004!Tarmora.PlayerData+RewardReceived\002\000\000\000\011\006\000\000\000\011\007"
    "\000\000\000\015\002\005\006\000\000\000!Tarmora.PlayerData+RewardReceived\003\000\000\000\015CharacterType"
    "\012RewardType\005Level\004\004\000\025Tarmora.CharacterType\002\000\000\000\022Tarmora.RewardType\002\000"
    "\000\000\010\002\000\000\000\001\370\377\377\377\375\377\377\377\005\000\000\000\005\367\377\377\377\022Tarm"
    "ora.RewardType\001\000\000\000\007value__\000\010\002\000\000\000\012\000\000\000\002\000\000\000\001\007"
    "\000\000\000\006\000\000\000\001\366\377\377\377\375\377\377\377\005\000\000\000\001\365\377\377\377\367\377"
    "\377\377\013\000\000\000\005\000\000\000\013";
// clang-format on

} // namespace Tarmora

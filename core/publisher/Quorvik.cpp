#include "core/publisher/Quorvik.h"

#include "engine/objects/Records.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"
#include "engine/platform/Reports.h"

void QuorvikGameConfig::Describe(Engine::Fields<QuorvikGameConfig>& fields)
{
    fields.Add<&QuorvikGameConfig::LevelsList, &QuorvikGameConfig::NoThanksTextDelay,
               &QuorvikGameConfig::NoThanksTextFade, &QuorvikGameConfig::GameConfig,
               &QuorvikGameConfig::GameMechanicsConfig>();
}

std::optional<QuorvikGameConfig> Quorvik::GameSettings()
{
    const Engine::FileContent file = Engine::Files::Read(Engine::Files::DataFolder() + "/RemoteConfig.json");
    if (!file)
        return {};
    try {
        return Engine::FromJson<QuorvikGameConfig>(file.Bytes);
    } catch (const Engine::MalformedData& error) {
        Engine::Log::Error(error.what());
        return {};
    }
}

void Quorvik::TrackSoftIncome(int amount, int total, std::string_view place)
{
    Engine::Reports::Add("soft income", {{"amount", amount}, {"total", total}, {"place", place}});
}

void Quorvik::TrackSoftOutcome(int amount, int total, std::string_view place)
{
    Engine::Reports::Add("soft outcome", {{"amount", amount}, {"total", total}, {"place", place}});
}

using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Hands out ids that are unique within one player. Numbers are never used again.</summary>
public sealed class UidCounterProxy : RecordProxy<UidCounter>
{
    public string GenerateNewUid(string profileId, GameDataType type) => GenerateNewUid(profileId, type.Key());

    public string GenerateNewUid(string profileId, string key)
    {
        int number = Record.counters.GetValueOrDefault(key);
        Record.counters[key] = number + 1;
        DataOwner?.OnPlayerDataUpdated(PlayerDataUpdateEventConst.ON_NEW_UID_CREATED);
        return $"{profileId}_{key}_{number}";
    }
}

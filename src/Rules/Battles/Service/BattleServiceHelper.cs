/*
 * Turns the two teams of a battle log into shark data. The constructor of BattleService calls
 * Check first, then GetSharkDatasFromLogs once for each side, when Configs, Settings and Assets
 * are already set, because each shark is built from them.
 */
namespace ZOLT;

/// <summary>Makes the sharks of a battle out of its record.</summary>
internal static class BattleServiceHelper
{
    /// <exception cref="ArgumentException">The record cannot be played.</exception>
    public static void Check(BattleLog log)
    {
        if (log is not { PlayerTeam.Count: > 0, OpponentTeam.Count: > 0 })
        {
            throw new ArgumentException("A battle needs sharks on both sides.", nameof(log));
        }

        if (log.FPS <= 0)
        {
            throw new ArgumentException("The battle's record names no frame rate.", nameof(log));
        }
    }

    /// <summary>
    /// The optional lists are matched to the sharks by position and may be null or shorter than the
    /// team. With 3 sharks and the life list [50, 0], the third shark gets -1. A null or empty
    /// patch name loads nothing.
    /// </summary>
    public static List<BattleSharkData> GetSharkDatasFromLogs(
        IBattleService service,
        Battle.BattleGroup group,
        IEnumerable<BattleLog_Shark>? logs,
        IReadOnlyList<int>? currentLifeList,
        IReadOnlyList<List<string>?>? currentAddionalSkills,
        IReadOnlyList<string?>? patchNames) =>
    [
        .. (logs ?? []).Select((shark, index) => new BattleSharkData(
            group,
            index,
            UnitFightableFactory.Create(
                service.Configs, shark.breedId, shark.uid, shark.name_base64, shark.level, shark.skillLevel, shark.skin),
            service.Settings,
            service.Assets,
            index < currentLifeList?.Count ? currentLifeList[index] : -1,
            currentAddionalSkills?.ElementAtOrDefault(index),
            patchNames?.ElementAtOrDefault(index) is { Length: > 0 } patch ? service.Assets.GetPatch(patch) : null)),
    ];
}

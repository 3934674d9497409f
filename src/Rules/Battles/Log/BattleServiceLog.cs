/*
 * Joins a battle's setup, read through from its IBattleLogInfo, with the lines that
 * BattleSubService_ServiceLog adds while the battle runs.
 */
using Newtonsoft.Json;

namespace ZOLT;

/// <summary>A battle told in lines, for people who look for the reason of something.</summary>
[JsonObject]
public sealed class BattleServiceLog(IBattleLogInfo battle)
{
    public string Session => battle.Session;

    public string PlayerId => battle.PlayerId;

    public string OpponentId => battle.OpponentId;

    public string PlayerName => battle.PlayerName;

    public string OpponentName => battle.OpponentName;

    public int BattleFieldId => battle.BattleFieldId;

    public IReadOnlyList<BattleLog_Shark> PlayerTeam => battle.PlayerTeam;

    public IReadOnlyList<BattleLog_Shark> OpponentTeam => battle.OpponentTeam;

    public int FPS => battle.FPS;

    public IReadOnlyDictionary<string, int> CollectedBubblesBeforeBattle => battle.CollectedBubblesBeforeBattle;

    /// <summary>
    /// Lines stand in the order in which they were printed, and several may share a frame. Callers
    /// get the list itself, which is how the sub-service appends to it.
    /// </summary>
    public List<BattleServiceLogItem> Logs { get; } = [];
}

/// <param name="Time">The logic frame.</param>
[JsonObject]
public sealed record BattleServiceLogItem(float Time, string Source, string Content);

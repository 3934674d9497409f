/*
 * Reads and changes the record of a battle event by the rules in its config. Points won drive the
 * rest: they decide completion, and together with the reward progress they decide whether a reward
 * is waiting. Each setter touches one field and triggers nothing else, so the caller has to
 * combine them after a battle, for example points, wounds and the next team.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Battles bring points, and some points bring rewards.</summary>
public sealed class MapEventInstanceBattleEvent : MapEventInstance<MapEventDataBattleEvent, MapEventConfigBattleEvent>
{
    /// <summary>Stands for a shark without wounds.</summary>
    public const int FullHp = -1;

    public MapEventInstanceBattleEvent(MapEventDataBattleEvent data, GameConfigCollection gameConfigCollection)
        : base(data, gameConfigCollection)
    {
        IEnumerable<List<FishData>?> opponents = data.opponentList?.Select(player => player.sharkData?.battleFishes) ?? [];
        // OfType drops the teams that are null, so a record without opponents or a lent team
        // passes. Only teams present now are bound to the tables; SetPickTeam and SetOpponentTeam
        // store what they are given without binding it.
        foreach (List<FishData> team in opponents.Append(data.pickTeam).Append(data.opponentTeam).OfType<List<FishData>>())
        {
            FishDataHelper.BindToTables(team, gameConfigCollection);
        }
    }

    public MapEventConfigBattleEvent.eSubMode SubMode => Config.SubMode;

    public int MaxPoint => Config.battle_amount;

    public int WinPoint => Data.winPoint;

    public List<FishData>? PickTeam => Data.pickTeam;

    public List<FishData>? OpponentTeam => Data.opponentTeam;

    public int CurrentOpponentDeck => Data.currentOpponentDeck;

    public List<int> OpponentHistory => Data.opponentHistory;

    public override int ProcessValue => WinPoint;

    public override bool IsCompleted(long time) => WinPoint == MaxPoint;

    /// <summary>
    /// Unlike the base rule, this does not wait for completion. With 3 points, a reward row at 3
    /// and progress 0 it is true; once progress is 3 it is false.
    /// </summary>
    public override bool CanClaim(long actionTime) => HasRewardInPoint(WinPoint) && !RewardInPointClaimed(WinPoint);

    /// <remarks>A reward may wait while the battles go on.</remarks>
    public override bool CanJoin(long time) =>
        base.CanJoin(time) || (GetState(time) == eState.CAN_CLAIM && WinPoint < MaxPoint);

    /// <summary>
    /// Copies the row's rewards so that callers cannot change the tables. At 0 points with progress
    /// 0 the list is empty, since point 0 already counts as claimed.
    /// </summary>
    public override List<ItemDesc> UnclaimedRewards() =>
        RewardInPointClaimed(WinPoint) ? [] : [.. GetRewardsInPoint(WinPoint) ?? []];

    public List<ItemDesc>? GetRewardsInPoint(int point) =>
        Config.progression_rewards.Find(row => row.points == point)?.rewards;

    public bool HasRewardInPoint(int point) => GetRewardsInPoint(point) is not null;

    /// <summary>
    /// Progress covers all points up to it: 5 means that 1 to 5 are claimed, with or without a
    /// reward row.
    /// </summary>
    public bool RewardInPointClaimed(int point) => Data.rewardProgress >= point;

    /// <summary>
    /// Without reward rows the highest point is taken as 0, where Max alone would throw.
    /// </summary>
    public bool AllRewardsClaimed() =>
        Data.rewardProgress >= Config.progression_rewards.Select(row => row.points).DefaultIfEmpty().Max();

    public void SetPickTeam(List<FishData>? team) => Data.pickTeam = team;

    public void SetOpponentTeam(List<FishData>? team) => Data.opponentTeam = team;

    public void SetCurrentOpponentDeck(int deck) => Data.currentOpponentDeck = deck;

    public void SetRewardsProgress(int progress) => Data.rewardProgress = progress;

    /// <summary>Notes whom the player will meet, by points won.</summary>
    public void SetOpponentList(List<ArenaPlayer>? opponents) =>
        Data.opponentList = opponents?.ConvertAll(opponent => opponent.Copy(GameConfigCollection));

    public void SetLastPlayerTeam(List<string>? fishIds) => Data.lastPlayerTeam = fishIds;

    /// <summary>
    /// Keeps points between 0 and MaxPoint: with 10 battles, 12 becomes 10 and -1 becomes 0.
    /// </summary>
    public void SetWinPoint(int winPoint) => Data.winPoint = Math.Max(0, Math.Min(winPoint, MaxPoint));

    public void AddOpponentHistory(int opponentID) => Data.opponentHistory.Add(opponentID);

    public void AddAreaHistory(int area) => Data.areaHistory.Add(area);

    public void AddReviveCount() => Data.reviveCount++;

    /// <summary>Life left; <see cref="FullHp"/> for a shark that was not hurt.</summary>
    public int GetPlayerFishHp(string fishUID) => Data.playerFishHp.GetValueOrDefault(fishUID, FullHp);

    public void SetPlayerFishHp(string fishUID, int hp) => Data.playerFishHp[fishUID] = hp;

    /// <inheritdoc cref="GetPlayerFishHp"/>
    public int GetOpponentFishHp(string fishUID) => Data.opponentFishHp.GetValueOrDefault(fishUID, FullHp);

    public void SetOpponentFishHp(string fishUID, int hp) => Data.opponentFishHp[fishUID] = hp;

    /// <summary>
    /// The wounds of the player's sharks stay; only those of the opponents are forgotten.
    /// </summary>
    public void ClearOpponentFishHp() => Data.opponentFishHp.Clear();
}

namespace ZOLT;

/// <summary>Both teams of one battle and the rule that says who has won.</summary>
public sealed class Battle(IBattleDataScoreCounter scoreCounter, Members members) : IBattle
{
    /// <summary>The two sides.</summary>
    public enum BattleGroup
    {
        PLAYER = 0,
        OPPONENT = 1,
    }

    public Members Members => members;

    public IMembers MembersInfo => members;

    public bool IsBattleEnd => scoreCounter.IsBattleEnd(members);

    public IReadOnlyDictionary<BattleGroup, int> WinnerCount => scoreCounter.WinnerCount(members);

    public IReadOnlyList<BattleSharkData> GetSharks(BattleGroup group) => members.Get(group);

    /// <summary>The first shark of a team.</summary>
    public BattleSharkData GetLeader(BattleGroup group) => members.Get(group)[0];

    public IBattleSharkDataInfo GetLeaderInfo(BattleGroup group) => GetLeader(group);

    /// <summary>The battle's own sharks of these ids; null when one of them isn't on its side.</summary>
    public RoundMembers? InsertComingMembers(IBattleSharkDataInfo playerShark, IBattleSharkDataInfo opponentShark) =>
        Find(BattleGroup.PLAYER, playerShark) is { } player && Find(BattleGroup.OPPONENT, opponentShark) is { } opponent
            ? new RoundMembers(player, opponent)
            : null;

    public BattleSharkData? Find(BattleGroup group, IBattleSharkDataInfo shark) =>
        members.Get(group).FirstOrDefault(member => member.StaticData.EqualTo(shark.StaticData.Id));
}

public static class BattleGroups
{
    public static Battle.BattleGroup Other(this Battle.BattleGroup group) =>
        group == Battle.BattleGroup.PLAYER ? Battle.BattleGroup.OPPONENT : Battle.BattleGroup.PLAYER;
}

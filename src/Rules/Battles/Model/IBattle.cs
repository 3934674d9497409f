namespace ZOLT;

/// <summary>A battle to look at.</summary>
public interface IBattle
{
    IMembers MembersInfo { get; }

    bool IsBattleEnd { get; }

    /// <summary>Rounds won by each side.</summary>
    IReadOnlyDictionary<Battle.BattleGroup, int> WinnerCount { get; }

    /// <summary>A team, for those who change it.</summary>
    IReadOnlyList<BattleSharkData> GetSharks(Battle.BattleGroup group);

    IBattleSharkDataInfo GetLeaderInfo(Battle.BattleGroup group);
}

/// <summary>Both teams, in team order.</summary>
public interface IMembers
{
    IReadOnlyList<IBattleSharkDataInfo> PlayersInfo { get; }

    IReadOnlyList<IBattleSharkDataInfo> OpponentsInfo { get; }

    IReadOnlyList<IBattleSharkDataInfo> PlayerSurvivors { get; }

    IReadOnlyList<IBattleSharkDataInfo> OpponentSurvivors { get; }

    IReadOnlyList<IBattleSharkDataInfo> GetInfo(Battle.BattleGroup group);

    /// <remarks>Looks at the player's team first.</remarks>
    IBattleSharkDataInfo? GetInfo(string sharkId);
}

/// <summary>The two sharks that meet in a round.</summary>
public interface IRoundMembers
{
    IBattleSharkDataInfo PlayerInfo { get; }

    IBattleSharkDataInfo OpponentInfo { get; }

    IBattleSharkDataInfo GetInfo(Battle.BattleGroup group);
}

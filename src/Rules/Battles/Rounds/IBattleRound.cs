namespace ZOLT;

/// <summary>A round to look at.</summary>
public interface IBattleRound
{
    IRoundMembers MembersInfo { get; }

    /// <summary>From 0.</summary>
    int Index { get; }

    BattleRoundState.eState State { get; }

    IBattle DataInfo { get; }
}

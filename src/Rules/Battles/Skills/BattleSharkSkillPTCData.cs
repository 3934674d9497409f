using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>An event that a passive skill or a buff waits for.</summary>
public abstract class BattleSharkSkillPTCData : DataAsset
{
    public abstract string Event { get; }

    /// <param name="triggerSO">What has happened.</param>
    /// <param name="shark">Who waits.</param>
    /// <param name="dispatchAction">Its trigger is whom it happened to.</param>
    public virtual bool Match(BattleSharkSkillPTCData triggerSO, IBattleSharkDataInfo shark, BattleAction dispatchAction) =>
        triggerSO.Event == Event;
}

/// <summary>Any event, by its name.</summary>
public sealed class BattleSharkSkillPTCData_DEFAULT : BattleSharkSkillPTCData
{
    [Authored]
    private string eventName = "";

    public BattleSharkSkillPTCData_DEFAULT()
    {
    }

    public BattleSharkSkillPTCData_DEFAULT(string name) => eventName = name;

    public override string Event => eventName;
}

/// <summary>The shark has won a round.</summary>
public sealed class BattleSharkSkillPTCData_ROUND_WIN : BattleSharkSkillPTCData
{
    public override string Event => "ROUND_WIN";

    public override bool Match(BattleSharkSkillPTCData triggerSO, IBattleSharkDataInfo shark, BattleAction dispatchAction) =>
        base.Match(triggerSO, shark, dispatchAction) && shark is { IsInBattleField: true, IsDead: false };
}

/// <summary>A shark of the same team has died.</summary>
public sealed class BattleSharkSkillPTCData_ALLY_DIE : BattleSharkSkillPTCData
{
    public override string Event => "ALLY_DIE";

    public override bool Match(BattleSharkSkillPTCData triggerSO, IBattleSharkDataInfo shark, BattleAction dispatchAction) =>
        base.Match(triggerSO, shark, dispatchAction)
        && !shark.IsDead
        && dispatchAction.Trigger is BattleSharkData dead
        && dead.Group == shark.Group;
}

/// <summary>The shark has made room for another one.</summary>
public sealed class BattleSharkSkillPTCData_SWITCH_OFF : BattleSharkSkillPTCData
{
    public override string Event => "SWITCH_OFF";

    public override bool Match(BattleSharkSkillPTCData triggerSO, IBattleSharkDataInfo shark, BattleAction dispatchAction) =>
        base.Match(triggerSO, shark, dispatchAction) && !shark.IsDead && dispatchAction.Trigger == shark;
}

/// <summary>A bite. Both events of a bite reach both sharks; the mode says which one counts for whom.</summary>
public sealed class BattleSharkSkillPTCData_ATTACK_HIT : BattleSharkSkillPTCData
{
    public eMode Mode;

    public enum eMode
    {
        /// <summary>The shark has been bitten.</summary>
        ATTACK_TRIGGER = 0,

        /// <summary>The shark has bitten.</summary>
        ATTACK_TARGET = 1,
    }

    public override string Event => "ATTACK_HIT";

    public override bool Match(BattleSharkSkillPTCData triggerSO, IBattleSharkDataInfo shark, BattleAction dispatchAction) =>
        base.Match(triggerSO, shark, dispatchAction)
        && !shark.IsDead
        && triggerSO is BattleSharkSkillPTCData_ATTACK_HIT hit
        && hit.Mode == Mode
        && dispatchAction.Trigger is BattleSharkData attacker
        && (Mode == eMode.ATTACK_TARGET ? attacker : attacker.Opponent) == shark;
}

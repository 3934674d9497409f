using System.Globalization;
using Vantor;
using static ZOLT.BattleHUDSharkInstance;

namespace ZOLT;

/// <summary>
/// The button of a shark's skill. A tap fires it, or calls the shark: then the skill is fired as soon as the fight allows it.
/// </summary>
public sealed class BattleSharkSkillIcon : View
{
    /// <summary>Seconds that a skill is ready before the button asks to be tapped.</summary>
    private const float Patience = 1.5f;

    /// <summary>Until the battle has taken the tap, another one would only repeat it.</summary>
    private const int FramesToAnswer = 2;

    /// <summary>Lets a lesson find a button that would fire.</summary>
    private const string ReadyTag = "ReadySkill";

    private IBattleSharkSkillInfo? skill;
    private IBattleSharkSkillIconDelegate? card;

    /// <summary>The player wants the skill. It holds until the battle has fired it, whatever comes between.</summary>
    private bool inOrder;

    /// <summary>The battle has been asked to send the shark into the next round.</summary>
    private bool isCalled;
    /// <summary>The battle has fired the skill. Short skills are over before the card has seen them.</summary>
    private bool hasFired;
    private int firedFrame = -FramesToAnswer;
    private float readyTime;

    public enum eState
    {
        /// <summary>A tap fires.</summary>
        Ready_Trigger = 0,

        /// <summary>A tap calls the shark.</summary>
        Ready_Order = 1,
        Triggering = 2,

        /// <summary>Called.</summary>
        Order = 3,
        InCD = 4,
        Die = 5,
        Null = 6,
    }

    public CoolDown Button { get; set; } = null!;

    /// <summary>Asks for a tap.</summary>
    public SceneObject? TapHint { get; set; }

    /// <summary>Tells that the skill brings its shark into the field.</summary>
    public SceneObject? SwitchMark { get; set; }

    public eState State { get; private set; } = eState.Null;

    private bool IsPlayers => skill!.SharkDataInfo.Group == Battle.BattleGroup.PLAYER;

    private string SharkId => skill!.SharkDataInfo.StaticData.Id;

    private bool IsBlocked => skill!.SO.BlockTriggerInBattlefield && skill.SharkDataInfo.IsInBattleField;

    public void InitSkill(IBattleSharkSkillInfo sharkSkill, IBattleSharkSkillIconDelegate owner)
    {
        (skill, card) = (sharkSkill, owner);
        Button.Skin = BattleClassLook.Ground(sharkSkill.SharkDataInfo.SharkClass);
        Button.Icon = "skill-" + sharkSkill.SO.Icon;
        Button.Text = IsPlayers ? sharkSkill.SO.NameLoc() : "";
        ShowCharge();
    }

    /// <summary>Does what a finger on the button does.</summary>
    public void Touch() => Button.Click();

    /// <summary>Follows the card: what a tap means depends on what the shark is at.</summary>
    public void UpdateSharkUIState(BattleHUDSharkInstance.eState sharkState)
    {
        if (skill is null)
        {
            return;
        }

        // A skill that only works from the bench cannot wait for a shark that has come into the field.
        if (hasFired || (inOrder && IsBlocked))
        {
            hasFired = false;
            DropOrder();
        }

        Enter(StateFor(sharkState));
        if (State == eState.Ready_Trigger && inOrder)
        {
            TriggerSkill(isOrdered: true);
        }

        ShowCharge();
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleSkillCommand { Content: { Type: BattleSkillCommandContent.eSkillCmdType.Trigger } content } when content.Skill == skill:
                hasFired = true;
                AudioManager?.Play("ZOLTBattleSkillStartOs");
                card!.OnSkillTriggered();
                break;
            case BattleSkillUIClearOrder when inOrder:
                DropOrder();
                State = State == eState.Order ? eState.Ready_Order : State;
                break;

            // The battle repeats this in every frame, so it only counts while a tap would fire.
            case BattleSkillAIInputAvailableCommand advice when skill is not null && State == eState.Ready_Trigger
                && BattleManager!.Timer.IsPlayerSkillInputAuto && advice.SharkInstanceId == SharkId && advice.SharkSkillIndex == skill.Index:
                TriggerSkill(isOrdered: false);
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        Button.Clicked += TryTriggerSkill;
        Button.Refused += () => AudioManager?.Play("ZOLTBattleSkillButtonNegativeOs");
    }

    private eState StateFor(BattleHUDSharkInstance.eState sharkState)
    {
        eState ready = sharkState switch
        {
            BattleHUDSharkInstance.eState.IDLE => eState.Null,
            BattleHUDSharkInstance.eState.DIE => eState.Die,
            BattleHUDSharkInstance.eState.SKILL_TRIGGERING => eState.Triggering,
            BattleHUDSharkInstance.eState.STAND_BY or BattleHUDSharkInstance.eState.FIGHT => eState.Ready_Trigger,
            _ => inOrder ? eState.Order : eState.Ready_Order,
        };
        return ready is eState.Ready_Trigger or eState.Ready_Order or eState.Order && skill!.CoolDownProgress < 1 ? eState.InCD : ready;
    }

    private void Enter(eState next)
    {
        if (next == State)
        {
            return;
        }

        eState before = State;
        State = next;
        SceneObject.Tag = IsPlayers && next == eState.Ready_Trigger ? ReadyTag : "";
        switch (next)
        {
            case eState.Ready_Trigger when IsPlayers && before == eState.InCD:
                AudioManager?.Play("ZOLT_Battle_SkillReady");
                break;
            case eState.Ready_Order when before == eState.Order:
            case eState.Triggering or eState.Die:
                DropOrder();
                break;
            case eState.Order:
                inOrder = true;
                Call(true);
                card!.OnSkillOrdered();
                break;
        }
    }

    private void TryTriggerSkill()
    {
        switch (State)
        {
            case eState.Ready_Trigger:
                TriggerSkill(isOrdered: false);
                break;
            case eState.Order:
                Enter(eState.Ready_Order);
                break;
            case eState.Ready_Order:
                BattleManager!.SendMVCCommand(new BattleSkillUIClearOrder());
                Enter(eState.Order);
                break;
        }
    }

    private void TriggerSkill(bool isOrdered)
    {
        int frame = BattleManager!.Service!.Frame;
        if (!IsBlocked && frame - firedFrame >= FramesToAnswer)
        {
            firedFrame = frame;
            inOrder = true;
            card!.OnSkillOrderCanceled();
            BattleManager.Excute(new BattleInputBehaviour_SKILL_TRIGGER(SharkId, 0, isOrdered));
        }
    }

    private void DropOrder()
    {
        inOrder = false;
        Call(false);
        card!.OnSkillOrderCanceled();
    }

    /// <summary>Calls the shark into the next round, or withdraws the call.</summary>
    private void Call(bool comes)
    {
        if (comes != isCalled)
        {
            isCalled = comes;
            BattleManager!.Excute(new BattleInputBehaviour_TRAFFIC_CALL(
                comes ? BattleInputBehaviour_TRAFFIC_CALL.eModel.ADD : BattleInputBehaviour_TRAFFIC_CALL.eModel.REMOVE,
                SharkId,
                skill!.SharkDataInfo.Group));
        }
    }

    private void ShowCharge()
    {
        float missing = State == eState.Die ? 1 : 1 - skill!.CoolDownProgress;
        Button.Remaining = State == eState.Triggering ? 0 : missing;
        Button.Seconds = State == eState.Die || !IsPlayers ? "" : MathF.Ceiling(missing * skill!.SO.CoolDown).ToString(CultureInfo.InvariantCulture);
        Button.Grey = State is eState.Die or eState.Null ? 1 : 0;
        Button.Disabled = !IsPlayers || IsBlocked || State is eState.InCD or eState.Triggering or eState.Die or eState.Null;
        Button.Calls = IsPlayers && !IsBlocked && State is eState.Ready_Trigger or eState.Order or eState.Triggering;
        SwitchMark?.Active = IsPlayers && State == eState.Ready_Trigger && !skill!.SharkDataInfo.IsInBattleField
            && BattleManager!.Service!.Settings.IsSkillSwitchActive;
        readyTime = State == eState.Ready_Trigger && !IsBlocked ? readyTime + Engine.Time.FrameTime : 0;
        TapHint?.Active = IsPlayers && readyTime > Patience && !BattleManager!.Timer.IsPlayerSkillInputAuto;
    }
}

using Vantor;
using CardState = ZOLT.BattleHUDSharkInstance.eState;

namespace ZOLT;

/// <summary>
/// The button of a shark's skill. A tap fires it, or calls the shark: then the skill is fired as soon as the fight allows it.
/// </summary>
public sealed class BattleSharkSkillIcon : View
{
    /// <summary>Lets a lesson find a button that would fire.</summary>
    private const string ReadyTag = "ReadySkill";

    private IBattleSharkSkillInfo? skill;
    private IBattleSharkSkillIconDelegate? card;

    private CardState sharkUIState;

    /// <summary>The player has ordered the skill. The order outlasts a loss of charge.</summary>
    private bool inOrder;
    private int shownSeconds = -1;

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

    public Label? SkillName { get; set; }

    /// <summary>The button with the skill's name, for a lesson to light up.</summary>
    public SceneObject? Whole { get; set; }

    /// <summary>Tells that the skill brings its shark into the field.</summary>
    public SceneObject? SwitchMark { get; set; }

    public eState State { get; private set; } = eState.Null;

    private bool IsPlayers => skill!.SharkDataInfo.Group == Battle.BattleGroup.PLAYER;

    private string SharkId => skill!.SharkDataInfo.StaticData.Id;

    private bool IsCharged => skill!.CoolDownProgress >= 1;

    private bool IsBlocked => skill!.SO.BlockTriggerInBattlefield && skill.SharkDataInfo.IsInBattleField;

    public void InitSkill(IBattleSharkSkillInfo sharkSkill, IBattleSharkSkillIconDelegate owner)
    {
        (skill, card) = (sharkSkill, owner);
        Button.Skin = BattleClassLook.Ground(sharkSkill.SharkDataInfo.SharkClass);
        Button.Icon = "skill-" + sharkSkill.SO.Icon;
        SkillName?.SetRawText(sharkSkill.SO.NameLoc());
        ShowCharge();
    }

    /// <summary>Follows the card: what a tap means depends on what the shark is at.</summary>
    public void UpdateSharkUIState(CardState sharkState)
    {
        sharkUIState = sharkState;
        if (skill is null)
        {
            return;
        }

        // Another shark's skill has changed the fight: the player decides anew.
        if (State == eState.Order && sharkState is CardState.SKILL_TRIGGERING_TARGET or CardState.SKILL_TRIGGERING_OB)
        {
            DropOrder();
        }

        Enter(StateFor(sharkState));
    }

    /// <summary>A tap: fires the skill, orders it, or takes the order back.</summary>
    public void TryTriggerSkill()
    {
        switch (State)
        {
            case eState.Ready_Trigger:
                TriggerSkill(isOrdered: false);
                break;
            case eState.Ready_Order or eState.Order:
                OrderSkill();
                break;
            default:
                card?.OnSkillFailed();
                AudioManager.Play("ZOLTBattleSkillButtonNegativeOs");
                break;
        }
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleSkillCommand { Content: { Type: BattleSkillCommandContent.eSkillCmdType.Trigger } content } when content.Skill == skill:
                AudioManager.Play("ZOLTBattleSkillStartOs");
                break;

            case BattleSkillUIClearOrder when inOrder:
                DropOrder();
                break;

            // The battle repeats this in every frame, so it only counts while a tap would fire.
            case BattleSkillAIInputAvailableCommand advice when skill is not null && IsPlayers && State == eState.Ready_Trigger && !IsBlocked
                && BattleManager.Timer.IsPlayerSkillInputAuto && advice.SharkInstanceId == SharkId && advice.SharkSkillIndex == skill.Index:
                TriggerSkill(isOrdered: false);
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        Button.Clicked += TryTriggerSkill;
        Button.Refused += TryTriggerSkill;
    }

    protected override void OnUpdate()
    {
        if (skill is not null)
        {
            CoolDownByTime();
            ShowCharge();
        }
    }

    /// <summary>The charge comes and goes while the card stays as it is: with time, by a foe's skill, or by a skill too short for the card to see.</summary>
    private void CoolDownByTime()
    {
        bool hasCharged = State == eState.InCD && IsCharged && sharkUIState is not (CardState.ROUND_WIN or CardState.ROUND_LOSE);
        if (hasCharged || (State is eState.Ready_Trigger or eState.Ready_Order or eState.Order && !IsCharged))
        {
            Enter(StateFor(sharkUIState));
        }
    }

    private eState StateFor(CardState sharkState) => sharkState switch
    {
        CardState.IDLE => eState.Null,
        CardState.DIE => eState.Die,
        CardState.SKILL_TRIGGERING => eState.Triggering,
        _ when !IsCharged => eState.InCD,
        CardState.STAND_BY or CardState.FIGHT => eState.Ready_Trigger,
        _ => inOrder ? eState.Order : eState.Ready_Order,
    };

    private void Enter(eState next)
    {
        if (next == State)
        {
            return;
        }

        eState before = State;
        State = next;
        Whole?.Tag = IsPlayers && next == eState.Ready_Trigger ? ReadyTag : "";
        switch (next)
        {
            case eState.Ready_Trigger:
                if (inOrder)
                {
                    TriggerSkill(isOrdered: true);
                }
                else if (IsPlayers && before == eState.InCD)
                {
                    AudioManager.Play("ZOLT_Battle_SkillReady");
                }

                card!.OnSkillReady();
                break;
            case eState.Triggering or eState.Die:
                inOrder = false;
                Call(BattleInputBehaviour_TRAFFIC_CALL.eModel.REMOVE);
                break;
        }
    }

    private void TriggerSkill(bool isOrdered)
    {
        if (IsBlocked)
        {
            card!.OnSkillFailed();
        }
        else
        {
            inOrder = false;
            card!.OnSkillOrderCanceled();
            BattleManager.Excute(new BattleInputBehaviour_SKILL_TRIGGER(SharkId, 0, isOrdered));
            card.OnSkillTriggered();
        }
    }

    private void OrderSkill()
    {
        if (IsBlocked)
        {
            card!.OnSkillFailed();
        }
        else if (State == eState.Order)
        {
            DropOrder();
        }
        else
        {
            BattleManager.SendMVCCommand(new BattleSkillUIClearOrder());
            inOrder = true;
            Enter(eState.Order);
            Call(BattleInputBehaviour_TRAFFIC_CALL.eModel.ADD);
            card!.OnSkillOrdered();
        }
    }

    private void DropOrder()
    {
        inOrder = false;
        Enter(State == eState.Order ? eState.Ready_Order : State);
        card!.OnSkillOrderCanceled();
        Call(BattleInputBehaviour_TRAFFIC_CALL.eModel.REMOVE);
    }

    /// <summary>Calls the shark into the next round, or withdraws the call. The foes' cards give the battle no input.</summary>
    private void Call(BattleInputBehaviour_TRAFFIC_CALL.eModel model)
    {
        if (IsPlayers)
        {
            BattleManager.Excute(new BattleInputBehaviour_TRAFFIC_CALL(model, SharkId, skill!.SharkDataInfo.Group));
        }
    }

    private void ShowCharge()
    {
        float missing = State == eState.Die ? 1 : 1 - skill!.CoolDownProgress;
        int seconds = State == eState.Die || !IsPlayers ? 0 : (int)MathF.Ceiling(missing * skill!.SO.CoolDown);
        if (seconds != shownSeconds)
        {
            shownSeconds = seconds;
            Button.Seconds = seconds > 0 ? seconds.ToString() : "";
        }

        bool canFire = IsPlayers && !IsBlocked && State == eState.Ready_Trigger;
        Button.Remaining = State == eState.Triggering ? 0 : missing;
        Button.Grey = State is eState.Die or eState.Null ? 1 : 0;
        Button.Disabled = IsBlocked || State is eState.InCD or eState.Triggering or eState.Die or eState.Null;
        Button.Calls = canFire || (IsPlayers && State is eState.Order or eState.Triggering);
        SkillName?.Alpha = Button.Disabled && State != eState.Triggering ? 0.55f : 1;
        SwitchMark?.Active = canFire && !skill!.SharkDataInfo.IsInBattleField && BattleManager.Service!.Settings.IsSkillSwitchActive;
    }
}

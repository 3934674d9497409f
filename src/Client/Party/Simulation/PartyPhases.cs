/*
 * Leads a party through its two phases and ends it when none is left. PartyBehaviourMain starts
 * the warm-up, which on its exit puts PartyBehaviourOnGoing beside itself under Main and hands it
 * the running meal. The scene learns of each change by a command, while the countdown pages are
 * given the phase itself. Once Main is inactive, PartyInstance stops stepping it and finishes the
 * party.
 */
using ZOLT.Party.Command;
using ZOLT.UI.Party;

namespace ZOLT.Party;

/// <summary>The whole party: it lasts as long as one of its phases does.</summary>
public sealed class PartyBehaviourMain : PartyBehaviour
{
    /// <summary>
    /// The root has no parent whose AddSubState would fill in PartyInstance, and Enter already
    /// needs it.
    /// </summary>
    public PartyBehaviourMain(PartyInstance party) => PartyInstance = party;

    public override void Enter()
    {
        base.Enter();
        PartyInstance.SendCommand(new PartyCommand_PartyStart());
        AddSubState(new PartyBehaviourWarmUp());
    }

    public override void FixedUpdate(float deltaTime)
    {
        base.FixedUpdate(deltaTime);
        // The warm-up joins during the first base step, and the next phase joins in the same step
        // in which the warm-up leaves, so zero means that the last phase is over.
        if (SubStates.Count == 0)
        {
            Exit();
        }
    }

    public override void Exit()
    {
        base.Exit();
        PartyInstance.SendCommand(new PartyCommand_PartyEnd());
    }
}

/// <summary>The guests arrive and the first food comes while the page counts down.</summary>
public sealed class PartyBehaviourWarmUp : PartyBehaviour
{
    private const float Duration = 3;

    /// <summary>For so long the page says "Go!".</summary>
    private const float GoSeconds = 1;

    public float GetLeftTime() => MathF.Max(0, Duration - TimeSinceStateStart);

    public override void Enter()
    {
        base.Enter();
        PartyInstance.SendCommand(new PartyCommand_InitCreatures());
        AddSubState(new PartyBehaviourFeed());
        OpenPage(PageEnum.PARTY_WARMUP, new PartyWarmUpParam(this));
        OpenPage(PageEnum.PARTY_VFX);
    }

    public override void FixedUpdate(float deltaTime)
    {
        base.FixedUpdate(deltaTime);
        // That is 4 seconds in; during the last of them GetLeftTime stays at 0.
        if (TimeSinceStateStart >= Duration + GoSeconds)
        {
            Exit();
        }
    }

    /// <summary>The meal goes on into the next phase.</summary>
    public override void Exit()
    {
        PartyBehaviourOnGoing next = new();
        SubStates.ForEach(next.ReParentSubState);
        // base.Exit ends whatever is still listed here, so the meal must be out of the list before
        // it runs.
        SubStates.Clear();
        ParentBehaviour!.AddSubState(next);
        ClosePage(PageEnum.PARTY_WARMUP);
        base.Exit();
    }
}

/// <summary>The time in which bubbles come, and a moment after it.</summary>
public sealed class PartyBehaviourOnGoing : PartyBehaviour
{
    private bool isOver;

    public float Duration { get; private set; }

    public float GetLeftTime() => MathF.Max(0, Duration - TimeSinceStateStart);

    public override void Enter()
    {
        base.Enter();
        Duration = PartyInstance.GlobalConfig.duration;
        PartyInstance.SendCommand(new PartyCommand_WarmUpFinish());
        AddSubState(new PartyBehaviourAnimalBubbleCreator());
        AddSubState(new PartyBehaviourSelectRewardShark());
        OpenPage(PageEnum.PARTY_ONGOING, new PartyOnGoingParam(this));
    }

    public override void FixedUpdate(float deltaTime)
    {
        base.FixedUpdate(deltaTime);
        if (TimeSinceStateStart < Duration)
        {
            return;
        }

        if (isOver)
        {
            Exit();
            return;
        }

        // The clock starts anew for the closing span while the children are still stepped. With a
        // duration of 60 and a PartyOverDuration of 2, the phase exits after about 62 seconds.
        TimeSinceStateStart = 0;
        Duration = PartyInstance.VisualConfig.PartyOverDuration;
        isOver = true;
        PartyInstance.SendCommand(new PartyCommand_PartyTimeOver());
    }

    public override void Exit()
    {
        base.Exit();
        ClosePage(PageEnum.PARTY_ONGOING);
        // The warm-up opened this page and left it open across the change of phase, so it is
        // closed here.
        ClosePage(PageEnum.PARTY_VFX);
    }
}

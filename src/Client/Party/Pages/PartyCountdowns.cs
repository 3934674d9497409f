/*
 * Shows two clocks, one for the countdown before a party and one for the party itself. Each panel
 * takes a running behaviour out of its parameter in SetArg and from then on asks that behaviour
 * for the time left on every update. Both remember the last whole second in remainTime, so texts,
 * triggers and sounds follow a change of number and not every frame. The second panel lets go of
 * its behaviour when the party's time is over.
 */
using Vantor;
using ZOLT.Party;
using ZOLT.Party.Command;

namespace ZOLT.UI.Party;

public sealed record PartyWarmUpParam(PartyBehaviourWarmUp WarmUpBehaviour);

public sealed record PartyOnGoingParam(PartyBehaviourOnGoing OnGoingBehaviour);

/// <summary>Three, two, one, go.</summary>
public sealed class PartyWarmUpPanel : PopupUIPanel
{
    private PartyBehaviourWarmUp? warmUp;
    private int remainTime = -1;

    public Label _tCoolDownTime { get; set; } = null!;

    public Animator _aAnim { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        warmUp = Need<PartyWarmUpParam>(argObj).WarmUpBehaviour;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        // Rounding up keeps a number on show for its whole second: 2.1 seconds left still reads 3,
        // and "Go!" comes only at zero or below.
        if (warmUp is not null && (int)MathF.Ceiling(warmUp.GetLeftTime()) is var left && left != remainTime)
        {
            remainTime = left;
            _tCoolDownTime.Text = left > 0 ? Amounts.Write(left) : "Go!";
            _aAnim.SetTrigger("PartyCount");
            AudioManager.Play(left > 0 ? "ZOLTUIBuildingBubble" : "ZOLT_UI_PartyBonus_OS");
        }
    }
}

/// <summary>How long the party still lasts.</summary>
public sealed class PartyOnGoingPanel : PopupUIPanel
{
    private PartyBehaviourOnGoing? onGoing;
    private int remainTime = -1;

    public Label _tCoolDownTime { get; set; } = null!;

    public WaterBar TimeBar { get; set; } = null!;

    /// <summary>Shows when the time is up, in place of the clock.</summary>
    public SceneObject Over { get; set; } = null!;

    public SceneObject Clock { get; set; } = null!;

    /// <summary>Shows as long as there is a guest to choose.</summary>
    public SceneObject ArrowHint { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        onGoing = Need<PartyOnGoingParam>(argObj).OnGoingBehaviour;
        OnUpdate();
    }

    /// <summary>
    /// Dropping the behaviour makes OnUpdate return early, so the bar and the text stay as they
    /// were last drawn.
    /// </summary>
    public override void OnMessage(IMessage message) => (onGoing, Clock.Active, Over.Active) = (null, false, true);

    protected override void OnCreated()
    {
        MessageList.Add(PartyCommandType.PartyTimeOver);
        base.OnCreated();
    }

    protected override void OnUpdate()
    {
        if (onGoing is null)
        {
            return;
        }

        TimeBar.Show(onGoing.GetLeftTime() / onGoing.Duration);
        ArrowHint.Active = onGoing.PartyInstance.PartyData.OfferedFishId is not null;
        // The bar above moves with the exact time, while the text is rewritten only when the
        // rounded second changes.
        if ((int)MathF.Ceiling(onGoing.GetLeftTime()) is var left && left != remainTime)
        {
            remainTime = left;
            _tCoolDownTime.Text = BasicFunc.GetDurationString(left * 1000L);
        }
    }
}

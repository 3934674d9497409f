/*
 * Runs the wheel of one room. SetArg builds the GamblingStep, which supplies candidates, odds and
 * costs to the rest of the page, so it has to come before any spin, raise or message. Spin runs
 * the action that fixes the outcome, and only then turns the wheel towards it; when the wheel
 * stops, OnStopped either hands over to the result page or shows the consolation and readies the
 * page for another try.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>The page of the wheel, which decides whether the child comes or one of its parents' consolations.</summary>
public sealed class BreedCircle : PopupUIPanel
{
    private const int Child = IncreaseFoalPossibilityHelper.ChildIndex;
    private const float RewardTime = 0.8f;
    private const float BonusAfter = 1;

    private GamblingStep step = null!;
    /// <summary>
    /// Written by Spin and read by OnStopped, because the Stopped event brings no result with it.
    /// </summary>
    private int outcome;

    public WheelPanel Wheel { get; set; } = null!;

    /// <summary>One for each outcome.</summary>
    public List<TargetView> targetViews { get; } = [];

    public CostButtonController ok { get; set; } = null!;

    public ITextWidget originalPriceText { get; set; } = null!;

    public PressWidget giveUp { get; set; } = null!;

    /// <summary>Keeps fingers off the page while the wheel turns.</summary>
    public SceneObject raycastBlocker { get; set; } = null!;

    public ITextWidget Hint { get; set; } = null!;

    /// <summary>Takes the room.</summary>
    public override void SetArg(object? argObj)
    {
        step = new GamblingStep((argObj as SimpleObject<string?>)?.val ?? throw new ArgumentException("The wheel needs a room", nameof(argObj)));
        // One portrait for each target view, in the same order, so that an index means the same
        // outcome on the wheel, in the views and in the action's result.
        string[] portraits = [.. Enumerable.Range(0, targetViews.Count).Select(i => ItemIcons.OfShark(step.Candidate.GetCandidate(i)))];
        // A new bonus is shown as a change: the wheel starts with the odds before it and glides to
        // the present ones after BonusAfter, one second. Without a new bonus it starts with the
        // present odds.
        Wheel.Init(portraits, step.IsBonusNew ? step.ComputeOriginalPossibilities() : step.GetPossibilities());
        if (step.IsBonusNew)
        {
            StartTimer("Bonus", BonusAfter, () => Wheel.GlideTo(step.GetPossibilities()));
        }

        raycastBlocker.Active = false;
        Refresh();
    }

    public override void OnMessage(IMessage message)
    {
        // The body must name this room, so giving up another nest leaves the page open.
        if (message.Name == NotiConst.BREED_GIVEUP && message.Body is string room && room == step.RoomId)
        {
            Leave();
        }
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // A turning wheel refuses to close, since its outcome is already fixed and OnStopped still
        // has to present it.
        if (IsValid && !Wheel.IsRotating)
        {
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            base.CloseSelf(animType);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BREED_GIVEUP);
        base.OnCreated();
        ok.OnButtonClick = Spin;
        Wheel.Stopped += OnStopped;
        giveUp.AddButtonClickEvent(() => PageManager?.PopUpPage(
            PageEnum.BREED_GIVEUP_CONFIRM, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(step.RoomId), single: true));
        foreach (TargetView view in targetViews)
        {
            view.Raise = Raise;
        }
    }

    private void Refresh()
    {
        for (int i = 0; i < targetViews.Count; i++)
        {
            targetViews[i].Init(i, step);
        }

        Item cost = step.GetCost();
        Item original = step.GetOriginalCost();
        ok.SetData(cost);
        // The former price appears only if it is higher: 50 against a cost of 40 is shown, while
        // equal amounts leave the text empty.
        originalPriceText.SetRawText(original.Amount > cost.Amount
            ? LumentaLocalization.TryGet("BREEDING_PRICE_BEFORE", ("PRICE", ItemIcons.Price(original)))
            : "");
    }

    private void Spin()
    {
        // The wheel is tested first, so a press during a turn never runs the action. If the action
        // fails, nothing has moved yet and the page stays as it was.
        if (Wheel.IsRotating || !GameActionManager!.TryRunAction(step.Spin(), out SpinTheWheelPrehandleReturn? result))
        {
            return;
        }

        outcome = result!.targetIndex;
        // Stays up beyond the turn: after a consolation the timer in OnStopped lifts it, and after
        // a child the page closes.
        raycastBlocker.Active = true;
        AudioManager?.Play("ZOLT_UI_Training_Lottary_Os");
        Wheel.StartRotate(outcome);
        facade.SendMessageCommand(NotiConst.BREED_ROTATING_START, result);
    }

    private void OnStopped()
    {
        facade.SendMessageCommand(NotiConst.BREED_ROTATING_END);
        if (outcome == Child)
        {
            // Calls the base method, not the override above, so the camera is not released while
            // the result page follows.
            base.CloseSelf();
            PageManager?.PopUpPage(PageEnum.BREED_RESULT, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(step.RoomId), single: true);
            return;
        }

        targetViews[outcome].ShowReward();
        // Leaves the reward on view for 0.8 seconds before touches are let in again. Refresh then
        // reads the costs anew, as the spin may have changed them.
        StartTimer("Again", RewardTime, () =>
        {
            raycastBlocker.Active = false;
            Hint.SetLocalization("BREEDING_TRY_AGAIN");
            Refresh();
        });
    }

    private void Raise(int index)
    {
        // The odds are read again only after the action has succeeded, so the wheel glides to the
        // raised values; Refresh then brings views and prices into line.
        if (!Wheel.IsRotating && GameActionManager!.TryRunAction(new IncreaseFoalPossibility { breedingRoomId = step.RoomId, index = index }))
        {
            AudioManager?.Play("ZOLTUIWheelPossibilityRnd");
            Wheel.GlideTo(step.GetPossibilities());
            Refresh();
        }
    }
}

/*
 * Runs the wheel of one room, from the first turn until the child comes or the pair is given up.
 * SetArg builds the step and fills the views; Spin runs the action, whose result already names the
 * outcome, and announces the start. OnMessage then turns the wheel, and when the end is announced
 * OnStopped either opens the result page or shows the consolation and readies the page for another
 * turn. The raycast blocker doubles as the flag that a turn is under way.
 */
using Vantor;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>The page of the wheel, which decides whether the child comes or a consolation.</summary>
public sealed class BreedCircle : PopupUIPanel
{
    private GamblingStep step = null!;
    /// <summary>
    /// Written by Spin and read when the wheel stops; while it is null, the end of a turn is
    /// ignored.
    /// </summary>
    private SpinTheWheelPrehandleReturn? result;

    public WheelPanel Wheel { get; set; } = null!;

    /// <summary>What stands behind the wheel: in most rooms, and in premium ones.</summary>
    public List<string> WheelBackgroundSprites { get; } = [];

    /// <summary>One for each outcome.</summary>
    public List<GamblingTargetView> targetViews { get; } = [];

    public StartButtonView ok { get; set; } = null!;

    public PressWidget giveUp { get; set; } = null!;

    /// <summary>Keeps fingers off the page while the wheel turns.</summary>
    public SceneObject raycastBlocker { get; set; } = null!;

    public SceneObject Title { get; set; } = null!;

    /// <summary>Takes the title's place after a consolation.</summary>
    public SceneObject retryHint { get; set; } = null!;

    /// <summary>Seconds for which a consolation is shown.</summary>
    public float rewardTime { get; set; } = 0.8f;

    public SceneObject normalBg { get; set; } = null!;

    public SceneObject socialBg { get; set; } = null!;

    public SceneObject deluxeBg { get; set; } = null!;

    /// <summary>Takes the room. Without one the page stays empty.</summary>
    public override void SetArg(object? argObj)
    {
        // An argument whose room is null is turned away too, so the step gets a real id.
        if (argObj is not SimpleObject<string?> { val: { } room })
        {
            return;
        }

        // Throws if no pair was chosen for the room. The pair is read once here, the odds from the
        // session at each call.
        step = new GamblingStep(room);
        giveUp.AddButtonClickEvent(() => BreedingRoomPages.OpenGiveUp(room));
        BreedingRoomKind kind = BreedingHelper.GetRoomKind(room);
        normalBg.Active = kind == BreedingRoomKind.Normal;
        deluxeBg.Active = kind == BreedingRoomKind.Premium;
        socialBg.Active = kind == BreedingRoomKind.Social;
        raycastBlocker.Active = retryHint.Active = false;
        InitViews();
        // Comes after InitViews, because a view's Color depends on the index that its Init sets.
        Wheel.Init(step, targetViews);
        // Entry 1 is for premium rooms and entry 0 for the other kinds, so deluxeBg must be set
        // before this.
        Wheel.InitBackgound(WheelBackgroundSprites[deluxeBg.Active ? 1 : 0]);
        // The original odds are the recipe's alone, as fractions (30 percent is 0.3). They lack
        // bought increases as well as the bonus, so this is skipped once any was bought.
        if (step.HasPossibilityBonus && !step.IsPossibilityIncreased)
        {
            Wheel.DelayUpdatePossibilityFromOld(step.ComputeOriginalPossibilities());
        }
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Name, message.Body)
        {
            case (NotiConst.BREED_ROTATING_START, SpinTheWheelPrehandleReturn spin):
                Wheel.StartRotate(spin.targetIndex);
                raycastBlocker.Active = Title.Active = true;
                retryHint.Active = false;
                break;
            case (NotiConst.BREED_ROTATING_END, _) when result is not null:
                OnStopped(result.targetIndex);
                break;
            case (NotiConst.BREED_CHANGE_POSSIBILITY, float[] before):
                Wheel.UpdatePossibilityFromOld(before);
                break;
            case (NotiConst.BREED_GIVEUP, _):
                OnGivenUp();
                break;
        }
    }

    /// <summary>The wheel waits in its nest. The choice of a pair has nothing to offer meanwhile, and goes too.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            PageManager?.RemovePopupPage(PageEnum.BREED_ENTRANCE);
            PageManager?.RemovePopupPage(PageEnum.SOCIAL_BREED_ENTRANCE);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        }
    }

    protected override void OnCreated()
    {
        // These are the names that OnMessage switches on; a new case there needs its name here.
        MessageList.AddRange([NotiConst.BREED_ROTATING_END, NotiConst.BREED_GIVEUP, NotiConst.BREED_ROTATING_START, NotiConst.BREED_CHANGE_POSSIBILITY]);
        base.OnCreated();
    }

    /// <summary>
    /// Runs again after each consolation, so price, holding and odds are read afresh. There must be
    /// a target view for each candidate.
    /// </summary>
    private void InitViews()
    {
        ok.Init(step, Spin);
        for (int i = 0; i < step.GetCandidateCount(); i++)
        {
            targetViews[i].Init(i, step);
        }
    }

    private void Spin()
    {
        // Taken before the action runs, since the holding may include the consolation afterwards.
        // With 500 held and a price of 120 the counter stays at 380 until the wheel stops.
        long left = ok.Holding.Amount - ok.costButton.Cost!.Amount;
        if (!raycastBlocker.Active && GameActionManager.TryRunAction(SpinTheWheelAssembler.ConvertGameAction(step), out result))
        {
            ok.Holding.Hold(left);
            AudioManager.Play("ZOLT_UI_Training_Lottary_Os");
            facade.SendMessageCommand(NotiConst.BREED_ROTATING_START, result);
        }
    }

    private void OnStopped(int outcome)
    {
        if (outcome == IncreaseFoalPossibilityHelper.ChildIndex)
        {
            raycastBlocker.Active = false;
            FeaturePages.PopUp(PageEnum.BREED_RESULT, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(step.GetBreedingRoomID()));
            return;
        }

        targetViews[outcome].ShowReward();
        // The blocker stays up until the timer fires, so no new turn can start while the
        // consolation shows.
        StartTimer(nameof(rewardTime), rewardTime, () =>
        {
            Wheel.Reset(resetWheelGroup: true);
            InitViews();
            raycastBlocker.Active = false;
            Title.Active = false;
            retryHint.Active = true;
        });
    }

    private void OnGivenUp()
    {
        // Calls the base method, as this class's own CloseSelf would also remove the entrance
        // pages, to which the player returns here. Only when neither is open do all pages go and
        // the camera is released.
        base.CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        if (PageManager is { } pages && (pages.GetPopUpPageInfo(PageEnum.BREED_ENTRANCE) ?? pages.GetPopUpPageInfo(PageEnum.SOCIAL_BREED_ENTRANCE)) is null)
        {
            pages.DestroyAllPages(PageAnimationType.HIDE_FROM_BOTTOM);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        }
    }
}

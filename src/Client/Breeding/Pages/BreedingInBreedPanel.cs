/*
 * Shows a room's running breeding as a countdown with a price for finishing at once. Open sets the
 * stage and pops the page up, SetArg binds the room, and the bar's update callback then keeps the
 * price current. The countdown's end and a paid finish both go through Leave, which closes the
 * page and leads on to the congratulation. The room is kept only inside the skip action, so the
 * properties and methods that read Room need SetArg to have run.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>A breeding that is under way: the time left, and a price for not waiting. The stage shows behind the page.</summary>
public sealed class BreedingInBreedPanel : PopupUIPanel
{
    /// <summary>
    /// Both times are in seconds: the pause on the full bar, then the length of the bar's run,
    /// which also serves as how long the saved time stays visible afterwards.
    /// </summary>
    private const float BeforeReduction = 0.5f;
    private const float ReductionTime = 1;

    private SkipBreedingTime skipBreedingTimeAction = new();

    public Placement Sheet { get; set; } = null!;

    public ITextWidget Title { get; set; } = null!;

    public CooldownTimeBar cooldownTimeBar { get; set; } = null!;

    /// <summary>Says how much time the player saves.</summary>
    public ITextWidget reduceAniText { get; set; } = null!;

    public CostButtonController finishButton { get; set; } = null!;

    /// <summary>The discount for a species that the player has already.</summary>
    public ITextWidget duplicatedDiscountText { get; set; } = null!;

    public PressWidget infoButton { get; set; } = null!;

    private string Room => skipBreedingTimeAction.breedingRoomId!;

    private int BaseTime => BreedingActionHelper.GetOriginalBreedingNeedTime(DataManager.GameConfigCollection, DataManager.PlayerData!, Room);

    /// <summary>Shows a room's breeding on its stage.</summary>
    /// <param name="fromBreedResultUI">It has just begun: the parents dance.</param>
    public static void Open(string room, bool fromBreedResultUI)
    {
        AppFacade facade = AppFacade.Instance;
        PageManager pages = facade.GetManager<PageManager>(ManagerName.PageManager)!;
        // With the page already up, neither the stage message nor a second page is sent.
        if (pages.GetPopUpPageInfo(PageEnum.BREED_IN_BREED) is null)
        {
            facade.SendMessageCommand(
                fromBreedResultUI ? NotiConst.TOGGLE_SHARK_STAGE_BREEDING_RESULT_UI : NotiConst.TOGGLE_SHARK_STAGE_BREEDING,
                BreedingHelper.GetSelectedCandidate(room));
            pages.PopUpPage(
                PopUpLayer.STAGE, PageEnum.BREED_IN_BREED, PageAnimationType.SHOW_FROM_BOTTOM, new SimpleObject<string?, bool>(room, fromBreedResultUI),
                single: true);
        }
    }

    /// <summary>Takes the room, and whether its breeding has just begun.</summary>
    public override void SetArg(object? argObj)
    {
        if (argObj is not SimpleObject<string?, bool> { val0: { } room } param)
        {
            throw new ArgumentException("The page needs a room", nameof(argObj));
        }

        // Has to come before the rest, because Room, BaseTime and the price read the room from
        // this action.
        skipBreedingTimeAction = new SkipBreedingTime { breedingRoomId = room };
        Breed child = BreedingActionHelper.GetTarget(DataManager.GameConfigCollection, DataManager.PlayerData!, room);
        Title.SetRawText(LumentaLocalization.TryGet(
            "BREEDING_UNDER_WAY", ("BREEDNAME", LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(child)))));
        infoButton.AddButtonClickEvent(
            () => facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedDescription(child))));
        reduceAniText.SceneObject.Active = false;
        cooldownTimeBar.OnCooldownUpdated = _ => ShowPrice();
        cooldownTimeBar.OnCooldownFinished = () => Leave(room);
        CountDown();
        // The reduction plays only for a breeding that has just begun and has less time left than
        // its base time. With a base of 3600 and 3600 left there is nothing to show, and the plain
        // countdown simply goes on.
        if (param.val1 && BreedingHelper.GetLeftTime(room) < BaseTime)
        {
            StartRoutine(ShowReduction());
        }
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // The check keeps the camera release and the stage message from being sent again for a
        // page that is no longer valid.
        if (IsValid)
        {
            base.CloseSelf(animType);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_BREEDING, false);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AudioManager?.Play("ZOLTMUSBreedingLp", music: true);
        // The lambda reads the field when it is called, so it judges whichever action SetArg
        // stored last.
        finishButton.CheckCostEnough = () =>
            SkipBreedingTimeHelper.CanSkip(skipBreedingTimeAction, ItemService.CreateItemActionContext(), TimeManager!.ServerTime);
        finishButton.OnButtonClick = Finish;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        AudioManager?.Stop("ZOLTMUSBreedingLp");
    }

    /// <summary>
    /// Worked out anew at each update, so the stage follows the sheet as it moves. The value is a
    /// share of the window's height: a point at 300 in a window 1000 high gives 0.3.
    /// </summary>
    protected override void OnUpdate() =>
        Engine.Part<StageWindow>().CoveredBelow = Sheet.ScreenPoint(new(0.5f, 1)).Y / Engine.Platform.Window.Height;

    /// <summary>
    /// A room that is no longer breeding counts as having 0 left, whatever its clock says, so the
    /// countdown can't outlast the breeding.
    /// </summary>
    private void CountDown() =>
        cooldownTimeBar.Init(() => BreedingHelper.GetState(Room) == BreedingState.BREEDING ? BreedingHelper.GetLeftTime(Room) : 0, BaseTime);

    private void ShowPrice()
    {
        long now = TimeManager!.ServerTime;
        // Has to precede the discount test below, which reads the new price back from the button.
        // The discount is named only when it is above 0, the price isn't 0 and the child's species
        // is a duplicate; otherwise the text is emptied.
        finishButton.SetData(SkipBreedingTimeHelper.Cost(skipBreedingTimeAction, DataManager.GameConfigCollection, DataManager.PlayerData!, now));
        int discount = SkipBreedingTimeHelper.GetDiscount(DataManager.GameConfigCollection, DataManager.PlayerData!, now);
        bool isCheaper = discount > 0 && finishButton.Cost!.Amount > 0
            && BreedingActionHelper.IsBreedDuplicated(DataManager.GameConfigCollection, DataManager.PlayerData!, Room);
        duplicatedDiscountText.SetRawText(isCheaper ? LumentaLocalization.TryGet("BREEDING_SKIP_DISCOUNT", ("NUM", discount)) : "");
    }

    private void Finish()
    {
        // When the action is refused, the page stays and the countdown runs on.
        if (GameActionManager!.TryRunAction(skipBreedingTimeAction))
        {
            Leave(Room);
        }
    }

    /// <summary>The child is there, or has been taken already.</summary>
    private void Leave(string room)
    {
        // Both the countdown and Finish can lead here, so a page that has been closed must not
        // open the congratulation again.
        if (!IsValid)
        {
            return;
        }

        cooldownTimeBar.Stop();
        CloseSelf();
        // A breeding that isn't finished, for instance because the child was taken already, ends
        // with the page closed and nothing more.
        if (BreedingHelper.IsBreedingFinished(room))
        {
            facade.SendMessageCommand(NotiConst.BREED_FINISH_COOLDOWN, room);
            PageManager?.PopUpPage(PageEnum.BREED_CONGRATULATION, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<string?>(room), single: true);
        }
    }

    /// <summary>Lets the bar lose the time that the player need not wait.</summary>
    private IEnumerator<Wait?> ShowReduction()
    {
        // The live countdown would overwrite the animated values, so it rests until CountDown
        // starts it again.
        cooldownTimeBar.Stop();
        int whole = BaseTime;
        int saved = whole - BreedingHelper.GetLeftTime(Room);
        cooldownTimeBar.UpdateCooldownView(whole, whole);
        yield return Wait.Seconds(BeforeReduction);
        reduceAniText.SetRawText(LumentaLocalization.TryGet("BREEDING_TIME_SAVED", ("TIME", TimeManager.GetTimeStr(saved))));
        reduceAniText.SceneObject.Active = true;
        // With a whole of 3600 and 900 saved, the bar shows 3150 at half the run and 2700 at its
        // end. The real time went on falling meanwhile, so CountDown then takes over from the
        // current value.
        yield return Wait.Over(ReductionTime, Easing.Linear, share => cooldownTimeBar.UpdateCooldownView(whole - (int)(saved * share), whole));
        CountDown();
        yield return Wait.Seconds(ReductionTime);
        reduceAniText.SceneObject.Active = false;
    }
}

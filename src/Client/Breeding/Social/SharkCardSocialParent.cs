/*
 * Offers to borrow the missing parent from the clan or from the world, each button with its own
 * price. OnInit sets prices and availability, and a click on a disabled button goes to
 * CannotBreed, which gives the reason or offers to free a busy parent. A click on an enabled one
 * runs the request, and success ends in OnRequestSent, which replaces the open pages with the
 * confirmation. UpdateState swaps the buttons for a countdown while a request is open.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The parent to borrow, and the two ways to it: the clan asks less, and from the world one is sure to come.</summary>
public sealed class SharkCardSocialParent : SharkCardChooseBreeding
{
    public CostButtonController clanBreedButton { get; set; } = null!;

    public CostButtonController worldWideBreedButton { get; set; } = null!;

    public CooldownTimeBar waitHelpCooldownTimeBar { get; set; } = null!;

    /// <summary>What it would cost without the running event.</summary>
    public ITextWidget originalPriceWorldWideText { get; set; } = null!;

    public SceneObject eventGroup { get; set; } = null!;

    /// <summary>Tells of a coupon that makes the clan quick. It goes when nobody can be asked.</summary>
    public SceneObject ClanCoupon { get; set; } = null!;

    /// <summary>
    /// Asked anew on each read, as the answer depends on server time.
    /// </summary>
    private FishData? BusyParent => BreedingActionHelper.GetBusyParent(DataManager.PlayerData!, TimeUtil.ServerTime, step.Current.ParentBreedIds);

    /// <summary>The text key of what speaks against asking anybody, or null.</summary>
    public string? FindObstacle() =>
        !BreedingHelper.IsUnlocked(step.Current.GetTarget().BreedId) ? "BREEDING_CHOOSE_SHARK_HINT"
        : !step.IsFirstParentBorrowable ? "SOCIAL_BREED_PARENT_LOCKED"
        : !DataManager.Fishes!.OwnsBreed(step.Current.GetParent(1).BreedId) ? "SOCIAL_BREED_PARTNER_MISSING"
        : null;

    /// <summary>While a request is open, its time runs in the place of the buttons.</summary>
    public void UpdateState(BreedingEntranceUIDTO.State state)
    {
        bool isChoosing = state == BreedingEntranceUIDTO.State.Choosing;
        string room = step.GetBreedingRoomID();
        clanBreedButton.SceneObject.Active = worldWideBreedButton.SceneObject.Active = isChoosing;
        // This can only hide the group. OnInit sets it from the event alone, so UpdateState has to
        // run after OnInit for the group to stay hidden during a request.
        eventGroup.Active &= isChoosing;
        waitHelpCooldownTimeBar.SetVisiable(!isChoosing);
        if (!isChoosing)
        {
            waitHelpCooldownTimeBar.Init(() => BreedingHelper.GetBorrowSharkLeftTime(room), BreedingHelper.GetBorrowSharkExpireTime(room));
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        clanBreedButton.OnButtonClick = OnClanBreedButtonClicked;
        worldWideBreedButton.OnButtonClick = OnWorldWideBreedButtonClicked;
        clanBreedButton.OnButtonDisabled = worldWideBreedButton.OnButtonDisabled = CannotBreed;
        // Lets the buttons refresh their price through the same method that first fills the card,
        // so price and availability change together.
        clanBreedButton.ShowPrice = worldWideBreedButton.ShowPrice = OnInit;
    }

    protected override void OnInit()
    {
        Breed child = step.Current.GetTarget();
        int delta = step.GetBreedingEventDelta(child.BreedId);
        // A busy parent is kept apart from FindObstacle because the player can do something about
        // it here, as CannotBreed shows.
        bool canAsk = FindObstacle() is null && BusyParent is null;
        // The event's delta is taken off the discount: a discount of 30 with a delta of 10 passes
        // 20. The earlier price below passes -10, leaving out only the computed discount.
        worldWideBreedButton.SetData(BreedingActionHelper.GetBorrowWorldWideCost(child, Step.ComputeDiscount() - delta));
        worldWideBreedButton.SetButtonEnabled(canAsk);
        clanBreedButton.SetData(BreedingActionHelper.GetBorrowInClanCost(child, Step.ComputeDiscount() - delta));
        // One value drives both the coupon and the button: the clan needs all that the world
        // needs, and the player must have joined one.
        clanBreedButton.SetButtonEnabled(ClanCoupon.Active = canAsk && ClanManager.Status == ClanManager.ClanStatus.JOINED);
        eventGroup.Active = Step.GetEventID() is not null;
        originalPriceWorldWideText.SetRawText(
            LumentaLocalization.TryGet("BREEDING_PRICE_BEFORE", ("PRICE", ItemIcons.Price(BreedingActionHelper.GetBorrowWorldWideCost(child, -delta)))));
    }

    protected override void OnClick() => facade.ShowHint(step.IsFirstParentBorrowable ? "SOCIAL_BREED_PARENT_HINT" : "SOCIAL_BREED_PARENT_LOCKED");

    private void CannotBreed()
    {
        // Obstacles go first, since freeing a busy parent wouldn't remove them. OnInit is handed
        // on as the callback, to bring the buttons up to date.
        if (FindObstacle() is null && BusyParent is { } busy)
        {
            FishActivityManager.SkipActivityWithAlert(busy.Id, OnInit);
        }
        else
        {
            // With no obstacle and no busy parent only the clan button can have been disabled, so
            // the missing clan is the reason left.
            facade.ShowHint(FindObstacle() ?? "BREEDING_SOCIAL_NO_CLAN");
        }
    }

    private void OnWorldWideBreedButtonClicked()
    {
        if (GameActionManager.TryRunAction(BorrowSharkWorldWideAssembler.ConvertGameAction(step, fromBuilding: true)))
        {
            OnRequestSent();
        }
    }

    private void OnClanBreedButtonClicked()
    {
        // The local message needs the session id that a successful run hands out, so it is created
        // only afterwards.
        if (ClanManager.TryRunOnBoard(BorrowSharkAssembler.ConvertGameAction(step), out string? sessionId))
        {
            ClanManager.CreateLocalMessage(sessionId!, new ClubMessageDataBreedingRequest
            {
                requestProfileId = DataManager.ProfileId!,
                requestPlayerName = DataManager.ProfileName,
                breedingSessionId = sessionId!,
                breedId = breedID,
            });
            OnRequestSent();
        }
    }

    private void OnRequestSent()
    {
        // The old pages have to go before the confirmation is popped up, or it would be destroyed
        // with them.
        PageManager!.DestroyAllPages(PageAnimationType.HIDE_FROM_LEFT);
        FeaturePages.PopUp(PageEnum.SOCIAL_BREED_SEND_RQUEST_SUC, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(step.GetBreedingRoomID()));
        facade.SendMessageCommand(NotiConst.SOCIAL_BREED_SEND_REQUEST);
    }
}

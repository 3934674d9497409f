/*
 * Counts down the breeding of one room and offers to end it for a price. SetArg stores the room in
 * the skip action, and the other methods read it from there. The time bar calls UpdatePrice as it
 * ticks, and a change of currency does too, because the colour of the prices depends on what the
 * player can pay. A successful skip announces the finished cooldown and closes the page, which
 * also releases the camera and turns the breeding stage off.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>A breeding that is under way: the time left, and a price for not waiting. The stage shows behind the page.</summary>
/// <remarks>The nest closes it when the time is up.</remarks>
public sealed class InBreeding : PopupUIPanel
{
    private const string Music = "ZOLTMUSBreedingLp";

    private static readonly Rgba Warning = new(1, 0.5f, 45 / 255f, 1);

    /// <summary>
    /// Has no room until SetArg replaces it. IsUnderWay is false for that time, so a currency
    /// message that comes early changes nothing.
    /// </summary>
    private SkipBreedingTime skipBreedingTimeAction = new();

    public ITextWidget Title { get; set; } = null!;

    public CooldownTimeBar cooldownTimeBar { get; set; } = null!;

    public CostButtonController finishButton { get; set; } = null!;

    /// <summary>The discount for a species that the player has already: both prices, and why.</summary>
    public SceneObject discountGroup { get; set; } = null!;

    public ITextWidget duplicatedDiscountText { get; set; } = null!;

    public Label originalPriceText { get; set; } = null!;

    public Label currentPriceText { get; set; } = null!;

    public PressWidget infoButton { get; set; } = null!;

    private string buildingId => skipBreedingTimeAction.breedingRoomId!;

    private bool IsUnderWay => skipBreedingTimeAction.breedingRoomId is { } room && BreedingHelper.GetState(room) == BreedingState.BREEDING;

    /// <summary>Takes the room, and whether its breeding has just begun.</summary>
    public override void SetArg(object? argObj)
    {
        SimpleObject<string, bool> param = Need<SimpleObject<string, bool>>(argObj);
        string room = param.val0;
        skipBreedingTimeAction = new SkipBreedingTime { breedingRoomId = room };
        int baseTime = BreedingActionHelper.GetOriginalBreedingNeedTime(DataManager.GameConfigCollection, DataManager.PlayerData!, room);
        int actualTime = BreedingHelper.GetNeedTime(room);
        Title.SetRawText(LumentaLocalization.TryGet("BREEDING_UNDER_WAY", ("BREEDNAME", SharkNames.Of(BreedingHelper.GetTarget(room)))));
        // Set before Init, so that no update from the bar can be missed. The bar asks for the time
        // left through the function below, which gives 0 as soon as the room is no longer
        // breeding.
        cooldownTimeBar.OnCooldownUpdated = _ => UpdatePrice();
        cooldownTimeBar.Init(() => IsUnderWay ? BreedingHelper.GetLeftTime(room) : 0, baseTime);
        // The saving is shown just for a breeding that has begun now and whose time differs from
        // the base. With a base of 3600 and a need of 2700, the bar is told of a saving of 900 out
        // of 3600.
        if (param.val1 && actualTime != baseTime)
        {
            cooldownTimeBar.ShowSaving(BreedingHelper.GetLeftTime(room), baseTime - actualTime, baseTime);
        }
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // A page that is no longer valid sends nothing, so a repeated close does not release the
        // camera again. The animation passed in is not used: the page leaves by the bottom.
        if (IsValid)
        {
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_BREEDING, false);
            base.CloseSelf(PageAnimationType.HIDE_FROM_BOTTOM);
        }
    }

    /// <summary>
    /// The kind of message is not checked, as the one added to the list here is the currency
    /// change.
    /// </summary>
    public override void OnMessage(IMessage message) => UpdatePrice();

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.CURRENCY_CHANGE);
        base.OnCreated();
        AudioManager.Play(Music, music: true);
        finishButton.CheckCostEnough = CanSkip;
        finishButton.OnButtonClick = Finish;
        infoButton.AddButtonClickEvent(() => SharkInfo.Open(PageManager!, BreedingHelper.GetTarget(buildingId).BreedId));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        AudioManager.Stop(Music);
    }

    /// <summary>
    /// Serves both as the button's cost check and as the choice of price colour, so the two agree.
    /// </summary>
    private bool CanSkip() =>
        IsUnderWay && SkipBreedingTimeHelper.CanSkip(skipBreedingTimeAction, ItemService.CreateItemActionContext(), TimeUtil.ServerTime);

    private void UpdatePrice()
    {
        // Costs are worked out for a running breeding. Afterwards the texts keep their last
        // values.
        if (!IsUnderWay)
        {
            return;
        }

        long now = TimeUtil.ServerTime;
        Item original = SkipBreedingTimeHelper.OriginalCost(skipBreedingTimeAction, DataManager.GameConfigCollection, DataManager.PlayerData!, now);
        Item current = SkipBreedingTimeHelper.Cost(skipBreedingTimeAction, DataManager.GameConfigCollection, DataManager.PlayerData!, now);
        int discount = SkipBreedingTimeHelper.GetDiscount(DataManager.GameConfigCollection, DataManager.PlayerData!, now);
        finishButton.SetData(current);
        // Three things must hold: a discount above zero, a price of at least 1, and a species that
        // counts as duplicated. With a discount of 20 and a price of 0 the group stays hidden.
        discountGroup.Active = discount > 0 && current.Amount >= 1
            && BreedingActionHelper.IsBreedDuplicated(DataManager.GameConfigCollection, DataManager.PlayerData!, buildingId);
        duplicatedDiscountText.SetRawText(LumentaLocalization.TryGet("BREEDING_SKIP_DISCOUNT", ("NUM", discount)));
        originalPriceText.SetRawText(ItemIcons.Price(original));
        currentPriceText.SetRawText(ItemIcons.Price(current));
        originalPriceText.Color = currentPriceText.Color = CanSkip() ? Rgba.White : Warning;
    }

    private void Finish()
    {
        // If the action is refused, the page stays open and no command is sent, so the player can
        // try again.
        if (IsValid && GameActionManager.TryRunAction(skipBreedingTimeAction))
        {
            facade.SendMessageCommand(NotiConst.BREED_FINISH_COOLDOWN, buildingId);
            CloseSelf();
        }
    }
}

/*
 * Shows the level and price for opening one area and runs the unlock when the player confirms.
 * SetArg chooses the area and stores it in an action that RefreshUI, MeetLevel and Confirm all
 * read. Messages about level, food or currency repeat the refresh, so the panel follows the
 * player's state while it is open. It ends either in CloseSelf, which reports a cancel, or in
 * Confirm, which reports success.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Asks whether the player wants to open the next area, and opens it.</summary>
public sealed class UnlockNextFloorUIView : PopupUIPanel
{
    private const float LeaveWidth = 330;

    private UnlockArea unlockAreaAction = new();

    public CostButtonController commonUnlock { get; set; } = null!;

    public ITextWidget content { get; set; } = null!;

    /// <summary>Takes the whole row while there is nothing to confirm.</summary>
    public Placement leaveButton { get; set; } = null!;

    /// <summary>Shows the level and the price.</summary>
    public UIList needs { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        // Without a parameter the area after the current progress is taken: progress 3 asks for
        // area 4.
        unlockAreaAction = new UnlockArea
        {
            areaId = (argObj as UnlockNextFloorUIParam)?.areaId ?? (DataManager.PlayerStatus!.UnlockedProgress + 1),
        };
        RefreshUI();
    }

    public override void OnMessage(IMessage message)
    {
        if (IsValid)
        {
            RefreshUI();
        }
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        base.CloseSelf(animType);
        // Sent on each close through this override, which is why Confirm goes round it.
        facade.SendMessageCommand(NotiConst.CANCEL_UNLOCK_NEXT_FLOOR);
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([
            PlayerDataUpdateEventConst.PLAYER_LEVEL_UP, PlayerDataUpdateEventConst.FOOD_CHANGE, PlayerDataUpdateEventConst.CURRENCY_CHANGE]);
        base.OnCreated();
        commonUnlock.OnButtonClick = Confirm;
    }

    private bool MeetLevel() => UnlockAreaHelper.MeetLevel(unlockAreaAction, DataManager.GameConfigCollection, DataManager.PlayerData!);

    private void RefreshUI()
    {
        bool meetLevel = MeetLevel();
        int level = UnlockAreaHelper.GetConfig(unlockAreaAction, DataManager.GameConfigCollection).playerLevel;
        Item cost = UnlockAreaHelper.GetCommonCost(unlockAreaAction, DataManager.GameConfigCollection);
        content.SetRawText(meetLevel
            ? LumentaLocalization.TryGet("UNLOCK_AREA_TEXT")
            : LumentaLocalization.TryGet("UNLOCK_AREA_LEVEL_NOT_MEET", ("LEVEL", level)));
        Need price = new(ItemIcons.Of(cost.ItemId), ProduceManager.GetFoodAmount(cost.ItemId), cost.Amount);
        // The level row is always there; a price of zero adds no row.
        needs.Fill<Need>([new("level", DataManager.PlayerStatus!.Level, level, "NEED_YOUR_LEVEL"), .. price.Of > 0 ? [price] : Array.Empty<Need>()]);
        commonUnlock.SetData(cost);
        // Below the level the confirm button is hidden and the leave button drops its fixed width
        // to fill the row.
        commonUnlock.SceneObject.Active = meetLevel;
        (leaveButton.Width, leaveButton.Grow) = meetLevel ? (LeaveWidth, 0f) : ((float?)null, 1f);
    }

    private void Confirm()
    {
        // The order matters: TryRunAction carries out the unlock, so it comes last, after the
        // level is checked again. If it fails, the panel stays open and nothing is announced.
        if (!IsValid || !MeetLevel() || !GameActionManager.TryRunAction(unlockAreaAction))
        {
            return;
        }

        AudioManager.Play("ZOLTUINewAreaUnlockOs");
        // The gain starts from the middle of the confirm button, whose place is read before the
        // panel closes.
        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
            [.. UnlockAreaHelper.GetRewards(unlockAreaAction, DataManager.GameConfigCollection)],
            commonUnlock.SceneObject.GetScript<Placement>()!.ScreenMiddle));
        // Calls the base directly, since the override would also send the cancel message after a
        // successful unlock.
        base.CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        facade.SendMessageCommand(NotiConst.CONFIRM_UNLOCK_NEXT_FLOOR);
    }
}

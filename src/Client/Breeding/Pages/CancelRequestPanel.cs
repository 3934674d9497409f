/*
 * Shows an open request for a shark with its refund, and lets the player withdraw it. SetArg
 * starts a timer on CheckTime, which fills the bar and closes the page once the request is over.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>A request for a shark is open: how long it lasts, and what comes back when the player withdraws it.</summary>
public sealed class CancelRequestPanel : PopupUIPanel
{
    private string room = "";

    public PressWidget? confirmButton { get; set; }

    public SharkCardController? sharkCardController { get; set; }

    public WaterBar? cooldownTimeBar { get; set; }

    public ITextWidget? refundAmountText { get; set; }

    /// <summary>Takes the room.</summary>
    public override void SetArg(object? argObj)
    {
        room = (argObj as SimpleObject<string?>)?.val ?? throw new ArgumentException("The page needs a room", nameof(argObj));
        // Parent 0 is the one asked for, since a request lists the borrowed shark first.
        sharkCardController!.Init(BreedingHelper.GetSelectedCandidate(room)!.GetParent(0).BreedId);
        refundAmountText.SetRawText(LumentaLocalization.TryGet(
            "SOCIAL_BREED_REFUND", ("PRICE", ItemIcons.Price(
                BreedingActionHelper.GetRefundCost(DataManager.GameConfigCollection, DataManager.PlayerData!, room)))));
        // The method's name is the timer's key, and CheckTime stops it by the same name.
        StartTimer(nameof(CheckTime), 0, CheckTime, 1);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        confirmButton.AddButtonClickEvent(() =>
        {
            if (IsValid && GameActionManager!.TryRunAction(new CancelSocialBreeding { breedingRoomId = room, requestId = "" }))
            {
                CloseSelf();
                facade.SendMessageCommand("BreedCancel");
            }
        });
    }

    private void CheckTime()
    {
        long left = BreedingHelper.GetBorrowSharkLeftTime(room);
        // Help that has come ends the page as well as time running out, even with time left.
        if (BreedingHelper.GetState(room) != BreedingState.WAITING_HELP || left < 1)
        {
            StopTimer(nameof(CheckTime));
            CloseSelf();
            return;
        }

        cooldownTimeBar!.Text = TimeManager.GetTimeStr((int)left, "");
        // The bar fills as time passes: 900 left of 3600 gives 0.75. The lower bound of 1 prevents
        // a division by zero.
        cooldownTimeBar.Level = 1 - (left / (float)Math.Max(1, BreedingHelper.GetBorrowSharkExpireTime(room)));
    }
}

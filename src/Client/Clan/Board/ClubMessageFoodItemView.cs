/*
 * Shows how far a request for food has come and lets the player add to it. Show draws the state
 * from Message, and Give runs the donation, then records it in the request and updates the board's
 * message. Rule, MayGive and Donation are worked out at each read, so they follow the request as
 * it changes.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.ClanNext;

namespace ZOLT;

/// <summary>A member asks for food: how much has come together, and a button that gives some more.</summary>
public sealed class ClubMessageFoodItemView : ClubMessageItemView
{
    public ITextWidget descText { get; set; } = null!;

    public IconView foodIcon { get; set; } = null!;

    public WaterBar progress { get; set; } = null!;

    public Button donateButton { get; set; } = null!;

    private static DonateFoodConfigItem Rule => ClanFoodHelper.RuleOf(DataManager.GameConfigCollection, DataManager.PlayerData!);

    private ClubMessageDataFoodRequest Request => (ClubMessageDataFoodRequest)Message.data!;

    private bool MayGive => Request.CanDonate(DataManager.ProfileId!, Rule);

    /// <summary>
    /// Each read builds a new action, whose amount depends on what the request and the rule say at
    /// that time.
    /// </summary>
    private DonateClanFood Donation => new() { requestId = Message.id, foodId = Request.requestFood.id, amount = Request.GetPlayerDonateUnit(Rule) };

    protected override void Show()
    {
        foodIcon.Icon = ItemIcons.Of(Request.requestFood.id);
        descText.SetRawText(IsMine
            ? LumentaLocalization.TryGet("FOOD_DONATION_REQUEST_ME")
            : LumentaLocalization.TryGet("FOOD_DONATION_REQUEST_OTHER", ("PLAYER", TextMarkup.Plain(Request.requestPlayerName))));
        // The cast keeps the fraction: 30 of 40 gives 0.75, where whole numbers would give 0.
        // Math.Max keeps a total of 0 from dividing by zero.
        progress.Level = Request.Progress / (float)Math.Max(1, Request.Total);
        progress.Text = $"{Amounts.Write(Request.Progress)} / {Amounts.Write(Request.Total)}";
        donateButton.SceneObject.Active = !IsMine;
        donateButton.Disabled = !MayGive || !GameActionManager!.MayRunAction(Donation);
        donateButton.SetLocalization(MayGive ? "FOOD_DONATION_GIVE" : "FOOD_DONATION_GIVEN");
        // Reads the icon set at the top of Show, so that assignment has to stay ahead of this one.
        donateButton.Detail = MayGive ? $"[{foodIcon.Icon}]{Donation.amount}" : "";
    }

    protected override void OnCreated()
    {
        donateButton.AddButtonClickEvent(Give);
        // MayGive still true means that the action itself can't run, hence the hint of a lack;
        // otherwise the player has reached the limit.
        donateButton.Refused += () => Hint(MayGive ? "FOOD_DONATION_LACK" : "FOOD_DONATION_LIMIT");
    }

    private void Give()
    {
        // Kept in a local so that the amount recorded below is the one that was sent, whatever
        // Donation would give by then.
        DonateClanFood donation = Donation;
        if (ClanManager!.Messages.GetWithId(Message.id) == Message && ClanManager.TryRunOnBoard(donation, out List<Item>? reward))
        {
            ShowReward(reward!, donateButton);
            Request.AddDonator(DataManager.ProfileId!, donation.amount);
            ClanManager.UpdateMessageInMemory(Message.id, Request);
        }
    }
}

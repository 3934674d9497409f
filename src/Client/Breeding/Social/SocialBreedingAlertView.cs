/*
 * Tells the player about a shark lent by the clan and disposes of the messages that report it. The
 * popup remembers the message's id in SetArg and runs and deletes that message when it closes. The
 * processor does so at once for a receipt that belongs to no waiting room, and leaves a matching
 * one alone.
 */
using Dorvane.BaseGame.Essential.Messages;
using Vantor;
using ZOLT.Client;
using static ZOLT.SocialBreedingReceiptMsgProps;

namespace ZOLT;

/// <summary>A member of the clan has lent the shark while the player was away.</summary>
public sealed class SocialBreedingAlertView : PopupUIPanel
{
    private string? playerMessageId;

    public SharkPortraitView portraitView { get; set; } = null!;

    public ITextWidget friendNameText { get; set; } = null!;

    public PressWidget breedButton { get; set; } = null!;

    /// <summary>Takes the message that has told of it.</summary>
    public override void SetArg(object? argObj)
    {
        PlayerMessage receipt = Need<NetPlayerMessage>(argObj).msg;
        playerMessageId = receipt.msgId;
        portraitView.SetData(new SharkPortraitViewStrategy(DataManager.Breeds.Get<Breed>(receipt.properties![SHARK_BREED_ID])));
        // This field can hold the player's own profile id instead of a name, and then the text
        // says "Your club".
        string lender = receipt.properties[CREDITOR_NAME];
        friendNameText.SetRawText(LumentaLocalization.TryGet(
            "BREEDING_SOCIAL_READY_TEXT", ("PLAYER", lender == DataManager.ProfileId ? "Your club" : TextMarkup.Plain(lender))));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        PlayerMessageManager.RunMessageActionAndDelete(playerMessageId);
        base.CloseSelf(animType);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AudioManager.Play("ZOLTUIHorizontalOpen");
        breedButton.AddButtonClickEvent(() =>
        {
            AudioManager.Play("ZOLTUIVerticalOpenOs");
            // Closing comes first, so the message's action has been run before the room is looked
            // up and the command goes out.
            CloseSelf();
            facade.SendMessageCommand(NotiConst.BREED_ACCEPT_SOCIAL_HELP, BreedingHelper.GetSocialBreedingHouse());
        });
    }
}

/// <summary>Word of the clan's help that no nest waits for any more is done with.</summary>
public sealed class SocialBreedingReceiptProcessor : PlayerMessageProcessor
{
    protected override IReadOnlyCollection<string> MessageTypes { get; } = [MsgTypes.LENT_SHARK_IN_CLAN];

    protected override void ProcessMsg(PlayerMessage message)
    {
        BreedingProgressionProxy rooms = DataManager.BreedingStatuses!;
        // Rooms and receipts are matched by session id. A receipt without properties or without
        // that entry counts as null here, and so matches no room that has an id.
        if (!rooms.GetRoomsWaitingForClan().Exists(room => rooms.Find(room)!.sessionId == message.properties?.GetValueOrDefault(SESSION_ID)))
        {
            PlayerMessageManager.RunMessageActionAndDelete(message.msgId);
        }
    }
}

/*
 * Shows what a mail has attached and pays it out when the player claims it. Show keeps the mail's
 * message and splits its items into packs, which one chest stands for, and others, which are
 * listed as gifts. A press on Claim has MailManager remove that message, passes the result to
 * Celebrate and closes the panel. Show has to run before a press, because the removal reads the
 * stored message.
 */
using Dorvane.BaseGame.Essential.Messages;
using Vantor;

namespace ZOLT;

/// <summary>A mail that brings something.</summary>
public sealed class RedeemMailContentPanel : MailContentPanel
{
    private PlayerMessage message = null!;

    /// <summary>Holds what the mail brings; absent when that is nothing.</summary>
    public SceneObject Slot { get; set; } = null!;

    /// <summary>Stands for the packs, which open only when the mail is claimed.</summary>
    public SceneObject Chest { get; set; } = null!;

    /// <summary>Everything else.</summary>
    public UIList RewardList { get; set; } = null!;

    public PressWidget Claim { get; set; } = null!;

    protected override void Show(MailEntry mail)
    {
        message = mail.Message!;
        // A lookup gives an empty group for a key that it lacks, so both reads below work without
        // packs or without other items. Count is the number of groups, 0 to 2, not of items.
        ILookup<bool, Item> attached = (message.attachedItems ?? []).Select(MailItems.Of).ToLookup(static item => item is PackItem);
        Slot.Active = attached.Count > 0;
        Chest.Active = attached[true].Any();
        RewardList.SceneObject.Active = attached[false].Any();
        RewardList.Fill(Gifts.Of(attached[false]));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Claim.AddButtonClickEvent(() =>
        {
            if (IsValid)
            {
                Celebrate(MailManager.RemoveMail(message));
                CloseSelf();
            }
        });
    }

    /// <summary>A shark introduces itself, chests open, anything else flies to its counter.</summary>
    private void Celebrate(List<ReceivedItem> received)
    {
        List<Item> items = [.. received.SelectMany(static one => one.Given)];
        // Needs exactly one received entry: a shark among several goes to the chest page below.
        if (received is [{ Item: FishItem shark }])
        {
            TutorialPanelParam_GainShark.PresentGift(this, shark.BreedId, shark.Level, PopUpLayer.NORMAL);
        }
        else if (received.Exists(static one => one.Item is PackItem or FishItem or BreedItem))
        {
            PageManager!.PopUpPage(
                PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM,
                new GetRewardsParam { rewardItems = items, chestVisual = eChestVisualType.ARENA_MAP_EVENT });
        }
        else if (items.Count > 0)
        {
            facade.SendMessageCommand(
                NotiConst.COLLECT_CURRENCY, new CurrencyGainData([.. items], RewardList.SceneObject.GetScript<Placement>()!.ScreenMiddle));
        }
        else if (message.attachedItems is { Count: > 0 })
        {
            // Reached when the mail had attachments but the claim gave no items; a mail without
            // attachments ends silently.
            facade.ShowHint("MAILBOX_EXPIRED");
        }
    }
}

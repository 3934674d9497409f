using Dorvane.BaseGame.Essential.Messages;
using Vantor;

namespace ZOLT;

/// <summary>A mail that brings something.</summary>
public sealed class RedeemMailContentPanel : MailContentPanel
{
    private PlayerMessage message = null!;

    public UIList RewardList { get; set; } = null!;

    public PressWidget Claim { get; set; } = null!;

    protected override void Show(MailEntry mail)
    {
        message = mail.Message!;
        RewardList.Fill(Gifts.Of((message.attachedItems ?? []).Select(MailItems.Of)));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Claim.AddButtonClickEvent(() =>
        {
            if (IsValid)
            {
                Celebrate(facade.GetManager<MailManager>(ManagerName.Mail)!.RemoveMail(message));
                CloseSelf();
            }
        });
    }

    /// <summary>A shark introduces itself, chests open, anything else flies to its counter.</summary>
    private void Celebrate(List<Item> items)
    {
        if (items is [FishItem shark])
        {
            TutorialPanelParam.Open(
                this, new TutorialPanelParam_GainShark { BreedId = shark.BreedId, Level = shark.Level, ContentLocalization = "SHARK_PACK_RECEIVE_TEXT" },
                PopUpLayer.NORMAL);
        }
        else if (items.Exists(static item => item is PackItem or FishItem or BreedItem))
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
            facade.ShowHint("MAILBOX_EXPIRED");
        }
    }
}

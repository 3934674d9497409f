using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>A page about the player's open request for a shark: which, of whom, and how long still. It ends with the request.</summary>
public abstract class BorrowRequestPanel : PopupUIPanel
{
    public SharkCardController sharkCard { get; set; } = null!;

    public CooldownTimeBar cooldownTimeBar { get; set; } = null!;

    public ITextWidget descriptionText { get; set; } = null!;

    protected string Room { get; private set; } = "";

    /// <summary>Takes the room.</summary>
    public override void SetArg(object? argObj)
    {
        Room = Need<string>(argObj);
        BreedingStatusData session = DataManager.BreedingStatuses!.Find(Room)!;
        sharkCard.Init(session.GetBorrowedBreed());
        descriptionText.SetLocalization(session.type == BreedingType.Clan ? "BREEDING_SOCIAL_CLAN_REQUEST_TEXT" : "BREEDING_SOCIAL_WORLD_REQUEST_TEXT");
        cooldownTimeBar.OnCooldownFinished = OnEnded;
        cooldownTimeBar.Init(
            () => BreedingHelper.GetState(Room) == BreedingState.WAITING_HELP ? BreedingHelper.GetBorrowSharkLeftTime(Room) : 0,
            BreedingHelper.GetBorrowSharkExpireTime(Room));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        base.CloseSelf(animType);
        facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
    }

    /// <summary>The request is over: help has come, or its time is up.</summary>
    protected virtual void OnEnded() => CloseSelf();
}

/// <summary>The request has gone out. Help that comes while the player still reads is told here, and the page stays until it is closed.</summary>
public sealed class ClubSendMessageSucAlertView : BorrowRequestPanel
{
    public ITextWidget Title { get; set; } = null!;

    protected override void OnEnded()
    {
        if (BreedingHelper.GetState(Room) != BreedingState.CHOOSED)
        {
            base.OnEnded();
            return;
        }

        cooldownTimeBar.SetVisiable(false);
        Title.SetLocalization("SOCIAL_BREED_READY_TITLE");
        descriptionText.SetLocalization("SOCIAL_BREED_READY");
    }
}

/// <summary>Lets the player withdraw the request, and says what comes back then.</summary>
public sealed class CancelRequestPanel : BorrowRequestPanel
{
    public PressWidget confirmButton { get; set; } = null!;

    public ITextWidget refundAmountText { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        base.SetArg(argObj);
        Breed asked = DataManager.Breeds.Get<Breed>(BreedingHelper.GetBorrowSharkBreed(Room));
        sharkCard.Init(new FishData(asked.BreedId, Base64Util.Encode(SharkNames.Of(asked)), asked, asked.MaxLevel, null, isNew: false, skin: 0));
        refundAmountText.SetRawText(LumentaLocalization.TryGet(
            "SOCIAL_BREED_REFUND",
            ("PRICE", ItemIcons.Price(BreedingActionHelper.GetRefundCost(DataManager.GameConfigCollection, DataManager.PlayerData!, Room)))));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        confirmButton.AddButtonClickEvent(() =>
        {
            string requestId = BreedingHelper.GetBorrowSharkRequest(Room)?.id ?? "";
            if (IsValid && ClanManager.TryRunOnBoard(new CancelSocialBreeding { breedingRoomId = Room, requestId = requestId }, out object? _))
            {
                ClanManager.DeleteMessageInMemory(requestId);
                CloseSelf();
                facade.SendMessageCommand(NotiConst.BREED_CANCEL);
            }
        });
    }
}

using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>Another player asks for one of the player's sharks. Lending costs nothing and brings a bonus.</summary>
public sealed class SocialBreedLendShark : PopupUIPanel
{
    private PlayerMessage playerMessage = null!;
    private FishData shark = null!;

    public ITextWidget descriptionText { get; set; } = null!;

    public SharkCardController sharkCardController { get; set; } = null!;

    public Button rewardButton { get; set; } = null!;

    /// <summary>The shark that would be lent to a request; null when the player has none, or has lent enough for today.</summary>
    public static FishData? GetLentShark(PlayerMessage request) =>
        BreedingActionHelper.IsLendSharkTimesAvailable(DataManager.GameConfigCollection, DataManager.PlayerData!, TimeUtil.ServerTime)
            ? DataManager.Fishes!.GetWithCondition(fish => fish.IsAdult && fish.BreedId == request.properties?.GetValueOrDefault("SharkBreedId"))
            : null;

    /// <summary>Takes the request.</summary>
    public override void SetArg(object? argObj)
    {
        playerMessage = argObj as PlayerMessage ?? throw new ArgumentException("The page needs a request", nameof(argObj));
        shark = GetLentShark(playerMessage) ?? throw new ArgumentException("There is no shark to lend", nameof(argObj));
        sharkCardController.Init(shark);
        descriptionText.SetRawText(LumentaLocalization.TryGet(
            "SOCIAL_BREED_LEND_TEXT", ("PLAYERNAME", TextMarkup.Plain(playerMessage.properties!.GetValueOrDefault("RoleName") ?? ""))));
        rewardButton.Detail = string.Join(
            "  ", ItemPackService.UnpackItems([LentSharkHelper.GetBonus(DataManager.GameConfigCollection, shark)]).Select(ItemIcons.Price));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        rewardButton.AddButtonClickEvent(() =>
        {
            if (IsValid)
            {
                GameActionManager!.TryRunAction(new LentSharkWorldWide
                {
                    beggarId = playerMessage.properties!.GetValueOrDefault("ProfileId"),
                    sharkId = shark.Id,
                    sessionId = playerMessage.properties!.GetValueOrDefault("SessionId"),
                    requestId = playerMessage.msgId,
                });
                CloseSelf();
            }
        });
    }

    /// <summary>Whatever the answer was, the request is done with.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (playerMessage is { msgId: { } id })
        {
            GameActionManager?.RunDeleteMessageAction(id);
        }
    }
}

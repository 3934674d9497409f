using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The two ways to a parent that the player lacks: the clan asks less, and from the world one is sure to come.</summary>
public sealed class SharkCardSocialParent : Base
{
    private PrepareStep step = null!;
    private string? from;

    public CostButtonController clanBreedButton { get; set; } = null!;

    public CostButtonController worldWideBreedButton { get; set; } = null!;

    /// <summary>What it would cost without the running event.</summary>
    public ITextWidget originalPriceText { get; set; } = null!;

    /// <param name="prepareStep">Its current pair lacks one parent.</param>
    /// <param name="origin">Where the player comes from, for tracking.</param>
    public void Init(PrepareStep prepareStep, string? origin)
    {
        (step, from) = (prepareStep, origin);
        Breed child = step.Current!.GetTarget();
        int discount = BreedingHelper.ComputeDiscount(child.BreedId);
        Item price = BreedingActionHelper.GetBorrowWorldWideCost(child, discount);
        clanBreedButton.SetData(BreedingActionHelper.GetBorrowInClanCost(child, discount));
        clanBreedButton.SetButtonEnabled(ClanManager!.Status == ClanManager.ClanStatus.JOINED);
        worldWideBreedButton.SetData(price);
        originalPriceText.SetRawText(child.GetWorldBreedingCost() is var usual && usual.Amount > price.Amount
            ? LumentaLocalization.TryGet("BREEDING_PRICE_BEFORE", ("PRICE", ItemIcons.Price(usual)))
            : "");
    }

    protected override void OnCreated()
    {
        clanBreedButton.OnButtonClick = AskClan;
        clanBreedButton.OnButtonDisabled = () => facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("BREEDING_SOCIAL_NO_CLAN"));
        worldWideBreedButton.OnButtonClick = () => GoOn(GameActionManager!.TryRunAction(step.BorrowWorldWide(from)));
    }

    private void AskClan()
    {
        string breedId = step.Current!.BreedToBorrow!;
        bool isSent = ClanManager!.TryRunOnBoard(step.BorrowInClan(from), out string? sessionId);
        if (isSent)
        {
            ClanManager.CreateLocalMessage(sessionId!, new ClubMessageDataBreedingRequest
            {
                requestProfileId = DataManager.ProfileId!,
                requestPlayerName = DataManager.ProfileName,
                breedingSessionId = sessionId!,
                breedId = breedId,
            });
        }

        GoOn(isSent);
    }

    /// <remarks>What is left to speak against a request is a parent that has other things to do.</remarks>
    private void GoOn(bool isSent)
    {
        if (isSent)
        {
            SceneObject.GetScriptInParents<PopupUIPanel>()!.CloseSelf();
            FeaturePages.PopUp(PageEnum.SOCIAL_BREED_SEND_RQUEST_SUC, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<string?>(step.RoomId));
            facade.SendMessageCommand(NotiConst.SOCIAL_BREED_SEND_REQUEST);
        }
        else if (BreedingHelper.GetState(step.RoomId) == BreedingState.NULL && step.OwnParent is { } parent)
        {
            FishActivityManager!.SkipActivityWithAlert(parent.Id, () => Init(step, from));
        }
    }
}

using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>A member needs a parent. Who has a grown shark of the species lends it with one press.</summary>
public sealed class ClubMessageBreedItemView : ClubMessageItemView
{
    public ITextWidget descText { get; set; } = null!;

    public ITextWidget breedNameText { get; set; } = null!;

    public IconView portrait { get; set; } = null!;

    public Button lendButton { get; set; } = null!;

    private ClubMessageDataBreedingRequest Request => (ClubMessageDataBreedingRequest)Message.data!;

    private FishData? LendableShark => DataManager.Fishes!.GetWithCondition(fish => fish.IsAdult && fish.BreedId == Request.breedId);

    private bool MayLendToday =>
        BreedingActionHelper.IsLendSharkTimesAvailable(DataManager.GameConfigCollection, DataManager.PlayerData!, TimeManager!.ServerTime);

    protected override void Show()
    {
        Breed breed = DataManager.Breeds.Get<Breed>(Request.breedId);
        breedNameText.SetLocalization(LocalizeKeyEncoder.BreedName(breed));
        portrait.Icon = ItemIcons.OfShark(breed);
        descText.SetRawText(IsMine
            ? LumentaLocalization.TryGet("BREEDING_SOCIAL_REQUEST_TEXT_ME")
            : LumentaLocalization.TryGet("BREEDING_SOCIAL_REQUEST_TEXT_OTHER", ("PLAYER", TextMarkup.Plain(Request.requestPlayerName))));
        lendButton.SceneObject.Active = !IsMine;
        lendButton.Disabled = LendableShark is null || !MayLendToday || !ClanMessageHelper.ValidateData(Message);
    }

    protected override void OnCreated()
    {
        lendButton.AddButtonClickEvent(Lend);
        lendButton.Refused += () =>
            Hint(LendableShark is null ? "BREEDING_SOCIAL_LEND_HINT" : MayLendToday ? "BREEDING_SOCIAL_LENT" : "BREEDING_SOCIAL_LEND_LIMIT");
    }

    private void Lend()
    {
        LentShark loan = new()
        {
            sessionId = Request.breedingSessionId,
            sharkId = LendableShark?.Id,
            requestId = Message.id,
            requestDuration = TimeManager!.ServerTime - Message.createTime,
        };
        if (ClanManager!.Messages.GetWithId(Message.id) == Message && ClanManager.TryRunOnBoard(loan, out Item? bonus))
        {
            ShowReward([bonus], lendButton);
            Request.Response();
            ClanManager.UpdateMessageInMemory(Message.id, Request);
        }
    }
}

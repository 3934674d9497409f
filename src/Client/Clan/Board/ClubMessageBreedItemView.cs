/*
 * Fills the row from the request in Message: Show runs whenever SetData gets a message, while
 * OnCreated wires the button whose press runs Lend. The private properties work out their answer
 * at each read, so a press goes by the player's sharks and lending limit of that moment and not by
 * what Show saw. Lend runs the action through the clan manager and only on success starts the
 * reward, marks the request as answered and hands it back to the board.
 */
using System.Numerics;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Breeding;

namespace ZOLT;

/// <summary>A member needs a parent. Who has a grown shark of the species lends it with one press.</summary>
public sealed class ClubMessageBreedItemView : ClubMessageItemView
{
    /// <summary>Seconds between two things of the lender's reward.</summary>
    private const float RewardPause = 0.5f;

    public ITextWidget descText { get; set; } = null!;

    public ITextWidget breedNameText { get; set; } = null!;

    public SharkCardController sharkCard { get; set; } = null!;

    /// <summary>Marks a request of the player's own.</summary>
    public SceneObject me { get; set; } = null!;

    /// <summary>The colours of the names, as texts write them.</summary>
    public string myColor { get; set; } = "";

    public string otherColor { get; set; } = "";

    public Button lendButton { get; set; } = null!;

    private ClubMessageDataBreedingRequest Request => (ClubMessageDataBreedingRequest)Message.data!;

    private bool IsMine => Request.Owner == DataManager.ProfileId;

    /// <summary>
    /// Null when the player has no grown shark of the species, which both bars the button and
    /// chooses its hint.
    /// </summary>
    private FishData? LendableShark => DataManager.Fishes!.GetWithCondition(fish => fish.IsAdult && fish.BreedId == Request.breedId);

    private bool MayLendToday =>
        BreedingActionHelper.IsLendSharkTimesAvailable(DataManager.GameConfigCollection, DataManager.PlayerData!, TimeUtil.ServerTime);

    protected override void Show()
    {
        Breed breed = DataManager.Breeds.Get<Breed>(Request.breedId);
        breedNameText.SetLocalization(LocalizeKeyEncoder.BreedName(breed));
        sharkCard.Init(breed.BreedId);
        me.Active = IsMine;
        // The names stand inside colour tags, hence the raw text; the other player's name passes
        // through TextMarkup.Plain first, so that only the row's own tags are meant to count.
        descText.SetRawText(IsMine
            ? LumentaLocalization.TryGet("BREEDING_SOCIAL_REQUEST_TEXT_ME", ("YOU", $"<color={myColor}>You</color>"))
            : LumentaLocalization.TryGet(
                "BREEDING_SOCIAL_REQUEST_TEXT_OTHER", ("PLAYER", $"<color={otherColor}>{TextMarkup.Plain(Request.requestPlayerName)}</color>")));
        lendButton.SceneObject.Active = !IsMine;
        // Any one of three things bars the button: no shark to lend, the lending limit reached, or
        // a request that is no longer valid.
        lendButton.Disabled = LendableShark is null || !MayLendToday || !ClanMessageHelper.ValidateData(Message);
    }

    protected override void OnCreated()
    {
        lendButton.AddButtonClickEvent(Lend);
        // Tests the same reasons in turn. With a shark at hand and lending still allowed, only the
        // invalid request is left, hence the hint that it was lent already.
        lendButton.Refused += () =>
            facade.ShowHint(LendableShark is null ? "BREEDING_SOCIAL_LEND_HINT" : MayLendToday ? "BREEDING_SOCIAL_LENT" : "BREEDING_SOCIAL_LEND_LIMIT");
    }

    /// <summary>
    /// Static, and given all it needs, so that it reads nothing from the row while it runs. Three
    /// items are sent at 0, 0.5 and 1 second.
    /// </summary>
    private static IEnumerator<Wait?> ShowReward(AppFacade facade, List<Item> reward, Vector2 place)
    {
        foreach (Item item in reward)
        {
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(item, place, flyingToHud: false, orderinlayer: 1));
            yield return Wait.Seconds(RewardPause);
        }
    }

    private void Lend()
    {
        LentShark loan = new()
        {
            sessionId = Request.breedingSessionId,
            sharkId = LendableShark?.Id,
            requestId = Message.id,
            requestDuration = TimeUtil.ServerTime - Message.createTime,
        };
        // The board is asked first, and the action isn't run if it no longer holds this message,
        // as the row may outlast its request.
        if (ClanManager.Messages.GetWithId(Message.id) == Message && ClanManager.TryRunOnBoard(loan, out List<Item>? bonus))
        {
            // The row goes before its end.
            Engine.Part<LastingRoutines>().Start(ShowReward(facade, bonus!, lendButton.Placement.ScreenMiddle));
            // The state must change before the update, which passes this same request on as the
            // message's new data.
            Request.Response();
            ClanManager.UpdateMessageInMemory(Message.id, Request);
        }
    }
}

/*
 * Feeds sequences of game messages to the TrackingAggregate and asks it why a purchase, a breeding
 * or a training came about. Each case is a string of messages parted by spaces, with an optional
 * value after an equals sign. Hear starts the aggregate in a headless game, sends the messages in
 * order and returns it for the questions. The order matters, because a later message can replace
 * or clear what an earlier one set.
 */
using Vantor;

namespace ZOLT.Client.Tests.Telemetry;

public sealed class TrackingAggregateTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so no case sees the game of another.
    /// </summary>
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>Messages in their order, then the reason and detail that a purchase would carry.</summary>
    [Theory]
    [InlineData("EnterShop OnMissingItem=house", "buybuilding", "house")]
    [InlineData("EnterShop OnMissingItem=house ExitShop", null, null)]
    [InlineData("OnMissingItem=house", null, null)]
    [InlineData("BuildingUpgradeEnter=b7 EnterShop OnMissingItem=house", "upgradebuilding", "b7")]
    [InlineData("BreedEnterRapidGrowth=210001 BreedExitRapidGrowth BreedEnterRapidGrowth OnMissingItem=x", "rapid_growth", "210001")]
    [InlineData("BuildingUpgradeEnter=b7 BuildingUpgradeExit BuildingUpgradeEnter OnMissingItem=x", "upgradebuilding", null)]
    public void ThePurchaseKnowsWhatItIsFor(string messages, string? reason, string? detail)
    {
        // The place the player came from wins over the missing item: with b7 being upgraded, a
        // missing house gives "upgradebuilding" and b7. After leaving and entering again without a
        // value, rapid growth still names 210001, but a building upgrade has no detail.
        TrackingAggregate ways = Hear(messages);
        Assert.Equal((reason, detail), (
            ways.GetReason(TrackingAggregate.ResourceCurrencyExchange), ways.GetReasonDetail(TrackingAggregate.ResourceCurrencyExchange)));
    }

    /// <summary>Messages up to the moment in which the request for a parent or the breeding is made.</summary>
    [Theory]
    [InlineData("BreedSelectBreedRoom BreedEnter", "breed_room")]
    [InlineData("BreedSelectBreedRoom SocialBreedEnter", "social_breed")]
    [InlineData("BreedSelectBreedRoom SocialBreedEnter BreedExist", null)]
    public void ABreedingKnowsItsEntrance(string messages, string? entrance) =>
        Assert.Equal(entrance, Hear(messages).GetTrackerBranchName(TrackingAggregate.BreedingStart));

    /// <summary>Messages up to the moment in which the training is ordered.</summary>
    [Theory]
    [InlineData("SharkStageInTraining SocialTrainingStart", "social_training")]
    [InlineData("OnVillageSharkSelected=200001 SharkStageInTraining SocialTrainingStart", "village_shark")]
    [InlineData("OnVillageSharkSelected=200001 SharkStageInTraining ToggleSharkStageTrain SocialTrainingStart", "social_training")]
    public void ATrainingKnowsItsEntrance(string messages, string entrance) =>
        Assert.Equal(entrance, Hear(messages).GetTrackerBranchName(TrackingAggregate.TrainingStart));

    private TrackingAggregate Hear(string messages)
    {
        game.Engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        AppFacade facade = game.Engine.Part<AppFacade>();
        // Begin is called twice with a frame after each, so every case also shows that a second
        // start leaves an Instance that still listens.
        TrackingAggregate.Begin(facade.AppGameManager);
        game.Frame();
        TrackingAggregate.Begin(facade.AppGameManager);
        game.Frame();
        foreach (string[] message in messages.Split(' ').Select(static m => m.Split('=')))
        {
            // Null when the message has no equals sign, as in "EnterShop". The missing-item
            // message expects its value wrapped in a parameter object, the others take the plain
            // string.
            string? about = message.ElementAtOrDefault(1);
            TrackingAggregate.Instance!.OnMessage(new Message(
                message[0], message[0] == NotiConst.ON_MISSING_ITEM ? new MissingUIViewParam { Reason = about! } : about));
        }

        return TrackingAggregate.Instance!;
    }
}

using Vantor;

namespace ZOLT.Client.Tests.Telemetry;

public sealed class TrackingAggregateTests
{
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
        using HeadlessGame game = new();
        game.Engine.Assets.Types.Add(typeof(AppFacade).Assembly);
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        AppFacade facade = game.Engine.Part<AppFacade>();
        TrackingAggregate.Begin(facade.AppGameManager);
        game.Frame();
        TrackingAggregate.Begin(facade.AppGameManager);
        game.Frame();
        foreach (string[] message in messages.Split(' ').Select(static m => m.Split('=')))
        {
            string? about = message.ElementAtOrDefault(1);
            TrackingAggregate.Instance!.OnMessage(new Message(
                message[0], message[0] == NotiConst.ON_MISSING_ITEM ? new MissingUIViewParam { Reason = about! } : about));
        }

        Assert.Equal((reason, detail), (
            TrackingAggregate.Instance!.GetReason(TrackingAggregate.ResourceCurrencyExchange),
            TrackingAggregate.Instance.GetReasonDetail(TrackingAggregate.ResourceCurrencyExchange)));
    }
}

/*
 * Measures what an action does to a player's belongings by comparing them before and after each
 * run. Prepare builds the situation that a row names and returns the action without running it;
 * the test then repeats Check and Run until Check refuses. The distinct changes and the number of
 * runs must both match the row. Whatever Prepare gives or spends comes before the first count and
 * so never shows up in a change.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.DailyLogin;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BattleEvent;
using ZOLT.GameAction.MapEvent.BossFightEvent;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT.Rules.Tests.Actions;

/// <summary>What actions take and give, to the piece, and when they stop doing so.</summary>
public sealed class PaymentTests
{
    /// <summary>
    /// The one moment used for scores, events, joining and logins that Prepare sets up.
    /// </summary>
    private const long T = TestWorld.Noon;

    /// <summary>
    /// xUnit makes a new instance for each row, so no row sees what another has spent.
    /// </summary>
    private readonly PlayerData player = TestWorld.Player().Rise(6);

    /// <summary>The action runs as often as it may; each run changes what the player owns by one of the texts.</summary>
    [Theory]
    [InlineData("harvest all food", 30, "101001 -1")]
    [InlineData("food rush", 20, "501061 +2490")]
    [InlineData("food rush after a video", 20, "501061 +7470")]
    [InlineData("skip a training", 1, "101001 -22, 103001 +1")]
    [InlineData("buy from the clan", 1, "104001 -62, 501012 +1")]
    [InlineData("enter a tier", 1, "303309 +1")]
    [InlineData("turn a card", 1, "101001 +1")]
    [InlineData("video at a fishery", 10, "501011 +45")]
    [InlineData("call sharks back", 1, "101001 -12")]
    [InlineData("revive a shark", 2, "101001 -10")]
    [InlineData("fight bosses again", 3, "101001 -10")]
    [InlineData("skip an opponent", 9, "", "101001 -1", "101001 -2", "101001 -3", "101001 -4", "101001 -6", "101001 -10")]
    [InlineData("come today", 1, "101001 +5")]
    [InlineData("come today with a login gift", 1, "101001 +20")]
    public void ActionMovesExactlyWhatItIsWorth(string deal, int times, params string[] changes)
    {
        ReplayAction action = Prepare(deal);
        List<string> found = [];
        // Allows one run more than the row expects. An action that is never refused thus ends with
        // times + 1 runs and fails the count below, instead of looping forever.
        while (found.Count <= times && Record.Exception(() => ActionHandlers.Instance.Check(player.Action(), action)) is null)
        {
            Dictionary<string, long> before = Holdings();
            player.Run(action);
            // An item that first appears in this run counts from 0. Unchanged items drop out and
            // the rest are sorted by id, giving "101001 -22, 103001 +1"; a run that moves nothing
            // gives an empty text.
            found.Add(string.Join(", ", Holdings()
                .Select(item => (item.Key, Change: item.Value - before.GetValueOrDefault(item.Key)))
                .Where(item => item.Change != 0)
                .OrderBy(item => item.Key)
                .Select(item => $"{item.Key} {item.Change:+0;-0}")));
        }

        // Distinct keeps the order in which changes first came, so a row lists them in that order.
        // The opponent row has seven texts for nine runs: two runs repeat an earlier change.
        Assert.Equal(changes, found.Distinct());
        Assert.Equal(times, found.Count);
    }

    /// <summary>
    /// The listed ids are compared even when the storage has no key for them. Union drops doubles,
    /// on which ToDictionary would throw, and an item that Own doesn't find counts as 0.
    /// </summary>
    private Dictionary<string, long> Holdings() => player.GetStorage().GetAll().Keys
        .Union([ItemTypeConfig.Diamond, ItemTypeConfig.Coin, ItemTypeConfig.SocialPoint, "103001", "303309"])
        .ToDictionary(item => item, item => ItemQueryService.Own(player.Context(), item)?.Amount ?? 0);

    /// <summary>
    /// The texts must match those of the rows letter for letter.
    /// </summary>
    private ReplayAction Prepare(string deal)
    {
        Give(ItemTypeConfig.Diamond, 30);
        switch (deal)
        {
            case "harvest all food":
                return new HarvestFood();
            case "food rush":
            case "food rush after a video":
                player.GetTrialFarm().UnlockLand("PvE_02");
                player.Run(new UnlockTrialFarmLevel { sectionID = "PvE_02", fishes = [player.AddShark("100001"), player.AddShark("300001")] });
                // Both deals share this setup and differ only in the flag; the rows expect three
                // times as much with the video, 7470 against 2490.
                return new ClaimTrialFarmFoodRush { sectionId = "PvE_02", watchAds = deal != "food rush" };
            case "skip a training":
                string room = player.AddBuilding("3101");
                string shark = player.AddShark("100001");
                // Which food is needed depends on the breed, so it is looked up from the shark
                // just added. It must be there before the training starts, and the training before
                // it can be skipped.
                Give(player.GetFishes().Get(shark)!.Breed.TrainFood, 1000);
                player.Run(new StartTrainingShark { buildingId = room, fishId = shark });
                return new SkipTrainingShark { buildingId = room };
            case "buy from the clan":
                Give(ItemTypeConfig.SocialPoint, 100);
                return new ClanShopPurchase { itemId = "501012" };
            case "enter a tier":
                player.GetArena().SetScore(75, T);
                return new EnterArenaTier { tier = 2 };
            case "turn a card":
                // The fixed seed deals the same cards each time. The card is then found by its
                // type, so the row doesn't depend on where it lies.
                player.GetArenaGacha().RefreshRewards(
                    player.Action(), "battle", [player.GetFishes().Get(player.AddShark("100001"))!], new GLibcRandR(1));
                return new ClaimArenaGachaReward
                {
                    rewardIndex = player.GetArenaGacha().GetRewards()!.FindIndex(card => card is ArenaGachaRewardGeneric),
                };
            case "video at a fishery":
                string fishery = player.AddBuilding("1001");
                // Runs as part of the setup, so the row shows only the +45 of each video.
                player.Run(new CreateProduceOrder { instanceId = fishery, orderNow = true, orderAmount = 1 });
                return new CollectProduceAdsBonus { instanceId = fishery };
            case "call sharks back":
                MapEventInstance idle = Start("8", 0);
                idle.JoinEvent([player.AddShark("100001")], T);
                return new FinishMapIdleEvent { eventInstanceId = idle.InstanceId };
            case "revive a shark":
                return new ReviveShark { eventInstanceId = Start("801", 1).InstanceId, fishId = player.AddShark("100001") };
            case "fight bosses again":
                return new GetAdditionalFightCount { eventInstanceId = Start("501", 1).InstanceId };
            case "skip an opponent":
                return new SkipOpponent();
            case "come today":
                return new ClaimDailyLoginReward { localTimestamp = T };
            case "come today with a login gift":
                // The gift itself is handed over before counting; the row's +20 comes from the
                // claim alone.
                Give("216001", 1);
                return new ClaimVipDailyLoginReward { localTimestamp = T };
            default:
                throw new ArgumentException(deal);
        }
    }

    private void Give(string itemId, long amount) => ItemCommandService.Produce(player.Context(), itemId, amount);

    /// <summary>
    /// Creates the event that a story begins with, adds it to the player's map and returns the
    /// instance found there. The slot is the key for reading it back, and an unknown story id fails
    /// on the missing config.
    /// </summary>
    private MapEventInstance Start(string storyId, int slot)
    {
        HandlerContext context = player.Action();
        MapEventPoint point = new() { Slot = slot };
        player.GetMapEvent().AddMapLiveStory(context, TestWorld.Configs.GetMapEventFactory().CreateEvent(
            TestWorld.ProfileId, player, T, storyId, TestWorld.Configs.GetMapEventConfig().GetStoryConfig(storyId)!.start_event, point));
        return player.GetMapEvent().GetByPoint(point)!;
    }
}

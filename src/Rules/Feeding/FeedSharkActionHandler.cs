/*
 * Feeds a shark: food, or a video, is turned into experience, which an event may double. Check
 * refuses what the player may not do or cannot pay for; PreHandle then takes the payment, adds the
 * experience, rewards the levels passed, counts the feed for quests and reports it. Both work out
 * the food through GetFood and the event chance through GetBonusChance, so what is checked is also
 * what is charged.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(FeedShark))]
public static class FeedSharkActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, FeedShark action)
    {
        // The features behind a video or giant food must be open before any amount is looked at.
        if (action.feedWithAds)
        {
            context.RequireFeature(FeatureUnlockConfigItem.eFeature.Ads);
        }

        if (action.feedWithGiantFood)
        {
            context.RequireFeature(FeatureUnlockConfigItem.eFeature.GiantFood);
        }

        GameConfigCollection configs = context.GameConfigCollection;
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(action.reason);
        // Only checks that a free feeding is left; PreHandle uses it up.
        if (action.feedWithAds && !player.GetProduceOrders().DailyBonus.IsFreeFeedingAdsAvailable(context.ActionTime))
        {
            throw new ValidationException("FeedShark Error : Feed with ads is not available!");
        }

        // Taking less than nothing would add food, and a video pays for one helping only.
        if (action.foodAmount < 1
            || (action.feedWithAds && !action.feedWithGiantFood
                && action.foodAmount > configs.GetGlobalSettingConfig().FreeAdsFeedingFoodAmount))
        {
            throw new ValidationException($"FeedShark Error : invalid food amount {action.foodAmount}");
        }

        // In Check the food serves only the error messages; the helper methods judge whether the
        // player holds enough.
        Item food = GetFood(configs, player, action);
        // Mirrors what PreHandle consumes: giant food has to be held even when a video is watched,
        // while plain food is not asked for after a video.
        if (action.feedWithGiantFood)
        {
            if (!FeedSharkHelper.IsGiantFoodEnough(configs, player, items, action.sharkId, action.foodAmount))
            {
                throw new ValidationException($"FeedShark Error : Not enough giant food - {food.ItemId}:{food.Amount}");
            }
        }
        else if (!action.feedWithAds && !FeedSharkHelper.IsFoodEnough(configs, player, items, action.sharkId, action.foodAmount))
        {
            throw new ValidationException($"FeedShark Error : Not enough food - {food.ItemId}:{food.Amount}");
        }

        if (FeedSharkHelper.IsSharkMaxLevel(player, action.sharkId))
        {
            throw new ValidationException($"FeedShark Error : shark get max level - {action.sharkId}");
        }

        // An event of another kind has no such bonus; asking for it fails here and not halfway.
        GetBonusChance(context, action);
    }

    /// <returns>Whether an event has doubled the experience.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, FeedShark action)
    {
        GameConfigCollection configs = context.GameConfigCollection;
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(action.reason);
        if (action.feedWithAds)
        {
            // Uses up the free feeding at the same ActionTime for which Check found it available.
            player.GetProduceOrders().DailyBonus.FreeFeedingFromAds(context.ActionTime);
        }

        // Giant food draws too, though it is never doubled: client and server count the draws.
        int chance = GetBonusChance(context, action);
        // Next gives 0 to 99, so a chance of 30 doubles on 0 to 29 and a chance of 100 doubles
        // every time. With a chance of 0 no number is drawn. The giant food test has to stay last:
        // placed before the draw it would skip it, and client and server would no longer agree on
        // later numbers.
        bool isDoubled = chance >= 1 && context.Random.Next(0, 100) < chance && !action.feedWithGiantFood;
        // Food and experience are both worked out before anything is consumed or produced, so they
        // rest on the shark as it was before this feed.
        Item food = GetFood(configs, player, action);
        Item experience = FeedSharkHelper.GetSharkExp(action, configs, player);

        // A video pays for plain food only.
        if (!action.feedWithAds || action.feedWithGiantFood)
        {
            ItemCommandService.Consume(items, food);
        }

        FishData shark = FeedSharkHelper.GetShark(player, action.sharkId);
        // Kept before the experience is added, because PassLevels needs the level from before the
        // feed to know which ones were passed.
        int oldLevel = shark.Level;
        // Doubling applies to the experience only, not to the food taken: 40 points become 80 for
        // the same price.
        ItemCommandService.Produce(items, experience.ItemId, experience.Amount * (isDoubled ? 2 : 1), shark.Id);
        PassLevels(player, items, shark, oldLevel);
        CountForQuests(player, shark, action.feedWithGiantFood);
        player.Save();
        // Sent after the food is consumed, so amount_current is what the player has left.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("shark_feed")
            .AddString("shark_breed", shark.BreedName)
            .AddString("shark_uid", shark.Id)
            .AddString("entrance_ui", action.entranceUI)
            .AddNumber("item_id", food.ItemId)
            .AddNumber("amount_change", action.foodAmount)
            .AddNumber("amount_current", ItemQueryService.Holding(items, food.ItemId))
            .Build();
        return isDoubled;
    }

    /// <summary>
    /// Giant and plain food have their own amounts and item, so Check and PreHandle both choose
    /// through here.
    /// </summary>
    private static Item GetFood(GameConfigCollection configs, PlayerData player, FeedShark action) => action.feedWithGiantFood
        ? FeedSharkHelper.GetGiantFood(configs, player, action.sharkId, action.foodAmount)
        : FeedSharkHelper.GetFood(configs, player, action.sharkId, action.foodAmount);

    /// <summary>Chance in percent that an event doubles the feed.</summary>
    private static int GetBonusChance(HandlerContext context, FeedShark action) => action.feedWithDiamond || action.feedWithAds
        ? 0
        : DailyEventHelper.GetActiveEventParam(context, action.eventID, DailyEventHelper.GetEventBonusPossibility);

    /// <summary>Pays for each level that the shark has passed.</summary>
    private static void PassLevels(PlayerData player, ItemActionContext items, FishData shark, int oldLevel)
    {
        // One feed can pass several levels: from 3 to 5 it pays for 4 and then 5. If the level has
        // not changed, the loop does not run.
        for (int level = oldLevel + 1; level <= shark.Level; level++)
        {
            foreach (Item reward in shark.Breed.GetLevelUpRewards(level))
            {
                ItemCommandService.Produce(items, reward);
            }

            // Reported level by level, so a quest waiting for level 4 is also told when the shark
            // goes straight from 3 to 5.
            player.GetMilestoneQuest().UpdateQuestProgress(
                MilestoneQuestConfig.Type.FEED_TO_LEVEL, new QuestLevelReachedEvent(shark.BreedId, level));
        }
    }

    private static void CountForQuests(PlayerData player, FishData shark, bool isGiantFood)
    {
        // A feed counts once, however much food it used.
        Report(DailyQuestConfig.Type.FEED_SHARK, MilestoneQuestConfig.Type.FEED_SHARK, new QuestFeedSharkEvent(shark.BreedId, 1));
        Report(DailyQuestConfig.Type.SHARK_FEEDING, MilestoneQuestConfig.Type.SHARK_FEEDING, new QuestSharkEvent(shark.Id, shark.BreedId));
        // Giant food counts here in addition to the two reports above, not in their place.
        if (isGiantFood)
        {
            Report(DailyQuestConfig.Type.SHARK_FEEDING_GIANT_FOOD, MilestoneQuestConfig.Type.SHARK_FEEDING_GIANT_FOOD, shark.Id);
        }

        // Sends the same event to daily and milestone quests, so the two stay in step.
        void Report(DailyQuestConfig.Type daily, MilestoneQuestConfig.Type milestone, object questEvent)
        {
            player.GetDailyQuest().UpdateQuestProgress(daily, questEvent);
            player.GetMilestoneQuest().UpdateQuestProgress(milestone, questEvent);
        }
    }
}

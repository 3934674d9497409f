/*
 * Handles three village actions on the player's data. Catching a diver hands out the currency and
 * experience packs that are available at the action's time, logs the gains, reports their totals
 * to the daily bonus and returns the items. The other two handlers advance quest progress and then
 * save; watching an ad also has a separate Check for its feature.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(EatHuman))]
public static class EatHumanActionHandler
{
    /// <returns>What the player got.</returns>
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static object PreHandle(HandlerContext context, EatHuman action)
    {
        PlayerData player = context.PlayerData;
        List<Item> gained = [];
        // A locked feature ends in an empty list rather than an error, before the bonus or the
        // items are touched.
        if (!FeatureUnlockSpecification.SatisfyBy(context.GameConfigCollection, player, FeatureUnlockConfigItem.eFeature.EatHuman))
        {
            return gained;
        }

        ItemActionContext items = context.CreateItemActionContext(nameof(EatHuman));
        FrogmanSettingConfig settings = context.GameConfigCollection.GetFrogmanSettingConfig();
        DailyProduceBonus bonus = player.GetProduceOrders().DailyBonus;
        if (bonus.IsCurrencyPackAvailable(context.ActionTime))
        {
            gained.AddRange(RewardsProduceHelper.UnPackRewards(items, [settings.GetCurrencyPack(action.rewardType)]));
        }

        if (bonus.IsExpPackAvailable(context.ActionTime))
        {
            Item experience = context.GameConfigCollection.GetItemFactory().SpawnItem(settings.GetExpPack());
            ItemCommandService.Produce(items, experience);
            gained.Add(experience);
        }

        foreach (Item item in gained)
        {
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("eat_human")
                .AddChange(item, items)
                .Build();
        }

        // Follows both availability tests, so they see the bonus as it stood before this catch. It
        // also runs when nothing was gained, with three zeros.
        bonus.GainResourceFromFrogman(
            Sum(ItemTypeConfig.Diamond), Sum(ItemTypeConfig.Coin), Sum(ItemTypeConfig.Exp), context.ActionTime);
        return gained;

        // Two coin items of 40 and 60 give 100, and a type that was not gained gives 0. A total
        // beyond int.MaxValue is cut to it, because the bare cast could wrap to a negative number.
        int Sum(string itemId) =>
            (int)Math.Min(gained.Where(item => item.ItemId == itemId).Sum(item => item.Amount), int.MaxValue);
    }
}

[ActorActionHandleClass(typeof(DestroySubmarine))]
public static class DestroySubmarineHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, DestroySubmarine action)
    {
        context.PlayerData.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.DESTROY_SUBMARINE, null);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(WatchAds))]
public static class WatchAdsActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, WatchAds action) => context.RequireFeature(FeatureUnlockConfigItem.eFeature.Ads);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, WatchAds action)
    {
        // Counts towards both quests, unlike a destroyed submarine, which advances the milestone
        // quest alone.
        context.PlayerData.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.WATCH_ADS, null);
        context.PlayerData.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.WATCH_ADS, null);
        context.PlayerData.Save();
    }
}

/*
 * Swaps an amount of one food for another at a percentage rate from the config. Check throws
 * unless the feature is open, both foods are normal and the player holds enough of the source.
 * PreHandle deals with a closed feature first, then calls Check, takes the source, gives the
 * target, and last updates quests and the log record.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

/// <summary>What a food is worth in another.</summary>
public static class FoodExchangeHelper
{
    /// <summary>Rounded up, so that nothing given is nothing got.</summary>
    public static long CalculateExchangedAmount(FoodExchangeSettingConfig foodExchangeSettingConfig, long exchangeAmount) =>
        (long)Math.Ceiling((decimal)exchangeAmount * foodExchangeSettingConfig.ExchangeRate / 100);
}

[ActorActionHandleClass(typeof(FoodExchange))]
public static class FoodExchangeActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, FoodExchange action)
    {
        if (!IsOpen(context))
        {
            throw new ValidationException("FoodExchange Error : the feature is not available.");
        }

        // Zero and negative amounts stop here, before they can reach the storage query or Consume.
        if (!IsNormalFood(context, action.sourceID) || !IsNormalFood(context, action.targetID) || action.exchangeAmount < 1)
        {
            throw new ValidationException(
                $"FoodExchange Error : {action.exchangeAmount} of {action.sourceID} can not become {action.targetID}");
        }

        if (!ItemQueryService.Enough(context.CreateItemActionContext(null), action.sourceID!, action.exchangeAmount))
        {
            throw new ValidationException($"FoodExchange Error : Not enough food - {action.sourceID}:{action.exchangeAmount}");
        }
    }

    /// <remarks>A closed market changes nothing and ends no session; who asks first hears no.</remarks>
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, FoodExchange action)
    {
        // Check throws for this same condition, so the quiet return has to come before the call to
        // it.
        if (!IsOpen(context))
        {
            return;
        }

        // Validation runs before the first change, so a refused action throws with storage and
        // quests untouched.
        Check(context, action);
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(FoodExchange));
        // The rate is a percentage: at 30, giving 7 makes 2.1, which becomes 3.
        long gained = FoodExchangeHelper.CalculateExchangedAmount(
            context.GameConfigCollection.GetFoodExchangeConfig(), action.exchangeAmount);
        ItemCommandService.Consume(items, action.sourceID!, action.exchangeAmount);
        ItemCommandService.Produce(items, action.targetID!, gained);
        // Both quests are told the food received, not the one given away.
        player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.EXCHANGE_FOOD, action.targetID);
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.EXCHANGE_FOOD, action.targetID);
        // The two holdings are read after Consume and Produce, so they show the storage as the
        // exchange left it.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("resource_type_exchange")
            .AddNumber("item_id", action.sourceID!)
            .AddNumber("item_amount", action.exchangeAmount)
            .AddNumber("item_holding", player.GetStorage().GetItemAmount(action.sourceID!))
            .AddNumber("item_id_exchange", action.targetID!)
            .AddNumber("item_amount_exchange", gained)
            .AddNumber("item_holding_exchange", player.GetStorage().GetItemAmount(action.targetID!))
            .Build();
    }

    private static bool IsOpen(HandlerContext context) =>
        FeatureUnlockSpecification.SatisfyBy(context.GameConfigCollection, context.PlayerData, FeatureUnlockConfigItem.eFeature.FoodExchange);

    private static bool IsNormalFood(HandlerContext context, string? itemId)
    {
        // The row is looked up first, so IsGiantFood is asked only about ids that the table knows.
        FoodConfig foods = context.GameConfigCollection.GetFoodConfig();
        return foods.Get(itemId) is not null && !foods.IsGiantFood(itemId);
    }
}

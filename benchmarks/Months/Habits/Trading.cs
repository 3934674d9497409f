using ZOLT.GameAction;

namespace ZOLT.Benchmarks;

/// <summary>Buys giant food for hearts at the clan's shop, and changes fish that nobody needs any more at the market.</summary>
internal sealed class Trading(PlayedGame game) : Habit(game)
{
    private const string ClanShop = "4401";
    private const string Market = "4301";
    private const int Sample = 100;

    public override void Follow()
    {
        foreach (FoodConfigItem giant in Tables.GetClanShopConfig().Elements.Select(offer => Tables.GetFoodConfig().Get(offer.item_id)!))
        {
            string fish = giant.base_item_id;
            FishData? eater = Player.GetFishes().GetAllWithCondition(shark => shark.Breed.Food == fish && !shark.IsMaxLevel)
                .MaxBy(static shark => shark.Breed.MaxPower);
            if (eater is not null)
            {
                if (Has(ClanShop) && IsOpen(FeatureUnlockConfigItem.eFeature.GiantFood))
                {
                    Game.Try(new ClanShopPurchase { itemId = giant.id }, 3);
                }

                Game.Try(new FeedShark { sharkId = eater.Id, feedWithGiantFood = true, foodAmount = 1, reason = "Feeding" });
            }

            // A quest may ask for some trade though the fish are needed.
            bool isAsked = Player.GetMilestoneQuest().GetByType(MilestoneQuestConfig.Type.EXCHANGE_FOOD).Exists(static quest => !quest.CanClaim());
            if ((eater is null || isAsked) && Has(Market) && Player.GetStorage().GetItemAmount(fish) is > 0 and var held)
            {
                int given = (int)Math.Min(held, eater is null ? int.MaxValue : Sample);
                Game.Try(new FoodExchange { sourceID = fish, targetID = ItemTypeConfig.CurrencyFood, exchangeAmount = given }, 10);
            }
        }
    }
}

using ZOLT.GameAction;

namespace ZOLT.Benchmarks;

/// <summary>Buys giant food for hearts at the clan's shop, and changes fish that nobody needs any more into others at the market.</summary>
internal sealed class Trading(PlayedGame game) : Habit(game)
{
    private const string ClanShop = "4401";
    private const string Market = "4301";
    private const int Sample = 100;

    public override void Follow()
    {
        ILookup<bool, string> fishes = Tables.GetClanShopConfig().Elements.Select(offer => Tables.GetFoodConfig().Get(offer.item_id)!)
            .ToLookup(Serve, static giant => giant.base_item_id);
        if (!Has(Market))
        {
            return;
        }

        foreach (string fish in fishes[false].Where(_ => fishes[true].Any()))
        {
            Exchange(fish, fishes[true].First(), int.MaxValue);
        }

        // A quest may ask for some trade though all fish are needed.
        bool isAsked = Player.GetMilestoneQuest().GetByType(MilestoneQuestConfig.Type.EXCHANGE_FOOD).Exists(static quest => !quest.CanClaim())
            || Player.GetDailyQuest().GetByType(DailyQuestConfig.Type.EXCHANGE_FOOD).Exists(static quest => !quest.CanClaim());
        if (isAsked && fishes.SelectMany(static fish => fish).ToArray() is [var given, var got, ..])
        {
            Exchange(given, got, Sample);
        }
    }

    /// <summary>Buys a giant fish for the strongest shark that eats it.</summary>
    /// <returns>Whether there is still one to feed.</returns>
    private bool Serve(FoodConfigItem giant)
    {
        FishData? eater = Player.GetFishes().GetAllWithCondition(shark => shark.Breed.Food == giant.base_item_id && !shark.IsMaxLevel)
            .MaxBy(static shark => shark.Breed.MaxPower);
        if (eater is not null)
        {
            // Whoever buys from the first day on never has enough hearts for a species.
            if (Game.Has("SpeciesForHearts") && Has(ClanShop) && IsOpen(FeatureUnlockConfigItem.eFeature.GiantFood))
            {
                Game.Try(new ClanShopPurchase { itemId = giant.id }, 3);
            }

            Game.Try(new FeedShark { sharkId = eater.Id, feedWithGiantFood = true, foodAmount = 1, reason = "Feeding" });
        }

        return eater is not null;
    }

    private void Exchange(string given, string got, int most)
    {
        if (Player.GetStorage().GetItemAmount(given) is > 0 and var held)
        {
            Game.Try(new FoodExchange { sourceID = given, targetID = got, exchangeAmount = (int)Math.Min(held, most) }, 10);
        }
    }
}

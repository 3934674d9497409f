using ZOLT.GameAction;

namespace ZOLT.Benchmarks;

/// <summary>Raises sharks: those that will be the strongest of their class and those that a quest asks for, then whoever is cheapest.</summary>
internal sealed class Feeding(PlayedGame game, Breeding breeding) : Habit(game)
{
    private const int QuestWeight = 8;
    private const int TeamWeight = 20;
    private const double ShareWhileSaving = 0.5;

    private long purse;
    private long lastFood;

    public override void Follow()
    {
        // Until there is enough for the next new species, half of what comes in is kept.
        long saved = breeding.NextPrice ?? 0;
        purse = Math.Max(Food - saved, Math.Min(Food, purse + (long)(Math.Max(0, Food - lastFood) * ShareWhileSaving)));
        HashSet<string> team = [.. Teams.Choose(Player, static shark => shark.Breed.MaxPower).Select(static shark => shark.Id)];
        ILookup<string, int> wishes = Player.GetMilestoneQuest().GetByType(MilestoneQuestConfig.Type.HAVE_BREED_OF_LEVEL)
            .ToLookup(static quest => quest.Param2, static quest => int.Parse(quest.Param1));
        while (Player.GetFishes().GetAll().Where(CanAfford).MinBy(shark => CostOf(shark) / WeightOf(shark)) is { } hungry)
        {
            long food = CostOf(hungry);
            if (!Game.Try(new FeedShark { sharkId = hungry.Id, foodAmount = food, eventID = "HappyFeeding", reason = "Feeding" }, 0.7))
            {
                break;
            }

            purse -= hungry.Breed.Food == ItemTypeConfig.CurrencyFood ? food : 0;
        }

        lastFood = Food;

        double WeightOf(FishData shark) =>
            wishes[shark.BreedId].Any(level => level > shark.Level) ? QuestWeight
            : team.Contains(shark.Id) ? TeamWeight
            : 1;
    }

    private bool CanAfford(FishData shark) => !shark.IsMaxLevel
        && CostOf(shark) <= (shark.Breed.Food == ItemTypeConfig.CurrencyFood ? purse : Player.GetStorage().GetItemAmount(shark.Breed.Food));

    /// <summary>The food that finishes the shark's level.</summary>
    private long CostOf(FishData shark)
    {
        int worth = Tables.GetFoodConfig().Get(shark.Breed.Food)!.exp;
        return Math.Max(1, (shark.MissingExp + worth - 1) / worth);
    }
}

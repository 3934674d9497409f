using ZOLT.Client;

namespace ZOLT;

/// <summary>What would make a beaten team do better, and the way to where it is done.</summary>
/// <param name="Picture">An icon.</param>
/// <param name="Words">The advice in the player's language.</param>
/// <param name="Button">The key of its button's text.</param>
/// <param name="Stars">Those of the shark to breed; 0 for other advice.</param>
public sealed record BattleAdvice(string Picture, string Words, string Button, Behaviour Way, int Stars = 0)
{
    private const int FewestStars = 3;
    private const int MostStars = 5;

    /// <summary>Rarer sharks before food, food before training. A team that only stood badly reads that too.</summary>
    /// <param name="call">Knows the managers.</param>
    /// <returns>Null for a team that nothing can make better.</returns>
    public static BattleAdvice? Of(BattleEndCommand result, List<IUnitFightable> own, List<IUnitFightable> foes, Base call)
    {
        int wanted = Math.Max(own.Min(StarsOf) + 1, FewestStars);
        int rarer = Math.Min(wanted, MostStars);
        BattleAdvice? advice = own.Sum(StarsOf) < foes.Sum(StarsOf) && IsLeftToBreed(rarer) ? BreedRarer(call, rarer)
            : own.Exists(static shark => shark.Level < BreedOf(shark).MaxLevel) && FindEater(call, own) is { } eater ? Feed(call, eater, result)
            : !own.TrueForAll(HasAllSkills) ? Train(call)
            : IsLeftToBreed(MostStars) ? BreedRarer(call, MostStars)
            : null;
        return advice is null ? null : advice with { Words = FindWords(advice, result, own, foes, wanted) ?? advice.Words };
    }

    /// <summary>What this team in particular should read; null where the usual words say it.</summary>
    private static string? FindWords(BattleAdvice advice, BattleEndCommand result, List<IUnitFightable> own, List<IUnitFightable> foes, int wantedStars)
    {
        if (WasOrderAtFault(result, own, foes))
        {
            return LumentaLocalization.TryGet("BATTLE_ADVICE_TURN");
        }

        if (FindLeftOut(own, wantedStars, result) is not { } leftOut)
        {
            return null;
        }

        return leftOut.IsMaxLevel ? LumentaLocalization.TryGet("BATTLE_ADVICE_TAKE", ("SHARK", SharkNames.Of(leftOut)))
            : advice.Stars > 0 ? LumentaLocalization.TryGet("BATTLE_ADVICE_RAISE", ("SHARK", SharkNames.Of(leftOut)))
            : null;
    }

    /// <summary>The strongest of the player's sharks with so many stars that stayed at home and could fight the next time.</summary>
    private static FishData? FindLeftOut(List<IUnitFightable> team, int stars, BattleEndCommand result)
    {
        MapEventInstanceBattleEvent? journey = DataManager.MapEvent!.GetByInstanceId(result.BattleEventInstanceId ?? "") as MapEventInstanceBattleEvent;
        return DataManager.Fishes!
            .GetAllWithCondition(shark => shark.Breed.Star >= stars && !team.Exists(member => member.Id == shark.Id) && journey?.GetPlayerFishHp(shark.Id) != 0)
            .MaxBy(FishDataHelper.ComputeMatchmakingPower);
    }

    /// <summary>The nest knows a pair for a species of so many stars that the player lacks.</summary>
    private static bool IsLeftToBreed(int stars) => RecommendRecipeService.Compute(new RecommendRecipeServiceContext(), null, null)
        .Exists(pair => DataManager.Breeds.Get<Breed>(DataManager.BreedRecipes.GetRecipe(pair, null).Child).Star >= stars);

    private static BattleAdvice BreedRarer(Base call, int stars) => new(
        "egg", LumentaLocalization.TryGet(GoToBreedingHouseBehaviour.AreAllBusy ? "BATTLE_ADVICE_BREED_LATER" : "BATTLE_ADVICE_BREED", ("STARS", stars)),
        "BUTTON_GO_BREED",
        new GoToBreedingHouseBehaviour(call, [SceneType.VILLAGE]), stars);

    /// <remarks>Whoever has lost a trial closes the shark's page over the trials, where the next try begins.</remarks>
    private static BattleAdvice Feed(Base call, FishData shark, BattleEndCommand result) => new(
        "food",
        LumentaLocalization.TryGet(
            call.ProduceManager.HasFoodForNextLevel(shark) ? "BATTLE_ADVICE_FEED" : "BATTLE_ADVICE_FEED_LATER", ("SHARK", SharkNames.Of(shark))),
        "FEEDING_BUTTON",
        new OpenSharkInfoUIBehaviour(
            call, [result.ResultType == BattleEndCommand.eResultType.TRIAL ? SceneType.Trial : SceneType.VILLAGE], shark.BreedId));

    private static BattleAdvice Train(Base call) => new(
        "book", LumentaLocalization.TryGet("BATTLE_ADVICE_TRAIN"), "BUTTON_TRAINING",
        new GoToOwnBuildingBehaviour(call, BuildingType.SOCIAL_TRAINING_ROOM));

    /// <summary>The team was the stronger one but began with the wrong shark, and the rivals will be the same again.</summary>
    private static bool WasOrderAtFault(BattleEndCommand result, List<IUnitFightable> own, List<IUnitFightable> foes) =>
        !result.IsRetreat && string.IsNullOrEmpty(result.BattleEventInstanceId)
        && (result.ResultType == BattleEndCommand.eResultType.TRIAL || ArenaLocalMatchMaking.GetNextRivals(DataManager.Arena!.Tier).Count > 0)
        && own.Sum(static shark => shark.MatchmakingPower) >= foes.Sum(static shark => shark.MatchmakingPower)
        && own.ConvertAll(BattleClassLook.RecordOf) is var team
        && ClassMeetings.Improve(team, foes.ConvertAll(BattleClassLook.RecordOf), team)?[0] is { } leader && leader != team[0];

    /// <summary>
    /// Who gains most from food: one of the team or, where an event has lent those that could grow, another of the player's sharks. Those
    /// whose next level the player can pay come first.
    /// </summary>
    private static FishData? FindEater(Base call, List<IUnitFightable> team) => DataManager.Fishes!.GetAllWithCondition(static shark => !shark.IsMaxLevel)
        .OrderByDescending(shark => team.Exists(member => member.Id == shark.Id)).ThenByDescending(call.ProduceManager.HasFoodForNextLevel)
        .ThenByDescending(GainOfFood).FirstOrDefault();

    /// <summary>The power that a shark gains for what it eats on its present level.</summary>
    private static double GainOfFood(FishData shark) =>
        (shark.Breed.ComputePower(shark.Level + 1) - shark.Breed.ComputePower(shark.Level)) / (double)shark.Breed.GetMaxExpOflevel(shark.Level);

    private static int StarsOf(IUnitFightable shark) => BreedOf(shark).Star;

    private static Breed BreedOf(IUnitFightable shark) => DataManager.Breeds.Get<Breed>(shark.BreedId);

    private static bool HasAllSkills(IUnitFightable shark) =>
        shark.GetSkillLevel().Zip(BreedOf(shark).GetMaxSkillLevel()).All(static pair => pair.First >= pair.Second);
}

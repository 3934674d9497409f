using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>After a lost battle: what would make the player's team do better, and the way to where it is done.</summary>
public sealed class BattleResultLoseHintView : Base
{
    private const int FewestStars = 3;
    private const int MostStars = 5;

    public IconView Picture { get; set; } = null!;

    /// <summary>Below an egg: the stars of the shark to breed.</summary>
    public StarRow breedingImage { get; set; } = null!;

    public Label Words { get; set; } = null!;

    public Button goActionButton { get; set; } = null!;

    /// <summary>Rarer sharks before food, food before training.</summary>
    /// <returns>The key of the button's text, and for breeding the stars to aim at.</returns>
    public static (string Action, int Stars) Choose(IReadOnlyList<IUnitFightable> own, IEnumerable<IUnitFightable> foes) =>
        own.Sum(StarsOf) < foes.Sum(StarsOf) ? ("BUTTON_GO_BREED", Math.Clamp(own.Min(StarsOf) + 1, FewestStars, MostStars))
        : own.Any(static shark => shark.Level < BreedOf(shark).MaxLevel) ? ("FEEDING_BUTTON", 0)
        : own.All(HasAllSkills) ? ("BUTTON_GO_BREED", MostStars)
        : ("BUTTON_TRAINING", 0);

    /// <param name="result">How the battle ended.</param>
    /// <param name="leave">Brings the player on the way.</param>
    /// <returns>False when there is nothing to advise, as in battles that choose the sharks.</returns>
    public bool ShowLoseHint(BattleEndCommand result, Action<Behaviour> leave)
    {
        if (BattleManager.Service?.Data.Members is not { } members
            || (result.BattleEventInstanceId is { Length: > 0 } id
                && DataManager.MapEvent!.GetByInstanceId(id)?.EventType == MapEventConfig.Type.BATTLE_NSTAR_EVENT))
        {
            return false;
        }

        List<IUnitFightable> own = [.. members.PlayersInfo.Select(static shark => shark.StaticData)];
        List<IUnitFightable> foes = [.. members.OpponentsInfo.Select(static shark => shark.StaticData)];
        (string action, int stars) = WasOrderAtFault(result, own, foes) ? ("BUTTON_TURN_ORDER", 0) : Choose(own, foes);
        FishData hungry = BattleClassLook.RecordOf(own.MaxBy(GainOfFood)!);
        (Picture.Icon, string words, Behaviour way) = action switch
        {
            "BUTTON_GO_BREED" => ("egg", "BATTLE_ADVICE_BREED", new GoToBreedingHouseBehaviour(ArenaManager, [SceneType.VILLAGE])),
            "FEEDING_BUTTON" => ("food", "BATTLE_ADVICE_FEED", WayToFeed(hungry)),
            "BUTTON_TRAINING" => ("book", "BATTLE_ADVICE_TRAIN", new GoToOwnBuildingBehaviour(ArenaManager, BuildingType.SOCIAL_TRAINING_ROOM)),
            _ when IsTrial(result) => ("duel", "BATTLE_ADVICE_TURN", new EditTeamBehaviour(ArenaManager)),
            _ => ("duel", "BATTLE_ADVICE_TURN", new GoToArenaTeamBehaviour(ArenaManager)),
        };
        breedingImage.Count = breedingImage.Of = stars;
        Words.SetRawText(LumentaLocalization.TryGet(words, ("STARS", stars), ("SHARK", SharkNames.Of(hungry))));
        goActionButton.SetLocalization(action);
        goActionButton.AddButtonClickEvent(() => leave(way));
        return true;
    }

    /// <summary>A lent shark is none of the player's to feed, but others are.</summary>
    private Behaviour WayToFeed(FishData shark) => new OpenSharkInfoUIBehaviour(ArenaManager, [SceneType.VILLAGE], shark.BreedId) is { IsPossible: true } way
        ? way
        : new GoToPediaBehaviour(ArenaManager, [SceneType.VILLAGE], forShark: true);

    private static bool IsTrial(BattleEndCommand result) => result.ResultType == BattleEndCommand.eResultType.TRIAL;

    /// <summary>The team was the stronger one but met classes that beat it, and will meet the same rivals in the same order again.</summary>
    private static bool WasOrderAtFault(BattleEndCommand result, List<IUnitFightable> own, List<IUnitFightable> foes) =>
        !result.IsRetreat && string.IsNullOrEmpty(result.BattleEventInstanceId)
        && (IsTrial(result) || ArenaLocalMatchMaking.GetNextRivals(DataManager.Arena!.Tier).Count > 0)
        && own.Sum(static shark => shark.MatchmakingPower) >= foes.Sum(static shark => shark.MatchmakingPower)
        && ClassMeetings.HasBeatenClass(own.ConvertAll(BattleClassLook.RecordOf), foes.ConvertAll(BattleClassLook.RecordOf));

    /// <summary>The power that a shark gains for what it eats on its present level.</summary>
    private static double GainOfFood(IUnitFightable shark)
    {
        Breed breed = BreedOf(shark);
        return shark.Level < breed.MaxLevel
            ? (breed.ComputePower(shark.Level + 1) - breed.ComputePower(shark.Level)) / (double)breed.GetMaxExpOflevel(shark.Level)
            : 0;
    }

    private static int StarsOf(IUnitFightable shark) => BreedOf(shark).Star;

    private static Breed BreedOf(IUnitFightable shark) => DataManager.Breeds.Get<Breed>(shark.BreedId);

    private static bool HasAllSkills(IUnitFightable shark) =>
        shark.GetSkillLevel().Zip(BreedOf(shark).GetMaxSkillLevel()).All(static pair => pair.First >= pair.Second);
}

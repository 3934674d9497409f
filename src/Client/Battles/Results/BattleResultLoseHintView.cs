using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>After a lost battle: what would make the player's team stronger, and the way to the village, where it is done.</summary>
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

    /// <returns>False when there is nothing to advise, as in battles that choose the sharks.</returns>
    public bool ShowLoseHint(BattleEndCommand result, Action goToVillage)
    {
        if (BattleManager.Service?.Data.Members is not { } members
            || (result.BattleEventInstanceId is { Length: > 0 } id
                && DataManager.MapEvent!.GetByInstanceId(id)?.EventType == MapEventConfig.Type.BATTLE_NSTAR_EVENT))
        {
            return false;
        }

        List<IUnitFightable> own = [.. members.PlayersInfo.Select(static shark => shark.StaticData)];
        (string action, int stars) = Choose(own, members.OpponentsInfo.Select(static shark => shark.StaticData));
        (Picture.Icon, string words) = stars > 0 ? ("egg", "BATTLE_ADVICE_BREED")
            : action == "FEEDING_BUTTON" ? ("food", "BATTLE_ADVICE_FEED")
            : ("book", "BATTLE_ADVICE_TRAIN");
        breedingImage.Count = breedingImage.Of = stars;
        Words.SetRawText(LumentaLocalization.TryGet(words, ("STARS", stars), ("SHARK", SharkNames.Of(BattleClassLook.RecordOf(own.MaxBy(GainOfFood)!)))));
        goActionButton.SetLocalization(action);
        goActionButton.AddButtonClickEvent(goToVillage);
        return true;
    }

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

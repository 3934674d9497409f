using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>After a lost battle: one of three hints at what makes a team stronger, with a button to the village.</summary>
public sealed class BattleResultLoseHintView : Base
{
    private const string Breeding = "BUTTON_GO_BREED";
    private const string Feeding = "FEEDING_BUTTON";
    private const string Training = "BUTTON_TRAINING";
    private const int FewestStars = 3;
    private const int MostStars = 5;

    public SceneObject breedingHint { get; set; } = null!;

    public SceneObject feedingHint { get; set; } = null!;

    public SceneObject trainingHint { get; set; } = null!;

    /// <summary>Below the egg: the stars of the shark to breed.</summary>
    public StarRow breedingImage { get; set; } = null!;

    public Button goActionButton { get; set; } = null!;

    /// <summary>Rarer sharks before food, food before training.</summary>
    /// <returns>The text of the button, and the stars of the shark to breed; 0 for the other hints.</returns>
    public static (string Button, int Stars) Choose(IReadOnlyList<IUnitFightable> own, IReadOnlyList<IUnitFightable> foes) =>
        own.Sum(StarsOf) < foes.Sum(StarsOf) ? (Breeding, Math.Clamp(own.Min(StarsOf) + 1, FewestStars, MostStars))
        : own.Any(static shark => shark.Level < BreedOf(shark).MaxLevel) ? (Feeding, 0)
        : own.All(static shark => shark.GetSkillLevel().SequenceEqual(BreedOf(shark).GetMaxSkillLevel())) ? (Breeding, MostStars)
        : (Training, 0);

    /// <returns>False for battles that choose the sharks.</returns>
    public bool ShowLoseHint(BattleEndCommand result, Action goHome)
    {
        if (result.BattleEventInstanceId is { Length: > 0 } id
            && DataManager.MapEvent!.GetByInstanceId(id)?.EventType == MapEventConfig.Type.BATTLE_NSTAR_EVENT)
        {
            return false;
        }

        Members members = BattleManager.Service!.Data.Members;
        (string button, int stars) = Choose(
            [.. members.PlayersInfo.Select(static shark => shark.StaticData)], [.. members.OpponentsInfo.Select(static shark => shark.StaticData)]);
        (breedingHint.Active, feedingHint.Active, trainingHint.Active) = (button == Breeding, button == Feeding, button == Training);
        breedingImage.Count = breedingImage.Of = stars;
        goActionButton.SetLocalization(button);
        goActionButton.AddButtonClickEvent(goHome);
        return true;
    }

    private static int StarsOf(IUnitFightable shark) => BreedOf(shark).Star;

    private static Breed BreedOf(IUnitFightable shark) => DataManager.Breeds.Get<Breed>(shark.BreedId);
}

/*
 * Puts a fish on a page as a dancing model and plays its level-up on request. The public Show
 * starts the default dance and a waiting effect; Grow ends that effect, shows the raised fish with
 * the level-up trigger and starts the celebration. Both go through the private Show, which sets
 * size and mood before the model is shown. Animators and waits use real time, so a halted game
 * does not freeze them.
 */
using Vantor;

namespace ZOLT.UI.Party;

/// <summary>A guest that dances on a page, also while the game stands still, and grows before the player's eyes.</summary>
public sealed class PartyDancer : Base
{
    private SceneObject? before;

    public PageShark Shark { get; set; } = null!;

    /// <summary>Of the smallest sharks, in units of the page.</summary>
    public float Length { get; set; } = 800;

    public string _defaultAnimTrigger { get; set; } = "Party_dance";

    public string _levelUpAnimTrigger { get; set; } = "Party_dance_Levelup";

    public SceneObject _VFXLevelUpAnchor { get; set; } = null!;

    /// <summary>Plays until the guest grows.</summary>
    public Template? _VFXBeforeLevelUp { get; set; }

    public Template _VFXLevelUpAssassin { get; set; } = null!;

    public Template _VFXLevelUpTank { get; set; } = null!;

    public Template _VFXLevelUpFighter { get; set; } = null!;

    public Template? _VFXAfterLevelUp { get; set; }

    public float _AfterLevelUpVfxStartTime { get; set; } = 1;

    public void Show(FishData fish)
    {
        Show(fish, _defaultAnimTrigger);
        // Repeated calls keep the effect that is already there instead of stacking a second one on
        // the anchor.
        before ??= _VFXBeforeLevelUp?.Copy(_VFXLevelUpAnchor);
    }

    public void Grow(FishData raised)
    {
        before?.Destroy();
        Show(raised, _levelUpAnimTrigger);
        AudioManager.Play("ZOLTUIEvolutionOs_ShortVer");
        // A class other than assassin or tank gets the fighter effect.
        StartRoutine(Celebrate(raised.Breed.SharkClass switch
        {
            Breed.ClassAssassin => _VFXLevelUpAssassin,
            Breed.ClassTank => _VFXLevelUpTank,
            _ => _VFXLevelUpFighter,
        }));
    }

    private void Show(FishData fish, string trigger)
    {
        Shark.Length = Length * VillageSettings.Instance.SharkScale.GetSharkScale(GlobalSharkScaleConfig.eFeature.UI_SHARKPEDIA, fish.Level);
        Shark.Mood = trigger;
        Shark.Show(fish);
        // Comes after Shark.Show, so that the animators of the fish now on the page are the ones
        // reached.
        foreach (Animator animator in Shark.SceneObject.GetScriptsInTree<Animator>())
        {
            animator.UsesRealTime = true;
        }
    }

    private IEnumerator<Wait?> Celebrate(Template? ofClass)
    {
        ofClass?.Copy(_VFXLevelUpAnchor);
        yield return Wait.RealSeconds(_AfterLevelUpVfxStartTime);
        _VFXAfterLevelUp?.Copy(_VFXLevelUpAnchor);
    }
}

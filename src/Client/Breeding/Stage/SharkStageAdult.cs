/*
 * Plays a short growing-up scene for one of the player's sharks. Toggle builds both models with
 * the adult hidden, and the GrowUp routine swaps them after BABY_DURATION, then removes both and
 * hides the stage after ADULT_DURATION, six seconds in all by default.
 */
using Vantor;
using ZOLT.Client;
using static ZOLT.GlobalSharkScaleConfig;

namespace ZOLT;

/// <summary>Shows a shark as a baby and then as an adult, and hides itself.</summary>
public sealed class SharkStageAdult : SharkStageBase
{
    public SceneObject BabySharkHolder { get; set; } = null!;

    public SceneObject AdultSharkHolder { get; set; } = null!;

    public float BABY_DURATION { get; set; } = 3;

    public float ADULT_DURATION { get; set; } = 3;

    public SceneObject? BabyShark { get; private set; }

    public SceneObject? AdultShark { get; private set; }

    /// <param name="data">One of the player's sharks; anything else changes nothing.</param>
    public override void Toggle(object? data)
    {
        // The shark is fetched again by its id, so the models follow the stored data and not the
        // object passed in.
        if (data is FishData given && DataManager.Fishes!.Get(given.Id) is { } fish)
        {
            SceneObject.Active = true;
            // The old routine must stop before new sharks are made. Otherwise its last steps would
            // destroy them and hide the stage midway.
            StopRoutines();
            Clear();
            BabyShark = StageShark.Create(BabySharkHolder, StageShark.BabyOf(fish.Breed), eFeature.STAGE_ADULT, 1);
            AdultShark = StageShark.Create(AdultSharkHolder, SharkPictures.ModelOf(fish), eFeature.STAGE_ADULT, fish.LastBreakLevel);
            AdultShark.Active = false;
            StartRoutine(GrowUp(BabyShark, AdultShark));
        }
    }

    private IEnumerator<Wait?> GrowUp(SceneObject baby, SceneObject adult)
    {
        yield return Wait.Seconds(BABY_DURATION);
        (baby.Active, adult.Active) = (false, true);
        yield return Wait.Seconds(ADULT_DURATION);
        Clear();
        SceneObject.Active = false;
    }

    private void Clear()
    {
        // Both are null before the first show, and afterwards they still refer to destroyed
        // sharks, hence OrNull.
        BabyShark.OrNull()?.Destroy();
        AdultShark.OrNull()?.Destroy();
    }
}

/*
 * Polls whether the player's data holds an interaction for this animal, and switches between the
 * swimming script and the waiting behaviour when the answer changes.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets a sea animal wait while it has something for the player, and swim freely otherwise.</summary>
public sealed class SeaAnimalStateController : Base
{
    private string animalId = "";
    private SeaAnimalClass swimming = null!;
    private SeaAnimalInteractionBehaviour waiting = null!;

    public bool HasInteraction { get; private set; }

    public void Init(string seaAnimalId) => animalId = seaAnimalId;

    protected override void OnStart()
    {
        swimming = SceneObject.GetScript<SeaAnimalClass>()!;
        waiting = SceneObject.AddScript<SeaAnimalInteractionBehaviour>();
        waiting.Init(new HintBehaviour.InitData(
            FrogmanAndSharkManager.Instance!.Anchors.GetNextSeaAnimalInteractionTrack(), swimming.m_speed, swimming.m_rotationSpeed));
        // Started last, because Tick uses both swimming and waiting.
        StartTimer(nameof(Tick), 0, Tick, 1);
    }

    private void Tick()
    {
        bool has = animalId.Length > 0 && DataManager.SeaAnimalInteraction?.ContainsAnimal(animalId) == true;
        // Acts on changes alone. HasInteraction starts as false, so Exit is never called without
        // an earlier Enter.
        if (has == HasInteraction)
        {
            return;
        }

        HasInteraction = has;
        // Swimming is switched off before waiting begins, and on again before waiting ends.
        swimming.Enabled = !has;
        if (has)
        {
            waiting.Enter(null);
        }
        else
        {
            waiting.Exit(null);
        }
    }
}

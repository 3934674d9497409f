namespace ZOLT;

/// <summary>Says of a species that it is not in the game yet.</summary>
public sealed class SharkCardComingSoonController : SharkCardComponentController
{
    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Face.Condition = Breed is null ? LumentaLocalization.TryGet("GENERAL_COMING_SOON") : "";
    }
}

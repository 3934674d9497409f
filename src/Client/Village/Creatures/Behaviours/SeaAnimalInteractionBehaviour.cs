using Vantor;

namespace ZOLT;

/// <summary>A sea animal waits with something for the player.</summary>
public sealed class SeaAnimalInteractionBehaviour : HintBehaviour
{
    protected override Template? HintEffect => CommonVFXReferenceConfig.Instance.SeaAnimalInteractionHint;
}

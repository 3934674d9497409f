using Vantor;

namespace ZOLT;

/// <summary>A shark waits with a wish.</summary>
public sealed class SharkRequestBehaviour : HintBehaviour
{
    protected override Template? HintEffect => CommonVFXReferenceConfig.Instance.ReefRequestHint;
}

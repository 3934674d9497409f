using Vantor;

namespace ZOLT;

/// <summary>Fits an effect that is made for a box of size one to a building.</summary>
public sealed class BuildingUpgradingVfxView : Script
{
    public void Init(BoxCollider box) => (Transform.Position, Transform.LocalScale) = (box.Transform.PointToWorld(box.Center), box.Size);
}

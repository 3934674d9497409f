using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Fits the effect of a finished construction to its building. The parts are made for a box of size one.</summary>
public sealed class BuildingUpgradedVfxView : Script
{
    /// <summary>These take the building's shape.</summary>
    public List<SceneObject> generalScalingObjects { get; } = [];

    /// <summary>These keep their own, and grow to the building's longest side.</summary>
    public List<SceneObject> uniformScalingObjects { get; } = [];

    public void Init(BoxCollider box)
    {
        generalScalingObjects.ForEach(part => Fit(part, box.Size));
        uniformScalingObjects.ForEach(part => Fit(part, new Vector3(MathF.Max(box.Size.X, MathF.Max(box.Size.Y, box.Size.Z)))));

        void Fit(SceneObject part, Vector3 size) => (part.Transform.Position, part.Transform.LocalScale) = (box.Transform.PointToWorld(box.Center), size);
    }
}

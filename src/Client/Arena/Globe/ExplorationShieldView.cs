using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Keeps a shield upright on its island and turned to the viewer.</summary>
public sealed class ExplorationShieldView : Base
{
    private Vector3 lookDirection;

    protected override void OnStart() => lookDirection = -(Engine.Part<GlobeViewer>().Camera?.Transform.Forward ?? Vector3.UnitZ);

    protected override void OnLateUpdate()
    {
        Vector3 up = Transform.Up;
        Vector3 forward = Vector3.Cross(up, Vector3.Cross(lookDirection, up));
        if (forward.LengthSquared() > 1e-4f)
        {
            Transform.Rotation = Angles.LookRotation(forward, up);
        }
    }
}

/// <summary>A tap on a shield is one on the icon of its area.</summary>
public sealed class ExplorationShieldCollision : Base
{
    public ExplorationIconView iconView { get; set; } = null!;

    protected override void OnStart() => SceneObject.AddScript<ClickableView>(touch => touch.OnClick = iconView.OnClick);
}

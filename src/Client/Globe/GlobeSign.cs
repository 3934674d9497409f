using System.Numerics;
using Dorvane.BaseGame;
using Vantor;

namespace ZOLT;

/// <summary>A picture that stands on a globe and always faces the viewer. What it stands on may hide it.</summary>
public sealed class GlobeSign : Base
{
    private const float Pace = 4;

    private Camera? viewer;
    private SpriteRenderer? board;

    public string Icon
    {
        get;
        set
        {
            field = value;
            board?.Sprite = value;
        }
    } = "";

    /// <summary>Width in units of its parent.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Share of its size by which it swells, to be noticed.</summary>
    public float Beat { get; set; }

    public override void ManageLateUpdate()
    {
        if (!viewer.Alive())
        {
            viewer = Engine.Part<DrawingWorld>().Cameras.FirstOrDefault(static camera => camera.SceneObject.Tag == "MainCamera");
        }

        if (viewer is not null)
        {
            Transform.Rotation = viewer.Transform.Rotation;
            Transform.LocalScale = new Vector3(Size * (1 + (Beat * MathF.Sin((float)Engine.Time.Now * Pace))));
        }
    }

    protected override void OnCreated() => board = SceneObject.AddScript<SpriteRenderer>(renderer => renderer.Sprite = Icon);

    protected override void OnStart() => RegisterLateUpdateScript();
}

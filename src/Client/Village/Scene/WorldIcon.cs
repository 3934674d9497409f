using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>An icon that floats in the scene, always turned to the camera.</summary>
public sealed class WorldIcon : Base
{
    private const float BobPace = 2.4f;

    private float age;
    private Vector3 rest;

    public string Icon { get; set; } = "sign-info";

    /// <summary>Width in world units.</summary>
    public float Size { get; set; } = 7;

    /// <summary>How far it floats up and down.</summary>
    public float Bob { get; set; } = 0.7f;

    public override void ManageLateUpdate()
    {
        age += Engine.Time.FrameTime;
        float grown = MathF.Min(1, age * 4);
        float swell = 1 + (0.35f * MathF.Sin(grown * MathF.PI)) + (0.05f * MathF.Sin(age * BobPace));
        Transform.Position = AbovePlace() + (Vector3.UnitY * MathF.Sin(age * BobPace) * Bob);
        float own = SceneObject.Parent?.Transform.WorldScale.X ?? 1;
        Transform.LocalScale = new Vector3(MathF.Max(0.01f, grown) * swell / own);
    }

    protected override void OnCreated()
    {
        rest = Transform.LocalPosition;
        SceneObject.AddScript<SpriteRenderer>(board => (board.Sprite, board.Size) = (Icon, Size));
        SceneObject.AddScript<FaceToCamera>();
        SceneObject.AddScript<SphereCollider>(ball => ball.Radius = Size * 0.6f);
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    /// <summary>Above the creature, however it turns.</summary>
    private Vector3 AbovePlace() => SceneObject.Parent is { } creature ? creature.Transform.Position + rest : rest;
}

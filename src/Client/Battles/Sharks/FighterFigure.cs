using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>The room that a shark takes on a stage: what a camera has to show of it, and where others bite it.</summary>
public sealed class FighterFigure : Script
{
    /// <summary>No attack leads farther into the picture.</summary>
    private const float Deepest = 1.5f;
    private const float TailSwing = 0.25f;

    /// <summary>Towards the faces, edges and corners of a cube.</summary>
    private static readonly Vector3[] Directions =
        [.. Enumerable.Range(0, 27).Select(static i => new Vector3((i % 3) - 1, (i / 3 % 3) - 1, (i / 9) - 1)).Where(static way => way != Vector3.Zero)];

    private Transform trunk = null!;
    private BoxCollider body = null!;
    private Mesh? mesh;
    private Vector3[] tips = [];

    [NotAuthored]
    public SharkMotion Motion { get; private set; } = null!;

    /// <summary>Cameras keep it in the picture.</summary>
    public bool IsFramed { get; set; } = true;

    /// <summary>Cameras frame the place to which it comes back, and do not follow every lunge.</summary>
    public bool HoldsPlace { get; set; }

    /// <summary>So much of a tail, or of long arms, cameras keep in the picture: close-ups let them go.</summary>
    public float LimbShare { get; set; } = 1;

    /// <summary>From its middle to its nose, in the world.</summary>
    public float Front => Motion.Recipe!.Front * Transform.WorldScale.Z;

    /// <summary>The tip of its nose, wherever a movement has carried it.</summary>
    public Vector3 Nose => trunk.PointToWorld(new Vector3(0, 0, Motion.Recipe!.Front));

    /// <summary>The outermost points of the resting body, which <see cref="TipsToWorld"/> puts into place. None while it is still built.</summary>
    public ReadOnlySpan<Vector3> Tips
    {
        get
        {
            if (tips.Length == 0 && mesh?.Data.Positions is { Count: > 0 } all)
            {
                tips = [.. Directions.Select(way => all.MaxBy(point => Vector3.Dot(point, way))).Distinct().SelectMany(Swept)];
            }

            return tips;
        }
    }

    public Matrix4x4 TipsToWorld => HoldsPlace ? Transform.LocalToWorld : trunk.LocalToWorld;

    /// <summary>Lets its attacks end in the side of another one's head, where the viewer sees them.</summary>
    /// <param name="share">Of the way there.</param>
    /// <param name="longest">No lunge goes farther, in the world.</param>
    public void AimAt(FighterFigure prey, float share = 1, float longest = float.MaxValue)
    {
        Vector3 nose = Transform.Position + (Transform.Forward * Front);
        Vector3 way = (prey.CheekTowards(nose) - nose) * share;

        // Who swims away from the viewer shows only its tail.
        way.Z = MathF.Min(way.Z, Deepest);
        Motion.Prey = Transform.PointToLocal(Blend.Towards(nose, nose + way, longest));
    }

    /// <summary>Where it is bitten from a place.</summary>
    /// <remarks>Stages are seen along the world's z axis.</remarks>
    public Vector3 CheekTowards(Vector3 biter)
    {
        Vector3 head = Transform.PointToWorld(new Vector3(0, 0, Motion.Recipe!.Length * 0.12f));
        float radius = body.Size.X / 2 * Transform.WorldScale.X;
        return head + (Vector3.Normalize(biter - head) * (radius * 0.3f)) - (Vector3.UnitZ * radius);
    }

    /// <summary>Throws it away from a place. A boss hardly minds.</summary>
    /// <param name="way">How far, in the world.</param>
    public void Flinch(Vector3 from, float way)
    {
        Vector3 away = Vector3.Normalize(Transform.Position - from);
        Motion.Flinch(Transform.DirectionToLocal(away) * (way / Transform.WorldScale.Z), Motion.Recipe!.Arms is null ? 1 : 0.4f);
    }

    protected override void OnCreated()
    {
        Motion = SceneObject.GetScript<SharkMotion>()!;
        body = SceneObject.GetScript<BoxCollider>()!;
        trunk = SceneObject.FindChild("ROOT/BODYW")!.Transform;
        mesh = SceneObject.GetScriptInTree<SkinnedMeshRenderer>(includeInactive: true)?.Mesh;
    }

    /// <summary>A tail needs room to beat, the more the longer it is.</summary>
    private IEnumerable<Vector3> Swept(Vector3 tip)
    {
        Vector3 swing = new(TailSwing * tip.Z * tip.Z / Motion.Recipe!.Length, 0, 0);
        return tip.Z < 0 ? [(tip + swing) * LimbShare, (tip - swing) * LimbShare] : [tip * (Motion.Recipe.Arms is null ? 1 : LimbShare)];
    }
}

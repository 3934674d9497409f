using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Keeps the sharks that matter whole in the free space, whatever their size and the shape of the window.</summary>
/// <remarks>
/// Others place and turn the camera; the lens only chooses how much of its view fills the picture, and which part. It gives a little
/// when the camera jerks, so that turns and shakes are still seen.
/// </remarks>
public sealed class BattleLens : Script
{
    /// <summary>So far from the middle of the free space may a jerk throw the sharks, as a share of half the picture's height.</summary>
    private const float Slack = 0.025f;

    /// <summary>Seconds in which the lens follows, makes room, closes in, and takes a jerk back.</summary>
    private const float PanTime = 0.2f;
    private const float WidenTime = 0.12f;
    private const float NarrowTime = 0.4f;
    private const float SettleTime = 0.5f;

    private Camera camera = null!;
    private Shot? shot;
    private Vector2 aim;

    /// <summary>Those that are framed at the moment are kept in the picture.</summary>
    [NotAuthored]
    public List<FighterFigure> Subjects { get; } = [];

    /// <summary>Share of the free space that they fill.</summary>
    public float Fill { get; set; } = 0.92f;

    /// <summary>The lens never shows less than this width of the world, so that one small shark stays small.</summary>
    public float Narrowest { get; set; } = 6.4f;

    protected override void OnCreated() => camera = SceneObject.GetScript<Camera>()!;

    protected override void OnEnabled() => shot = null;

    protected override void OnLateUpdate()
    {
        if ((Measure() ?? shot) is not { } wanted)
        {
            return;
        }

        bool isCut = shot is null;
        Shot now = shot ?? wanted;
        shot = now = new Shot(
            Vector3.Lerp(now.Middle, wanted.Middle, Share(PanTime)),
            float.Lerp(now.Reach, wanted.Reach, Share(wanted.Reach > now.Reach ? WidenTime : NarrowTime)));

        Vector3 seen = Vector3.Transform(now.Middle, camera.View);
        if (seen.Z <= camera.Near)
        {
            return;
        }

        float half = now.Reach / seen.Z;
        Vector2 exact = OnPlane(seen), slack = new(Slack * half);
        aim = isCut ? exact : Vector2.Clamp(Vector2.Lerp(aim, exact, Share(SettleTime)), exact - slack, exact + slack);
        Viewport free = BattleFreeSpace.Area;
        camera.Projection = Projections.Perspective(float.RadiansToDegrees(2 * MathF.Atan(half)), camera.Aspect, camera.Near, camera.Far)
            * Matrix4x4.CreateTranslation(-aim.X / half / camera.Aspect, (-aim.Y / half) + (2 * free.Y) + free.Height - 1, 0);
    }

    /// <summary>Where the line to a point of the view meets the plane one unit before the camera.</summary>
    private static Vector2 OnPlane(Vector3 seen) => new Vector2(seen.X, seen.Y) / seen.Z;

    private float Share(float time) => 1 - MathF.Exp(-Engine.Time.FrameTime / time);

    /// <summary>Null while there is nobody to show.</summary>
    private Shot? Measure()
    {
        Matrix4x4 view = camera.View;
        Vector2 low = Vector2.PositiveInfinity, high = Vector2.NegativeInfinity;
        float depth = 0, count = 0;
        foreach (FighterFigure shark in Subjects)
        {
            if (!shark.Alive() || shark is not { IsRunning: true, IsFramed: true })
            {
                continue;
            }

            Matrix4x4 toView = shark.TipsToWorld * view;
            foreach (Vector3 tip in shark.Tips)
            {
                if (Vector3.Transform(tip, toView) is { Z: > 1 } seen)
                {
                    (low, high) = (Vector2.Min(low, OnPlane(seen)), Vector2.Max(high, OnPlane(seen)));
                    (depth, count) = (depth + seen.Z, count + 1);
                }
            }
        }

        if (count == 0)
        {
            return null;
        }

        depth /= count;
        Vector2 size = (high - low) * (depth / Fill);
        Viewport free = BattleFreeSpace.Area;
        float height = MathF.Max(MathF.Max(size.X, Narrowest) / (camera.Aspect * free.Width), MathF.Max(size.Y, Narrowest) / free.Height);
        return new Shot(Transform.Position + Transform.DirectionToWorld(new Vector3((low + high) / 2, 1) * depth), height / 2);
    }

    /// <param name="Middle">The point of the world that belongs in the middle of the free space.</param>
    /// <param name="Reach">Half the height of the world that the whole picture shows there.</param>
    private readonly record struct Shot(Vector3 Middle, float Reach);
}

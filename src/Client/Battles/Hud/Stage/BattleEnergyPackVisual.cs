using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A bubble that drifts to its place in the battle and waits for a finger.</summary>
public sealed class BattleEnergyPackVisual : PressWidget
{
    private const float Bob = 9;
    private const int FramesToAnswer = 2;

    private Vector2 way;
    private bool isGliding;
    private int tappedFrame = -FramesToAnswer;

    [NotAuthored]
    public BattleEnergyPack Data { get; set; } = null!;

    /// <summary>Where it comes from, seen from its place. Setting it starts the glide.</summary>
    [NotAuthored]
    public Vector2 From { get => way; set => (way, isGliding) = (value, true); }

    /// <summary>Share of the way that a second takes.</summary>
    public float MoveSpeed { get; set; } = 2;

    /// <summary>A tap stops the glide. The battle takes it in its next frame; a second one before that would only repeat it.</summary>
    public bool TakeTap(int frame)
    {
        isGliding = false;
        bool isNew = frame - tappedFrame >= FramesToAnswer;
        tappedFrame = isNew ? frame : tappedFrame;
        return isNew;
    }

    protected override void OnUpdate()
    {
        if (isGliding)
        {
            way *= MathF.Max(0, 1 - (MoveSpeed * Engine.Time.FrameTime));
        }
    }

    protected override void OnLateUpdate()
    {
        Placement place = SceneObject.GetScript<Placement>()!;
        (place.CentreX, place.CentreY) = (way.X, way.Y + (Bob * MathF.Sin((float)(Engine.Time.RealNow * 2.2) + SceneObject.Parent!.SiblingIndex)));
    }

    protected override void Paint(Painter painter)
    {
        Vector2 centre = Bounds.Centre;
        float size = Bounds.Width * (1 - (0.1f * MathF.Max(0, Motion.At(painter.Now))));
        painter.Glow(centre, size * 0.72f, Rgba.Hex(0x9CF3FF, .5f), adds: true);
        painter.Icon(Data.SO.PackIcon, centre, size * 0.56f);
        painter.Icon("bubble", centre, size);
    }

    protected override bool Hits(Vector2 point) =>
        Vector2.Distance(point, Bounds.Centre) <= Bounds.Width / 2 * BattleVisualConfigData.Of(Engine).BattleEnergyPackColliderSize;
}

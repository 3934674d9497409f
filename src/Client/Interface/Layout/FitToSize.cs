/*
 * Shrinks its object evenly to keep within both limits, replacing its scale in each late update.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Scales its object down until it fits.</summary>
public sealed class FitToSize : Script
{
    /// <summary>0 sets no limit.</summary>
    public float _fMaxWidth { get; set; }

    public float _fMaxHeight { get; set; }

    protected override void OnLateUpdate()
    {
        Vector2 size = SceneObject.GetScript<Placement>()!.Size;
        // The tighter limit wins: 200 by 80 within 100 by 50 gives min(0.5, 0.625) = 0.5.
        float scale = MathF.Min(Share(_fMaxWidth, size.X), Share(_fMaxHeight, size.Y));
        Transform.LocalScale = new(scale);
    }

    private static float Share(float limit, float size) => limit > 0 && size > limit ? limit / size : 1;
}

using Vantor;

namespace ZOLT;

/// <summary>The same over an arc: the ring or the icon on its object fills round its middle.</summary>
public sealed class CircleProgressBarWithText : ProgressBarWithText
{
    /// <summary>Degrees at which the arc begins and ends.</summary>
    public float minAngle { get; set; }

    public float maxAngle { get; set; } = 360;

    protected override void Fill(float percent)
    {
        float share = Math.Clamp((minAngle + ((maxAngle - minAngle) * percent)) / 360, 0, 1);
        if (SceneObject.GetScript<TimeRing>() is { } ring)
        {
            ring.Level = share;
            return;
        }

        IconView icon = SceneObject.GetScript<IconView>()!;
        icon.FillKind = PictureFill.Clockwise;
        icon.Fill = share;
    }
}

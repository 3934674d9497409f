using Vantor;

namespace ZOLT;

/// <summary>Light round a hole in a veil, with waves that run outwards. The hole's mask cuts out its inside.</summary>
public sealed class TutorialRing : Widget
{
    private const float Width = 10;
    private const float Reach = 36;
    private const int GlowLayers = 8;
    private const float GlowStep = 3;
    private const float CallReach = 270;
    private const double CallSeconds = .8;
    private const int CallWaves = 3;

    private double calledAt = double.NegativeInfinity;

    /// <summary>The village's signs make way for what lies in the ring. It is no sign itself.</summary>
    [NotAuthored]
    public bool KeepsSignsAway { get; set; }

    /// <summary>Light draws together round the hole: there is the place to touch.</summary>
    public void Call() => calledAt = Now;

    protected override void Paint(Painter painter)
    {
        if (Bounds.Width < Width)
        {
            return; // The veil has no hole: the lesson points at nothing.
        }

        Mask? hole = SceneObject.Parent?.GetScript<Mask>();
        for (int layer = 1; layer <= GlowLayers; layer++)
        {
            Paint(painter, Width + (GlowStep * layer), (hole?.Radius ?? 0) + (GlowStep * layer), .07f);
        }

        float call = (float)((painter.Now - calledAt) / CallSeconds);
        for (int wave = 1; wave <= CallWaves && call < 1; wave++)
        {
            float reach = Width + (CallReach * (1 - call) * wave / CallWaves);
            Paint(painter, reach, (hole?.Radius ?? 0) + reach, .3f);
        }

        float beat = (float)((painter.Now * .9) % 1);
        Paint(painter, Width + (Reach * beat), (hole?.Radius ?? 0) + (Reach * beat), .55f * (1 - beat));
        Paint(painter, Width, hole?.Radius ?? 0, 1);
    }

    private void Paint(Painter painter, float reach, float radius, float alpha) =>
        painter.Panel(Bounds.Inset(-reach), Skin.Flat(Rgba.Hex(0xFFE08A), radius + Width), alpha);
}

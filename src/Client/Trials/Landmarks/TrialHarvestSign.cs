using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>A few words that rise over something in the scene.</summary>
public sealed class TrialHarvestSign : VillageSign
{
    private const float Rise = 90;
    private const float RiseSeconds = 0.7f;

    private string text = "";
    private double shownAt;

    public void Show(string words) => (text, shownAt) = (words, Engine.Time.Now);

    public override void Paint(Painter painter, Vector2 middle)
    {
        if (!IsInSight())
        {
            return;
        }

        float grown = Easing.CubicOut.At(Math.Clamp((float)(Engine.Time.Now - shownAt) / RiseSeconds, 0, 1));
        painter.Text(text, middle - new Vector2(0, Rise * grown), TextLook.Scene(54), .5f, grown);
    }

    /// <summary>Signs are pushed into the picture from outside it, and would shine through the globe from behind.</summary>
    private bool IsInSight()
    {
        GlobeViewer viewer = Engine.Part<GlobeViewer>();
        return viewer.Camera?.WorldToViewport(Transform.Position).X is > 0.25f and < 0.75f && viewer.Facing(Transform.Position, Transform.Forward) > 0;
    }
}

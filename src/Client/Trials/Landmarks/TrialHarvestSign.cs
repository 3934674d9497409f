using System.Numerics;
using Vantor;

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
        float grown = Easing.CubicOut.At(Math.Clamp((float)(Engine.Time.Now - shownAt) / RiseSeconds, 0, 1));
        painter.Text(text, middle - new Vector2(0, Rise * grown), TextLook.Scene(54), .5f, grown);
    }
}

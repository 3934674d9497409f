using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The faces of those whom a team will meet, with the life that is left to them.</summary>
public sealed class OpponentStrip : Widget
{
    private const float Radius = 48;
    private const float Step = 117;

    private readonly List<(string Icon, float Life)> faces = [];
    private string words = "";

    /// <param name="opponents">The look, and the life left from 0 to 1.</param>
    /// <param name="text">What stands beside them, such as their power.</param>
    public void Show(IEnumerable<(string VisualId, float Life)> opponents, string text)
    {
        faces.Clear();
        faces.AddRange(opponents.Select(static opponent => ($"shark-{opponent.VisualId}-round", opponent.Life)));
        words = text;
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        painter.Text(LumentaLocalization.TryGet("TEAM_AGAINST"), new(24, area.Centre.Y), TextLook.Page(36, HouseColors.SecondText));
        float x = 270;
        foreach ((string icon, float life) in faces)
        {
            Vector2 centre = new(x, area.Centre.Y - 6);
            painter.Disc(centre, Radius, Skin.Coral with { LipHeight = 0, Gloss = 0 });
            painter.Icon(icon, centre, (2 * Radius) - 6, new IconTweak(life > 0 ? 1 : .6f, life > 0 ? 0 : 1));
            Area bar = Area.Around(new(x, area.Centre.Y + 45), 84, 18);
            painter.Panel(bar, Skin.DeepWell with { Radius = 9 });
            painter.Panel(bar with { Width = bar.Width * life }, Skin.Kelp with { Radius = 9, LipHeight = 0, OutlineWidth = 0 });
            x += Step;
        }

        painter.Text(words, new(area.Width - 24, area.Centre.Y), TextLook.Page(42), 1);
    }
}

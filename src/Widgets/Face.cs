namespace Vantor;

/// <summary>Draws surfaces that can be pressed: the face sinks as much as its lip shrinks.</summary>
public static class Face
{
    /// <summary>Draws the surface and answers where its middle stands now, for what lies on it.</summary>
    /// <param name="press">0 at rest, 1 pressed, below 0 risen.</param>
    /// <param name="hover">0 to 1: how much the face lights up.</param>
    public static float Paint(Painter painter, Area area, Skin skin, float press, float hover = 0)
    {
        float lip = skin.LipHeight * (press > 0 ? 1 - (.75f * press) : 1 - (.8f * press));
        float sink = skin.LipHeight - lip;
        if (press > 0)
        {
            skin = skin with
            {
                Top = skin.Top.Darker(.1f * press),
                Bottom = skin.Bottom.Darker(.06f * press),
                Gloss = skin.Gloss * (1 - press),
                Rim = skin.Rim.Fade(1 - (.6f * press)),
                ShadowBlur = skin.ShadowBlur * (1 - (.5f * press)),
                ShadowDrop = skin.ShadowDrop * (1 - (.6f * press)),
            };
        }

        if (hover > 0)
        {
            skin = skin with { Top = skin.Top.Lighter(.22f * hover), Bottom = skin.Bottom.Lighter(.14f * hover) };
        }

        area = area.Inset(0, sink, 0, 0);
        painter.Panel(area, lip == skin.LipHeight ? skin : skin with { LipHeight = lip });
        return area.Top + ((area.Height - lip) / 2);
    }
}

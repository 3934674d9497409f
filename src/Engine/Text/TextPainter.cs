using System.Numerics;

namespace Vantor;

/// <summary>Draws laid-out texts: first all drops, then all outlines, then all letters, so that none cuts into its neighbour.</summary>
internal sealed class TextPainter(Painter painter)
{
    /// <summary>How much the stored distance grows over one pixel of a letter's field.</summary>
    private const float FieldStep = 127f / TypeFace.FieldReach / 255f;

    /// <summary>The stored distance where a letter's field ends.</summary>
    private const float FieldBorder = .502f - ((TypeFace.FieldReach - .5f) * FieldStep);

    /// <summary>Texts that nobody drew for so many frames are forgotten.</summary>
    private const int KeepFrames = 90;

    private readonly Dictionary<(string, TextLook), Known> blocks = [];
    private int frame;

    private sealed class Known(TextBlock block)
    {
        public TextBlock Block { get; } = block;

        public int LastUse { get; set; }
    }

    public TextBlock Block(string text, TextLook look)
    {
        if (!blocks.TryGetValue((text, look), out Known? known))
        {
            known = new Known(new TextBlock(text, look));
            blocks.Add((text, look), known);
        }

        known.LastUse = frame;
        return known.Block;
    }

    public void EndFrame()
    {
        frame++;
        if (frame % KeepFrames != 0)
        {
            return;
        }

        foreach (var (key, known) in blocks)
        {
            if (frame - known.LastUse > KeepFrames)
            {
                blocks.Remove(key);
            }
        }
    }

    public void Draw(TextBlock block, Vector2 baseline, float alpha)
    {
        TextLook look = block.Look;
        PaintPose pose = painter.Pose;
        if (pose.IsUpright && look.Slant == 0)
        {
            Vector2 at = pose.ToScreen(baseline);
            pose = pose with { Origin = pose.Origin + new Vector2(MathF.Round(at.X) - at.X, MathF.Round(at.Y) - at.Y) };
        }

        float fat = look.Fat * look.Size;
        if (look.DropDepth > 0)
        {
            // It lies below clear letters too, so it leaves before them.
            float early = alpha * painter.Alpha;
            Pass(block, baseline, pose, look.OutlineWidth + fat, look.DropDepth, look.OutlineColor.Fade(alpha * early * early), null);
        }

        if (look.OutlineWidth > 0)
        {
            // In a fading text the outline must not show through the letters.
            float hollow = alpha * painter.Alpha < 1 ? fat : float.NaN;
            Pass(block, baseline, pose, look.OutlineWidth + fat, 0, look.OutlineColor.Fade(alpha), null, hollow);
        }

        Pass(block, baseline, pose, fat, 0, look.Color.Fade(alpha), look.Bottom?.Fade(alpha) ?? look.Color.Fade(alpha));
        Icons(block, baseline, alpha);
    }

    /// <param name="grow">Canvas units that the letters grow on all sides.</param>
    /// <param name="bottom">The colour at the baseline; null draws all letters in one colour, whatever their tags say.</param>
    /// <param name="hollow">How far the letters have grown that will fill the outline; not a number leaves it full.</param>
    private void Pass(
        TextBlock block, Vector2 baseline, in PaintPose pose, float grow, float sink, Rgba top, Rgba? bottom, float hollow = float.NaN)
    {
        float slant = block.Look.Slant;
        float scale = MathF.Min(pose.ScaleX, pose.ScaleY);
        foreach (TextBlock.Placed letter in block.Letters)
        {
            if (letter.Icon is not null)
            {
                continue;
            }

            TypeFace.Letter shape = block.Look.Face.Get(letter.Letter);
            PictureCache.LetterPicture field = painter.Pictures.Letter(block.Look.Face, shape.Glyph);
            if (field.Place is not { } place)
            {
                continue;
            }

            float em = letter.Size;
            float fieldScale = em * scale / TypeFace.FieldSize;
            float slope = MathF.Max(fieldScale / FieldStep, 1);

            // A letter smaller than its text can't grow as far: it would fill its whole field, a box.
            float farthest = FieldBorder + (.5f / slope);
            float Threshold(float growth) => MathF.Max(.502f - (growth * scale / fieldScale * FieldStep), farthest);

            // Digits of even width stand in the middle of their place.
            float aside = (letter.Advance - (shape.Width * em)) / 2;
            float capitals = em * TypeFace.CapitalHeight;
            Vector2 start = baseline + new Vector2(letter.X + aside, letter.Y + sink);
            Vector2 corner = start + (field.Corner * em);
            Vector2 size = field.Size * em;
            Rgba upper = top;
            Rgba lower = bottom ?? top;
            if (bottom is not null && letter.Color is { } own)
            {
                upper = lower = own.Fade(top.A);
            }

            Color32 At(float y) => Rgba.Mix(upper, lower, Math.Clamp(1 + ((y - start.Y) / capitals), -.4f, 1.4f)).Fade(painter.Alpha).Straight();
            Color32 high = At(corner.Y);
            Color32 low = upper == lower ? high : At(corner.Y + size.Y);
            float leanHigh = (start.Y - corner.Y) * slant;
            float leanLow = (start.Y - corner.Y - size.Y) * slant;
            var vertex = new SpriteVertex { IsLetter = 1, Threshold = Threshold(grow), Slope = slope, Grey = float.IsNaN(hollow) ? 0 : Threshold(hollow) };
            Span<SpriteVertex> quad = painter.AddSprite(place.Page);
            quad[0] = vertex with { Position = pose.ToScreen(corner + new Vector2(leanHigh, 0)), Uv = new(place.U0, place.V0), Color = high };
            quad[1] = vertex with { Position = pose.ToScreen(corner + new Vector2(leanLow, size.Y)), Uv = new(place.U0, place.V1), Color = low };
            quad[2] = vertex with { Position = pose.ToScreen(corner + new Vector2(size.X + leanLow, size.Y)), Uv = new(place.U1, place.V1), Color = low };
            quad[3] = vertex with { Position = pose.ToScreen(corner + new Vector2(size.X + leanHigh, 0)), Uv = new(place.U1, place.V0), Color = high };
        }
    }

    public void Icons(TextBlock block, Vector2 baseline, float alpha)
    {
        foreach (TextBlock.Placed letter in block.Letters)
        {
            if (letter.Icon is not null)
            {
                var centre = new Vector2(letter.X + (letter.Advance / 2), letter.Y - (letter.Size * TypeFace.CapitalHeight / 2));

                // Signs are white shapes: among dark letters they take the colour of the text.
                bool isSign = letter.Icon.StartsWith("sign-", StringComparison.Ordinal) && block.Look.Outline == 0;
                Rgba? tint = isSign ? letter.Color ?? block.Look.Color : null;
                painter.Icon(letter.Icon, baseline + centre, letter.Size * block.Look.IconSize, new IconTweak(alpha, Tint: tint));
            }
        }
    }
}

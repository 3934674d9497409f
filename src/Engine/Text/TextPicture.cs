using System.Numerics;

namespace Vantor;

/// <summary>Paints words into a picture of their own, for texts that stand in a scene and not on a page.</summary>
public static class TextPicture
{
    /// <summary>Pixels of the picture for one em.</summary>
    public const int Em = TypeFace.FieldSize;

    private const int Margin = Em / 2;

    /// <summary>The text's middle is the picture's. Icons in it are left out, and the look's size does not count.</summary>
    public static Picture Paint(string text, TextLook look)
    {
        TextBlock block = new(text, look with { Size = Em }, new TextLimits(Align: 0.5f));
        Picture picture = new((int)block.Width + (2 * Margin), (int)block.Height + (2 * Margin));
        float[] inside = Distances(block, picture);
        float fat = look.Fat * Em;
        float outline = MathF.Min((look.Outline * Em) + fat, TypeFace.FieldReach - 1);
        int drop = (int)(look.Drop * Em);
        for (int y = 0; y < picture.Height; y++)
        {
            Rgba face = Rgba.Mix(look.Color, look.Bottom ?? look.Color, Blend.Part(Margin, picture.Height - Margin, y));
            for (int x = 0; x < picture.Width; x++)
            {
                float here = inside[(y * picture.Width) + x];
                float shadow = inside[(Math.Max(0, y - drop) * picture.Width) + x];
                float letter = Coverage(here + fat);
                picture[x, y] = look.Outline == 0
                    ? face.Fade(letter).Premultiplied()
                    : Rgba.Mix(look.OutlineColor, face, letter).Fade(Coverage(MathF.Max(here, shadow) + outline)).Premultiplied();
            }
        }

        return picture;
    }

    private static float Coverage(float inside) => Math.Clamp(inside + 0.5f, 0, 1);

    /// <summary>How many pixels each point lies within the nearest letter, so that outlines of neighbours run into one.</summary>
    private static float[] Distances(TextBlock block, Picture picture)
    {
        float[] inside = new float[picture.Pixels.Length];
        Array.Fill(inside, -TypeFace.FieldReach);
        TypeFace face = block.Look.Face;
        foreach (TextBlock.Placed letter in block.Letters)
        {
            if (letter.Icon is not null || face.Draw(face.Get(letter.Letter).Glyph) is not { Picture: { } field } shape)
            {
                continue;
            }

            Vector2 corner = Vector2.Round(new Vector2(Margin + letter.X, Margin + letter.Y + (Em * TypeFace.CapitalHeight)) + (shape.Corner * Em));
            (int left, int top) = ((int)corner.X, (int)corner.Y);
            for (int y = Math.Max(0, -top); y < Math.Min(field.Height, picture.Height - top); y++)
            {
                for (int x = Math.Max(0, -left); x < Math.Min(field.Width, picture.Width - left); x++)
                {
                    ref float known = ref inside[((top + y) * picture.Width) + left + x];
                    known = MathF.Max(known, (field[x, y].A - 128f) * TypeFace.FieldReach / 127);
                }
            }
        }

        return inside;
    }
}

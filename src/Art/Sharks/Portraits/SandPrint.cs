/*
 * Recolours a cut-out picture as a hollow in sand and keeps its outline. Of and WithRelief both
 * start from Silhouette, which fills the shape with a gradient, and end in ShadeEdge, which
 * darkens the upper rim in place. Colours stay premultiplied by alpha, so each mix scales its
 * target colour by alpha too.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Turns the picture of an animal into the mark that it has left in the sand.</summary>
internal static class SandPrint
{
    private const float Drop = 3.4f;

    private static readonly Vector3 Upper = new(0.73f, 0.56f, 0.35f);
    private static readonly Vector3 Lower = new(0.81f, 0.67f, 0.46f);
    private static readonly Vector3 Shade = new(0.48f, 0.33f, 0.16f);
    private static readonly Vector3 Ridge = new(0.97f, 0.87f, 0.68f);

    /// <summary>A smooth hollow, shaded along its upper edge.</summary>
    public static Picture Of(Picture picture, float unit) => ShadeEdge(picture, Silhouette(picture, Upper, Lower), unit);

    /// <summary>A hollow in which the animal's eyes, stripes and fins can still be made out.</summary>
    public static Picture WithRelief(Picture picture, float unit)
    {
        Picture print = Silhouette(picture, Upper, Lower);
        for (int i = 0; i < print.Pixels.Length; i++)
        {
            Vector4 ground = print.Pixels[i].ToVector4();
            Vector4 seen = picture.Pixels[i].ToVector4();
            if (seen.W > 0)
            {
                // Dividing by alpha restores the true colour of soft edges. A brightness of 0.3
                // gives -0.2, so Shade is mixed in by 0.3.
                float light = Vector3.Dot(seen.AsVector3() / seen.W, new(0.3f, 0.59f, 0.11f)) - 0.5f;
                Vector4 relief = new((light < 0 ? Shade : Ridge) * ground.W, ground.W);
                print.Pixels[i] = Color32.FromVector(Vector4.Lerp(ground, relief, MathF.Min(1, MathF.Abs(light) * 1.5f)));
            }
        }

        return ShadeEdge(picture, print, unit);
    }

    public static Picture Silhouette(Picture picture, Vector3 top, Vector3 bottom)
    {
        Picture flat = new(picture.Width, picture.Height);
        for (int i = 0; i < flat.Pixels.Length; i++)
        {
            float alpha = picture.Pixels[i].A / 255f;
            // Pixels run row by row, so the index alone leads the gradient from top to bottom.
            flat.Pixels[i] = Color32.FromVector(new Vector4(Vector3.Lerp(top, bottom, i / (float)flat.Pixels.Length), 1) * alpha);
        }

        return flat;
    }

    private static Picture ShadeEdge(Picture picture, Picture print, float unit)
    {
        // At least one pixel, or small units would lose the edge: 0.1 gives 0.34, which rounds to
        // 0.
        int drop = Math.Max(1, (int)MathF.Round(Drop * unit));
        for (int y = 0; y < print.Height; y++)
        {
            for (int x = 0; x < print.Width; x++)
            {
                Vector4 seen = print[x, y].ToVector4();
                // Cover that is missing drop pixels higher; rows beyond the top count as empty.
                // Alpha 1 below alpha 0.25 gives 0.75, so Shade gets about 0.34.
                float edge = seen.W - (y < drop ? 0 : MathF.Min(seen.W, picture[x, y - drop].A / 255f));
                print[x, y] = Color32.FromVector(Vector4.Lerp(seen, new Vector4(Shade * seen.W, seen.W), 0.45f * edge));
            }
        }

        return print;
    }
}

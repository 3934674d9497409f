/*
 * Builds meshes, materials and a picture in code for asset paths under Shapes. Make chooses by
 * path and gives null for a path it does not know. Round bodies come from Turned, which takes an
 * outline of radius and height; Circle supplies the pearl's outline, and Painting makes a striped
 * texture.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Movement;

/// <summary>Makes what the scene file names but no file holds: a clam's shells, its pearl, sand and their material.</summary>
internal sealed class ShapeMaker : IAssetMaker
{
    public object? Make(string path, Type type, AssetLibrary assets) => path switch
    {
        "Shapes/Shell" => Turned("d96a86", 0.35f, new(0.02f, 0.62f), new(0.6f, 0.5f), new(1.05f, 0.2f), new(1.2f, 0), new(1.1f, 0.02f), new(0.02f, 0.4f)),
        "Shapes/Pearl" => Turned("fff2e0", 0.9f, [.. Enumerable.Range(0, 13).Select(i => Circle(0.32f, i / 12f))]),
        "Shapes/Sand" => Turned("d9bd8c", 0.05f, new(0, -0.1f), new(3.4f, -0.25f), new(3.8f, -0.7f), new(2.6f, -1.6f), new(0, -2)),
        "Shapes/Surface" => new Material(Shaders.Scenery),
        "Shapes/Wall" => IconPictures.Square(28),
        "Shapes/Painting" => Painting(),
        _ => null,
    };

    /// <summary>Shafts of light in deep water.</summary>
    private static Material Painting()
    {
        Picture picture = new(256, 256);
        for (int i = 0; i < picture.Pixels.Length; i++)
        {
            (float x, float y) = (i % 256 / 256f, i / 256 / 256f);
            // Twelve slanting shafts, brightest in row 0 and almost dark in the last. At y = 0 the
            // light swings between .6 and 1. Whole waves across the width let the repeating
            // texture join at its sides without a seam.
            float light = (1 - y) * (0.8f + (0.2f * MathF.Sin(MathF.Tau * ((x * 12) + (y * 2)))));
            picture.Pixels[i] = Color32.FromVector(new Vector4(0.02f + (0.2f * light), 0.15f + (0.7f * light), 0.35f + (0.6f * light), 1));
        }

        Material painting = new(Shaders.Picture);
        painting.Values.SetTexture("picture", new PictureTexture(picture, TextureWrap.Repeat));
        return painting;
    }

    /// <summary>
    /// Goes from the top at part 0 to the bottom at part 1; part .5 with radius .32 gives (.32, 0).
    /// The lower limit keeps both ends off the axis, where rounding can make the sine slightly
    /// negative.
    /// </summary>
    private static Vector2 Circle(float radius, float part) =>
        new(radius * MathF.Max(0.001f, MathF.Sin(part * MathF.PI)), radius * MathF.Cos(part * MathF.PI));

    private static Mesh Turned(string color, float shine, params Vector2[] outline)
    {
        ShapePen pen = new() { Color = Tone.Hex(color), Gloss = shine };
        // Outlines are listed from the top centre outward, and the pen gets them the other way
        // round. This Reverse makes a new sequence and leaves the array alone.
        pen.Turned([.. Enumerable.Reverse(outline)], 40);
        return new Mesh(pen.Done());
    }
}

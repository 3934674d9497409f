/*
 * Paints an icon on its first request and hands out the same texture from then on, and builds the
 * square mesh that can carry it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Icons as they stand in scenes. Each is painted once a game.</summary>
public sealed class IconPictures(GameEngine engine)
{
    private const int Pixels = 160;
    private const float Units = 90;

    private readonly Dictionary<string, PictureTexture> known = [];

    public PictureTexture Of(string icon)
    {
        if (!known.TryGetValue(icon, out PictureTexture? picture))
        {
            engine.Log.Debug($"The icon \"{icon}\" is painted for the scene.");
            // While Audience.IsAbsent, an icon the library has gets a bare 2 by 2 picture; an
            // unknown name still goes through Paint.
            Picture painted = Audience.IsAbsent && IconLibrary.Has(icon) ? new(2, 2) : IconLibrary.Paint(icon, Pixels, Units);
            known.Add(icon, picture = new PictureTexture(painted, smallerCopies: true));
        }

        return picture;
    }

    /// <summary>A square that shows a picture to whoever looks along its z axis.</summary>
    public static Mesh Square(float size)
    {
        MeshData data = new();
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-1, -1), (-1, 1), (1, 1), (1, -1)])
        {
            data.Positions.Add(new Vector3(x, y, 0) * size / 2);
            data.Normals.Add(-Vector3.UnitZ);
            // V runs downward: the corners at y = 1 get 0, those at y = -1 get 1.
            data.Uvs.Add(new Vector2((x + 1) / 2, (1 - y) / 2));
        }

        data.Indices.AddRange([0, 1, 2, 0, 2, 3]);
        MeshOrder.TurnFrontsToNormals(data);
        return new Mesh(data, "Icon");
    }
}

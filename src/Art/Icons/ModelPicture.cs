using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Art.Icons;

/// <summary>Icons that are taken of sea animals and food, on the thread that asks.</summary>
internal static class ModelPicture
{
    private const float Line = 2.8f;
    private const float Sheet = 100;

    private static readonly Picture NoSkin = White();

    /// <param name="build">Draws the model when the icon is first shown.</param>
    /// <param name="turn">Degrees from a look straight into its face; 90 shows the side, nose to the right.</param>
    /// <param name="above">Degrees that the eye looks down on it.</param>
    /// <param name="lean">Degrees by which the picture is turned: long animals fill a square best from corner to corner.</param>
    /// <param name="distance">Of the eye, in the model's own units: near ones make large heads.</param>
    /// <param name="isPrint">Shows the mark that it has left in the sand.</param>
    public static IconRecipe Recipe(
        Func<MeshData> build, float turn, float above, float lean = 0, float distance = 1000, bool isPrint = false) => new(static _ => { })
        {
            Take = (width, height) =>
            {
                MeshData mesh = Complete(build());
                float unit = width / (Sheet + (2 * IconPainter.Margin));
                Quaternion view = Quaternion.Concatenate(Angles.ToRotation(0, 180 - turn, 0), Angles.ToRotation(-above, 0, 0));
                view = Quaternion.Concatenate(view, Angles.ToRotation(0, 0, lean));
                Picture picture = PortraitStudio.Take(
                    mesh, [.. mesh.Positions], [.. mesh.Normals], NoSkin, view, width * 2, height * 2, (IconPainter.Margin + 4) * unit / width, distance, null);
                return isPrint ? SandPrint.WithRelief(Halve(picture), unit) : Halve(InkLine.Around(picture, Line * unit * 2));
            },
        };

    /// <summary>Fins and whiskers are finer than a pixel of a small icon.</summary>
    private static Picture Halve(Picture large)
    {
        Picture small = new(large.Width / 2, large.Height / 2);
        for (int y = 0; y < small.Height; y++)
        {
            for (int x = 0; x < small.Width; x++)
            {
                (int left, int top) = (x * 2, y * 2);
                small[x, y] = Color32.FromVector((large[left, top].ToVector4() + large[left + 1, top].ToVector4()
                    + large[left, top + 1].ToVector4() + large[left + 1, top + 1].ToVector4()) / 4);
            }
        }

        return small;
    }

    /// <summary>The studio reads everything that a mesh may leave out.</summary>
    private static MeshData Complete(MeshData model)
    {
        MeshData mesh = new();
        mesh.Append(model, Matrix4x4.Identity);
        int count = mesh.Positions.Count;
        Fill(mesh.Uvs, default);
        Fill(mesh.Colors, Color32.White);
        Fill(mesh.Finishes, SurfaceFinish.Plain);
        Fill(mesh.Light, BakedLight.Open);
        return mesh;

        void Fill<T>(List<T> list, T value) => list.AddRange(Enumerable.Repeat(value, count - list.Count));
    }

    private static Picture White()
    {
        Picture white = new(4, 4);
        Array.Fill(white.Pixels, Color32.White);
        return white;
    }
}

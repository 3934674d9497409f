using System.Numerics;
using Vantor;

namespace ZOLT.Gallery.Drawing;

/// <summary>Chooses colour and finish by place and normal.</summary>
internal delegate (Color32 Color, SurfaceFinish Finish) Paint(Vector3 place, Vector3 normal);

/// <summary>Builds meshes of simple shapes, enough to judge light and water by.</summary>
internal sealed class ShapeBuilder
{
    public MeshData Mesh { get; } = new();

    public Matrix4x4 Placement { get; set; } = Matrix4x4.Identity;

    public Color32 Color { get; set; } = Color32.White;

    public SurfaceFinish Finish { get; set; } = SurfaceFinish.Plain;

    /// <summary>From shares of a sheet's width and height to places in the material's picture.</summary>
    public Func<Vector2, Vector2> UvPlace { get; set; } = place => place;

    /// <summary>A curved sheet: the function leads from shares of its width and height to a place.</summary>
    /// <param name="outside">Normals point away from this place.</param>
    public void Sheet(int columns, int rows, Func<float, float, Vector3> place, Vector3 outside, Paint? paint = null)
    {
        MeshData sheet = new();
        for (int row = 0; row <= rows; row++)
        {
            for (int column = 0; column <= columns; column++)
            {
                float u = column / (float)columns;
                float v = row / (float)rows;
                Vector3 position = place(u, v);
                Vector3 normal = NormalAt(place, u, v);
                normal = Vector3.Dot(normal, position - outside) < 0 ? -normal : normal;
                sheet.Positions.Add(position);
                sheet.Normals.Add(normal);
                (Color32 color, SurfaceFinish finish) = paint?.Invoke(position, normal) ?? (Color, Finish);
                sheet.Colors.Add(color);
                sheet.Finishes.Add(finish);
                sheet.Uvs.Add(UvPlace(new Vector2(u, v)));
            }
        }

        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                int corner = (row * (columns + 1)) + column;
                int above = corner + columns + 1;
                sheet.Indices.AddRange([corner, above, corner + 1, corner + 1, above, above + 1]);
            }
        }

        MeshOrder.TurnFrontsToNormals(sheet);
        Mesh.Append(sheet, Placement);
    }

    /// <summary>A thin foil from a root to a tip, thickest near its front edge: fins, blades of weed.</summary>
    /// <param name="root">From the front to the back of its base.</param>
    /// <param name="tip">From the front to the back of its end.</param>
    public void Foil((Vector3 Front, Vector3 Back) root, (Vector3 Front, Vector3 Back) tip, float thickness, Paint? paint = null, int parts = 5)
    {
        Vector3 chord = root.Back - root.Front;
        Vector3 side = Vector3.Normalize(Vector3.Cross(chord, tip.Front - root.Front)) * thickness;
        Vector3 middle = (root.Front + root.Back + tip.Front + tip.Back) / 4;
        Sheet(parts * 2, parts, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            Vector3 front = Vector3.Lerp(root.Front, tip.Front, v);
            Vector3 back = Vector3.Lerp(root.Back, tip.Back, v);
            float along = (1 - cos) / 2;
            return Vector3.Lerp(front, back, along) + (side * (sin * (1 - (0.7f * v)) * (1 - (0.5f * along))));
        }, middle, paint);
    }

    /// <summary>Turns a profile of (radius, height) around the upright axis.</summary>
    public void Turned(Vector2[] profile, int sides, Paint? paint = null, int rowsPerPart = 3)
    {
        float middle = (profile[0].Y + profile[^1].Y) / 2;
        Sheet(sides, (profile.Length - 1) * rowsPerPart, Around, new Vector3(0, middle, 0), paint);

        Vector3 Around(float u, float v)
        {
            float along = v * (profile.Length - 1);
            int index = Math.Min((int)along, profile.Length - 2);
            Vector2 point = Vector2.Lerp(profile[index], profile[index + 1], along - index);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            return new Vector3(point.X * sin, point.Y, point.X * cos);
        }
    }

    public void Ball(float radius, int sides = 14) =>
        Turned([.. Enumerable.Range(0, 9).Select(i => radius * new Vector2(MathF.Sin(MathF.PI * i / 8), -MathF.Cos(MathF.PI * i / 8)))], sides, null, 1);

    /// <summary>A box with bevelled edges that catch the light.</summary>
    public void Box(Vector3 size, float bevel = 0.06f)
    {
        Vector3 half = size / 2;
        Sheet(24, 14, (u, v) =>
        {
            // A ball pressed against the walls of the box: its flat parts become sides, the rest edges.
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float latitude = (v - 0.5f) * MathF.PI;
            Vector3 direction = new(sin * MathF.Cos(latitude), MathF.Sin(latitude), cos * MathF.Cos(latitude));
            Vector3 inner = half - new Vector3(bevel);
            Vector3 swollen = direction * (half.Length() * 3);
            Vector3 core = Vector3.Clamp(swollen, -inner, inner);
            return core + (Vector3.Normalize(swollen - core) * bevel);
        }, Vector3.Zero);
    }

    private static Vector3 NormalAt(Func<float, float, Vector3> place, float u, float v)
    {
        const float step = 0.002f;
        Vector3 normal = Across(u, v);
        if (normal.LengthSquared() < 1e-14f)
        {
            // At a pole one direction has no length: the normal just beside it will do.
            normal = Across(Math.Clamp(u, 0.02f, 0.98f), Math.Clamp(v, 0.02f, 0.98f));
        }

        return normal.LengthSquared() > 0 ? Vector3.Normalize(normal) : Vector3.UnitY;

        Vector3 Across(float x, float y) => Vector3.Cross(
            place(x + step, y) - place(x - step, y),
            place(x, MathF.Min(y + step, 1)) - place(x, MathF.Max(y - step, 0)));
    }
}

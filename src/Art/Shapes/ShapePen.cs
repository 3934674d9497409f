using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>
/// Draws solid shapes into one mesh. Everything is modelled as it is seen: x to the right, y up, z towards the viewer. The
/// pen has a place, a colour and a finish, and keeps them until they are changed.
/// </summary>
internal sealed class ShapePen(int seed = 1)
{
    private readonly Random random = new(seed);

    public MeshData Mesh { get; } = new();

    /// <summary>Lamps that shine on what is around; see <see cref="Light"/>.</summary>
    public List<ModelLamp> Lamps { get; } = [];

    public Matrix4x4 Place { get; set; } = Matrix4x4.Identity;

    /// <summary>As on a screen, 0 to 1; what exceeds 1 is cut.</summary>
    public Vector3 Color { get; set; } = Vector3.One;

    public SurfaceKind Kind { get; set; }

    public float Gloss { get; set; } = 0.2f;

    public float Glow { get; set; }

    public float Sway { get; set; }

    /// <summary>Share of the rows and columns that sheets and turned shapes get: less than 1 for what is small or far.</summary>
    public float Detail { get; set; } = 1;

    /// <summary>Goes to a place, turns there (degrees; first around z, then x, then y) and changes the size, until disposed.</summary>
    public Moved At(Vector3 place, float turnX = 0, float turnY = 0, float turnZ = 0, float size = 1) =>
        At(Matrix4x4.CreateScale(size)
            * Matrix4x4.CreateRotationZ(float.DegreesToRadians(turnZ))
            * Matrix4x4.CreateRotationX(float.DegreesToRadians(turnX))
            * Matrix4x4.CreateRotationY(float.DegreesToRadians(turnY))
            * Matrix4x4.CreateTranslation(place));

    /// <inheritdoc cref="At(Vector3, float, float, float, float)"/>
    public Moved At(float x, float y, float z, float turnX = 0, float turnY = 0, float turnZ = 0, float size = 1) =>
        At(new Vector3(x, y, z), turnX, turnY, turnZ, size);

    public Moved Stretched(float x, float y, float z) => At(Matrix4x4.CreateScale(x, y, z));

    public Moved At(Matrix4x4 change)
    {
        Moved before = new(this, Place);
        Place = change * Place;
        return before;
    }

    /// <summary>Uses other finishes until disposed.</summary>
    public Finished With(Vector3? color = null, float? gloss = null, float? glow = null, float? sway = null, SurfaceKind? kind = null)
    {
        Finished before = new(this, Color, Kind, Gloss, Glow, Sway);
        Color = color ?? Color;
        Kind = kind ?? Kind;
        Gloss = gloss ?? Gloss;
        Glow = glow ?? Glow;
        Sway = sway ?? Sway;
        return before;
    }

    public float Between(float least, float most) => least + ((most - least) * random.NextSingle());

    public int Choose(int count) => random.Next(count);

    /// <summary>The colour, a little lighter or darker: no two planks are alike.</summary>
    public Vector3 Varied(Vector3 color, float share = 0.12f) => color * (1 + Between(-share, share));

    /// <summary>Hangs up a lamp.</summary>
    /// <param name="halo">How wide its visible shine is, in reaches; 0 for light without a visible source.</param>
    public void Light(Vector3 place, Vector3 color, float reach, float halo = 1) =>
        Lamps.Add(new ModelLamp(Vector3.Transform(place, Place), color, reach * MathF.Cbrt(MathF.Abs(Place.GetDeterminant())), halo));

    public int Point(Vector3 place, Vector3 normal, Vector3? color = null)
    {
        Mesh.Positions.Add(Vector3.Transform(place, Place));
        Vector3 turned = Matrix4x4.Invert(Place, out Matrix4x4 back)
            ? Vector3.TransformNormal(normal, Matrix4x4.Transpose(back))
            : normal;
        Mesh.Normals.Add(turned.LengthSquared() > 1e-20f ? Vector3.Normalize(turned) : Vector3.UnitY);
        Mesh.Colors.Add(Color32.FromVector(color ?? Color));
        Mesh.Finishes.Add(new SurfaceFinish(Kind, Gloss, Glow, Sway));
        return Mesh.Positions.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        if (a != b && b != c && c != a)
        {
            Mesh.Indices.AddRange([a, b, c]);
        }
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Joins rows of points that were added one row after the other.</summary>
    public void JoinRows(int first, int columns, int rows)
    {
        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                int corner = first + (row * (columns + 1)) + column;
                Quad(corner, corner + 1, corner + columns + 2, corner + columns + 1);
            }
        }
    }

    /// <summary>
    /// A curved sheet. The function leads from shares of its width and height to a place; seen from its front, the width runs to
    /// the right and the height upwards.
    /// </summary>
    /// <param name="both">Gives the sheet a back too.</param>
    public void Sheet(
        int columns, int rows, Func<float, float, Vector3> place, Func<float, float, Vector3>? color = null, bool both = false, bool back = false)
    {
        columns = Coarse(columns);
        rows = Coarse(rows);
        int first = Mesh.Positions.Count;
        for (int row = 0; row <= rows; row++)
        {
            for (int column = 0; column <= columns; column++)
            {
                float u = column / (float)columns;
                float v = row / (float)rows;
                Vector3 normal = NormalAt(place, u, v);
                Point(place(u, v), back ? -normal : normal, color?.Invoke(u, v));
            }
        }

        JoinRows(first, columns, rows);
        if (both)
        {
            Sheet(columns, rows, place, color, back: !back);
        }
    }

    /// <summary>Turns a profile of (radius, height), from below to above, around the upright axis.</summary>
    /// <param name="color">By the number of the profile's point.</param>
    /// <param name="bulge">Changes the radius by angle and by share of the profile.</param>
    /// <param name="edges">Keeps the profile's corners sharp.</param>
    public void Turned(
        ReadOnlySpan<Vector2> profile, int sides, Func<int, Vector3>? color = null, Func<float, float, float>? bulge = null, bool edges = false)
    {
        sides = Coarse(sides);
        int last = profile.Length - 1;
        int first = Mesh.Positions.Count;
        if (edges)
        {
            for (int i = 0; i < last; i++)
            {
                first = Mesh.Positions.Count;
                Vector2 way = profile[i + 1] - profile[i];
                Ring(profile[i], way, color?.Invoke(i), i);
                Ring(profile[i + 1], way, color?.Invoke(i), i + 1);
                JoinRows(first, sides, 1);
            }

            return;
        }

        for (int i = 0; i <= last; i++)
        {
            Ring(profile[i], profile[Math.Min(i + 1, last)] - profile[Math.Max(i - 1, 0)], color?.Invoke(i), i);
        }

        JoinRows(first, sides, last);

        void Ring(Vector2 at, Vector2 way, Vector3? tone, int number)
        {
            for (int side = 0; side <= sides; side++)
            {
                float angle = side * MathF.Tau / sides;
                (float sin, float cos) = MathF.SinCos(angle);
                float share = number / (float)last;
                float radius = at.X * (bulge?.Invoke(angle, share) ?? 1);
                Vector3 normal = new(way.Y * sin, -way.X, way.Y * cos);
                if (bulge is not null)
                {
                    float slope = at.X * (bulge(angle + 0.02f, share) - bulge(angle - 0.02f, share)) / 0.04f / MathF.Max(radius, 0.01f);
                    normal -= new Vector3(cos, 0, -sin) * (slope * way.Y);
                }

                Point(new Vector3(radius * sin, at.Y, radius * cos), normal, tone);
            }
        }
    }

    public void Ball(float radius, int sides = 12, int rings = 8)
    {
        rings = Coarse(rings);
        Span<Vector2> profile = stackalloc Vector2[rings + 1];
        for (int i = 0; i <= rings; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * i / rings);
            profile[i] = new Vector2(sin, -cos) * radius;
        }

        Turned(profile, sides);
    }

    /// <summary>A tube along points, closed at both ends.</summary>
    /// <param name="radius">By share of the way.</param>
    /// <param name="sway">By share of the way: how far the current moves it.</param>
    /// <param name="flat">Squeezes the tube from the front.</param>
    public void Tube(
        ReadOnlySpan<Vector3> points, Func<float, float> radius, int sides = 7, Func<float, Vector3>? color = null, Func<float, float>? sway = null,
        float flat = 1)
    {
        int last = points.Length - 1;
        int first = Mesh.Positions.Count;
        float resting = Sway;
        Vector3 up = Vector3.UnitZ;
        for (int i = 0; i <= last; i++)
        {
            Vector3 along = Vector3.Normalize(points[Math.Min(i + 1, last)] - points[Math.Max(i - 1, 0)]);
            up = MathF.Abs(Vector3.Dot(along, up)) > 0.97f ? new Vector3(0.8f, 0.1f, 0.6f) : up;
            Vector3 side = Vector3.Normalize(Vector3.Cross(along, up));
            up = Vector3.Cross(side, along);
            float share = i / (float)last;
            float width = radius(share);
            Sway = sway?.Invoke(share) ?? resting;
            for (int j = 0; j <= sides; j++)
            {
                (float sin, float cos) = MathF.SinCos(j * MathF.Tau / sides);
                Point(points[i] + (((side * cos) + (up * sin * flat)) * width), (side * cos * flat) + (up * sin), color?.Invoke(share));
            }
        }

        JoinRows(first, sides, last);
        Cap(points[0], points[0] - points[1], 0, first);
        Cap(points[last], points[last] - points[last - 1], 1, first + (last * (sides + 1)));
        Sway = resting;

        void Cap(Vector3 end, Vector3 outwards, float share, int ring)
        {
            if (radius(share) < 0.012f)
            {
                return;
            }

            outwards = Vector3.Normalize(outwards);
            Sway = sway?.Invoke(share) ?? resting;
            int tip = Point(end + (outwards * (radius(share) * 0.4f)), outwards, color?.Invoke(share));
            for (int j = 0; j < sides; j++)
            {
                Triangle(tip, ring + j, ring + j + 1);
            }
        }
    }

    /// <summary>A box around the pen's place with bevelled edges that are lighter than its faces.</summary>
    public void Box(float width, float height, float depth, float bevel = 0.05f, float edgeLight = 1.2f)
    {
        Vector3 half = new Vector3(width, height, depth) / 2;
        bevel = MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.9f);
        Vector3 inner = half - new Vector3(bevel);
        Vector3 edge = Vector3.Min(Color * edgeLight, Vector3.One);
        ReadOnlySpan<Vector3> axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
        for (int axis = 0; axis < 3; axis++)
        {
            Vector3 n = axes[axis];
            Vector3 u = axes[(axis + 1) % 3];
            Vector3 v = axes[(axis + 2) % 3];
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector3 middle = n * side * half;
                Face(n * side, middle - (u * inner) - (v * inner), middle + (u * inner) - (v * inner), middle + (u * inner) + (v * inner),
                    middle - (u * inner) + (v * inner), Color);

                // The edges between this face and the next axis' faces; each pair of axes comes once.
                foreach (int other in (ReadOnlySpan<int>)[-1, 1])
                {
                    Vector3 outer = (n * side * half) + (u * other * inner);
                    Vector3 lower = (n * side * inner) + (u * other * half);
                    Face(Vector3.Normalize((n * side) + (u * other)), outer - (v * inner), outer + (v * inner), lower + (v * inner), lower - (v * inner), edge);
                }
            }
        }

        for (int corner = 0; corner < 8; corner++)
        {
            Vector3 signs = new((corner & 1) * 2 - 1, (corner & 2) - 1, ((corner & 4) / 2) - 1);
            Vector3 normal = Vector3.Normalize(signs);
            int a = Point(signs * new Vector3(half.X, inner.Y, inner.Z), normal, edge);
            int b = Point(signs * new Vector3(inner.X, half.Y, inner.Z), normal, edge);
            Triangle(a, b, Point(signs * new Vector3(inner.X, inner.Y, half.Z), normal, edge));
        }

        void Face(Vector3 normal, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector3 tone) =>
            Quad(Point(a, normal, tone), Point(b, normal, tone), Point(c, normal, tone), Point(d, normal, tone));
    }

    /// <summary>Adds a finished mesh where the pen is.</summary>
    public void Add(MeshData other) => Mesh.Append(other, Place);

    /// <summary>The mesh with all fronts outside.</summary>
    public MeshData Done()
    {
        MeshOrder.TurnFrontsToNormals(Mesh);
        return Mesh;
    }

    private int Coarse(int parts) => Detail == 1 ? parts : Math.Max(Math.Min(parts, 3), (int)(parts * Detail));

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
            place(MathF.Min(x + step, 1), y) - place(MathF.Max(x - step, 0), y),
            place(x, MathF.Min(y + step, 1)) - place(x, MathF.Max(y - step, 0)));
    }

    /// <summary>Brings the pen back to where it was.</summary>
    public readonly struct Moved(ShapePen pen, Matrix4x4 place) : IDisposable
    {
        public void Dispose() => pen.Place = place;
    }

    /// <summary>Gives the pen its former colour and finish.</summary>
    public readonly struct Finished(ShapePen pen, Vector3 color, SurfaceKind kind, float gloss, float glow, float sway) : IDisposable
    {
        public void Dispose() => (pen.Color, pen.Kind, pen.Gloss, pen.Glow, pen.Sway) = (color, kind, gloss, glow, sway);
    }
}

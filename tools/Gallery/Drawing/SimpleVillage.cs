/*
 * Builds the still reef scene as one mesh, together with its lamps, and bakes their light into it.
 * Build is the way in: it makes a private instance, lets the ground, the houses and then the
 * growth add to one shared ShapeBuilder, and hands the result to LightBaker. The builder's
 * Placement, Color and Finish stay set from one shape to the next, so a helper sets what it needs
 * before it draws. The scatter comes from one seeded generator, so the order of calls decides
 * where things land.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery.Drawing;

/// <summary>Boxes with lamps, coral and weed on a reef: simple shapes that need all of the light.</summary>
internal sealed class SimpleVillage
{
    /// <summary>
    /// Light per channel, which may exceed 1; AddLantern caps it before it becomes a surface
    /// colour.
    /// </summary>
    private static readonly Vector3 WarmLamp = new(1.5f, 0.82f, 0.32f);
    private static readonly Vector3 TealLamp = new(0.25f, 1.25f, 1.15f);
    private static readonly Vector3 PinkLamp = new(1.5f, 0.45f, 0.95f);

    private static readonly (string Dark, string Light)[] Corals =
        [("a61f5f", "ff8fbb"), ("c2401f", "ffb067"), ("b87712", "ffe78f"), ("157a80", "8cf0d0"), ("4a2f9c", "c4a2ff")];

    /// <summary>
    /// The order matters: AddHouses puts houses on the first six and lamp posts on all from index 6
    /// on, while AddGrowth keeps corals clear of every one.
    /// </summary>
    private static readonly Terrace[] Terraces =
    [
        new(0.1f, -9.75f, 4.2f, 3.5f, 3.2f), new(-3.35f, -3.6f, 2.75f, 2.7f, 2.4f), new(3.25f, -3.9f, 2.9f, 2.7f, 2.4f),
        new(-3.2f, 1.75f, 2.7f, 2.6f, 2.3f), new(3.15f, 1.35f, 2.6f, 2.6f, 2.2f), new(1.2f, 6.2f, 4.4f, 2.7f, 2.6f),
        new(-5.6f, 6.3f, 1.5f, 1.6f, 1.5f), new(-5.3f, -8.6f, 1.6f, 2, 1.7f), new(5.6f, -8.2f, 1.5f, 2, 1.6f),
    ];

    private readonly ShapeBuilder shapes = new();
    /// <summary>
    /// The fixed seed repeats the same layout at each build. One more or one fewer draw moves
    /// everything scattered after it.
    /// </summary>
    private readonly Random random = new(4);

    private SimpleVillage()
    {
    }

    public List<BakedLamp> Lamps { get; } = [];

    /// <summary>Builds and lights everything that does not move.</summary>
    /// <param name="cell">Size of the ground's triangles.</param>
    public static (MeshData Mesh, List<BakedLamp> Lamps) Build(float cell, Vector3 towardsSun, Vector3 viewDirection)
    {
        SimpleVillage village = new();
        new ReefGround(Terraces, cell).AddTo(village.shapes);
        village.AddHouses();
        village.AddGrowth();
        MeshData mesh = village.shapes.Mesh;

        // The box is fixed and doesn't follow Terraces or the mesh, so check it when the scene
        // grows.
        LightBaker baker = new(new Bounds(new Vector3(-10, -17, -9), new Vector3(10, 14, 8)), towardsSun);
        baker.Lamps.AddRange(village.Lamps);
        // The same mesh casts shadows and receives light. Lamps and casters must be in place
        // before Bake runs.
        baker.AddCaster(mesh);
        baker.Bake(mesh);
        // Culling and sorting come after the bake, so triangles removed here have still cast their
        // shadows. Both depend on viewDirection, so the mesh suits a camera that looks that way.
        return (MeshOrder.NearFirst(MeshOrder.WithoutBacks(mesh, viewDirection, 20), viewDirection, 1.3f), village.Lamps);
    }

    /// <summary>
    /// The share isn't clamped: 0 gives the first colour, 1 the second, and values beyond run past
    /// them, so callers keep it within 0 to 1.
    /// </summary>
    private static Color32 Mix(string from, string to, float share) =>
        Color32.FromVector(Vector3.Lerp(Color32.FromHex(from).ToVector3(), Color32.FromHex(to).ToVector3(), share));

    private void AddHouses()
    {
        AddHouse(Terraces[0], 4.2f, 2.6f, "8f8aa8", "ec4b50", PinkLamp);
        AddHouse(Terraces[1], 2.6f, 1.9f, "c2578a", "e0a63c", PinkLamp);
        AddHouse(Terraces[2], 2.7f, 2, "8a5434", "2a9a98", WarmLamp);
        AddHouse(Terraces[3], 2.5f, 1.8f, "5b4fa8", "f4e8cf", WarmLamp);
        AddHouse(Terraces[4], 2.5f, 1.7f, "b57a48", "ec4b50", TealLamp);
        AddHouse(Terraces[5], 4.4f, 1.8f, "b0413a", "e0a63c", WarmLamp);
        foreach (Terrace small in Terraces[6..])
        {
            AddLampPost(ReefGround.FloorOf(small));
        }
    }

    /// <summary>
    /// The front faces negative z: door, lit opening and lanterns all sit on that side.
    /// </summary>
    private void AddHouse(Terrace terrace, float width, float height, string wall, string roof, Vector3 lamp)
    {
        // Sinks the house 0.1 into its floor, so no gap shows below the walls, and moves it 0.35
        // back from the front.
        Vector3 floor = ReefGround.FloorOf(terrace) + new Vector3(0, -0.1f, 0.35f);
        float depth = 1.5f;
        // Box is centred on its origin, so half the height lifts its base to the floor.
        Put(floor + new Vector3(0, height / 2, 0));
        shapes.Color = Color32.FromHex(wall);
        shapes.Box(new Vector3(width * 0.85f, height, depth));

        // The roof's profile is about 1 in radius, and this scale stretches it to an oval wider
        // than the walls. For a width of 4.2 the eaves reach 1.05 * 4.2 * 0.56 = 2.47 from the
        // middle, the wall 1.79.
        Put(floor + new Vector3(0, height, 0), new Vector3(width * 0.56f, 1, depth * 0.72f));
        shapes.Color = Color32.FromHex(roof);
        shapes.Finish = new SurfaceFinish(SurfaceKind.Plain, 0.5f);
        shapes.Turned([new(0.98f, -0.1f), new(1.05f, 0), new(0.95f, 0.12f), new(0.6f, 0.55f), new(0.2f, 0.8f), new(0, 0.84f)], 20);

        // The opening shines like a lit room; its frame stands out a little.
        Vector3 door = floor + new Vector3(0, height * 0.4f, -depth / 2);
        Put(door);
        shapes.Color = Color32.FromHex("f4e8cf");
        shapes.Finish = SurfaceFinish.Plain;
        shapes.Box(new Vector3(height * 0.55f, height * 0.85f, 0.2f));
        // The pane's front lies 0.08 + 0.06 = 0.14 before the wall and the frame's 0.1, so the
        // pane isn't buried. Its depth of 0.12 is twice Box's default bevel; a thinner box would
        // turn the clamp range in Box inside out.
        Put(door + new Vector3(0, -0.06f, -0.08f));
        shapes.Color = Color32.FromHex("ffd27a");
        shapes.Finish = new SurfaceFinish(SurfaceKind.Plain, 0, Glow: 1.15f);
        shapes.Box(new Vector3(height * 0.4f, height * 0.7f, 0.12f));
        // Glow only marks the surface; this lamp is what the baker gets. It hangs 0.6 before the
        // door, outside the walls.
        Lamps.Add(new BakedLamp(door + new Vector3(0, 0, -0.6f), WarmLamp, 1.7f));
        shapes.Finish = SurfaceFinish.Plain;

        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            AddLantern(floor + new Vector3(side * width * 0.36f, height * 0.75f, (-depth / 2) - 0.25f), lamp);
        }
    }

    private void AddLampPost(Vector3 foot)
    {
        Put(foot);
        shapes.Color = Color32.FromHex("5e3626");
        shapes.Turned([new(0.08f, 0), new(0.05f, 0.2f), new(0.05f, 1.5f), new(0, 1.52f)], 8);
        AddLantern(foot + new Vector3(0.25f, 1.35f, -0.1f), WarmLamp);
    }

    private void AddLantern(Vector3 place, Vector3 light)
    {
        Put(place);
        // The cap comes first, then the root lifts the weaker channels: a green of 0.82 becomes
        // about 0.91, a red of 1.5 becomes 1.
        shapes.Color = Color32.FromVector(Vector3.SquareRoot(Vector3.Min(light, Vector3.One)));
        shapes.Finish = new SurfaceFinish(SurfaceKind.Plain, 0, Glow: 1.3f);
        shapes.Ball(0.13f, 10);
        shapes.Color = Color32.FromHex("e0a63c");
        shapes.Finish = new SurfaceFinish(SurfaceKind.Plain, 0.9f);
        shapes.Turned([new(0.17f, 0.1f), new(0.15f, 0.15f), new(0.04f, 0.22f), new(0, 0.25f)], 10);
        // AddHouse and AddLampPost set only a colour before their first shape, so they rely on the
        // finish being plain again here.
        shapes.Finish = SurfaceFinish.Plain;
        Lamps.Add(new BakedLamp(place, light, 1.5f));
    }

    private void AddGrowth()
    {
        // Counts only accepted places, so a rejected one is drawn again and there are always 34
        // clusters. Terraces that covered the whole range would keep this loop from ending.
        for (int cluster = 0; cluster < 34;)
        {
            float x = Between(-8, 8);
            float y = Between(-14, 5.5f);
            if (Terraces.Any(terrace => MathF.Abs(x - terrace.X) < terrace.HalfWidth * 0.8f && y > terrace.Y - 1.2f && y < terrace.Y + 2.4f))
            {
                continue;
            }

            // The colour pair follows the place, so neighbours tend to match in slanting bands: x
            // = 0, y = -4 gives 2 + 2 = 4, the last pair. The offsets 8 and 14 keep the index from
            // going negative.
            cluster++;
            (string dark, string light) = Corals[(int)(((x + 8) / 4) + ((y + 14) / 5)) % Corals.Length];
            AddBall(PlaceOnWall(x + Between(0.5f, 0.9f), y - 0.1f), Between(0.25f, 0.45f), dark, light);
            if (cluster % 2 == 0)
            {
                AddPipes(PlaceOnWall(x, y), Between(0.7f, 1.2f), dark, light);
            }
            else
            {
                AddAntlers(PlaceOnWall(x, y), Between(0.8f, 1.3f), dark, light);
            }
        }

        foreach (Terrace terrace in Terraces)
        {
            Vector3 floor = ReefGround.FloorOf(terrace);
            for (int i = 0; i < 9; i++)
            {
                // Angle 0 points to the front, negative z. Stopping at 2.2 radians to either side
                // leaves the back of the terrace bare.
                float angle = Between(-2.2f, 2.2f);
                Vector3 rim = new(MathF.Sin(angle) * terrace.HalfWidth * 0.88f, -0.1f, -MathF.Cos(angle) * terrace.HalfDepth * 0.85f);
                AddWeed(floor + rim, Between(0.5f, 0.95f));
            }
        }

        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
        {
            for (int i = 0; i < 8; i++)
            {
                float x = side * Between(5.7f, 7.2f);
                float y = Between(-14, 2);
                AddWeed(new Vector3(x, y, ReefGround.WallAt(x, y) - 0.8f), Between(3, 4.8f));
            }
        }
    }

    private static Vector3 PlaceOnWall(float x, float y) => new(x, y, ReefGround.WallAt(x, y) - 0.25f);

    /// <summary>A ridged ball.</summary>
    private void AddBall(Vector3 place, float radius, string dark, string light)
    {
        // Scale stands before translation; the other way round, the place itself would be scaled
        // too.
        shapes.Placement = Matrix4x4.CreateScale(1.15f, 0.85f, 1) * Matrix4x4.CreateTranslation(place);
        // Paint gets places before Placement is applied, so at.Y runs from -radius to radius and
        // the share from 0 to 1.
        shapes.Turned(
            [.. Enumerable.Range(0, 7).Select(i => radius * new Vector2(MathF.Sin(MathF.PI * i / 6), -MathF.Cos(MathF.PI * i / 6)))], 12,
            (at, _) => (Mix(dark, light, (at.Y / radius * 0.5f) + 0.5f), new SurfaceFinish(SurfaceKind.RidgedCoral, 0.3f)), 1);
    }

    /// <summary>Branches that spread like fingers.</summary>
    private void AddAntlers(Vector3 place, float size, string dark, string light)
    {
        for (int i = 0; i < 7; i++)
        {
            float length = size * Between(0.6f, 1);
            // Fans the seven branches from -0.9 to 0.9 radians, each tipped by a random amount
            // besides.
            Matrix4x4 lean = Matrix4x4.CreateRotationZ((i - 3) * 0.3f) * Matrix4x4.CreateRotationX(-0.4f + Between(-0.4f, 0.4f));
            shapes.Placement = lean * Matrix4x4.CreateTranslation(place);
            shapes.Turned(
                [new(0.07f * size, 0), new(0.05f * size, length * 0.5f), new(0.045f * size, length * 0.9f), new(0, length)], 6,
                (at, _) => (Mix(dark, light, at.Y / length), new SurfaceFinish(SurfaceKind.Coral, 0.3f)), 1);
        }
    }

    /// <summary>A bundle of pipes, light at their rims.</summary>
    private void AddPipes(Vector3 place, float size, string dark, string light)
    {
        for (int i = 0; i < 4; i++)
        {
            float height = size * Between(0.6f, 1.2f);
            Matrix4x4 lean = Matrix4x4.CreateRotationX(-0.5f + Between(-0.3f, 0.3f)) * Matrix4x4.CreateRotationZ(Between(-0.4f, 0.4f));
            Vector3 foot = new(Between(-0.3f, 0.3f) * size, 0, Between(-0.1f, 0.1f));
            shapes.Placement = lean * Matrix4x4.CreateTranslation(place + foot);
            float radius = size * 0.13f;
            // The profile climbs the outside, crosses the rim and goes back down inside to 0.6 of
            // the height, which makes the pipe look hollow. The rim lies 0.04 above height, hence
            // the clamp.
            shapes.Turned(
                [new(radius * 0.7f, 0), new(radius * 0.8f, height * 0.5f), new(radius * 1.2f, height), new(radius, height + 0.04f),
                    new(radius * 0.8f, height * 0.6f)],
                9,
                (at, _) => (Mix(dark, light, Math.Clamp(at.Y / height, 0, 1)), new SurfaceFinish(SurfaceKind.Coral, 0.3f)), 1);
        }
    }

    private void AddWeed(Vector3 foot, float height)
    {
        for (int blade = 0; blade < 3; blade++)
        {
            shapes.Placement = Matrix4x4.CreateRotationY(Between(-0.6f, 0.6f)) * Matrix4x4.CreateTranslation(foot + new Vector3(Between(-0.15f, 0.15f), 0, 0));
            float width = 0.05f + (height * 0.03f);
            float lean = Between(-0.25f, 0.25f) * height;
            float top = height * Between(0.7f, 1);
            shapes.Foil(
                (new(-width, 0, 0), new(width, 0, 0)), (new(lean - 0.01f, top, 0), new(lean + 0.01f, top, 0)), 0.03f,
                (at, _) =>
                {
                    // Squaring the share holds the root still and moves the tip most: a height of
                    // 4 sways 0.48 at the tip and 0.12 halfway up.
                    float share = at.Y / top;
                    return (Mix("12605f", "8fe08a", share), new SurfaceFinish(SurfaceKind.Plain, 0.3f, 0, Sway: share * share * 0.12f * height));
                },
                3);
        }
    }

    private void Put(Vector3 place, Vector3? scale = null) =>
        shapes.Placement = Matrix4x4.CreateScale(scale ?? Vector3.One) * Matrix4x4.CreateTranslation(place);

    private float Between(float least, float most) => least + ((most - least) * random.NextSingle());
}

/*
 * Shapes, paints, plants and lights a strip of sea floor in three slices whose right end joins the
 * left. The constructor places towers by a seeded random sequence and joins close neighbours by
 * webs; with the floor and a ridge at the back they form one distance function. Draw meshes that
 * function slice by slice, sets plants on the vertices it gets, adds finds and the land mark, and
 * bakes the light last. Noise goes through Around, towers measure to their nearest copy and
 * ripples repeat a whole number of times, so that the ends meet.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>
/// Draws the ground of a farm land as a band that goes round without a seam: sand that rises into the distance, towers of rock,
/// arches, and gardens of coral. Lengths are cells, z leads towards the viewer.
/// </summary>
internal sealed class FarmGroundSketch
{
    /// <summary>Of one slice: 32 cells of the mesher, so that slices meet without a gap.</summary>
    public const float SliceWidth = 10.24f;

    public const int SliceCount = 3;

    private const float Whole = SliceWidth * SliceCount;
    /// <summary>
    /// The other sides of the meshed box are whole multiples of this too: its height of 12.8 gives
    /// 40 cells, its depth of 14.72 gives 46.
    /// </summary>
    private const float Cell = 0.32f;
    private const float SeamWidth = 2.5f;
    private const float Front = 4.8f;
    private const float Back = -9.92f;
    private const float RidgeFront = -8.8f;
    private const float LandmarkSize = 1.25f;
    /// <summary>
    /// Up to 0.75 of this from the land mark, about 2.3, the ground is level; from 1.25 of it,
    /// about 3.9, the dunes are at full height again.
    /// </summary>
    private const float LandmarkRoom = 3.1f;

    /// <summary>
    /// Antlers stand in the list twice, so two picks in five fall on them.
    /// </summary>
    private static readonly PlantKind[] Large = [PlantKind.Antlers, PlantKind.Plates, PlantKind.Fan, PlantKind.Pipes, PlantKind.Antlers];
    private static readonly PlantKind[] Small = [PlantKind.Cushion, PlantKind.Ruffles, PlantKind.Anemone, PlantKind.Pipes, PlantKind.Cushion];

    private readonly FarmGround look;
    /// <summary>
    /// Placing draws from this one sequence, so an added, dropped or moved draw changes everything
    /// that is drawn after it.
    /// </summary>
    private readonly Random chance;
    private readonly PlantNursery nursery = new();
    private readonly List<Tower> towers = [];
    private readonly List<Web> webs = [];
    private readonly List<BakedLamp> lamps = [];

    public FarmGroundSketch(FarmGround look)
    {
        this.look = look;
        chance = new Random(look.Seed);
        // The last tower stands before 29.72 and the next copy of the first at 31.52, so at least
        // 1.8 stays free across the seam.
        for (float x = 0.8f; x < Whole - 1; x += Between(2.1f, 3.4f))
        {
            float away = Between(0, 1);
            // Towers within 3.7 to either side of the land mark go to the far back, z = -8.8, and
            // leave its ground free.
            if (HasLandmark && MathF.Abs(x - Mark.X) < LandmarkRoom + 0.6f)
            {
                away = 1;
            }

            // Near towers are low and far ones tall: before the factor of the look, 1 to 3 at away
            // = 0 and 5.6 to 7.6 at away = 1.
            float height = (1.6f + (away * 4.6f) + Between(-0.6f, 1.4f)) * look.Height;
            Vector2 foot = new(x, -3.4f - (away * 5.4f));
            towers.Add(new Tower(foot, FloorAt(foot.X, foot.Y), height, Between(0.55f, 1.05f) + (away * 0.7f), Between(-0.22f, 0.22f)));
        }

        for (int i = 0; i < towers.Count; i++)
        {
            // The remainder pairs the last tower with the first, so that a web can also cross the
            // seam.
            if (Web.Between(towers[i], towers[(i + 1) % towers.Count]) is { } web)
            {
                webs.Add(web);
            }
        }
    }

    /// <summary>Where the land mark stands: in the middle of the second slice.</summary>
    private static Vector2 Mark => new(SliceWidth * 1.5f, -3.6f);

    private bool HasLandmark => look.Landmark.Length > 0;

    /// <summary>
    /// Call it once per sketch: it adds to the lamps and carries the random sequence on.
    /// </summary>
    public IReadOnlyList<LitScenery> Draw()
    {
        List<MeshData> slices = [];
        for (int i = 0; i < SliceCount; i++)
        {
            MeshData slice = DrawGround(i);
            // The plants are finished before they are appended, so their places are picked from
            // bare ground and not from other plants.
            slice.Append(PlantsOn(slice), Matrix4x4.Identity);
            slice.Append(FindsOn(i * SliceWidth), Matrix4x4.Identity);
            slices.Add(slice);
        }

        if (HasLandmark)
        {
            // The mark lies at x = 15.36, inside the second slice, which runs from 10.24 to 20.48.
            // This also fills the lamps, so it has to come before the baker takes them.
            slices[1].Append(DrawLandmark(), Matrix4x4.Identity);
        }

        LightBaker baker = new(new Bounds(new Vector3(-1, -5.2f, Back), new Vector3(Whole + 1, 8, Front)), new Vector3(-0.45f, 0.85f, 0.35f), 0.2f)
        {
            OcclusionReach = 2,
        };
        baker.Lamps.AddRange(lamps);
        // All slices are added as casters before the first is baked, so that shade can fall from
        // one slice onto the next.
        slices.ForEach(baker.AddCaster);
        slices.ForEach(baker.Bake);
        return [.. slices.Select((slice, i) => LitScenery.Of(slice, i == 1 ? lamps : [], spread: 40, blockSize: 1, left: i * SliceWidth))];
    }

    /// <summary>The sand and the rocks of a slice, with nothing on them.</summary>
    public MeshData DrawGround(int slice)
    {
        float left = slice * SliceWidth;
        return new SolidMesher(DistanceTo, Cell).Mesh(new Bounds(new Vector3(left, -5.12f, Back), new Vector3(left + SliceWidth, 7.68f, Front)), Paint);
    }

    private MeshData DrawLandmark()
    {
        ShapePen pen = new(look.Seed);
        using (pen.At(Mark.X, FloorAt(Mark.X, Mark.Y) - 0.12f, Mark.Y, size: LandmarkSize))
        {
            // The name has to be one of IslandSight, or Enum.Parse throws.
            IslandLook.Of(Enum.Parse<IslandSight>(look.Landmark)).Draw(pen);
        }

        lamps.AddRange(pen.Lamps.Select(static lamp => new BakedLamp(lamp.Position, lamp.Color, lamp.Reach * LandmarkSize)));
        return pen.Done();
    }

    /// <summary>
    /// Tells roughly how far a place is from the surface, negative inside sand or rock. The mesher,
    /// Paint and PlantsOn all ask it, so a change here alters shape, shading and planting together.
    /// </summary>
    private float DistanceTo(Vector3 place)
    {
        float floor = place.Y - FloorAt(place.X, place.Z);
        // Straight height over a slope is more than the shortest way to it, so the factor keeps
        // the estimate low. Steeper dunes would need a smaller one.
        float body = floor * 0.85f;
        // This high above the sand the rocks are left out to save work. Before the factor of the
        // look, towers stay below 7.6; raise this limit along with them.
        if (floor > 8.5f)
        {
            return body;
        }

        float rocks = RidgeAt(place, floor);
        foreach (Tower tower in towers)
        {
            if (tower.Reaches(place))
            {
                rocks = Melt.Union(rocks, tower.DistanceTo(place), 0.7f);
            }
        }

        foreach (Web web in webs)
        {
            if (web.Reaches(place))
            {
                rocks = Melt.Union(rocks, web.DistanceTo(place), 0.5f);
            }
        }

        // Cracks only matter near the surface, so farther out the noise is spared.
        if (rocks < 2)
        {
            float carved = Around(place.X, x =>
            {
                Vector3 at = place with { X = x };
                Vector3 bent = (at * new Vector3(0.7f, 0.95f, 0.7f)) + new Vector3(SolidNoise.Soft(at * 0.6f) * 0.6f);
                (float toBorder, float stone) = SolidNoise.Boulders(bent);
                // The first part runs from 0.62 * -0.2 = -0.124 at a border to 0.62 * 0.3 = 0.186
                // well inside a boulder. The sum is taken off the distance, so borders sink in as
                // cracks and boulders bulge.
                return (0.62f * (Math.Clamp(toBorder, 0, 0.5f) - 0.2f)) + (0.2f * (stone - 0.5f)) + (0.2f * SolidNoise.Soft(at * 1.3f));
            });
            rocks -= carved;
        }

        return Melt.Union(body, rocks, 0.8f);
    }

    /// <summary>Low rock far back, so that no water shines through between the towers. It has no back: cracks would lead right through a wall.</summary>
    private float RidgeAt(Vector3 place, float up)
    {
        // The height counts from the sand, so the ridge follows the dunes. The 11, like the 3 and
        // 7 of the dunes, picks another layer of the noise, so that they do not rise and fall
        // together.
        float height = (2.6f + Around(place.X, static x => 1.6f * SolidNoise.Soft(new Vector3(x * 0.35f, 11, 0)))) * look.Height;
        return Melt.Common(place.Z - RidgeFront, up - height, 0.6f);
    }

    /// <summary>Low before the viewer, higher in the distance, with dunes.</summary>
    private float FloorAt(float x, float z)
    {
        // A land mark stands on level ground.
        float free = HasLandmark ? Blend.Step(0.75f, 1.25f, Vector2.Distance(new Vector2(x, z), Mark) / LandmarkRoom) : 1;
        // On the level part free is 0, so z gives way to that of the mark and the dunes vanish:
        // -2.9 + 0.13 * 3.6 = -2.432. In the open, z = -8.8 gives -1.756 before the dunes.
        return -2.9f - (0.13f * float.Lerp(Mark.Y, z, free)) + (free * DunesAt(x, z));
    }

    private static float DunesAt(float x, float z) =>
        Around(x, at => (0.75f * SolidNoise.Soft(new Vector3(at * 0.3f, 3, z * 0.34f))) + (0.16f * SolidNoise.Soft(new Vector3(at * 0.9f, 7, z))));

    /// <summary>Lets what differs from place to place end as it began.</summary>
    private static float Around(float x, Func<float, float> value)
    {
        // A remainder keeps the sign: -1 stays -1, and only adding Whole turns it into 29.72.
        x = ((x % Whole) + Whole) % Whole;
        float share = Blend.Step(Whole - SeamWidth, Whole, x);
        // Over the last 2.5 the value turns into that of one land earlier: at 29.47 it is half
        // value(29.47) and half value(-1.25), and at the end it reaches value(0), where the land
        // begins. The function must therefore accept a negative x.
        return share <= 0 ? value(x) : float.Lerp(value(x), value(x - Whole), share);
    }

    private (Vector3 Color, SurfaceFinish Finish) Paint(Vector3 place, Vector3 normal)
    {
        // Over open, level sand this gives about 0.85; rock close by makes it smaller, and the
        // colour darker.
        float hollow = DistanceTo(place + (normal * 0.5f)) / 0.5f;
        float tone = Around(place.X, x => SolidNoise.Soft(place with { X = x } * 0.4f));
        float ragged = Around(place.X, x => SolidNoise.Soft(place with { X = x } * 1.6f)) * 0.25f;
        Vector3 color = Tone.Mix(look.Rock, look.PaleRock, Blend.Step(-0.25f, 0.25f, tone));
        color = Tone.Mix(color, look.Rock * 0.6f, 0.5f * Blend.Step(0.9f, 0.45f, hollow));
        color = Tone.Mix(color, look.Growth, 0.6f * Blend.Step(0.6f, 0.75f, normal.Y + ragged));
        // Sand goes over the rock and growth colours, so it is mixed in last: full up to 0.25
        // above the floor, gone at 0.55, and only on faces that look up.
        float sand = Blend.Step(0.55f, 0.25f, place.Y - FloorAt(place.X, place.Z)) * Blend.Step(0.6f, 0.75f, normal.Y + (ragged * 0.4f));
        // Nine whole waves fit into the land, so the ripples meet at the seam without Around. Any
        // other count must be whole as well.
        float ripple = 0.5f + (0.5f * MathF.Sin((place.Z * 7.4f) + (MathF.Sin(place.X * MathF.Tau * 9 / Whole) * 1.8f)));
        color = Tone.Mix(color, Tone.Mix(look.Sand * 0.66f, look.Sand * 0.78f, ripple), sand);
        return (color, new SurfaceFinish(sand > 0.4f ? SurfaceKind.Plain : SurfaceKind.Rock, 0.12f));
    }

    private MeshData PlantsOn(MeshData ground)
    {
        MeshData plants = new();
        List<Vector3> planted = [];
        int wanted = look.Clusters;
        // The clusters are counted per slice. The limit on tries ends the search when there is no
        // room left, and the slice then gets fewer.
        for (int tries = 0; tries < 4000 && wanted > 0; tries++)
        {
            int point = chance.Next(ground.Positions.Count);
            (Vector3 place, Vector3 normal) = (ground.Positions[point], ground.Normals[point]);
            // Takes only ground that looks upwards, between z = -7 and -0.2. The distance of 1.5
            // holds within a slice, as the list starts empty for each.
            if (normal.Y < 0.45f || place.Z > -0.2f || place.Z < -7 || IsBeforeLandmark(place)
                || DistanceTo(place - new Vector3(0, 0.2f, 0)) > 0.05f // a crumb of rock in the open water
                || planted.Exists(other => Vector3.Distance(other, place) < 1.5f))
            {
                continue;
            }

            wanted--;
            planted.Add(place);
            int main = (int)(chance.Next(4) == 0 ? look.Corals.Y : look.Corals.X);
            Put(Large[chance.Next(Large.Length)], main, place, Between(0.9f, 1.45f));
            for (int i = chance.Next(3, 6); i > 0; i--)
            {
                (float sin, float cos) = MathF.SinCos(Between(0, MathF.Tau));
                Vector3 beside = place + (new Vector3(sin, 0, cos) * Between(0.5f, 1));
                beside.Y = FloorAt(beside.X, beside.Z);
                // Companions stand on the sand even when the main coral grows on rock. Where the
                // two heights differ by 0.5 or more they are left out, so a garden high on a tower
                // has none.
                if (MathF.Abs(beside.Y - place.Y) < 0.5f)
                {
                    bool isWeed = chance.Next(10) < 4;
                    Put(isWeed ? PlantKind.Grass : Small[chance.Next(Small.Length)], isWeed ? chance.Next(3) : main, beside, Between(0.4f, 0.8f));
                }
            }
        }

        for (int i = 0; i < 3; i++)
        {
            ShapePen pen = new(chance.Next());
            pen.TallWeed(Tone.Hex("1d5a3c"), Tone.Hex(i == 0 ? "b7c64a" : "5fc08a"), Between(2.4f, 4.6f), isNear: true);
            // The X of the first vertex serves as the left edge of the slice, so this relies on
            // the order in which the mesher gives its vertices.
            Vector3 foot = ground.Positions[0] with { X = ground.Positions[0].X + Between(0.5f, SliceWidth - 0.5f), Z = Between(-6, -3) };
            if (IsBeforeLandmark(foot))
            {
                continue;
            }

            plants.Append(pen.Done(), Matrix4x4.CreateTranslation(foot with { Y = FloorAt(foot.X, foot.Z) - 0.1f }));
        }

        return plants;

        // Scales, turns, then moves; in another order the place itself would be scaled or turned.
        // The foot sinks by 0.07 of the size, so that no gap shows below it on a slope.
        void Put(PlantKind kind, int color, Vector3 place, float size) => plants.Append(
            nursery.Take(kind, color, chance),
            Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(kind == PlantKind.Fan ? Between(-0.35f, 0.35f) : Between(0, MathF.Tau))
                * Matrix4x4.CreateTranslation(place - new Vector3(0, 0.07f * size, 0)));
    }

    /// <summary>
    /// Covers about 2.6 to either side of the land mark and everything from z = -6.7 towards the
    /// viewer, so that nothing tall hides it.
    /// </summary>
    private bool IsBeforeLandmark(Vector3 place) =>
        HasLandmark && MathF.Abs(place.X - Mark.X) < LandmarkRoom * 0.85f && place.Z > Mark.Y - LandmarkRoom;

    /// <summary>What lies on the sand before the viewer: stars, shells, pebbles, and small gardens.</summary>
    private MeshData FindsOn(float left)
    {
        ShapePen pen = new(look.Seed + (int)left);
        for (int i = 0; i < 13; i++)
        {
            (float x, float z) = (left + Between(0.3f, SliceWidth - 0.3f), Between(-1.2f, 1.9f));
            using ShapePen.Moved _ = pen.At(new Vector3(x, FloorAt(x, z), z), turnY: Between(0, 360));
            // Thirteen rounds give three stars, five pebbles, three shells and two gardens: a
            // cushion at i = 4 and grass at i = 9.
            switch (i % 5)
            {
                case 0:
                    pen.SeaStar(Between(0.14f, 0.2f), Tone.Hex(i % 2 == 0 ? "f0744a" : "d8508a"));
                    break;
                case 1 or 3:
                    pen.Boulder(Between(0.12f, 0.26f), Tone.Mix(look.Rock, look.PaleRock, Between(0, 1)), i);
                    break;
                case 2:
                    using (pen.At(0, 0.02f, 0, turnX: -68))
                    {
                        pen.Scallop(Between(0.15f, 0.22f), 0.06f, Tone.Hex("ff9a7a"), Tone.Hex("ffe8d0"), 5, 70);
                    }

                    break;
                default:
                    using (pen.At(Vector3.Zero, size: Between(0.35f, 0.6f)))
                    {
                        pen.Add(nursery.Take(i % 2 == 0 ? PlantKind.Cushion : PlantKind.Grass, (int)look.Corals.X, chance));
                    }

                    break;
            }
        }

        return pen.Done();
    }

    private float Between(float least, float most) => least + ((most - least) * chance.NextSingle());

    /// <summary>A stack of rock that leans a little and has ledges.</summary>
    private sealed record Tower(Vector2 Foot, float Floor, float Height, float Radius, float Lean)
    {
        private const float Far = 6;

        /// <summary>Beyond that, other things are nearer.</summary>
        public bool Reaches(Vector3 place) => MathF.Abs(place.Z - Foot.Y) < Far && MathF.Abs(Aside(place.X)) < Far;

        public float Top => Floor + Height;

        /// <summary>
        /// Narrows from 1.25 of the radius at the foot to 0.65 at the top. The sine adds or takes
        /// up to 0.22 for the ledges, shifted by the foot so that neighbours differ.
        /// </summary>
        public float RadiusAt(float y)
        {
            float up = y - Floor;
            return Radius * (1.25f - (0.6f * Math.Clamp(up / Height, 0, 1)) + (0.22f * MathF.Sin((up * 2.3f) + (Foot.X * 5))));
        }

        /// <summary>The way from the axis to a place at the same height, seen from above.</summary>
        public Vector2 FromAxis(Vector3 place) => new(Aside(place.X) - (Lean * (place.Y - Floor)), place.Z - Foot.Y);

        public Vector3 AxisAt(float y) => new(Foot.X + (Lean * (y - Floor)), y, Foot.Y);

        public float DistanceTo(Vector3 place)
        {
            float side = (FromAxis(place).Length() - RadiusAt(place.Y)) * 0.85f;
            // Only the top is cut off. Downwards the rock goes on, so its foot reaches through the
            // sand.
            return Melt.Common(side, place.Y - Top, 0.6f);
        }

        private float Aside(float x)
        {
            float dx = x - Foot.X;
            // Takes the nearest copy of the tower: a dx of 30 becomes 30 - 30.72 = -0.72. This
            // carries towers and webs across the seam.
            return dx - (Whole * MathF.Round(dx / Whole));
        }
    }

    /// <summary>Fills what lies below the place where two towers come close: a hole there would look like a missing piece.</summary>
    private sealed record Web(Tower One, Tower Other, float Top)
    {
        private const float Close = 1;
        private const float Thickness = 0.6f;
        private const float Step = 0.1f;

        public static Web? Between(Tower one, Tower other)
        {
            float floor = MathF.Max(one.Floor, other.Floor);
            // Searches downwards from the lower top for the first height where the walls are less
            // than 1 apart: axes 2.4 apart with radii of 0.8 and 0.7 leave 0.9. If there is none,
            // the pair gets no web.
            for (float y = MathF.Min(one.Top, other.Top); y > floor; y -= Step)
            {
                if (one.FromAxis(other.AxisAt(y)).Length() - one.RadiusAt(y) - other.RadiusAt(y) < Close)
                {
                    return new Web(one, other, y);
                }
            }

            return null;
        }

        public bool Reaches(Vector3 place) => place.Y < Top + 2 && One.Reaches(place);

        public float DistanceTo(Vector3 place)
        {
            Vector2 at = One.FromAxis(place);
            Vector2 way = One.FromAxis(Other.AxisAt(place.Y));
            // Finds the nearest point on the line between the two axes; the clamp ends the web at
            // the axes, inside the towers.
            float share = Math.Clamp(Vector2.Dot(at, way) / way.LengthSquared(), 0, 1);
            return Melt.Common((Vector2.Distance(at, way * share) - Thickness) * 0.85f, place.Y - Top, 0.6f);
        }
    }
}

/*
 * Grows coral, weed and sea finds on one area's rock and gathers them in a single mesh, Plants,
 * which is complete once Plant has run. The passes for clusters, rims and tall weed root on points
 * of the rock's mesh; the finds are laid straight on the sand. IsFree keeps the space for
 * buildings and bridges open, and Put records what it plants so that later plants keep their
 * distance. The passes share one Random seeded by the area's id, so an area gets the same garden
 * each time, and one more draw anywhere changes what comes after it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>
/// Plants the rock of one area: clusters of one large coral and a few small ones, weed on the rims of terraces, tall weed at
/// both sides. Where buildings can stand, only flat things lie.
/// </summary>
internal sealed class ReefGarden
{
    // Two neighbouring colours for each zone of the reef, never all.
    private static readonly (int Main, int Other)[] Zones = [(1, 2), (0, 1), (2, 3), (5, 0), (1, 4)];

    /// <summary>
    /// Any picks each entry with equal chance, so a kind listed twice comes twice as often: Antlers
    /// take two of six places here.
    /// </summary>
    private static readonly PlantKind[] OnFloors =
        [PlantKind.Antlers, PlantKind.Plates, PlantKind.Cushion, PlantKind.Pipes, PlantKind.Antlers, PlantKind.Ruffles];

    private static readonly PlantKind[] OnWalls = [PlantKind.Fan, PlantKind.Pipes, PlantKind.Ruffles, PlantKind.Fan, PlantKind.Cushion];

    private static readonly PlantKind[] Small =
        [PlantKind.Cushion, PlantKind.Pipes, PlantKind.Ruffles, PlantKind.Anemone, PlantKind.Antlers, PlantKind.Cushion];

    private readonly ReefArea area;
    private readonly ReefRock reef;
    /// <summary>
    /// Only read here. ReefPiece.Make appends Plants to this same mesh later, so Plant has to run
    /// before that, or plants would root on other plants.
    /// </summary>
    private readonly MeshData rock;
    private readonly Random chance;
    private readonly PlantNursery nursery = new();
    /// <summary>
    /// Only Put adds to this list, so the weed of FrameView and the finds on the sand crowd nothing
    /// out.
    /// </summary>
    private readonly List<(Vector3 Place, float Size)> planted = [];

    /// <param name="rock">The area's part of the reef: plants root on its points.</param>
    public ReefGarden(ReefArea area, ReefRock reef, MeshData rock)
    {
        this.area = area;
        this.reef = reef;
        this.rock = rock;
        chance = new Random(400 + area.Id);
    }

    public MeshData Plants { get; } = new();

    public void Plant()
    {
        // Clusters go first, because PlantRims asks IsCrowded and fills only the room that they
        // leave.
        PlantClusters(area.IsWide ? 15 : 9);
        PlantRims(area.IsWide ? 12 : 7);
        FrameView();
        ScatterFinds(area.IsWide ? 9 : 5);
    }

    /// <summary>Stars, shells and pebbles on the sand: buildings may stand on them.</summary>
    private void ScatterFinds(int count)
    {
        ShapePen pen = new(area.Id);
        for (int i = 0; i < count; i++)
        {
            (float sin, float cos) = MathF.SinCos(Between(0, MathF.Tau));
            // In shares of the way to the rim: 0.85 still lies on the sand, and the middle stays
            // bare. Neither IsFree nor the list of plants is asked.
            float reach = Between(0.35f, 0.85f);
            Vector3 place = area.Floor + new Vector3(sin * reach * area.HalfWidth, 0, cos * reach * area.Ledge.HalfDepth);
            using ShapePen.Moved _ = pen.At(place, turnY: Between(0, 360));
            // The kinds take turns: a count of 5 gives two stars, two boulders and one scallop.
            switch (i % 3)
            {
                case 0:
                    pen.SeaStar(Between(0.13f, 0.2f), Tone.Hex(i % 2 == 0 ? "f0744a" : "d8508a"));
                    break;
                case 1:
                    pen.Boulder(Between(0.09f, 0.17f), Palette.PaleStone, i);
                    break;
                default:
                    using (pen.At(0, 0.02f, 0, turnX: -68))
                    {
                        pen.Scallop(Between(0.15f, 0.22f), 0.06f, Tone.Hex("ff9a7a"), Tone.Hex("ffe8d0"), 5, 70);
                    }

                    break;
            }
        }

        Plants.Append(pen.Done(), Matrix4x4.Identity);
    }

    private void PlantClusters(int count)
    {
        // The limit on tries ends the search where the rock has little room; the area then gets
        // fewer clusters than wanted.
        for (int tries = 0; tries < 3000 && count > 0; tries++)
        {
            (Vector3 place, Vector3 normal) = AnyPoint();
            // Refuses undersides and sheer faces, faces turned away from the viewer unless they
            // are fairly flat, hollows more than 0.6 behind the wall, the far sides, and places
            // within 1.8 of another large plant.
            if (normal.Y < 0.05f || normal.Z < 0 && normal.Y < 0.5f || place.Z < ReefRock.WallAt(place.X, place.Y) - 0.6f
                || MathF.Abs(place.X) > 7.8f || !IsFree(place, 0.93f) || planted.Exists(p => p.Size > 0.9f && Vector3.Distance(p.Place, place) < 1.8f))
            {
                continue;
            }

            count--;
            // Slow noise gives neighbouring clusters the same colours. Noise of 0 gives 0.5, and
            // 0.5 * 5 = 2.5 picks entry 2; the clamp below holds stronger noise inside the table.
            float zone = (SolidNoise.Soft(new Vector3(place.X * 0.17f, place.Y * 0.17f, 5)) * 0.8f) + 0.5f;
            (int main, int other) = Zones[Math.Clamp((int)(zone * 5), 0, Zones.Length - 1)];
            PlantKind kind = normal.Y > 0.5f ? Any(OnFloors) : Any(OnWalls);
            float size = kind == PlantKind.Cushion ? Between(0.7f, 1) : Between(1, 1.4f);
            if (StandsBeforeDoors(place) && kind is PlantKind.Plates or PlantKind.Pipes or PlantKind.Fan)
            {
                kind = Any(Small);
            }

            Put(kind, main, place, normal, size);
            AddNeighbours(place, size, main, other);
        }
    }

    private void AddNeighbours(Vector3 middle, float size, int main, int other)
    {
        // Two to four, as the upper end is excluded. The size handed in is the one before Put's
        // cap, so neighbours keep 0.52 of the full size away even from a middle that was made
        // small.
        int wanted = chance.Next(2, 5);
        for (int tries = 0; tries < 500 && wanted > 0; tries++)
        {
            (Vector3 place, Vector3 normal) = AnyPoint();
            float distance = Vector3.Distance(place, middle);
            if (distance > 1.6f || distance < 0.52f * size || normal.Y < 0 || !IsFree(place, 0.89f) || IsCrowded(place, 0.6f))
            {
                continue;
            }

            wanted--;
            if (chance.Next(10) < 4)
            {
                Put(PlantKind.Grass, chance.Next(3), place, normal, Between(0.65f, 1.1f));
            }
            else
            {
                Put(Any(Small), chance.Next(3) == 0 ? other : main, place, normal, Between(0.4f, 0.68f));
            }
        }
    }

    private void PlantRims(int count)
    {
        for (int tries = 0; tries < 4000 && count > 0; tries++)
        {
            (Vector3 place, Vector3 normal) = AnyPoint();
            // IsFree refuses the inner 0.87 of a terrace and SandAt fades out just past the rim,
            // which leaves a narrow ring. IsFree does not know the side ledges, so weed may cover
            // their sand entirely.
            if (normal.Y > 0.5f && MathF.Abs(place.X) < 8 && ReefRock.SandAt(place) > 0.2f && IsFree(place, 0.87f) && !IsCrowded(place, 0.5f))
            {
                count--;
                Put(PlantKind.Grass, chance.Next(3), place, normal, Between(0.55f, 1));
            }
        }
    }

    /// <summary>Tall weed to the left and right of everything.</summary>
    private void FrameView()
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // A narrow terrace fills one half of the reef, so it frames only the side on which its
            // floor lies.
            if (!area.IsWide && MathF.Sign(area.Floor.X) != side)
            {
                continue;
            }

            for (int i = 0; i < 2; i++)
            {
                float x = side * Between(5.7f, 6.9f);
                float y = area.Floor.Y + Between(-2.2f, 1.5f);
                (Vector3 Place, Vector3 Normal) foot = Enumerable.Range(0, rock.Positions.Count)
                    .Where(point => rock.Normals[point].Y > 0.1f && MathF.Abs(rock.Positions[point].X - x) < 0.6f && MathF.Abs(rock.Positions[point].Y - y) < 1)
                    .OrderByDescending(point => rock.Positions[point].Z)
                    .Select(point => (rock.Positions[point], rock.Normals[point])).FirstOrDefault();
                // With no fitting point FirstOrDefault returns zeros, and a zero normal tells so.
                // In the uppermost row, weed must root at least one cell below the floor, which is
                // at -0.5.
                if (foot.Normal == Vector3.Zero || area.Row == 0 && foot.Place.Y > -1.5f)
                {
                    continue;
                }

                ShapePen pen = new(chance.Next());
                pen.TallWeed(Tone.Hex("1d5a3c"), Tone.Hex(i == 0 ? "b7c64a" : "5fc08a"), Between(2.8f, 4.4f));
                Plants.Append(pen.Done(), Matrix4x4.CreateTranslation(foot.Place - new Vector3(0, 0.1f, 0)));
            }
        }
    }

    private (Vector3 Place, Vector3 Normal) AnyPoint()
    {
        int point = chance.Next(rock.Positions.Count);
        return (rock.Positions[point], rock.Normals[point]);
    }

    /// <summary>Neither where buildings stand, nor on the wall that they hide, nor where the bridge hangs.</summary>
    private bool IsFree(Vector3 place, float rim)
    {
        // Plants must not grow into what hangs above them.
        if (reef.DistanceTo(place + new Vector3(0, 0.75f, 0.15f)) < 0.2f)
        {
            return false;
        }

        foreach (ReefArea near in ReefPlan.Areas)
        {
            // Neighbouring rows count because the rock of one area reaches into their space: a
            // place 2 below this floor is 3 above the next one, where a building may still stand.
            if (Math.Abs(near.Row - area.Row) > 1)
            {
                continue;
            }

            Vector3 from = place - near.Floor;
            // FromMiddle is 1 at the rim, so a rim of 0.93 leaves plants only the outermost strip
            // of the terrace and what lies beyond.
            if (from.Y is > -0.5f and < 3.6f && near.Ledge.FromMiddle(place) < rim)
            {
                return false;
            }

            if (from.Y is > 0.3f and < 3.2f && place.Z < near.Floor.Z && MathF.Abs(from.X) < near.HalfWidth * 0.75f)
            {
                return false;
            }

            if (!near.IsWide && from.Y is > -0.9f and < 1.8f && MathF.Abs(place.X) < 1.5f && place.Z > near.Floor.Z - 1)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>
    /// Rows lie 5 apart, so the limit of 1 in height lets only the terraces of one row match,
    /// though all areas are asked.
    /// </summary>
    private bool StandsBeforeDoors(Vector3 place) => ReefPlan.Areas.Any(near =>
        MathF.Abs(place.X - near.Floor.X) < near.HalfWidth * 0.85f && MathF.Abs(place.Y - near.Floor.Y) < 1 && place.Z > near.Floor.Z - 0.3f);

    /// <summary>
    /// Sizes act as widths: next to a plant of size 1, one of 0.6 needs (1 + 0.6) * 0.42 = 0.67
    /// cells.
    /// </summary>
    private bool IsCrowded(Vector3 place, float own) => planted.Exists(p => Vector3.Distance(p.Place, place) < (p.Size + own) * 0.42f);

    private void Put(PlantKind kind, int color, Vector3 place, Vector3 normal, float size)
    {
        // The capped size is also the one recorded below, so a large coral cut down here no longer
        // counts as large when clusters are spaced.
        size = StandsBeforeDoors(place) ? MathF.Min(size, 0.42f) : size;
        bool faces = kind == PlantKind.Fan;
        // Plants lean only a little with the rock and slightly towards the viewer. The upward
        // share outweighs the rest, so up is never parallel to z and the cross product below
        // cannot vanish.
        Vector3 up = Vector3.Normalize(faces ? new Vector3(normal.X * 0.3f, 1, 0.25f) : (normal * 0.3f) + new Vector3(0, 1, 0.12f));
        Vector3 right = Vector3.Normalize(Vector3.Cross(up, Vector3.UnitZ));
        Vector3 front = Vector3.Cross(right, up);
        Matrix4x4 upright = new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, front.X, front.Y, front.Z, 0, 0, 0, 0, 1);
        // Scaling and turning happen around the plant's own root, before it is tilted and moved.
        // Fans turn by at most 0.35 to keep their flat side to the viewer, and roots sink 0.08 of
        // the size into the rock.
        Plants.Append(
            nursery.Take(kind, color, chance),
            Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(faces ? Between(-0.35f, 0.35f) : Between(0, MathF.Tau))
                * upright * Matrix4x4.CreateTranslation(place - (normal * 0.08f * size)));
        planted.Add((place, size));
    }

    private PlantKind Any(PlantKind[] kinds) => kinds[chance.Next(kinds.Length)];

    private float Between(float least, float most) => least + ((most - least) * chance.NextSingle());
}

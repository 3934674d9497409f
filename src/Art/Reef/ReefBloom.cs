using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The bright coral that comes to a terrace once it is opened: on its corners, where no door is, and along the crest of the reef.</summary>
public static class ReefBloom
{
    private static readonly PlantKind[] Tall = [PlantKind.Antlers, PlantKind.Pipes, PlantKind.Fan];
    private static readonly PlantKind[] Round = [PlantKind.Anemone, PlantKind.Ruffles, PlantKind.Anemone, PlantKind.Plates];

    /// <summary>Each plant in the world's measure, around its own root. Any thread may ask.</summary>
    public static List<(MeshData Shape, Vector3 Root)> Of(ReefArea area)
    {
        ReefRock rock = new();
        PlantNursery nursery = new();
        Random chance = new(700 + area.Id);
        Vector3 toWorld = new Vector3(1, 1, -1) * ReefPlan.CellSize;
        List<(MeshData, Vector3)> plants = [];
        foreach ((Vector3 above, PlantKind[] kinds, float size) in Audience.IsAbsent ? [] : Beds(area))
        {
            if (Drop(rock, area.Floor + above) is { } root)
            {
                (MeshData lit, MeshData shape) = (new(), new());
                lit.Append(
                    nursery.Take(kinds[(area.Id + plants.Count) % kinds.Length], area.Id + plants.Count, chance),
                    Matrix4x4.CreateRotationY(chance.NextSingle() - 0.5f) * Matrix4x4.CreateScale(size * (0.9f + (0.2f * chance.NextSingle()))));
                LightBaker.BakeAlone(lit, ReefRow.TowardsSun, []);
                shape.Append(lit, Matrix4x4.CreateScale(toWorld));
                plants.Add((MeshOrder.WithoutBacks(shape, VillageReef.ViewDirection, 25), root * toWorld));
            }
        }

        return plants;
    }

    private static IEnumerable<(Vector3 Above, PlantKind[] Kinds, float Size)> Beds(ReefArea area)
    {
        (float width, float depth) = (area.HalfWidth, area.Ledge.HalfDepth);
        foreach (int side in (int[])[-1, 1])
        {
            yield return (new Vector3(side * width * 0.82f, 0.3f, depth * (area.IsWide ? 0.9f : 0.68f)), Round, 0.6f);
            if (area.IsWide || side == MathF.Sign(area.Floor.X))
            {
                yield return (new Vector3(side * (width + 0.15f), 0.3f, depth * 0.4f), Tall, 0.95f);
            }
        }

        if (area.Row == 0)
        {
            foreach (float x in (float[])[-4.3f, -3.1f, -0.9f, 1.7f, 3.4f, 4.5f])
            {
                yield return (new Vector3(x, 2.5f, -0.72f * depth), Tall, 1.1f + (0.09f * MathF.Abs(x)));
            }
        }
    }

    /// <summary>Where something lands that sinks from a place; null when there is nothing near below.</summary>
    private static Vector3? Drop(ReefRock rock, Vector3 from)
    {
        for (float way = 0; way < 3.5f; way += 0.08f)
        {
            Vector3 place = from - (Vector3.UnitY * way);
            if (rock.DistanceTo(place) < -0.03f)
            {
                return place;
            }
        }

        return null;
    }
}

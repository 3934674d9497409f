using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>What moves in the water before the reef: shoals in every row; dust and bubbles around wherever the camera looks.</summary>
internal static class ReefLife
{
    private static readonly string[] Colors = ["ffb62e", "ff6f4a", "7fe3ff", "ffe873", "ff8fc0"];

    /// <summary>Two shoals before each row of terraces, in the world's measure.</summary>
    public static MeshData ShoalsOf(int row)
    {
        Random chance = new(90 + row);
        List<ShoalMember> members = [];
        for (int shoal = 0; shoal < 2; shoal++)
        {
            float side = (shoal * 2) - 1;
            float y = (-row * ReefPlan.RowHeight) + Between(-1.6f, 2.6f);
            Vector3 middle = new(side * Between(0.6f, 4.6f), y, -(-ReefPlan.Lean * y) - Between(4.4f, 5.4f));
            float radius = Between(1.1f, 2.2f);
            float speed = Between(0.22f, 0.36f) * (chance.Next(2) == 0 ? 1 : -1);
            float phase = Between(0, 6);
            int count = chance.Next(7, 13);
            Color32 color = Color32.FromHex(Colors[((row * 2) + shoal) % Colors.Length]);
            for (int i = 0; i < count; i++)
            {
                Vector3 offset = new(Between(-0.25f, 0.25f), Between(-0.5f, 0.5f), Between(-0.55f, 0.55f));
                SwimRound round = new((middle + offset) * ReefPlan.CellSize, radius * ReefPlan.CellSize, phase + (i * 0.11f) + Between(0, 0.15f), speed);
                members.Add(new ShoalMember(round, Between(0.27f, 0.37f) * ReefPlan.CellSize, color));
            }
        }

        return ShoalMesh.Build(FoodShapes.Small(), members);

        float Between(float least, float most) => least + ((most - least) * chance.NextSingle());
    }

    /// <summary>Shapes of other reefs, far away in the open water. They rise from the deep beside the whole village.</summary>
    public static MeshData FarReefs()
    {
        const int stacks = 15;
        const float bottom = -105;
        ShapePen pen = new(9);
        for (int i = 0; i < stacks; i++)
        {
            // Those in the middle are seen on every screen, the outer ones only on wide ones.
            float side = (i - (stacks / 2)) / (stacks / 2f);
            float away = pen.Between(30, 62);
            float x = ((side * 26) + (side * MathF.Abs(side) * 22) + pen.Between(-1.6f, 1.6f)) * (0.7f + (away * 0.008f));
            float top = pen.Between(0.5f, 7.5f) - (4 * MathF.Abs(side));
            float width = pen.Between(1.8f, 3.7f);
            float seed = i * 3;
            using ShapePen.Moved _ = pen.At(x, 0, -away);
            using ShapePen.Finished finish = pen.With(Tone.Hex("5585b4"), gloss: 0);
            pen.Turned([.. Outline(bottom, top, width, seed)], 12, null, (angle, share) =>
                1 + (0.4f * SolidNoise.Soft(new Vector3(MathF.Sin(angle) * 1.3f, share * 9, (MathF.Cos(angle) * 1.3f) + seed))));
        }

        MeshData mesh = new();
        mesh.Append(pen.Done(), Matrix4x4.CreateScale(ReefPlan.CellSize, ReefPlan.CellSize, -ReefPlan.CellSize));
        return mesh;
    }

    /// <summary>Half the width of a stack at each height, from the deep to its crown.</summary>
    private static IEnumerable<Vector2> Outline(float bottom, float top, float width, float seed)
    {
        const int rings = 24;
        for (int i = 0; i < rings; i++)
        {
            // Most rings lie near the crown, where the shape is looked at.
            float below = 1 - (i / (float)rings);
            float height = top - ((top - bottom) * below * below * below);
            float shelf = SolidNoise.Soft(new Vector3(seed, height * 0.32f, 5));
            float crown = MathF.Sqrt(Math.Clamp((top - height) / 1.5f, 0, 1));
            yield return new Vector2(width * crown * (0.65f + (0.1f * MathF.Sqrt(top - height)) + (0.5f * shelf)), height);
        }

        yield return new Vector2(0, top);
    }
}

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

    /// <summary>
    /// Outlines of other reefs, far away in the open water. They are flat, rise from the deep beside the whole village, and lie at
    /// many distances, so that they move against each other.
    /// </summary>
    public static MeshData FarReefs()
    {
        const int stacks = 17;
        ShapePen pen = new(9);
        for (int i = 0; i < stacks; i++)
        {
            // Those in the middle are seen on every screen, the outer ones only on wide ones.
            float side = (i - (stacks / 2)) / (stacks / 2f);
            float away = pen.Between(30, 62);
            float x = ((side * 26) + (side * MathF.Abs(side) * 22) + pen.Between(-1.6f, 1.6f)) * (0.7f + (away * 0.008f));
            float top = pen.Between(-1, 7) - (4 * MathF.Abs(side));
            float width = pen.Between(1.5f, 3.2f);
            float lean = pen.Between(-0.5f, 0.5f);
            using ShapePen.Finished finish = pen.With(Tone.Hex("5585b4"), gloss: 0);
            DrawStack(pen, new Vector3(x, top, -away), width, i * 3);
            DrawStack(pen, new Vector3(x + (width * (lean < 0 ? -1.3f : 1.3f)) + lean, top - pen.Between(1.5f, 5), -away + 0.5f), width * 0.8f, (i * 3) + 60);
        }

        MeshData mesh = new();
        mesh.Append(pen.Done(), Matrix4x4.CreateScale(ReefPlan.CellSize, ReefPlan.CellSize, -ReefPlan.CellSize));
        return mesh;
    }

    private static void DrawStack(ShapePen pen, Vector3 top, float width, float seed)
    {
        const int rows = 44;
        const float deep = 110;
        int first = pen.Mesh.Positions.Count;
        for (int row = 0; row <= rows; row++)
        {
            // Most rows lie near the crown, where the outline is looked at.
            float below = deep * MathF.Pow(1 - (row / (float)rows), 2.6f);
            float crown = MathF.Min(1, MathF.Sqrt(below / (1.2f * width)));
            float half = width * crown * (0.3f + (0.23f * MathF.Sqrt(below)));
            for (int side = -1; side <= 1; side += 2)
            {
                float ledges = SolidNoise.Soft(new Vector3(seed + (side * 10), below * 0.34f, 5));
                float stones = SolidNoise.Soft(new Vector3(seed + (side * 10), below * 1.1f, 8)) * MathF.Exp(-below / 9);
                pen.Point(top + new Vector3(side * half * (1 + (0.6f * ledges) + (0.4f * stones)), -below, 0), Vector3.UnitZ);
            }
        }

        pen.JoinRows(first, 1, rows);
    }
}

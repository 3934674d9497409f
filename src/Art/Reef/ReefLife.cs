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

    /// <summary>Shapes of other reefs, far away in the open water.</summary>
    public static MeshData FarReefs()
    {
        ShapePen pen = new(9);
        for (int i = 0; i < 9; i++)
        {
            float away = pen.Between(34, 58);
            float height = pen.Between(9, 15);
            float x = ((i * 5.2f) - 20 + pen.Between(-1.5f, 1.5f)) * (1 + (away * 0.01f));
            float seed = i * 3;
            using ShapePen.Moved _ = pen.At(x, pen.Between(-9, -6), -away);
            using ShapePen.Moved stretched = pen.Stretched(pen.Between(0.65f, 1.1f), 1, 1);
            using ShapePen.Finished finish = pen.With(Tone.Hex("5585b4"), gloss: 0);
            pen.Turned(
                [new(4.2f, 0), new(3.4f, height * 0.3f), new(2.5f, height * 0.48f), new(2.1f, height * 0.6f), new(2.6f, height * 0.68f), new(2.3f, height * 0.78f), new(1.3f, height * 0.9f), new(1.1f, height * 0.96f), new(0, height)],
                16, null, (angle, share) => 1 + (0.3f * SolidNoise.Soft(new Vector3(MathF.Sin(angle) * 1.2f, share * 4, (MathF.Cos(angle) * 1.2f) + seed))));
        }

        MeshData mesh = new();
        mesh.Append(pen.Done(), Matrix4x4.CreateScale(ReefPlan.CellSize, ReefPlan.CellSize, -ReefPlan.CellSize));
        return mesh;
    }
}

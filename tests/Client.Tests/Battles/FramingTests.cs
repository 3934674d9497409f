/*
 * Measures how fighters lie in the picture by projecting their posed skins through the battle
 * camera. PointsOf supplies the projected corners for both measures: OutlineOf thins them to a
 * silhouette for AssertAllAreSeenWhole, and SurfaceOf fills the triangles between them for
 * ABossHidesNoHunter. Begin comes first, then Duel or Raid, for the measures read the fighters
 * from Battles.Display. Results are gathered over many pictures, so a short lapse does not fail a
 * test.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Tests.Battles;

/// <summary>In nine of ten frames of a fight, nine tenths of each fighter's outline lie between the bands of the interface.</summary>
public sealed class FramingTests : StagedBattle
{
    private const string Smallest = "Falcatus", Middling = "Tiger_Shark", Largest = "Megalodon", LongTailed = "Thresher_Shark";

    [Theory]
    [InlineData(Smallest, 50)]
    [InlineData(Middling, 100)]
    [InlineData(Largest, 140)]
    [InlineData(LongTailed, 100)]
    public void BothSharksOfADuelAreSeenWhole(string own, int level)
    {
        Begin(NoVillage);
        // One game serves three duels in a row, so the framing must also adapt when the next pair
        // differs in size.
        foreach ((string foe, int foeLevel) in new[] { (Smallest, 50), (Middling, 100), (Largest, 140) })
        {
            Duel([Shark(own, level)], [Shark(foe, foeLevel)]);
            AssertAllAreSeenWhole(leastWidth: 0.25f);
        }
    }

    [Theory]
    [InlineData("Collossal_Squid_1", Smallest, Middling, Largest)]
    [InlineData("Collossal_Squid_2", Largest, Smallest, Middling)]
    [InlineData("Collossal_Squid_3", Middling, Largest, Smallest)]
    [InlineData("Collossal_Squid_4", Smallest, Smallest, Smallest)]
    [InlineData("Collossal_Squid_5", Largest, Largest, Largest)]
    public void TheBossAndItsHuntersAreSeenWhole(string boss, string left, string middle, string right)
    {
        Begin(NoVillage);
        Raid([Shark(left), Shark(middle), Shark(right)], boss);
        AssertAllAreSeenWhole(leastWidth: 0.12f);
    }

    /// <summary>Who lunges at a boss swims before its arms, not through them.</summary>
    [Theory]
    [InlineData("Collossal_Squid_1")]
    [InlineData("Collossal_Squid_2")]
    [InlineData("Collossal_Squid_3")]
    [InlineData("Collossal_Squid_4")]
    [InlineData("Collossal_Squid_5")]
    public void ABossHidesNoHunter(string boss)
    {
        const int pictures = 60;
        Begin(NoVillage);
        Raid([Shark(Middling), Shark(Middling), Shark(Middling)], boss);
        SceneObject giant = VisualOf(Battles.Display!.SharkSO_OpponentTeam[0]).SceneObject;
        float[] hidden = new float[3];
        for (int picture = 0; picture < pictures; picture++)
        {
            Run.Game.Frames(3);
            // For each cell of the picture the boss covers, the distance of its nearest point.
            Dictionary<(int, int), float> nearest = SurfaceOf(giant).GroupBy(CellOf)
                .ToDictionary(static cell => cell.Key, static cell => cell.Min(static point => point.Z));
            for (int i = 0; i < hidden.Length; i++)
            {
                // Adds the share of the hunter's cells in which the boss is nearer, divided by the
                // pictures to give a mean. With 6 of 200 cells hidden in every picture the sum is
                // 0.03, above the limit of 0.01.
                hidden[i] += SurfaceOf(VisualOf(Battles.Display.SharkSO_PlayerTeam[i]).SceneObject).GroupBy(CellOf)
                    .Average(cell => nearest.TryGetValue(cell.Key, out float depth) && depth < cell.Min(static point => point.Z) ? 1f : 0) / pictures;
            }
        }

        Assert.True(hidden.Max() < 0.01f, string.Join(", ", hidden.Select(static share => $"{share:0.000}")));
    }

    /// <summary>
    /// Cuts the screen into 60 columns and 100 rows: (0.5, 0.25) falls into (30, 25). Floor keeps
    /// points just off the left or lower edge out of cell 0, where a bare cast would put them.
    /// </summary>
    private static (int Column, int Row) CellOf(Vector3 point) => ((int)MathF.Floor(point.X * 60), (int)MathF.Floor(point.Y * 100));

    /// <summary>Points all over the skin, for models without a viewer have few corners.</summary>
    private IEnumerable<Vector3> SurfaceOf(SceneObject shark)
    {
        const int steps = 5;
        Vector3[] corners = [.. PointsOf(shark)];
        IReadOnlyList<int> triangles = shark.GetScriptInTree<SkinnedMeshRenderer>()!.Mesh!.Data.Indices;
        for (int i = 0; i < triangles.Count; i += 3)
        {
            Vector3 first = corners[triangles[i]], second = corners[triangles[i + 1]] - first, third = corners[triangles[i + 2]] - first;
            for (int place = 0; place < steps * steps; place++)
            {
                // Keeps the 15 of 25 grid places whose two shares add up to at most 1; the others
                // lie outside the triangle.
                if ((place / steps) + (place % steps) < steps)
                {
                    // Second and third are edges from the first corner. Place 7 gives 1 and 2, so
                    // a quarter of one edge and half of the other.
                    yield return first + (second * (place / steps) / (steps - 1)) + (third * (place % steps) / (steps - 1));
                }
            }
        }
    }

    /// <summary>Places in the picture, in shares of the screen, with their distance.</summary>
    private IEnumerable<Vector3> PointsOf(SceneObject shark)
    {
        SkinnedMeshRenderer skin = shark.GetScriptInTree<SkinnedMeshRenderer>()!;
        Matrix4x4 toPicture = skin.Transform.LocalToWorld * BattleCamera.View * BattleCamera.Projection;
        // Dividing by W gives -1 to 1 across the screen, then 0 to 1: -0.5 becomes 0.25. W itself
        // is kept as the distance.
        return skin.BakePose().Positions
            .Select(point => Vector4.Transform(point, toPicture))
            .Select(static point => new Vector3((point.X / point.W / 2) + 0.5f, (point.Y / point.W / 2) + 0.5f, point.W));
    }

    /// <param name="leastWidth">A camera far enough away would pass too: nobody may look shorter than this share of the screen's width.</param>
    private void AssertAllAreSeenWhole(float leastWidth)
    {
        const int pictures = 50;
        List<BattleUIData_SHARK> fighters = [.. Battles.Display!.All];
        int[] whole = new int[fighters.Count];
        float[] widths = new float[fighters.Count];
        for (int picture = 0; picture < pictures; picture++)
        {
            // Steps of 3 and 4 frames in turn, 175 in all, so the samples do not easily keep time
            // with a repeating movement.
            Run.Game.Frames(picture % 2 == 0 ? 3 : 4);
            for (int i = 0; i < fighters.Count; i++)
            {
                List<Vector2> outline = OutlineOf(VisualOf(fighters[i]).SceneObject);
                // A fighter counts as whole when nine tenths of its outline points lie in the free
                // space. Below, that must hold in 45 of 50 pictures.
                whole[i] += outline.Count(BattleFreeSpace.Contains) >= 0.9f * outline.Count ? 1 : 0;
                widths[i] += (outline.Max(static point => point.X) - outline.Min(static point => point.X)) / pictures;
            }
        }

        string told = string.Join(", ", fighters.Select((shark, i) => $"{shark.VisualId}: whole in {whole[i]} of {pictures}, {widths[i]:0.00} wide"));
        Assert.True(whole.Min() >= 0.9f * pictures && widths.Min() >= leastWidth, told);
        AssertNothingWentWrong();
    }

    /// <summary>The highest and the lowest point of the posed skin in each of many narrow columns, in shares of the screen.</summary>
    private List<Vector2> OutlineOf(SceneObject shark)
    {
        // Two points per hundredth of the width, so parts of the model with many corners weigh no
        // more than parts with few. A column with one corner yields it twice.
        return
        [
            .. PointsOf(shark)
                .Select(static point => new Vector2(point.X, point.Y))
                .GroupBy(static point => MathF.Floor(point.X * 100))
                .SelectMany(static column => new[] { column.MinBy(static point => point.Y), column.MaxBy(static point => point.Y) }),
        ];
    }
}

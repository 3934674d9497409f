/*
 * Measures sharks as pages show them, in world units along the direction in which they face, and
 * checks that a shark is replaced only by another that exists. PointsOf supplies the measurements:
 * it waits for the mesh and turns its points into world positions.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Sharks;

public sealed class PageSharkTests : ServedGame
{
    /// <summary>Pages place a shark by its middle and leave room for its length and below their title, whatever fins, saws and arms the species has.</summary>
    [Fact]
    public void EverySharkFillsItsPlaceFromNoseToTailAndStaysBelowATitle()
    {
        const float Length = 900;
        const float Tolerance = Length / 6;
        const float Headroom = Length / 3;
        Begin(NoVillage);
        GameArt art = Run.Engine.Part<GameArt>();
        // Unit direction from tail to nose for a shark turned by these angles; the dot product
        // with a point tells how far ahead of the origin it lies.
        Vector3 ahead = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(8, 122, 0)));
        // Misses are collected and not asserted at once, so one run names each species that is out
        // of place.
        List<string> displaced = [];

        foreach (string species in art.Sharks.Species.Concat(art.Sharks.Bosses).Select(static shark => shark.Name))
        {
            PageShark shark = new SceneObject("Place").AddScript<PageShark>(place => (place.Length, place.VisualId) = (Length, species));
            float[] places = [.. PointsOf(shark).Select(point => Vector3.Dot(point, ahead))];
            (float tail, float nose) = (places.Min(), places.Max());
            // Nose plus tail is twice the offset of the middle. From -420 to 480 the sum is 60 and
            // the length 900, so both are within the tolerance of 150.
            if (MathF.Abs(nose + tail) > Tolerance || MathF.Abs(nose - tail - Length) > Tolerance)
            {
                displaced.Add($"{species}: {tail:0} to {nose:0}");
            }

            // The headroom is set only after the length was measured, and the same species is
            // shown again for it to count.
            shark.Headroom = Headroom;
            shark.Show(species);
            Run.Game.Frames(1);
            float top = PointsOf(shark).Max(static point => point.Y);
            if (top > Headroom * 1.2f)
            {
                displaced.Add($"{species}: {top:0} high");
            }

            shark.SceneObject.Destroy();
        }

        Assert.Empty(displaced);
    }

    [Fact]
    public void ASharkStaysUntilAnotherTakesItsPlace()
    {
        Begin(NoVillage);
        string[] species = [.. Run.Engine.Part<GameArt>().Sharks.Species.Take(2).Select(static shark => shark.Name)];
        PageShark shark = new SceneObject("Place").AddScript<PageShark>(place => place.VisualId = species[0]);
        Run.Game.Frames(1);
        SceneObject first = shark.SceneObject.Children.Single();
        shark.Show("nobody");
        Run.Game.Frames(1);
        Assert.Same(first, shark.SceneObject.Children.Single());

        shark.Show(species[1]);
        Run.Game.Frames(1);
        Assert.NotSame(first, shark.SceneObject.Children.Single());
    }

    /// <summary>
    /// The mesh may still be loading, so frames run until it has points. They are those of the mesh
    /// itself, without the pose of its bones, and are computed as the caller enumerates, so before
    /// the shark is destroyed.
    /// </summary>
    private IEnumerable<Vector3> PointsOf(PageShark shark)
    {
        Run.RunUntil(() => shark.SceneObject.GetScriptInTree<SkinnedMeshRenderer>()?.Mesh?.Data.Positions.Count > 0);
        SkinnedMeshRenderer skin = shark.SceneObject.GetScriptInTree<SkinnedMeshRenderer>()!;
        return skin.Mesh!.Data.Positions.Select(skin.Transform.PointToWorld);
    }
}

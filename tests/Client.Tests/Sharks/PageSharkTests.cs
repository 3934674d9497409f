using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Sharks;

public sealed class PageSharkTests : ServedGame
{
    /// <summary>Pages place a shark by its middle and leave room for its length, whatever fins, saws and arms the species has.</summary>
    [Fact]
    public void EverySharkFillsItsPlaceFromNoseToTail()
    {
        const float Length = 900;
        const float Tolerance = Length / 6;
        Begin(NoVillage);
        GameArt art = Run.Engine.Part<GameArt>();
        Vector3 ahead = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(8, 122, 0)));
        List<string> displaced = [];

        foreach (string species in art.Sharks.Species.Concat(art.Sharks.Bosses).Select(static shark => shark.Name))
        {
            PageShark shark = new SceneObject("Place").AddScript<PageShark>(place => (place.Length, place.VisualId) = (Length, species));
            Run.RunUntil(() => shark.SceneObject.GetScriptInTree<SkinnedMeshRenderer>()?.Mesh?.Data.Positions.Count > 0);
            SkinnedMeshRenderer skin = shark.SceneObject.GetScriptInTree<SkinnedMeshRenderer>()!;
            float[] places = [.. skin.Mesh!.Data.Positions.Select(point => Vector3.Dot(skin.Transform.PointToWorld(point), ahead))];
            (float tail, float nose) = (places.Min(), places.Max());
            if (MathF.Abs(nose + tail) > Tolerance || MathF.Abs(nose - tail - Length) > Tolerance)
            {
                displaced.Add($"{species}: {tail:0} to {nose:0}");
            }

            shark.SceneObject.Destroy();
        }

        Assert.Empty(displaced);
    }
}

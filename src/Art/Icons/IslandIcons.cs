using System.Numerics;
using Vantor;

namespace ZOLT.Art.Icons;

/// <summary>Pictures of the islands of globes: "island-Volcano" for the arena's, "landmark-VolcanoRim" for those of the trials.</summary>
public sealed class IslandIcons : IIconSet
{
    /// <summary>Upright, with the front towards the eye, a little from above.</summary>
    private static readonly Matrix4x4 View = new Matrix4x4(
        1, 0, 0, 0,
        0, 0, -1, 0,
        0, 1, 0, 0,
        0, 0, 0, 1) * Matrix4x4.CreateRotationX(float.DegreesToRadians(-30));

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => Enum.GetValues<IslandSight>().Select(static sight =>
        KeyValuePair.Create($"{(sight < IslandSight.HomeReef ? "island" : "landmark")}-{sight}", LitModelPicture.Recipe(() => Seen(sight))));

    private static MeshData Seen(IslandSight sight)
    {
        MeshData mesh = new();
        mesh.Append(IslandModel.Of(sight).MeshOf(IslandPart.Alone), View);
        return mesh;
    }
}

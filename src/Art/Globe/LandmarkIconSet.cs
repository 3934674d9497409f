using System.Numerics;
using Vantor;
using ZOLT.Art.Icons;

namespace ZOLT.Art;

/// <summary>Pictures of all land marks: "landmark-VolcanoRim".</summary>
internal sealed class LandmarkIconSet : IIconSet
{
    /// <summary>Upright, with the front towards the eye, a little from above.</summary>
    private static readonly Matrix4x4 View = new Matrix4x4(
        1, 0, 0, 0,
        0, 0, -1, 0,
        0, 1, 0, 0,
        0, 0, 0, 1) * Matrix4x4.CreateRotationX(float.DegreesToRadians(-24));

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => LandmarkModel.Names.Select(static name =>
        new KeyValuePair<string, IconRecipe>("landmark-" + name, LitModelPicture.Recipe(() => Seen(LandmarkModel.Of(name)))));

    private static MeshData Seen(LandmarkModel model)
    {
        MeshData mesh = new();
        mesh.Append(model.Mesh, View);
        return mesh;
    }
}

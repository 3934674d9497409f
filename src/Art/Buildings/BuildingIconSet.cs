using System.Numerics;
using Vantor;
using ZOLT.Art.Icons;

namespace ZOLT.Art;

/// <summary>Pictures of all buildings for cards and signs: "building-Library_Lv01".</summary>
/// <remarks>They are taken of the models when they are first shown, on worker threads.</remarks>
internal sealed class BuildingIconSet : IIconSet
{
    private static readonly Matrix4x4 View =
        Matrix4x4.CreateRotationY(MathF.PI + float.DegreesToRadians(-9)) * Matrix4x4.CreateRotationX(float.DegreesToRadians(-9));

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => BuildingCatalog.Every.Select(static look =>
        new KeyValuePair<string, IconRecipe>("building-" + look.VisualId, LitModelPicture.Recipe(() => Seen(BuildingModel.Of(look)))));

    private static MeshData Seen(BuildingModel model)
    {
        MeshData mesh = new();
        mesh.Append(model.Body, View);
        foreach (BuildingModel.Part part in model.Parts)
        {
            mesh.Append(part.Mesh, Matrix4x4.CreateTranslation(part.Place) * View);
        }

        return mesh;
    }
}

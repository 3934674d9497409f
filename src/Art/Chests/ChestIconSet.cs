using System.Numerics;
using Vantor;
using ZOLT.Art.Icons;

namespace ZOLT.Art;

/// <summary>Pictures of all chests: "item-MapEventChest".</summary>
internal sealed class ChestIconSet : IIconSet
{
    private static readonly Matrix4x4 View =
        Matrix4x4.CreateRotationY(float.DegreesToRadians(-18)) * Matrix4x4.CreateRotationX(float.DegreesToRadians(-16));

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => ChestCatalog.Designs.Keys.Select(static name =>
        new KeyValuePair<string, IconRecipe>("item-" + name, LitModelPicture.Recipe(() => Seen(ChestWorkshop.ModelOf(name)))));

    private static MeshData Seen(ChestModel model)
    {
        MeshData mesh = new();
        mesh.Append(model.Box, View);
        mesh.Append(model.Lid, Matrix4x4.CreateTranslation(model.Hinge) * View);
        return mesh;
    }
}

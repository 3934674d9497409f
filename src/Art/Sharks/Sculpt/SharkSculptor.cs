/*
 * Passes one clay through each builder, shell first since the mouth parts take the built shell
 * too; arms stand in for a mouth.
 */
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Builds the mesh of a species from its recipe.</summary>
internal static class SharkSculptor
{
    public static SharkClay Build(SharkRecipe recipe, SharkDetail detail)
    {
        SharkClay clay = new(recipe, detail);
        BodyShell shell = new(clay);
        shell.Build();
        if (recipe.Arms is not null)
        {
            new SquidArms(clay).Build();
        }
        else if (detail != SharkDetail.Crowd)
        {
            new MouthParts(clay, shell).Build();
        }

        new EyeParts(clay).Build();
        new Fins(clay).Build();
        foreach (SharkExtra extra in recipe.Extras)
        {
            extra.Build(clay);
        }

        // Comes last, since triangles added after it would keep whatever way round their corners
        // ran.
        MeshOrder.TurnFrontsToNormals(clay.Mesh);
        return clay;
    }
}

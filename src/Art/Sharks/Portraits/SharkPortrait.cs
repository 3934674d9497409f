using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>The picture of one species in one look, at any size.</summary>
internal sealed class SharkPortrait(SharkRecipe recipe)
{
    private readonly SharkClay clay = SharkSculptor.Build(recipe, SharkDetail.Portrait);

    /// <summary>The whole animal, nose to the right, with room for its outline.</summary>
    public Picture Whole(int width, int height, float margin) => Take(width, height, margin, Framing.Around);

    /// <summary>The whole animal, proudly raised.</summary>
    public Picture Standing(int width, int height, float margin) => Take(
        width, height, margin, Framing.Around,
        recipe.Portrait with { Turn = MathF.Max(recipe.Portrait.Turn, 50), Rise = recipe.Portrait.Rise + 26, Bend = 10 });

    /// <summary>From the side, where its outline tells most.</summary>
    public Picture FromSide(int width, int height, float margin) => Take(
        width, height, margin, Framing.Around, recipe.Portrait with { Turn = 10, Rise = 2, Bend = 6, Above = MathF.Max(0, recipe.Portrait.Above - 12) });

    /// <summary>Head and shoulders.</summary>
    public Picture Face(int size)
    {
        return Take(size, size, 0, AroundFace);

        Framing AroundFace(Vector3[] places)
        {
            List<Vector3> resting = clay.Mesh.Positions;
            float neck = BodySurface.Origin - (recipe.Gills.Count > 0 ? recipe.Gills.First + 0.01f : 0.24f);
            Framing head = Framing.Around([.. places.Where((_, i) => resting[i].Z > neck && resting[i].Z < BodySurface.Origin)]);
            float size = MathF.Max(head.Width, head.Height) * 1.04f;
            return head with { Width = size, Height = size };
        }
    }

    private Picture Take(int width, int height, float margin, Func<Vector3[], Framing> framing, PortraitForm? pose = null)
    {
        PortraitForm form = pose ?? recipe.Portrait;
        SharkStance stance = new() { Beat = 1.2f, Swing = form.Swing, Bend = -form.Bend, Arch = form.Rise, Fins = 6 };
        Quaternion view = Angles.ToRotation(0, 90 + form.Turn, 0) * Quaternion.Identity;
        view = Quaternion.Concatenate(Angles.ToRotation(-form.Rise, 0, 0), view);
        view = Quaternion.Concatenate(view, Angles.ToRotation(-form.Above, 0, 0));

        // As fine as the picture can show it.
        Picture skin = new SkinPainter(recipe, clay.Surface).Paint(Math.Clamp(width * (margin > 0 ? 5 : 10) / 4, 160, SharkDetail.Portrait.SkinSize));
        return PortraitStudio.Take(clay, skin, stance, view, width, height, margin, form.Distance, framing);
    }
}

/*
 * Grows a feeler on each side of the snout, as bones and as skin. Bones places three bones a side
 * and Build draws a rod along the same curve; both go through Root and Place, which keeps the skin
 * on its joints. SoftChains names the first bone of each side by the path Bones gives it.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Soft feelers that hang from the snout.</summary>
public sealed class Barbels : SharkExtra
{
    private const string Right = SharkRig.Snout + "/Barbel_R";
    private const string Left = SharkRig.Snout + "/Barbel_L";

    /// <summary>How far down a barbel its second joint sits.</summary>
    private const float Middle = 0.45f;

    /// <summary>Where they grow; below 0 on a saw.</summary>
    public float At { get; set; } = 0.025f;

    public float Length { get; set; } = 0.06f;

    public override IReadOnlyList<string> SoftChains { get; } = [Right, Left];

    internal override IEnumerable<SharkBone> Bones(SharkRecipe recipe, BodySurface surface)
    {
        Vector3 root = Root(surface);
        return
        [
            .. Chain(1, Right, SharkJoint.RightBarbel, SharkJoint.RightBarbelTip),
            .. Chain(-1, Left, SharkJoint.LeftBarbel, SharkJoint.LeftBarbelTip),
        ];

        // The last bone has no joint of its own; it only marks the tip, at way 1.
        SharkBone[] Chain(int side, string path, SharkJoint near, SharkJoint far) =>
        [
            new(near, path, Place(recipe, root, side, 0)),
            new(far, path + "/Tip", Place(recipe, root, side, Middle)),
            new(null, path + "/Tip/End", Place(recipe, root, side, 1)),
        ];
    }

    internal override void Build(SharkClay clay)
    {
        // Without teeth in the detail no rod is drawn, but Bones does not ask for the detail, so
        // the skeleton stays the same.
        if (clay.Detail.Tooth == 0)
        {
            return;
        }

        Vector3 root = Root(clay.Surface);
        Span<Vector3> places = stackalloc Vector3[clay.Detail.IsFine ? 8 : 4];
        foreach (int side in SharkClay.Sides)
        {
            for (int i = 0; i < places.Length; i++)
            {
                // Way reaches exactly 1 at the last place. There the tip lies 0.12 outwards, 1
                // down and 0.2 back, times the grown length.
                places[i] = Place(clay.Recipe, root, side, i / (places.Length - 1f));
            }

            (SharkJoint near, SharkJoint far) = side > 0
                ? (SharkJoint.RightBarbel, SharkJoint.RightBarbelTip)
                : (SharkJoint.LeftBarbel, SharkJoint.LeftBarbelTip);
            // The radius thins from 0.0045 to about 0.0011 at the tip.
            clay.Rod(places, static way => 0.0045f * (1 - (way * 0.75f)), 5, SkinLayout.Body(0.06f, 1.1f), Joints, Finish.Skin);

            // The root stays in the skin.
            JointWeights Joints(float way) => SharkRig.With(
                SharkRig.With(JointWeights.Single((int)SharkJoint.Snout), near, Blend.Step(0, 0.3f, way)), far, Blend.Step(0.25f, 0.7f, way));
        }
    }

    /// <summary>
    /// Only x and y shrink by 3%, which sinks the root into the skin; the added share of z restores
    /// its place along the body. Below 0 the root stands ahead of the nose: -0.1 gives z 0.52,
    /// where the nose is at 0.42.
    /// </summary>
    private Vector3 Root(BodySurface surface) => At >= 0
        ? surface.At(At, 2.25f) * 0.97f + new Vector3(0, 0, surface.At(At, 2.25f).Z * 0.03f)
        : new Vector3(0.02f, surface.Middle(0.02f) - 0.002f, BodySurface.Origin - At);

    /// <param name="way">From 0 at the skin to 1 at the tip.</param>
    private Vector3 Place(SharkRecipe recipe, Vector3 root, int side, float way) =>
        (root * new Vector3(side, 1, 1))
            + (new Vector3(side * 0.4f * way * (1.3f - way), -way, (0.3f * way) - (0.5f * way * way)) * (Length * recipe.Growth));
}

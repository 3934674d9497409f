/*
 * Adds a squid's arms, catchers and beak to the clay's mesh. Build lays out the arms around the
 * mouth and hands each to AddArm, which describes it by three functions of the way from root (0)
 * to tip (1): place, radius and joint weights. The rod and AddSuckers both read these same
 * functions, so suckers and hooks stay on the arm however it bends.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>The crown of a squid: eight arms with suckers, two long catchers with hooks, a beak in their midst.</summary>
internal sealed class SquidArms(SharkClay clay)
{
    /// <summary>
    /// The recipe must have arms: the next field reads from them at once, so building this for a
    /// recipe without arms throws.
    /// </summary>
    private readonly ArmForm arms = clay.Recipe.Arms!;
    private readonly Finish sucker = new(0.9f, 1, Color32.FromHex(clay.Recipe.Arms!.Suckers), clay.Recipe.Arms!.Glows ? 0.9f : 0);

    public void Build()
    {
        for (int arm = 0; arm < SquidRig.ArmCount; arm++)
        {
            // No two arms hang alike.
            float chance = SteadyChance.At(arm, 4, clay.Recipe.Skin.Seed);
            // One chance drives both length and curl, so longer arms also curl more; a chance of
            // 0.5 gives the plain length and a curl of 1.
            AddArm(
                SquidRig.ArmOutward(arm), arms.Length * (0.85f + (0.3f * chance)), arms.Thickness, 0.75f + (0.5f * chance),
                SquidRig.ArmRoot(arm), SquidRig.ArmTip(arm), isCatcher: false);
        }

        for (int side = 0; side < 2; side++)
        {
            AddArm(
                SquidRig.CatcherOutward(side), arms.Catchers, arms.Thickness * 0.62f, 0.45f,
                SquidRig.CatcherRoot(side), SquidRig.CatcherTip(side), isCatcher: true);
        }

        AddBeak();
    }

    private void AddArm(Vector3 outward, float length, float thickness, float curl, SharkJoint root, SharkJoint tip, bool isCatcher)
    {
        int steps = clay.Detail.IsFine ? 18 : clay.Detail.Tooth > 0 ? 6 : 3;
        Span<Vector3> places = stackalloc Vector3[steps + 1];
        for (int i = 0; i <= steps; i++)
        {
            places[i] = At(i / (float)steps);
        }

        // The whole arm takes its colour from one spot of the body's skin, as each ring gets the
        // same paint coordinates.
        clay.Rod(
            places, Radius, clay.Detail.IsFine ? 9 : 5, SkinLayout.Body(0.3f, 0.9f), Joints, Finish.Skin);
        AddSuckers(outward, thickness, isCatcher, At, Radius, Joints);

        Vector3 At(float way)
        {
            // The sine spreads the arm outward, and the cubed term pulls the end back in. At the
            // tip, a curl of 0.45 leaves a flare of about 0.31, a curl of 1 about 0.12.
            float flare = (0.62f * MathF.Sin(way * 2.3f)) - (curl * 0.34f * way * way * way);
            Vector3 aside = new(-outward.Y, outward.X, 0);
            // The sway is multiplied by the way, so it is nothing at the root and the arms start
            // in an even ring.
            return ((outward * (0.05f + (length * flare * 0.62f))) + (aside * (length * 0.1f * MathF.Sin((way * 4.5f) + (outward.X * 3)) * way)))
                with
            { Z = BodySurface.Origin - 0.05f + (length * way * (1 - (0.3f * curl * way))) };
        }

        float Radius(float way)
        {
            float club = isCatcher ? thickness * 0.8f * Shaping.Bump(0.88f, 0.08f, way) : 0;
            // The last ring shrinks to a fifth because a rod has no cap; an arm's tip ends at 0.02
            // of its thickness.
            return (thickness * (1 - (way * (isCatcher ? 0.45f : 0.9f))) * (way > 0.99f ? 0.2f : 1)) + club;
        }

        // Weights pass from the head to the root joint and then to the tip joint, so the arm bends
        // smoothly in two places.
        JointWeights Joints(float way) => SharkRig.With(
            SharkRig.With(JointWeights.Single((int)SharkJoint.Head), root, Blend.Step(-0.02f, 0.12f, way)), tip, Blend.Step(0.25f, 0.65f, way));
    }

    private void AddSuckers(
        Vector3 outward, float thickness, bool isCatcher, Func<float, Vector3> at, Func<float, float> radius, Func<float, JointWeights> joints)
    {
        int count = clay.Detail.IsFine ? 13 : clay.Detail.Tooth > 0 ? 2 : 0;
        for (int i = 0; i < count; i++)
        {
            // Hooks sit on the catcher's club, from 0.76 on, while an arm has suckers along nearly
            // all of it. Both ranges leave room for the steps to either side below.
            float way = isCatcher ? 0.76f + (0.2f * i / count) : 0.1f + (0.84f * i / count);
            Vector3 along = Shaping.Unit(at(way + 0.01f) - at(way - 0.01f));
            // Takes the part along the arm out of the inward direction, so suckers stand square on
            // the arm even where it curls.
            Vector3 inward = Shaping.Unit(-outward - (along * Vector3.Dot(-outward, along)));
            Vector3 across = Vector3.Cross(along, inward);
            foreach (int side in SharkClay.Sides)
            {
                Vector3 facing = Shaping.Unit(inward + (across * (0.55f * side)));
                // The pair is staggered along the arm by 0.012 each way, and sunk to 0.94 of the
                // radius so no gap shows.
                Vector3 middle = at(way + (side * 0.012f)) + (facing * (radius(way) * 0.94f));
                float size = (isCatcher ? thickness * 0.4f : radius(way) * 0.42f) + 0.0015f;
                if (isCatcher)
                {
                    clay.Thorn(middle, facing + (along * 0.5f), size * 2.6f, size * 0.7f, SkinLayout.Tooth(0.9f), joints(way), Finish.Wet, 4);
                }
                else
                {
                    // The third place lies behind the second, so the rod turns back into itself
                    // and leaves a dip in the sucker's middle.
                    clay.Rod(
                        [middle - (facing * size * 0.3f), middle + (facing * size * 0.35f), middle + (facing * size * 0.1f)],
                        part => size * (part > 0.9f ? 0.35f : 1 - (0.2f * part)), clay.Detail.IsFine ? 6 : 4, SkinLayout.White, _ => joints(way), sucker);
                }
            }
        }
    }

    private void AddBeak()
    {
        JointWeights joints = JointWeights.Single((int)SharkJoint.Snout);
        Finish horn = new(1, 1, Color32.FromHex("3a1a22"));
        Vector3 middle = new(0, 0, BodySurface.Origin - 0.02f);
        // The halves start apart and lean towards each other; the upper is longer and reaches over
        // the lower.
        clay.Thorn(middle + new Vector3(0, 0.014f, 0), new Vector3(0, -0.3f, 1), 0.085f, 0.034f, SkinLayout.White, joints, horn, 8);
        clay.Thorn(middle - new Vector3(0, 0.014f, 0), new Vector3(0, 0.35f, 1), 0.065f, 0.03f, SkinLayout.White, joints, horn, 8);
    }
}

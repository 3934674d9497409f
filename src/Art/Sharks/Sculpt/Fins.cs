/*
 * Turns the fins and tail of a recipe into FinBlade calls. Build goes through the upright fins,
 * then the paired ones for both sides, then either flat flukes or an upper and a lower lobe. The
 * methods differ in the frame they hand over: a root curve sunk in the body, an outward and a face
 * direction square to each other, and a function that gives joint weights. FinBlade does the
 * meshing, so a change of shape here means a change of form or frame.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>All fins of a body, and its tail.</summary>
internal sealed class Fins(SharkClay clay)
{
    /// <summary>
    /// Both are read by the root and weight functions below, which FinBlade calls while it builds.
    /// </summary>
    private readonly SharkRecipe recipe = clay.Recipe;
    private readonly BodySurface surface = clay.Surface;

    public void Build()
    {
        // A ribbon along the back has to wind with it.
        AddUpright(recipe.Dorsal, SkinField.Dorsal, 1, recipe.Dorsal.Base > 0.3f ? null : SharkJoint.DorsalFin);
        // Without a joint of its own a fin follows the trunk alone. The anal fin is the same blade
        // turned down, and shares the second dorsal's field of the skin.
        AddUpright(recipe.SecondDorsal, SkinField.SecondDorsal, 1, null);
        AddUpright(recipe.Anal, SkinField.SecondDorsal, -1, null);
        foreach (int side in SharkClay.Sides)
        {
            AddPaired(recipe.Pectoral, SkinField.Pectoral, side, hasJoints: true);
            AddPaired(recipe.Pelvic, SkinField.Pelvic, side, hasJoints: false);
        }

        if (recipe.Tail.Flat)
        {
            AddFlukes();
        }
        else
        {
            AddTailLobe(recipe.Tail.Up, recipe.Tail.Angle, 1);
            AddTailLobe(recipe.Tail.Down, recipe.Tail.DownAngle, -1);
        }
    }

    private void AddUpright(FinForm form, SkinField field, int up, SharkJoint? joint)
    {
        // A height of 0 means that the body lacks this fin. The crowd detail also drops upright
        // fins lower than 0.09.
        if (form.Height <= 0 || (clay.Detail == SharkDetail.Crowd && form.Height < 0.09f))
        {
            return;
        }

        new FinBlade(clay)
        {
            Form = form,
            Field = field,
            Root = chord =>
            {
                float station = form.At + (chord * form.Base);
                // The root sits 0.006 inside the skin, above or below, so that no gap shows
                // between fin and body.
                return new Vector3(0, up > 0 ? surface.Top(station) - 0.006f : surface.Belly(station) + 0.006f, BodySurface.Origin - station);
            },
            Outward = new Vector3(0, up, 0),
            Face = Vector3.UnitX,
            Joints = (station, way) => joint is { } own
                ? SharkRig.With(clay.Rig.OnTrunk(station), own, Blend.Step(0, 0.35f, way))
                : clay.Rig.OnTrunk(MathF.Min(station, form.At + form.Base)),
        }.Build();
    }

    private void AddPaired(FinForm form, SkinField field, int side, bool hasJoints)
    {
        // In a crowd the paired fins without joints are left out too, whatever their size.
        if (form.Height <= 0 || (clay.Detail == SharkDetail.Crowd && !hasJoints))
        {
            return;
        }

        (float down, float across) = MathF.SinCos(float.DegreesToRadians(form.Hang));
        // A Hang of 0 points straight out and 90 straight down. At 30 the right fin's Outward is
        // (0.87, -0.5, 0) and its Face (0.5, 0.87, 0), square to it.
        Vector3 outward = new(across * side, -down, 0);
        float around = float.DegreesToRadians(form.Around);
        (SharkJoint near, SharkJoint far) = side > 0 ? (SharkJoint.RightFin, SharkJoint.RightFinTip) : (SharkJoint.LeftFin, SharkJoint.LeftFinTip);
        // A squid's fin tip joints are used elsewhere, the right one for an arm and the left one
        // for the end of the body. The whole fin then stays on its near joint.
        far = recipe.Arms is null ? far : near;
        new FinBlade(clay)
        {
            Form = form,
            Field = field,
            Root = chord =>
            {
                float station = form.At + (chord * form.Base);
                // Sunk along the fin's own direction and deeper for a longer fin: a height of 0.2
                // gives 0.044. FinBlade flares the root, and this hides its start in the body.
                return (surface.At(station, around) * new Vector3(side, 1, 1)) - (outward * ((0.16f * form.Height) + 0.012f));
            },
            Outward = outward,
            Face = new Vector3(down * side, across, 0),
            Joints = (station, way) => hasJoints
                ? SharkRig.With(
                    SharkRig.With(clay.Rig.OnTrunk(MathF.Min(station, form.At + form.Base)), near, Blend.Step(0.08f, 0.35f, way)),
                    far, Blend.Step(0.4f, 0.85f, way))
                : clay.Rig.OnTrunk(MathF.Min(station, form.At + form.Base)),
            IsPaired = true,
        }.Build();
    }

    private void AddTailLobe(float length, float degrees, int up)
    {
        if (length <= 0)
        {
            return;
        }

        float angle = float.DegreesToRadians(degrees);
        float middle = surface.TailHeight;
        // Half the body's height just ahead of the tail, signed. A quarter of it lifts the front
        // of the root, which then slopes to the middle at the rear.
        float rise = (up > 0 ? surface.Top(0.93f) : surface.Belly(0.93f)) - middle;
        // Length is measured along the slanted lobe. Sweep times Height gives length * cos(angle),
        // so a length of 0.3 at 60 degrees rises 0.26 and runs back 0.15. The angle must not be 0,
        // where the tangent vanishes.
        FinForm form = new()
        {
            At = 0.955f,
            Base = recipe.Tail.Chord * (up > 0 ? 1.15f : 1),
            Height = length * MathF.Sin(angle),
            Sweep = 1 / MathF.Tan(angle),
            Hollow = 0.3f,
            Tip = 0.1f,
            Thickness = 0.022f,
            RearTip = 0,
            Round = 0.9f,
        };
        // Stations are not held to the root here, unlike on the other fins, so the swept tip
        // follows the trunk's rearmost joints.
        new FinBlade(clay)
        {
            Form = form,
            Field = up > 0 ? SkinField.TailUpper : SkinField.TailLower,
            Root = chord => new Vector3(0, middle + float.Lerp(rise * 0.25f, 0, chord), BodySurface.Origin - form.At - (chord * form.Base)),
            Outward = new Vector3(0, up, 0),
            Face = Vector3.UnitX,
            Joints = (station, _) => clay.Rig.OnTrunk(station),
            Bow = up > 0 ? 1.12f : 1.2f,
            RootShade = 1,
        }.Build();
    }

    private void AddFlukes()
    {
        float middle = surface.TailHeight;
        // Here Tail.Up is the span of one fluke straight out to the side, not a slanted length,
        // and Angle only sets the sweep. Tail.Down and DownAngle go unread.
        FinForm form = new()
        {
            At = 0.95f,
            Base = recipe.Tail.Chord * 1.3f,
            Height = recipe.Tail.Up,
            Sweep = 1 / MathF.Tan(float.DegreesToRadians(recipe.Tail.Angle)),
            Hollow = 0.2f,
            Tip = 0.12f,
            Thickness = 0.02f,
            RearTip = 0,
            Round = 0.85f,
        };
        foreach (int side in SharkClay.Sides)
        {
            new FinBlade(clay)
            {
                // One form serves both sides; Outward alone mirrors it, and the two flukes take
                // the fields of the upper and lower lobe.
                Form = form,
                Field = side > 0 ? SkinField.TailUpper : SkinField.TailLower,
                Root = chord => new Vector3(0, middle, BodySurface.Origin - form.At - (chord * form.Base)),
                Outward = new Vector3(side, 0, 0),
                Face = Vector3.UnitY,
                Joints = (station, _) => clay.Rig.OnTrunk(station),
                Bow = 1.15f,
                RootShade = 1,
            }.Build();
        }
    }
}

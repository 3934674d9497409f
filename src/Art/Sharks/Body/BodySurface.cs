using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>
/// The skin of a body as a surface: a station from 0 at the nose to 1 at the tail root, and an angle from 0 on the back to
/// π at the belly. Only the right half is told; the left one mirrors it.
/// </summary>
/// <remarks>Places are shares of the body's length, x to the right, y up, z towards the nose, 0 at <see cref="Origin"/>.</remarks>
internal sealed class BodySurface
{
    /// <summary>The station that stands in the model's middle.</summary>
    public const float Origin = 0.42f;

    /// <summary>Behind the tail root the body runs out between the lobes of the tail.</summary>
    public const float End = 1.07f;

    private readonly SharkRecipe recipe;
    private readonly Profile top;
    private readonly Profile belly;
    private readonly Profile halfWidth;

    public BodySurface(SharkRecipe recipe)
    {
        this.recipe = recipe;
        BodyForm body = recipe.Body;
        top = new Profile(body.Top.Select((height, i) => (height * Deep(i)) + (body.Hump * Shaping.Bump(0.3f, 0.13f, BodyForm.Stations[i]))));
        belly = new Profile(body.Belly.Select((height, i) => height * Deep(i)));
        halfWidth = new Profile(body.HalfWidth.Select((width, i) => width * Shared(i, body.Wide, body.HeadWide, body.RearWide)));

        float Deep(int i) => Shared(i, body.Deep, body.HeadDeep, body.RearDeep);
    }

    public float Top(float station) => float.Lerp(TailHeight, top.At(station), EndTaper(station));

    public float Belly(float station) => float.Lerp(TailHeight, belly.At(station), EndTaper(station));

    public float HalfWidth(float station) => halfWidth.At(station) * EndTaper(station);

    public float Middle(float station) => float.Lerp(Top(station), Belly(station), 0.55f);

    /// <summary>Height of the tail root's middle.</summary>
    public float TailHeight => (top.At(1) + belly.At(1)) * 0.5f;

    /// <summary>Half the way around the body.</summary>
    public float Girth(float station) => (Top(station) - Belly(station) + (2 * HalfWidth(station))) * 0.5f;

    /// <summary>The angle at which the lips lie; π, the belly's middle line, where there is no mouth.</summary>
    public float LipAngle(float station)
    {
        MouthForm mouth = recipe.Mouth;
        if (station <= mouth.From)
        {
            return MathF.PI;
        }

        float way = Math.Clamp((station - mouth.From) / (mouth.To - mouth.From), 0, 1);
        float corner = float.DegreesToRadians(mouth.Corner);
        return MathF.PI - ((MathF.PI - corner) * MathF.Pow(way, mouth.Curve)) - (float.DegreesToRadians(mouth.Smile) * MathF.Pow(way, 6));
    }

    public Vector3 At(float station, float angle)
    {
        float upper = Top(station);
        float lower = Belly(station);
        float half = HalfWidth(station);
        float middle = float.Lerp(upper, lower, 0.55f);
        (float sin, float cos) = MathF.SinCos(angle);
        float reach = cos >= 0 ? upper - middle : middle - lower;
        float x;
        float y;
        float wing = WingAt(station);
        if (wing > half)
        {
            x = wing * sin;
            float share = x / MathF.Max(half, 1e-5f);
            float overBody = reach * MathF.Sqrt(MathF.Max(0, 1 - (share * share)));
            float thin = recipe.Body.WingThickness * WingFullness(station) * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(MathF.Abs(sin), 4)));
            y = middle + (MathF.Sign(cos) * Shaping.SoftMax(overBody, thin, 0.02f) * Math.Clamp(MathF.Abs(cos) * 6, 0, 1))
                + (0.08f * x * x / recipe.Body.Wing);
        }
        else
        {
            x = half * MathF.Pow(MathF.Abs(sin), recipe.Body.Roundness);
            y = middle + (MathF.Sign(cos) * reach * MathF.Pow(MathF.Abs(cos), recipe.Body.Roundness));
        }

        float swell = Swell(station, angle);
        float back = wing > half ? recipe.Body.WingSweep * MathF.Pow(sin, 2) * Blend.Step(half, recipe.Body.Wing, x) : 0;
        return new Vector3(x * swell, middle + ((y - middle) * swell), Origin - station - back);
    }

    public Vector3 NormalAt(float station, float angle)
    {
        const float Along = 0.002f;
        const float Around = 0.01f;

        // At the very tip the surface has no sides.
        station = MathF.Max(station, 0.0012f);
        Vector3 along = At(station + Along, angle) - At(MathF.Max(0.0004f, station - Along), angle);
        Vector3 around = At(station, MathF.Min(MathF.PI - 0.001f, angle + Around)) - At(station, MathF.Max(0.001f, angle - Around));
        Vector3 normal = Vector3.Cross(along, around);
        if (normal.LengthSquared() < 1e-16f)
        {
            return station < 0.01f ? Vector3.UnitZ : new Vector3(0, angle < MathF.PI / 2 ? 1 : -1, 0);
        }

        normal = Vector3.Normalize(normal);
        Vector3 outward = At(station, angle) - new Vector3(0, Middle(station), Origin - station);
        if (Vector3.Dot(normal, outward) < 0)
        {
            normal = -normal;
        }

        // Both halves meet without a crease.
        if (angle is < 0.02f or > MathF.PI - 0.02f)
        {
            normal.X = 0;
        }

        return Shaping.Unit(normal);
    }

    /// <summary>Where the jaw turns.</summary>
    public Vector3 Hinge
    {
        get
        {
            Vector3 corner = At(recipe.Mouth.To, LipAngle(recipe.Mouth.To));
            return corner with { X = 0 };
        }
    }

    private static float Shared(int station, float whole, float head, float rear)
    {
        float place = BodyForm.Stations[station];
        return whole * float.Lerp(head, 1, Blend.Step(0.16f, 0.36f, place)) * float.Lerp(1, rear, Blend.Step(0.45f, 0.8f, place));
    }

    private static float EndTaper(float station)
    {
        float way = Math.Clamp((station - 0.93f) / (End - 0.93f), 0, 1);
        return MathF.Sqrt(1 - (way * way));
    }

    private float WingAt(float station)
    {
        BodyForm body = recipe.Body;
        if (body.Wing <= 0 || station >= body.WingEnd + 0.03f)
        {
            return 0;
        }

        float way = station / body.WingEnd;
        float shape = way < 1
            ? MathF.Pow(1 - MathF.Pow(1 - way, 3), 0.4f) * (1 - (0.12f * way))
            : 0.88f * MathF.Pow(Math.Clamp(1 - ((station - body.WingEnd) / 0.03f), 0, 1), 0.6f);
        return body.Wing * shape;
    }

    private float WingFullness(float station)
    {
        float way = station / recipe.Body.WingEnd;
        return MathF.Sqrt(Math.Clamp(way < 1 ? (4 * way * (1.25f - way)) + 0.05f : 0.3f, 0, 1));
    }

    /// <summary>Lips, gill covers and armour stand out from the smooth body.</summary>
    private float Swell(float station, float angle)
    {
        MouthForm mouth = recipe.Mouth;
        float swell = 1;
        if (station > mouth.From * 0.8f && station < mouth.To + 0.03f)
        {
            float present = Blend.Step(mouth.From * 0.8f, mouth.From + 0.01f, station) * Blend.Step(mouth.To + 0.03f, mouth.To, station);
            swell += mouth.Lip * Shaping.Bump(LipAngle(station), 0.11f, angle) * present;
        }

        GillForm gills = recipe.Gills;
        float gill = gills.Count == 0 ? -1 : (station - gills.First) / gills.Step;
        if (gill > 0 && gill < gills.Count)
        {
            float part = gill % 1;
            float beside = (angle - 1.58f) / (gills.Height * 1.55f);
            swell += 0.14f * MathF.Exp(-beside * beside * beside * beside) * part * (1 - part) * (1 - part);
        }

        return recipe.Body.Armour > 0
            ? swell * (1 + (recipe.Body.Armour * Blend.Step(recipe.Body.ArmourEnd + 0.006f, recipe.Body.ArmourEnd - 0.01f, station)))
            : swell;
    }
}

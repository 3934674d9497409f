using System.Numerics;
using Vantor;

namespace ZOLT.Art.Sharks;

/// <summary>Makes a species' other looks out of its adult one.</summary>
internal static class SharkVariants
{
    /// <summary>How wide and deep a baby's head may grow, as shares of its length.</summary>
    private const float BabyWidth = 0.4f;

    private const float BabyDepth = 0.5f;

    public static SharkRecipe Of(SharkRecipe species, bool isBaby, string skin) =>
        isBaby ? Baby(species) : skin == SharkVisual.Master ? Gilded(species) : species;

    /// <summary>A large round head with large eyes, a short body, small soft fins and paler colours.</summary>
    public static SharkRecipe Baby(SharkRecipe adult)
    {
        SharkRecipe baby = adult.Copy();
        baby.Length = adult.Length * 0.45f;
        baby.Growth = 0.62f;

        // Slim species get baby fat. Stout ones would become balloons, so they get only as much as leaves them a shark's outline.
        BodyForm body = adult.Body;
        float wider = Plumpness(BabyWidth, 2 * body.HalfWidth.Max() * body.Wide * body.HeadWide);
        float deeper = Plumpness(BabyDepth, (body.Top.Max() - body.Belly.Min()) * body.Deep * body.HeadDeep);
        baby.Body = adult.Body with
        {
            HeadDeep = body.HeadDeep * deeper,
            HeadWide = body.HeadWide * wider,
            Deep = body.Deep * deeper,
            Wide = body.Wide * wider,
            RearDeep = adult.Body.RearDeep * 0.95f,
            Wing = adult.Body.Wing * 1.15f,
            WingThickness = adult.Body.WingThickness * 1.5f,
        };
        baby.Mouth = adult.Mouth with
        {
            Smile = 9,
            Gape = MathF.Min(adult.Mouth.Gape, 13),
            ToothLength = MathF.Min(adult.Mouth.ToothLength * 0.45f, 0.011f),
            ToothCount = Math.Min(adult.Mouth.ToothCount, 6),
            Teeth = ToothShape.Triangle,
        };
        baby.Eyes = adult.Eyes with
        {
            Radius = MathF.Max(adult.Eyes.Radius * 1.55f, 0.042f),
            Lid = 0.06f,
            Slant = -0.05f,
        };
        baby.Dorsal = Soft(adult.Dorsal, 0.95f);
        baby.SecondDorsal = Soft(adult.SecondDorsal, 0.9f);
        baby.Anal = Soft(adult.Anal, 0.9f);
        baby.Pectoral = Soft(adult.Pectoral, 0.85f);
        baby.Pelvic = Soft(adult.Pelvic, 0.9f);
        baby.Tail = adult.Tail with { Up = MathF.Min(adult.Tail.Up * 0.8f, 0.5f), Down = adult.Tail.Down * 0.8f, Chord = adult.Tail.Chord * 1.15f };
        baby.Skin = adult.Skin with
        {
            Back = Lighter(adult.Skin.Back),
            Flank = Lighter(adult.Skin.Flank),
            Density = adult.Skin.Density * 0.72f,
            Scars = 0,
        };
        baby.Swim = adult.Swim with { Pace = adult.Swim.Pace * 1.7f, Swing = adult.Swim.Swing * 1.25f };
        return baby;
    }

    /// <summary>Counts twice for the head: once with the whole body, once by itself.</summary>
    private static float Plumpness(float most, float grown) => Math.Clamp(MathF.Sqrt(most / grown), 1, 1.31f);

    /// <summary>The reward of masters: the same animal in gold.</summary>
    public static SharkRecipe Gilded(SharkRecipe species)
    {
        SharkRecipe golden = species.Copy();
        golden.Skin = species.Skin with
        {
            Back = "c4820c",
            Flank = "ffd83e",
            Belly = "fff6cc",
            Marks = "a25e06",
            Accent = "fffbe0",
            Tips = "fffbe0",
            Strength = species.Skin.Strength * 0.8f,
        };
        golden.Eyes = species.Eyes with { Iris = "38d8ff" };
        return golden;
    }

    private static FinForm Soft(FinForm fin, float size) =>
        fin with { Height = fin.Height * size, Tip = MathF.Max(fin.Tip, 0.34f), Round = 0.55f, Hollow = fin.Hollow * 0.5f, Thickness = fin.Thickness * 1.3f };

    private static string Lighter(string color)
    {
        Color32 lighter = Color32.FromVector(Vector3.Lerp(Color32.FromHex(color).ToVector3(), Vector3.One, 0.16f));
        return $"{lighter.R:x2}{lighter.G:x2}{lighter.B:x2}";
    }
}

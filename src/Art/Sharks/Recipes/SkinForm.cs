namespace ZOLT.Art.Sharks;

/// <summary>Colours and markings, painted on the body.</summary>
[Authored]
public sealed record SkinForm
{
    public string Back { get; init; } = "14485f";

    public string Flank { get; init; } = "3fa8ab";

    public string Belly { get; init; } = "fff4dc";

    public string Marks { get; init; } = "0a2236";

    /// <summary>A second colour of markings: rims, freckles, moss.</summary>
    public string Accent { get; init; } = "f3e3b0";

    public SkinPattern Pattern { get; init; }

    /// <summary>How many markings: 1 is usual.</summary>
    public float Density { get; init; } = 1;

    public float Strength { get; init; } = 0.85f;

    /// <summary>Height of the belly's edge: 0 at the back, 1 at the belly.</summary>
    public float BellyLine { get; init; } = 0.6f;

    public float BellySoftness { get; init; } = 0.035f;

    /// <summary>Colour of the fins' ends, and how much of it there is.</summary>
    public string Tips { get; init; } = "22384f";

    public float TipAmount { get; init; }

    public float Scars { get; init; }

    /// <summary>A large ringed spot on each shoulder, as wide as this share of the body.</summary>
    public float ShoulderSpot { get; init; }

    /// <summary>A band of <see cref="Marks"/> across the eyes.</summary>
    public float Mask { get; init; }

    public int Seed { get; init; } = 1;
}

/// <summary>Kinds of markings.</summary>
public enum SkinPattern
{
    Plain,

    /// <summary>Wavy bars from the back down.</summary>
    Stripes,

    /// <summary>Rows of pale dots between thin lines.</summary>
    DotRows,

    /// <summary>Pale rings around darker spots.</summary>
    Rosettes,

    /// <summary>Links of a dark chain.</summary>
    Chain,

    /// <summary>Tangled bars and pale dots, like weed.</summary>
    Carpet,

    /// <summary>Plates of bone on the front of the body.</summary>
    Plates,

    Clouds,

    /// <summary>Wide dark saddles with pale edges.</summary>
    Saddles,

    /// <summary>Thin sharp pairs of bars all around.</summary>
    Bands,

    /// <summary>Small dark spots.</summary>
    Spots,

    /// <summary>Saddles with spots between them.</summary>
    SaddlesAndSpots,

    /// <summary>A row of lights along the flank.</summary>
    Lights,

    /// <summary>Cracks that glow.</summary>
    Cracks,

    /// <summary>Branching lightning.</summary>
    Lightning,

    /// <summary>Facets of ice.</summary>
    Crystal,

    /// <summary>Running slime with bubbles.</summary>
    Slime,

    /// <summary>Boulders grown over with moss.</summary>
    Boulders,

    /// <summary>Fine pale dots, close together.</summary>
    Speckles,

    /// <summary>Long stripes from head to tail.</summary>
    LongStripes,

    /// <summary>A pale patch behind the eye and on the flank.</summary>
    Patches,
}

namespace ZOLT.Art.Sharks;

/// <summary>
/// All that makes one species. Files begin with one of six bodies and say only what differs.
/// </summary>
/// <remarks>Lengths are shares of the way from nose to tail root, unless a member says otherwise; angles are degrees.</remarks>
public sealed class SharkRecipe : DataAsset
{
    /// <summary>Nose to tail root in world units.</summary>
    public float Length { get; set; } = 4;

    /// <summary>Assassin, Fighter or Tank: names the states of the model's own movements.</summary>
    public string Class { get; set; } = "Fighter";

    public BodyForm Body { get; set; } = new();

    public MouthForm Mouth { get; set; } = new();

    public EyeForm Eyes { get; set; } = new();

    public GillForm Gills { get; set; } = new();

    public FinForm Dorsal { get; set; } = new();

    public FinForm SecondDorsal { get; set; } = new();

    public FinForm Anal { get; set; } = new();

    public FinForm Pectoral { get; set; } = new();

    public FinForm Pelvic { get; set; } = new();

    public TailForm Tail { get; set; } = new();

    /// <summary>Given for squids: they have arms instead of jaws and fins.</summary>
    public ArmForm? Arms { get; set; }

    public SkinForm Skin { get; set; } = new();

    public SwimForm Swim { get; set; } = new();

    public PortraitForm Portrait { get; set; } = new();

    /// <summary>Horns, saws, lights and whatever else no other species has.</summary>
    public List<SharkExtra> Extras { get; set; } = [];

    /// <summary>How far the model reaches from its middle to the front, in world units.</summary>
    [NotAuthored]
    public float Front => Length * (BodySurface.Origin + (Arms?.Catchers * 0.85f ?? 0) + Extras.Select(static extra => extra.Ahead).Append(0).Max());

    /// <summary>The same to the tip of the tail.</summary>
    [NotAuthored]
    public float Back => Length * (1 - BodySurface.Origin + MathF.Max(0.05f, Tail.Up * MathF.Cos(float.DegreesToRadians(Tail.Angle))));

    /// <summary>How far back fins and tail stand above the middle, in world units.</summary>
    [NotAuthored]
    public float Above
    {
        get
        {
            BodySurface body = new(this);
            float tail = body.TailHeight + (Tail.Up * MathF.Sin(float.DegreesToRadians(Tail.Angle)));
            return Length * MathF.Max(tail, MathF.Max(body.Top(Dorsal.At) + Dorsal.Height, body.Top(SecondDorsal.At) + SecondDorsal.Height));
        }
    }

    /// <summary>Size of the extras: they are smaller on babies.</summary>
    [NotAuthored]
    public float Growth { get; set; } = 1;
}

/// <summary>The arms of a squid.</summary>
[Authored]
public sealed record ArmForm
{
    public float Length { get; init; } = 0.75f;

    public float Thickness { get; init; } = 0.045f;

    /// <summary>The two long ones that catch the prey.</summary>
    public float Catchers { get; init; } = 1.25f;

    public string Suckers { get; init; } = "ffe0cc";

    /// <summary>Suckers shine by themselves.</summary>
    public bool Glows { get; init; }
}

/// <summary>How the animal poses for its picture.</summary>
[Authored]
public sealed record PortraitForm
{
    /// <summary>Degrees from the side towards the viewer.</summary>
    public float Turn { get; init; } = 42;

    /// <summary>Degrees from which the viewer looks down on it.</summary>
    public float Above { get; init; } = 8;

    /// <summary>Curves long bodies so that they fill the picture.</summary>
    public float Bend { get; init; } = 24;

    /// <summary>How far the tail's beat winds the body.</summary>
    public float Swing { get; init; } = 1;

    /// <summary>Degrees that the nose points up.</summary>
    public float Rise { get; init; } = 6;

    /// <summary>Of the viewer, in body lengths: near ones see large heads.</summary>
    public float Distance { get; init; } = 1.8f;
}

/// <summary>How the animal moves; 1 is a cruising shark.</summary>
[Authored]
public sealed record SwimForm
{
    /// <summary>Tail beats a second.</summary>
    public float Pace { get; init; } = 0.75f;

    /// <summary>How far the tail swings.</summary>
    public float Swing { get; init; } = 1;

    /// <summary>0: only the tail beats, as a mackerel's; 1: the whole body winds, as an eel's.</summary>
    public float Winding { get; init; } = 0.35f;

    /// <summary>Whales and plesiosaurs beat up and down.</summary>
    public bool UpAndDown { get; init; }
}

using Vantor;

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

    public SkinForm Skin { get; set; } = new();

    public SwimForm Swim { get; set; } = new();

    public PortraitForm Portrait { get; set; } = new();

    /// <summary>Horns, saws, lights and whatever else no other species has.</summary>
    public List<SharkExtra> Extras { get; set; } = [];

    /// <summary>Size of the extras: they are smaller on babies.</summary>
    [NotAuthored]
    public float Growth { get; set; } = 1;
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

    /// <summary>Degrees that the nose points up.</summary>
    public float Rise { get; init; } = 6;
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

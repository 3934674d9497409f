namespace ZOLT.Art.Sharks;

/// <summary>Outline of a body, at the ten <see cref="Stations"/> from nose to tail root.</summary>
[Authored]
public sealed record BodyForm
{
    /// <summary>They lie denser at the nose, where the eye looks.</summary>
    public static readonly float[] Stations = [0, 0.03f, 0.08f, 0.16f, 0.26f, 0.38f, 0.54f, 0.72f, 0.88f, 1];

    /// <summary>Height of the back over the middle line.</summary>
    public List<float> Top { get; init; } = [];

    /// <summary>Height of the belly, mostly below 0.</summary>
    public List<float> Belly { get; init; } = [];

    public List<float> HalfWidth { get; init; } = [];

    /// <summary>Makes the whole body deeper or flatter.</summary>
    public float Deep { get; init; } = 1;

    public float Wide { get; init; } = 1;

    /// <summary>The same for the head alone.</summary>
    public float HeadDeep { get; init; } = 1;

    public float HeadWide { get; init; } = 1;

    /// <summary>The same for the last third.</summary>
    public float RearDeep { get; init; } = 1;

    public float RearWide { get; init; } = 1;

    /// <summary>Raises the back behind the head.</summary>
    public float Hump { get; init; }

    /// <summary>1 is an ellipse across, less is boxier.</summary>
    public float Roundness { get; init; } = 1;

    /// <summary>How far the head's wings reach to each side; 0 for none.</summary>
    public float Wing { get; init; }

    /// <summary>Where the wings end towards the tail.</summary>
    public float WingEnd { get; init; } = 0.1f;

    /// <summary>How far the wings sweep back.</summary>
    public float WingSweep { get; init; } = 0.02f;

    public float WingThickness { get; init; } = 0.02f;

    /// <summary>How much thicker plates make the front of the body, and where they end.</summary>
    public float Armour { get; init; }

    public float ArmourEnd { get; init; } = 0.32f;
}

/// <summary>The slit of the mouth, from the belly's middle line up to its corners.</summary>
[Authored]
public sealed record MouthForm
{
    public float From { get; init; } = 0.052f;

    public float To { get; init; } = 0.175f;

    /// <summary>Where the corner lies around the body: 90 is the side, 180 the belly.</summary>
    public float Corner { get; init; } = 108;

    /// <summary>Small numbers make a wide front, 1 a pointed one.</summary>
    public float Curve { get; init; } = 0.42f;

    /// <summary>Draws the corners up into a smile, or down.</summary>
    public float Smile { get; init; } = 5;

    /// <summary>How wide the mouth stands open at rest.</summary>
    public float Gape { get; init; } = 14;

    public float Lip { get; init; } = 0.05f;

    /// <summary>Size of the tongue; 1 is usual.</summary>
    public float Tongue { get; init; } = 1;

    public float ToothLength { get; init; } = 0.027f;

    /// <summary>In each quarter of the mouth.</summary>
    public int ToothCount { get; init; } = 10;

    public ToothShape Teeth { get; init; }
}

public enum ToothShape
{
    Triangle,
    Needle,

    /// <summary>Two great blades in front, a cutting edge behind.</summary>
    Blade,

    /// <summary>Small blunt pegs.</summary>
    Peg,
}

[Authored]
public sealed record EyeForm
{
    public float At { get; init; } = 0.1f;

    /// <summary>Where the eye lies around the body: 0 is the back, 90 the side.</summary>
    public float Angle { get; init; } = 66;

    public float Radius { get; init; } = 0.027f;

    /// <summary>0 wide open, 1 a narrow slit.</summary>
    public float Lid { get; init; } = 0.3f;

    /// <summary>How far the lid slants down to the nose: high is fierce, below 0 is sad.</summary>
    public float Slant { get; init; } = 0.42f;

    public string Iris { get; init; } = "ffc23d";

    public string Pupil { get; init; } = "0b0d16";

    public bool SlitPupil { get; init; }

    /// <summary>The iris shines in the dark.</summary>
    public bool Glows { get; init; }
}

[Authored]
public sealed record GillForm
{
    public int Count { get; init; } = 5;

    public float First { get; init; } = 0.22f;

    public float Step { get; init; } = 0.018f;

    /// <summary>Share of half the way around the body.</summary>
    public float Height { get; init; } = 0.3f;
}

using Vantor;

namespace ZOLT;

/// <summary>The divers and submarines that come to the village, and how often.</summary>
public sealed class PreyTable : DataAsset
{
    public PreyKind Frogmen { get; set; } = new();

    public PreyKind SmallSubmarines { get; set; } = new();

    public PreyKind BigSubmarines { get; set; } = new();

    /// <summary>Fish that have lost their school. They are there from the beginning, and bring nothing but a meal.</summary>
    public Dictionary<string, FishBalanceType> StrayFish { get; } = [];
}

/// <summary>One kind of prey.</summary>
[Authored]
public sealed class PreyKind
{
    public BalanceClassType Kind { get; set; } = BalanceClassType.Frogman;

    /// <summary>Names of models; one of them comes each time.</summary>
    public List<string> Models { get; } = [];

    /// <summary>World units from bow to stern.</summary>
    public float Length { get; set; } = 7;

    /// <summary>Bites that it takes.</summary>
    public int HP { get; set; } = 1;

    /// <summary>How near a shark must come to bite.</summary>
    public float EatDistance { get; set; } = 6;

    public float Speed { get; set; } = 6;

    public float TurnRate { get; set; } = 0.5f;

    /// <summary>Seconds between two of them, from and to.</summary>
    public Spread Interval { get; set; } = new(20, 60);

    /// <summary>None comes while more than so many creatures can be hunted.</summary>
    public int MostPrey { get; set; } = 4;

    /// <summary>None comes while more than so many of this kind are there.</summary>
    public int MostOfKind { get; set; } = int.MaxValue;

    /// <summary>The player's level from which on they come.</summary>
    public int FromLevel { get; set; }
}

namespace ZOLT;

/// <summary>Small helpers that all of the game uses.</summary>
public static class BasicFunc
{
    private static readonly string[] FirstNames =
    [
        "Coral", "Marlo", "Tide", "Pearl", "Reef", "Drift", "Shelly", "Kelp", "Skipper", "Lagoon", "Finn", "Nori", "Bay",
    ];

    /// <summary>The same number for the same text on every machine; never negative.</summary>
    public static int Hash(string text) => (int)text.Aggregate(1007L, static (h, c) => ((h * 1_000_000_009) + c) % 1_000_000_007);

    /// <summary>A name that always belongs to the same number.</summary>
    public static string GetFirstNameByHash(int hash) => FirstNames[hash / 100 % FirstNames.Length];
}

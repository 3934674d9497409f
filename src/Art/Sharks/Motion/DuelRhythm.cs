namespace ZOLT.Art.Sharks;

/// <summary>When sharks bite in a duel. Whoever releases the damage has to keep the same times.</summary>
public static class DuelRhythm
{
    /// <summary>Length of one loop in seconds of the rhythm's own clock.</summary>
    public const float Loop = 7.2f;

    /// <summary>1 bites evenly, 2 ever faster, 3 all in one burst.</summary>
    public const int Groups = 3;

    public static IReadOnlyList<string> Classes { get; } = ["Tank", "Fighter", "Assassin"];

    /// <summary>Seconds of the loop at which a shark bites.</summary>
    /// <param name="order">Between sharks of one class -1 for the first and 1 for the second; else 0.</param>
    public static float[] BiteTimes(string sharkClass, int group, int order)
    {
        int count = sharkClass switch
        {
            "Tank" => 2,
            "Fighter" => 3,
            _ => 6,
        };
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            float even = (i + 0.5f + (order * 0.25f)) / count;
            float place = group switch
            {
                1 => even,
                2 => MathF.Pow(even, 0.7f),
                _ => 0.42f + (0.4f * even),
            };
            return MathF.Round(place * Loop, 2);
        })];
    }

    /// <summary>The state in which a shark fights another one, on the layer of fights.</summary>
    /// <inheritdoc cref="BiteTimes"/>
    public static string StateOf(string own, string other, int group, int order) =>
        $"Fight_{own}_{other}{order switch { < 0 => "_First", > 0 => "_Second", _ => "" }}_{group}";
}

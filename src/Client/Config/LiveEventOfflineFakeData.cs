/*
 * Create builds two fixed events afresh on each call. NewEvent pairs an event's breed ids by
 * position with one shared list of price and level terms, and ParametersOf turns each pair into
 * four numbered key-value texts, so an event carries twelve parameters.
 */
using Dorvane.BaseGame.Essential.LiveEvents;

namespace ZOLT;

/// <summary>The live events of a start without a server.</summary>
public static class LiveEventOfflineFakeData
{
    public static LiveEventItemDTO[] Create() =>
    [
        NewEvent("ExclusiveBreeding2", 1544716800, 1544846440, "200018", "300011", "200012"),
        NewEvent("ExclusiveBreeding1", 1546915586, 1546996586, "100022", "300001", "200002"),
    ];

    /// <summary>
    /// Needs at least three breeds, because each of the three terms indexes into them: fewer throw,
    /// and a fourth is ignored. The first event's first term gives ExclusiveBreedID1 = 200018,
    /// PriceIncrement1 = 20 and PlayerLevel1 = 20.
    /// </summary>
    private static LiveEventItemDTO NewEvent(string id, long begin, long end, params string[] breeds)
    {
        (string Price, string Level)[] terms = [("20", "20"), ("25", "15"), ("30", "10")];
        return new LiveEventItemDTO
        {
            EventId = id,
            EventName = id,
            EventType = "ExclusiveBreeding",
            EnableLocalTime = true,
            WarmupTime = begin,
            BeginTime = begin,
            EndTime = end,
            AdditionalParams = [.. terms.SelectMany((term, index) => ParametersOf(index + 1, breeds[index], term.Price, term.Level))],
        };
    }

    private static IEnumerable<LiveEventItemAdditionalParamDTO> ParametersOf(int number, string breed, string price, string level) =>
    [
        new() { Key = $"ExclusiveBreedID{number}", Value = breed },
        new() { Key = $"PriceIncrement{number}", Value = price },
        new() { Key = $"PlayerLevel{number}", Value = level },
        new() { Key = $"PossibilityModifier{number}", Value = "-20" },
    ];
}

/*
 * Reads the deck rows once, when an instance is made, and groups them by event for the story
 * builders.
 */
namespace ZOLT;

/// <summary>The listed teams of opponents by event.</summary>
internal sealed class OpponentDecks
{
    private readonly ILookup<int, Listed> byEvent =
        BuiltInRows.Read<Listed>("MapEvent.decks").ToLookup(row => row.event_id);

    /// <summary>
    /// Makes new deck objects at each call, in row order; an event without rows gives an empty
    /// list.
    /// </summary>
    public List<MapEventConfigBattleEventOpponentDeck> Of(int eventId) =>
        [.. byEvent[eventId].Select(row => new MapEventConfigBattleEventOpponentDeck
        {
            deck_id = row.deck_id,
            deck = row.deck,
        })];

    private sealed class Listed
    {
        public int event_id { get; init; }

        public int deck_id { get; init; }

        public List<string> deck { get; init; } = [];
    }
}

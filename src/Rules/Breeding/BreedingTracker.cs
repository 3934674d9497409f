/*
 * Sends two analytics events through the context's Tessel: one for a breeding that begins, one for
 * a request for help that ends. TrackStart joins the caller's BreedingStart with the session
 * stored for the same room. That session must therefore be started and filled first, as
 * BreedingRooms.Fill does with parents, child and odds. TrackRequestFinish reads no session and
 * works from its arguments alone.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Breeding;

/// <summary>The records about breeding that the game's makers read.</summary>
internal static class BreedingTracker
{
    public static void TrackStart(HandlerContext context, BreedingStart start)
    {
        // Get makes an empty session when the room has none, and reading parents_uid[0] below
        // would then throw.
        BreedingStatusData session = context.PlayerData.GetBreedingStatuses().Get(start.RoomId);
        BreedRepository breeds = context.GameConfigCollection.GetBreedRepository();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("breeding_start")
            .AddString("breeding_start_id", start.SessionId)
            .AddNumber("is_social", start.RequestType is null ? 0 : 1)
            .AddNumber("building_id", context.PlayerData.GetBuildings().Get(start.RoomId)?.ConfigId)
            .AddString("entrance_ui", start.EntranceUI)
            .AddNumber("is_recommended", start.IsRecommend ? 1 : 0)
            .AddNumber("recommend_index", start.RecipeIndex)
            .AddString("shark_1_uid", session.parents_uid[0])
            .AddString("shark_2_uid", session.parents_uid[1])
            .AddString("breed_1", breeds.Get<Breed>(session.parents_breed[0]).BreedName)
            .AddString("breed_2", breeds.Get<Breed>(session.parents_breed[1]).BreedName)
            .AddString("breed_3", breeds.Get<Breed>(session.child_breed!).BreedName)
            .AddNumber("breed_1_possibilty", session.possibilities[0])
            .AddNumber("breed_2_possibilty", session.possibilities[1])
            .AddNumber("breed_3_possibilty", session.possibilities[2])
            .AddPrice(start.Cost, context.CreateItemActionContext("StartBuilding"))
            .AddString("event_id", start.EventId ?? "")
            .AddString("request_type", start.RequestType ?? "")
            .AddNumber("is_special", session.breedingEvent is null ? 0 : 1)
            .AddString("special_event", start.BreedingEventId)
            .Build();
    }

    /// <summary>
    /// The flags are sent as 1 or 0, and a null request id as an empty string; success and isPlayer
    /// are independent, so the caller decides both.
    /// </summary>
    public static void TrackRequestFinish(HandlerContext context, string? requestId, bool success, bool isPlayer) =>
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("breeding_social_request_finish")
            .AddString("request_id", requestId ?? "")
            .AddNumber("result", success ? 1 : 0)
            .AddNumber("is_player", isPlayer ? 1 : 0)
            .Build();
}

/// <summary>How a breeding has begun.</summary>
internal sealed record BreedingStart
{
    public required string SessionId { get; init; }

    /// <summary>
    /// Selects both the session and the building that TrackStart reports, so it must be the room in
    /// which SessionId was started.
    /// </summary>
    public required string RoomId { get; init; }

    public required Item Cost { get; init; }

    public string? EntranceUI { get; init; }

    public bool IsRecommend { get; init; }

    public int RecipeIndex { get; init; }

    public string? EventId { get; init; }

    /// <summary>
    /// Sent as special_event just as the caller gives it, while is_special depends on the session's
    /// own breedingEvent: with that null, is_special is 0 even if an id stands here.
    /// </summary>
    public string? BreedingEventId { get; init; }

    /// <summary>The circle that is asked to lend a parent; null when nothing is borrowed.</summary>
    public string? RequestType { get; init; }
}

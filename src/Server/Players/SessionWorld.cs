using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

/// <summary>The world in which a session's actions are replayed.</summary>
/// <remarks>
/// Loading a player derives and repairs things, and the client does that at its login only. So a world that was lost is
/// not loaded from the present records: it begins with those of the login and runs the session's actions again.
/// </remarks>
internal static class SessionWorld
{
    /// <summary>The changes that make the records at hand the start of a new session.</summary>
    public static IEnumerable<Statement> Begin(string profileId, PlayerProfileDTO profile)
    {
        SerializableDataLibrary.Instance.SerializeToJsonString(profile, out string? text);
        yield return new("INSERT OR REPLACE INTO session_start VALUES ($1, $2)", profileId, text);
        yield return new("DELETE FROM journal WHERE profile_id = $1", profileId);
    }

    /// <summary>Notes actions that the session has run.</summary>
    public static Statement Note(PlayerState player, List<ActionItem> items)
    {
        SerializableDataLibrary.Instance.SerializeToJsonString(new RunActionParamDTO { Actions = items }, out string? text);
        player.Session.JournalLength += text!.Length;
        return new("INSERT INTO journal VALUES ($1, $2, $3)", player.ProfileId, items[0].SequenceId, text);
    }

    /// <summary>Builds the world of a player's session as it stands.</summary>
    /// <returns>Null when it does not come out as it was: another build of the server has other rules.</returns>
    public static GameWorld? Open(GameServices services, PlayerState player)
    {
        PlayerProfileDTO profile = services.Database.Query(
            "SELECT profile FROM session_start WHERE profile_id = $1",
            row => SerializableDataLibrary.Instance.SerializeFromJsonString<PlayerProfileDTO>(row.GetString(0))!,
            player.ProfileId).Single();
        GameConfigCollection tables = services.Tables.AtLevel(player.Session.Level).Collection;
        PlayerData records = new(tables);
        records.LoadFromPlayerProfileDTO(player.ProfileId, profile);
        GameWorld world = new(
            tables, records, services.LiveEvents.Get(player.Session.LiveEventVersion), GameServices.PreferenceOf(player),
            services.Shop.Catalogue);
        player.Random.Rescue(player.Session.RandomSeed);

        List<RunActionParamDTO> journal = services.Database.Query(
            "SELECT actions FROM journal WHERE profile_id = $1 ORDER BY number",
            row => SerializableDataLibrary.Instance.SerializeFromJsonString<RunActionParamDTO>(row.GetString(0))!,
            player.ProfileId);
        foreach (ActionItem item in journal.SelectMany(batch => batch.Actions))
        {
            Replay(services, player, world, (ReplayAction)item.Action!, item.Time);
        }

        return journal.Count == 0 || (player.Random.GetState() == player.Session.RandomState && player.Holds(records)) ? world : null;
    }

    /// <summary>Runs an action as the client has run it.</summary>
    /// <returns>What the handler leaves for whoever goes on with the action.</returns>
    public static Dictionary<string, object> Replay(GameServices services, PlayerState player, GameWorld world, ReplayAction action, long time)
    {
        HandlerContext context = new(player.ProfileId, world, time, player.Random);
        ActionHandlers.Instance.PreHandle(context, action);
        if (action is ActiveLiveEventConfig change)
        {
            world.UpdateLiveEventCollection(services.LiveEvents.Get(change.LiveEventVersion));
        }

        return context.SharedHandlerContext;
    }
}

using Dorvane.BaseGame.Tournament;

namespace ZOLT;

/// <summary>When the tournaments that the server announces run.</summary>
/// <remarks>A live tournament has its stories on the globe; an active one can also be played.</remarks>
public static class TournamentHelper
{
    public static TournamentConfig? GetConfigByTournamentId(TournamentConfigCollection? tournamentSettings, string? tournamentId) =>
        tournamentSettings?.Configs?.Find(config => config.Id == tournamentId);

    public static bool IsActiveTournamentMapEvent(TournamentConfig? config, string? timeZone, long time) =>
        config?.IsActive(time, timeZone) == true;

    public static bool IsTournamentActive(
        TournamentConfigCollection? tournamentSettings, string? tournamentId, string? timeZone, long time) =>
        IsActiveTournamentMapEvent(GetConfigByTournamentId(tournamentSettings, tournamentId), timeZone, time);

    public static bool IsLiveTournamentMapEvent(TournamentConfig? config, long time) =>
        config is not null && config.BeginTime <= time && time <= config.EndTime;

    public static bool IsTournamentLive(TournamentConfigCollection? tournamentSettings, string? tournamentId, long time) =>
        IsLiveTournamentMapEvent(GetConfigByTournamentId(tournamentSettings, tournamentId), time);

    /// <summary>When the tournament can no longer be played; 0 when it can't now.</summary>
    public static long GetMapEventPeriodEndTime(TournamentConfig? config, string? timeZone, long time)
    {
        if (!IsActiveTournamentMapEvent(config, timeZone, time))
        {
            return 0;
        }

        return config!.GetCurrentActivityDuration(time, out _, out long end, timeZone) ? end : config.EndTime;
    }
}

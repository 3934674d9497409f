/*
 * Keeps tournament stories in step with the server's settings by a repeating timer. Each tick does
 * nothing until settings and player data exist and the village or arena is the current scene. It
 * then expires stories whose tournament is no longer live, and afterwards creates those that live
 * tournaments list.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Tournament;
using Dorvane.ClientSDK;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Puts the stories of live tournaments on the globe, and takes those of ended ones away.</summary>
[ManagerKey(ManagerName.Tournament)]
public sealed class TournamentManager : Manager
{
    /// <summary>Null until the server has sent them.</summary>
    public TournamentConfigCollection? Settings => RemoteManager.RemoteService.GetActionClient<TournamentActionClient>()?.Settings;

    public override void Init() => StartTimer(nameof(Tick), 0, Tick, 1);

    private void Tick()
    {
        if (Settings is { } settings
            && DataManager.PlayerData is not null
            && SceneSwitchManager.GetCurrentScene() is SceneType.VILLAGE or SceneType.ARENA)
        {
            CheckTournamentIntanceState(settings);
        }
    }

    private static void CheckTournamentIntanceState(TournamentConfigCollection settings)
    {
        // Read once, so that both loops judge by the same moment.
        long now = TimeUtil.ServerTime;
        List<MapEventInstance> running = DataManager.MapEvent!.GetEvents(instance => instance.IsTournamentStory());
        // Reverse buffers the list before it yields the first story, so expiring one can't disturb
        // the loop.
        foreach (MapEventInstance instance in Enumerable.Reverse(running).Where(
            instance => !TournamentHelper.IsTournamentLive(settings, instance.TournamentId, now)))
        {
            MapEventActionHelper.RunExpireLiveStory(instance.InstanceId);
        }

        foreach (TournamentConfig tournament in settings.Configs.Where(
            tournament => TournamentHelper.IsLiveTournamentMapEvent(tournament, now)))
        {
            // A tournament without a list counts as empty, and null ids are dropped.
            foreach (string storyId in (tournament.EventList ?? []).Select(story => story.EventId).OfType<string>())
            {
                if (CreateLiveStoryHelper.CanCreateTournamentStory(storyId, DataManager.PlayerData!))
                {
                    MapEventActionHelper.RunCreateLiveStory(null, tournament.Id, storyId);
                }
            }
        }
    }
}

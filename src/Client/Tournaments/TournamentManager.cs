using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Tournament;
using Dorvane.ClientSDK;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Mail;

namespace ZOLT;

/// <summary>Puts the stories of live tournaments on the globe, and takes those of ended ones away.</summary>
[ManagerKey(ManagerName.Tournament)]
public sealed class TournamentManager : Manager
{
    private bool waitingTournamentRewardState;

    /// <summary>Null until the server has sent them.</summary>
    public TournamentConfigCollection? Settings => Tournaments?.Settings;

    private TournamentActionClient? Tournaments => RemoteManager?.RemoteService.GetActionClient<TournamentActionClient>();

    public override void Init()
    {
        waitingTournamentRewardState = false;
        StartTimer(nameof(Tick), 0, Tick, 1);
    }

    private void Tick()
    {
        if (Settings is { } settings
            && DataManager.PlayerData is not null
            && SceneSwitchManager?.GetCurrentScene() is SceneType.VILLAGE or SceneType.ARENA)
        {
            CheckTournamentIntanceState(settings);
            CheckTournamentRewardState();
        }
    }

    /// <summary>A mail in the player's records that tells of a finished tournament goes once the server has said what that pays.</summary>
    /// <remarks>Without a clear answer it stays, and the next login asks again.</remarks>
    private void CheckTournamentRewardState()
    {
        if (waitingTournamentRewardState
            || DataManager.MailMessageData!.GetAll().Find(static mail => mail.msgType == nameof(MailMessageDataProxy.MailMessageType.TournamentEnding))
                is not { msgId: { } id } ending)
        {
            return;
        }

        waitingTournamentRewardState = true;
        Tournaments!.RedeemReward(ending.properties.GetValueOrDefault("tournament_id", ""), ending.properties.GetValueOrDefault("event_id", ""), answer =>
        {
            if (answer.ActionResult is PlayerMessage reward)
            {
                facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage)?.UpdateMessage(reward);
            }

            if ((answer.Success || answer.ErrorCode == (int)TournamentExceptionCode.AlreadyGotReward) && DataManager.PlayerData is not null)
            {
                waitingTournamentRewardState = !GameActionManager!.TryRunAction(new DeleteMailMessage { msgId = id });
            }
        });
    }

    private static void CheckTournamentIntanceState(TournamentConfigCollection settings)
    {
        long now = TimeUtil.ServerTime;
        List<MapEventInstance> running = DataManager.MapEvent!.GetEvents(instance => instance.IsTournamentStory());
        foreach (MapEventInstance instance in Enumerable.Reverse(running).Where(
            instance => !TournamentHelper.IsTournamentLive(settings, instance.TournamentId, now)))
        {
            MapEventActionHelper.RunExpireLiveStory(instance.InstanceId);
        }

        foreach (TournamentConfig tournament in settings.Configs.Where(
            tournament => TournamentHelper.IsLiveTournamentMapEvent(tournament, now)))
        {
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

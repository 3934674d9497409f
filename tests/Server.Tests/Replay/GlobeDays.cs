/*
 * Plays one client session against a running server on shared simulated time and checks that both
 * end in the same state. The test logs in, hooks a DriftWatch to the client's actions, fights and
 * explores five arena areas, opens a tournament story, and sends a shark exploring. It then lives
 * through 24 hours of map events and collects chests until the exploration leaves its chest state.
 * The local functions Pass and Run carry the work: Run checks and executes an action, and Pass
 * moves both clocks and lets the client run. At the end no difference and no pending action may
 * remain, and the server's stored state must match the client's player.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Tests;
using Xunit.Abstractions;
using ZOLT.DTO.MatchMaking;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.LandMarkExploration;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BossFightEvent;
using ZOLT.Rules.Tests.MapEvents;

namespace ZOLT.Server.Tests.Replay;

/// <summary>Some days on the globe, played by a client and replayed by its server.</summary>
public sealed class GlobeDays(ITestOutputHelper output)
{
    private const int Hour = 3600;

    [Fact]
    public async Task ClientAndServerAgreeOnEverythingThatTheGlobeBrings()
    {
        // The clock begins on a Saturday.
        DriftWatch drift = new();
        // The same DriftWatch goes to the server here and to the client's ActionRan below, so that
        // both report to one place.
        await using RunningServer running = await RunningServer.StartAsync(drift);
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login());
        RemoteServiceDataContext session = client.Service.DataContext;
        PlayerData player = session.PlayerData!;
        // This needs the session and player that the login has filled, and it must stand before
        // the first globe action, or that action would go unreported on the client's side.
        client.Worker.ActionRan += action => drift.OnClient(session.SessionId!, action, player, session.SharedRandom!);
        GlobePlayer globe = new(() => player, Run, () => client.Service.ActionTime.ServerTime);

        foreach (string cheat in new[] { "item.add 103001 200000", "item.add 101001 5000", "shark.star 3 250" })
        {
            running.Cheat(client, cheat);
        }

        for (int area = 1; area < 6; area++)
        {
            globe.Run(new StartBattle { player = Side(), opponent = running.Ask<ArenaStateInfoDTO>(client, new JoinAction())!.participants[1] });
            // The session id is read after StartBattle has run, because it belongs to the battle
            // that was just started.
            globe.Run(new FinishBattle { battleSession = player.GetBattleStatus().LastBattleGame!.BattleSession, winRoundCount = 3 });
            globe.Run(new ArenaExploreArea { areaId = area });

            // The server hears of this duel before it is asked for the next opponent.
            Pass(0);
        }

        // Takes the first of the stories 501 to 508 that this player may create. First throws when
        // none of them qualifies, so the test fails here and not later on a missing event.
        globe.Run(new CreateLiveStory
        {
            tournamentId = $"week-{Weeks.NumberOf(client.Service.ActionTime.ServerTime)}",
            storyId = Enumerable.Range(501, 8).Select(id => $"{id}").First(id => CreateLiveStoryHelper.CanCreateTournamentStory(id, player)),
        });
        MapEventInstance bosses = player.GetMapEvent().GetWithCondition(mapEvent => mapEvent.IsTournamentStory())!;
        globe.Run(new GetAdditionalFightCount { eventInstanceId = bosses.InstanceId });
        // The last shark goes exploring, while Side fills the battle team from the front of the
        // list.
        globe.Run(new StartExplore { areaId = 0, fishes = [player.GetFishes().GetAll()[^1].Id] });
        for (int hour = 0; hour < 24; hour++)
        {
            globe.Tick(session.LiveEventCollection!, session.GameWorld!.PlayerPreference.TimeZone);
            // ToArray takes a copy, so an action that adds or removes events cannot break the
            // enumeration.
            foreach (MapEventInstance mapEvent in player.GetMapEvent().GetAll().ToArray())
            {
                globe.Act(mapEvent);
            }

            MapEventInstance? sent = player.GetMapEvent().GetWithCondition(
                mapEvent => mapEvent is MapEventInstanceIdleEvent idle && idle.IsJoined() && !idle.IsCompleted(client.Service.ActionTime.ServerTime));
            // At hours 0, 5, 10, 15 and 20 one joined idle event is finished before its time is
            // up.
            if (hour % 5 == 0 && sent is not null)
            {
                globe.Run(new FinishMapIdleEvent { eventInstanceId = sent.InstanceId });
            }

            Pass(Hour);
        }

        // Each round claims a chest and waits a day. The loop ends when the state is no longer
        // CHEST_CD, so a state that stuck there would hang the test.
        while (player.GetLandMarkExploration().GetState(0) == LandMarkExplorationProxy.eLandMarkExploreState.CHEST_CD)
        {
            globe.Run(new RefreshChest { areaId = 0 });
            globe.Run(new ClaimChest { areaId = 0 });
            Pass(24 * Hour);
        }

        globe.Run(new EndExplore { areaId = 0 });
        // No time passes, but the client runs once more, so that EndExplore can reach the server
        // before Pending is checked.
        Pass(0);
        output.WriteLine(string.Join(", ", globe.Ran));
        Assert.True(drift.Difference is null, drift.Difference);
        Assert.Equal(0, drift.Pending);
        // DriftWatch compares along the way; this compares the end state, including the shared
        // random numbers.
        string? difference = await running.Server.CompareAsync(player, session.SharedRandom!);
        Assert.True(difference is null, difference);

        // Both clocks move by the same amount before the client runs, so client and server judge
        // the next actions by the same time.
        void Pass(int seconds)
        {
            running.Clock.Advance(seconds);
            client.Clock.Advance(seconds);
            client.Run(3);
        }

        // An action with an obstacle fails the test with the obstacle's message, so each step of
        // this script must be possible when its turn comes.
        object? Run(ReplayAction action)
        {
            Assert.Null(client.Worker.FindObstacle(action)?.Message);
            return client.Worker.RunAction(action);
        }

        ArenaPlayer Side() => new("", "") { sharkData = new BattleFishList(player.GetFishes().GetAll().Take(3).ToList()) };
    }
}

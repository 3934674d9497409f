using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Tournament;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Tests;

namespace ZOLT.Server.Tests.World;

/// <summary>Leaves behind what a boss fight does.</summary>
[Action(ActionChannel.OrderPlayer, "TestBossFight")]
public sealed class BossFight : ReplayAction
{
    [ActionParameter("tournament")]
    public string? Tournament { get; set; }

    [ActionParameter("score")]
    public int Score { get; set; }
}

[ActorActionHandleClass(typeof(BossFight))]
public static class BossFightHandler
{
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, BossFight action)
    {
        context.SharedHandlerContext["tournament_id"] = action.Tournament!;
        context.SharedHandlerContext["tournament_event_id"] = "501";
        context.SharedHandlerContext["tournament_score"] = action.Score;
    }
}

public sealed class Weekend
{
    private const int Day = 86400;

    [Fact]
    public async Task ATournamentIsWonAndPaidOnMonday()
    {
        // The clock begins on a Saturday.
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        TournamentActionClient tournaments = client.Service.AddActionClient(new TournamentActionClient(client.Service));
        PlayerMessageActionClient mailbox = client.Service.AddActionClient(new PlayerMessageActionClient(client.Service));
        Assert.Equal(0, client.Login());
        Pass();
        TournamentConfig tournament = tournaments.Settings!.Configs[0];
        Assert.True(tournament.IsActive(running.Clock.GetUtcNow().ToUnixTimeSeconds(), "UTC"));

        client.Worker.RunAction(new BossFight { Tournament = tournament.Id, Score = 10 });
        Pass();
        Assert.InRange(MyStatus().Index, 2, 31);
        client.Worker.RunAction(new BossFight { Tournament = tournament.Id, Score = int.MaxValue });
        Pass();
        Assert.Equal(1, MyStatus().Index);

        running.Clock.Advance(2 * Day);
        for (int logins = 0; logins < 2; logins++)
        {
            Assert.Equal(0, client.Login());
            Pass();
            PlayerMessage reward = Assert.Single(mailbox.PendingPlayerMessages.Values, mail => mail.msgType == PlayerMessageTypes.TournamentReward);
            Assert.Equal((101001, 20), (reward.attachedItems![0].ItemId, reward.attachedItems[0].Amount));
        }

        void Pass()
        {
            running.Clock.Advance(5);
            client.Run(5);
        }

        TournamentPlayerStatus MyStatus()
        {
            TournamentStatusResponseDto? status = null;
            client.Worker.RunAction(
                new QueryTournamentStatus { TournamentId = tournament.Id, EventId = "501" },
                answer => status = answer.ActionResult as TournamentStatusResponseDto);
            Pass();
            return status!.MyStatus!;
        }
    }
}

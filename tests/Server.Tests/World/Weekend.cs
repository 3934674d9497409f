/*
 * Plays one tournament from its weekend to the prizes on Monday, and then moves the clock back
 * into the weekend. The whole test is one chain: the local functions share the client and the
 * variables player, tournament and story, so these must be set before Beat or Ranking is called.
 * Beat fights bosses in the open story, Ranking asks for the standings, and Rewards logs in anew
 * and reads the mailbox. All three let time pass through Pass, which moves the server's clock and
 * the client together.
 */
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Tournament;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Tests;
using ZOLT.GameAction.Battle;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BossFightEvent;

namespace ZOLT.Server.Tests.World;

public sealed class Weekend
{
    private const int Day = 86400;

    [Fact]
    public async Task ATournamentIsWonAndPaidOnMonday()
    {
        // The clock begins on a Saturday.
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        // Both action clients are added before the login, as the settings and the mail are read
        // from them right after it.
        TournamentActionClient tournaments = client.Service.AddActionClient(new TournamentActionClient(client.Service));
        PlayerMessageActionClient mailbox = client.Service.AddActionClient(new PlayerMessageActionClient(client.Service));
        Assert.Equal(0, client.Login());
        Pass();
        TournamentConfig tournament = tournaments.Settings!.Configs[0];
        Assert.True(tournament.IsActive(running.Clock.GetUtcNow().ToUnixTimeSeconds(), "UTC"));

        running.Cheat(client, "exp.add 200000");
        Assert.Equal(0, client.Login());
        Pass();
        // Taken after the second login, when the player has the experience that decides which
        // story may be created.
        PlayerData player = client.Service.DataContext.PlayerData!;
        string story = tournament.EventList!.Select(listed => listed.EventId!)
            .First(id => CreateLiveStoryHelper.CanCreateTournamentStory(id, player));
        client.Worker.RunAction(new CreateLiveStory { tournamentId = tournament.Id, storyId = story });
        Beat(bosses: 1);
        // One boss does not suffice for the first place. After 60 more the player must lead.
        Assert.InRange(MyStatus().Index, 2, 31);
        Beat(bosses: 60);
        Assert.Equal(1, MyStatus().Index);

        // The prize of this boss stays unclaimed. Its items are noted now, because the event will
        // be gone when the mail is compared with them.
        string fight = Beat(bosses: 1, claims: false);
        List<ItemDesc> left = player.GetMapEvent().GetByInstanceId(fight)!.UnclaimedRewards();
        // The player leads, so index 1 of the list is the best rival.
        int rival = Ranking().TopList![1].Score;
        int score = MyStatus().Score;

        // Earlier servers counted the weeks from their first. What began under such a number goes on under it.
        await running.Server.Database.CommitAsync(
            [new("INSERT INTO tournament_score SELECT 'week-0', event, profile_id, score, level FROM tournament_score")]);

        Assert.Empty(Rewards());
        // The login inside Rewards has brought new settings, which must now carry the number found
        // in the database.
        Assert.Equal("week-0", tournaments.Settings.Configs[0].Id);

        // A clock that was set back ends no tournament.
        running.Clock.Jump(TimeSpan.FromDays(-14));
        Assert.Empty(Rewards());
        running.Clock.Jump(TimeSpan.FromDays(14));

        running.Clock.Advance(2 * Day);
        // Saturday and two days make Monday. The insert above left the scores under two numbers,
        // and two equal prizes are expected.
        Assert.Equal([(101001, 20), (101001, 20)], Rewards());
        // A further login must show the same two prizes, not four.
        Assert.Equal([(101001, 20), (101001, 20)], Rewards());
        Assert.InRange(Ranking().TopList![1].Score, rival, int.MaxValue);

        // The last boss's prize was left behind, and comes by mail when the event goes.
        client.Worker.RunAction(new ExpireLiveStory { eventInstanceId = fight });
        Pass();
        Pass();
        PlayerMessage sentAfter = Assert.Single(mailbox.PendingPlayerMessages.Values, mail => mail.msgId!.StartsWith("compensation"));
        Assert.Equal(left.Select(item => (item.IdAsInt, item.amount)), sentAfter.attachedItems!.Select(item => (item.ItemId, item.Amount)));

        // A clock that goes back into the weekend lets the fight begin anew. What was reached stays.
        running.Clock.Jump(TimeSpan.FromDays(-2));
        // Beat and Ranking read the shared variables, so player and tournament are taken anew from
        // this login.
        Assert.Equal(0, client.Login());
        Pass();
        (player, tournament) = (client.Service.DataContext.PlayerData!, tournaments.Settings.Configs[0]);
        client.Worker.RunAction(new CreateLiveStory { tournamentId = tournament.Id, storyId = story });
        Beat(bosses: 1);
        // One boss now stands against 62 before, so the lower result must not replace the earlier
        // score.
        Assert.Equal(score, MyStatus().Score);

        IEnumerable<(int, long)> Rewards()
        {
            Assert.Equal(0, client.Login());
            Pass();
            return mailbox.PendingPlayerMessages.Values.Where(static mail => mail.msgType == MsgTypes.TOURNAMENT_REWARD)
                .Select(static mail => (mail.attachedItems![0].ItemId, mail.attachedItems[0].Amount));
        }

        void Pass()
        {
            // Both sides move by the same five seconds. Each boss costs one such step, so 60
            // bosses use up 300 seconds of the weekend.
            running.Clock.Advance(5);
            client.Run(5);
        }

        string Beat(int bosses, bool claims = true)
        {
            // Needs a story that CreateLiveStory has opened, and finds none otherwise. The id is
            // returned so that the caller can look up or end this fight.
            string fight = player.GetMapEvent().GetWithCondition(running => running.IsTournamentStory())!.InstanceId;
            for (; bosses > 0; bosses--)
            {
                Assert.True(((MapEventInstanceBossFightEvent)player.GetMapEvent().GetByInstanceId(fight)!).CanStartBattle(
                    running.Clock.GetUtcNow().ToUnixTimeSeconds()));
                BattleGame game = (BattleGame)client.Worker.RunAction(new StartBattle
                {
                    mode = BattleGame.BattleMode.BOSS_FIGHT,
                    eventInstanceId = fight,
                    player = new ArenaPlayer("", ""),
                    opponent = new ArenaBoss(),
                })!;
                client.Worker.RunAction(new FinishBattle { battleSession = game.BattleSession, winRoundCount = 1, battleEndOpponentLife = [0] });
                if (claims)
                {
                    client.Worker.RunAction(new ClaimProgressionReward { eventInstanceId = fight });
                }

                Pass();
            }

            return fight;
        }

        TournamentPlayerStatus MyStatus() => Ranking().MyStatus!;

        TournamentStatusResponseDto Ranking()
        {
            TournamentStatusResponseDto? status = null;
            client.Worker.RunAction(
                new QueryTournamentStatus { TournamentId = tournament.Id, EventId = story },
                answer => status = answer.ActionResult as TournamentStatusResponseDto);
            // The callback runs during this step. If no fitting answer comes, status stays null
            // and the caller fails on it.
            Pass();
            return status!;
        }
    }
}

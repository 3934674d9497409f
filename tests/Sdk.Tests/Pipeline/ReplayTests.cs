/*
 * Sends 500 random additions through a client and repeats them on a second player and random
 * generator that play the server's side. The seed drives the limits, the pauses and the lost
 * answers. Respond and Tamper are set only after the login, so the login answer arrives untouched.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace Dorvane.ClientSDK.Tests.Pipeline;

/// <summary>Client and server run the same actions apart from each other and must end up alike.</summary>
public sealed class ReplayTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void BothSidesEndAlikeThoughAnswersAreLost(int seed)
    {
        using ActionServer server = new();
        using SdkClient client = new(server.Url);
        client.Login();
        GLibcRandR script = new(seed);
        PlayerData player = new(new GameConfigCollection());
        GLibcRandR random = new(1);
        Dictionary<long, ActionResponse> applied = [];
        server.Respond = item =>
        {
            // A repeated sequence id gets the stored answer without a second run of the handler; a
            // second run would move the counter and the generator away from the client's.
            if (!applied.TryGetValue(item.SequenceId, out ActionResponse? answer))
            {
                ActionHandlers.Instance.PreHandle(
                    new HandlerContext("", new GameWorld(player.GameConfigCollection, player), item.Time, random), (ReplayAction)item.Action!);
                applied[item.SequenceId] = answer = new();
            }

            return answer;
        };

        // A second loss in a row would end the session.
        bool lost = false;
        // A draw of 0 or 1 out of 0 to 4 loses the answer; after a loss the draw is skipped and
        // the next answer passes.
        server.Tamper = answer => (lost = !lost && script.Next(5) < 2) ? null : answer;
        int answers = 0;
        int errors = 0;
        for (int i = 0; i < 500; i++)
        {
            client.Worker.RunAction(new Add { Limit = script.Next(1, 100) }, answer =>
            {
                answers++;
                errors += answer.ErrorCode;
            });
            client.Run(script.Next(3) * 0.1);
        }

        client.Run(10);
        Assert.Equal((500, 0, 500), (answers, errors, applied.Count));
        Assert.Equal(client.Service.DataContext.SharedRandom!.GetState(), random.GetState());
        // The login answer starts the client's counter at 5, an amount that this side's player was
        // not given.
        Assert.Equal(Value(client.Service.DataContext.PlayerData!) - 5, Value(player));
    }

    private static int Value(PlayerData player) => player.GetDataProxy<CounterProxy>(TestGame.CounterKey)!.Value;
}

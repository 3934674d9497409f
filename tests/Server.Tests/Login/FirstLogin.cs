/*
 * Takes a new player through a feeding and a second login, and checks that the shark comes back
 * with the level and experience the client showed right after feeding it.
 */
using Dorvane.BaseGame.Core.World;
using Dorvane.ClientSDK.Tests;
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Server.Tests.Login;

public sealed class FirstLogin
{
    [Fact]
    public async Task ANewPlayerFeedsASharkAndFindsItFedAtTheNextLogin()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login());
        PlayerData player = client.Service.DataContext.PlayerData!;
        client.Worker.RunAction(new ExchangeTutorialCoupon { couponID = "1" });
        FishData shark = player.GetFishes().GetAll()[0];
        int? result = null;
        client.Worker.RunAction(new FeedShark { sharkId = shark.Id, foodAmount = 5 }, answer => result = answer.ErrorCode);
        (int level, long exp) = (shark.Level, shark.Exp);
        // Clock and client move on by the same three seconds before the answer is checked.
        running.Clock.Advance(3);
        client.Run(3);

        Assert.Equal(0, result);
        Assert.Equal(0, client.Login());
        FishData again = client.Service.DataContext.PlayerData!.GetFishes().Get(shark.Id)!;
        // A different object shows that the login rebuilt the records, so the equality below does
        // not compare the shark with itself.
        Assert.NotSame(shark, again);
        Assert.Equal((level, exp), (again.Level, again.Exp));
    }
}

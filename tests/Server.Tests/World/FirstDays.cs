/*
 * Follows new players through their first days: event times under a wrong clock, orders and daily
 * quests after a correction, gifts by mail, and the tables sent at login. Each test starts a
 * server of its own. Three of them move its clock by hand, with Jump for a clock that is set wrong
 * or right and Advance for time that passes. A new login brings the client back in line with the
 * server.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Tests;
using ZOLT.GameAction.Shop;

namespace ZOLT.Server.Tests.World;

public sealed class FirstDays
{
    private const int Day = 86400;

    [Theory]
    [InlineData(-400)]
    [InlineData(5000)]
    public async Task AWrongClockTakesNoEventAwayAndIsForgottenWhenItIsSetRight(int days)
    {
        await using RunningServer running = await RunningServer.StartAsync();
        long begin = BeginOfEvents();

        // After the restart the story line must begin at another time, and BeginOfEvents also
        // demands that it is active. So the events have to follow the clock, whether it is 400
        // days behind or 5000 ahead.
        running.Clock.Jump(TimeSpan.FromDays(days));
        await running.RestartAsync();
        Assert.NotEqual(begin, BeginOfEvents());

        running.Clock.Jump(TimeSpan.FromDays(-days));
        await running.RestartAsync();
        // The data folder outlives both restarts, so a begin stored under the wrong clock would
        // show up here.
        Assert.Equal(begin, BeginOfEvents());

        long BeginOfEvents()
        {
            SdkClient client = running.NewClient();
            Assert.Equal(0, client.Login());
            LiveEventItem story = client.Service.DataContext.LiveEventCollection!.GetEventsWithType("StoryLine")[0];
            Assert.True(story.IsActive(client.Service.ActionTime.ServerTime, "UTC"));
            return story.BeginTimestamp;
        }
    }

    [Fact]
    public async Task AFirstStartWithAClockThatRanAheadDelaysNothing()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        // The player's first login and first order fall 30 days ahead, so times noted for them lie
        // in the future once the clock is set back.
        running.Clock.Jump(TimeSpan.FromDays(30));
        Assert.Equal(0, client.Login());
        Buy("first");

        running.Clock.Jump(TimeSpan.FromDays(-30));
        Assert.Equal(0, client.Login());
        // A refresh time kept from the wrong clock would block the daily quest for about 30 days.
        Assert.True(client.Service.DataContext.PlayerData!.GetDailyQuest().CanRefreshQuest(client.Service.ActionTime.ServerTime));

        // One day after the correction, the first order still lies about 29 days ahead. The
        // welcome letter and a second purchase of the same daily offer must come all the same.
        running.Clock.Advance(Day);
        Assert.Equal(0, client.Login());
        string profile = client.Service.DataContext.ProfileId!;
        Assert.True(Mailbox.Knows(running.Server.Database, profile, $"{profile}-welcome-1"));
        Buy("second");

        void Buy(string order) =>
            Assert.NotNull(running.Ask<PlayerMessage>(client, new DeliverStorePurchase { offer_id = "diamonds-small", order_id = order }));
    }

    [Fact]
    public async Task GiftsArriveDayByDayAndAreClaimedOnce()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        PlayerMessageActionClient mailbox = client.Service.AddActionClient(new PlayerMessageActionClient(client.Service));
        Assert.Equal(0, client.Login());
        Pass(5);

        PlayerMessage gift = Assert.Single(mailbox.PendingPlayerMessages.Values);
        int? code = null;
        // The answer arrives through the callback while the client runs, so the code may be read
        // only after Pass; null would mean that no answer came.
        mailbox.RunMessageAction(gift.msgId!, deleteAfterRead: true, answer => code = answer.ErrorCode);
        Pass(5);
        Assert.Equal(0, code);
        Assert.Equal(10, Own(ItemTypeConfig.Diamond));

        // Two days later, after a new login: the claimed gift is gone, two others have come.
        running.Clock.Advance(2 * Day);
        Assert.Equal(0, client.Login());
        Pass(5);
        Assert.Equal(10, Own(ItemTypeConfig.Diamond));
        // The order matters here, because the next step takes the first of these letters as the
        // one with coins.
        Assert.Equal([102001, 104001], mailbox.PendingPlayerMessages.Values.Select(mail => mail.attachedItems![0].ItemId));

        // Nobody gets more than the mail brings.
        PlayerMessage coins = mailbox.PendingPlayerMessages.Values.First();
        // Changes only the client's copy of the letter, which now promises more than the server's
        // letter holds.
        coins.attachedItems![0].Amount = 1_000_000;
        mailbox.RunMessageAction(coins.msgId!, deleteAfterRead: true, null);
        Pass(5);
        // The refused claim puts the client's worker into error mode. The new login loads the
        // player from the server again, and a balance of 0 shows that nothing of the claim was
        // booked.
        Assert.Equal(RemoteServiceActionWorker.WorkMode.Error, client.Worker.Mode);
        Assert.Equal(0, client.Login());
        Assert.Equal(0, Own(ItemTypeConfig.Coin));

        // Moves the server's clock and lets the client run for the same span, so that the two do
        // not drift apart.
        void Pass(double seconds)
        {
            running.Clock.Advance(seconds);
            client.Run(seconds);
        }

        long Own(string itemId)
        {
            PlayerData player = client.Service.DataContext.PlayerData!;
            return ItemQueryService.Own(
                new()
                {
                    ProfileId = player.ProfileId!,
                    Reason = null,
                    PlayerData = player,
                    GameConfigCollection = player.GameConfigCollection,
                },
                itemId)!.Amount;
        }
    }

    [Fact]
    public async Task AClientGetsTheTablesThatItLacksAndNoneTwice()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        client.Configs.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
        // Maps each table's name to the signature that the client reports at login; it starts with
        // the built-in tables and takes in what the server sends.
        Dictionary<string, string> held = ConfigGroupScript.GetSignatures();

        List<GameConfigDTO> sent = Login();
        string patches = Path.Combine(new ServerOptions { DataFolder = "" }.ContentFolder, "tables");
        // The expected list is worked out without the server: its patches are applied to the
        // built-in tables, and those whose signature then differs must be sent. Both lists are
        // sorted because Equal compares by position. A patched table with a name that is not held
        // would throw at the lookup.
        Assert.Equal(
            TablePatch.Read(patches).Apply(ConfigGroupScript.Init())
                .Where(table => table.Value.GetSignature() != held[table.Key]).Select(static table => table.Key).Order(),
            sent.Select(static table => table.Key!).Order());
        // The signature is made from the received content, so the second login finds nothing to
        // send only if the server arrives at the same one.
        sent.ForEach(table => held[table.Key!] = Md5Signature.GenerateSignature(table.GameConfig!.ToJson()));
        Assert.Empty(Login());

        List<GameConfigDTO> Login()
        {
            LoginResponseDTO? login = null;
            client.Service.Reset();
            // Calls the service directly in order to choose the reported hashes. The callback
            // fills the answer, so it is read only after the wait for the network.
            client.Service.Login(
                DevicePlatform.Windows,
                "device",
                new() { ConfigHashes = [.. held.Select(table => new GameConfigSignature { Key = table.Key, Signature = table.Value })] },
                (answer, _, _, _) => login = answer);
            client.WaitForNetwork();
            return login!.ConfigResponseDTO!.ConfigDTOList!;
        }
    }
}

/*
 * Runs the clients that talk to the server on their own account: ping, player messages, live
 * events, the shop and the heartbeat. Except for the ping, a test scripts server.Respond where the
 * answer matters, logs in, lets time pass with client.Run and then reads what reached the server
 * in server.Received and what the game heard in client.Messages. An action client is added before
 * the login whose session it is to serve. The ping test needs no login, because its own HTTP
 * double answers on the spot.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Shop;

namespace Dorvane.ClientSDK.Tests.Clients;

public sealed class PollingTests : IDisposable
{
    /// <summary>
    /// The server has to exist before the client, whose constructor takes its address; field
    /// initializers run before the constructor body, so the order holds.
    /// </summary>
    private readonly ActionServer server = new();
    private readonly SdkClient client;

    public PollingTests() => client = new(server.Url);

    /// <summary>
    /// The client goes first, so that it isn't left talking to a server that has already gone.
    /// </summary>
    public void Dispose()
    {
        client.Dispose();
        server.Dispose();
    }

    [Fact]
    public void APingTellsHalfOfItsRoundTripAndOnlyWhenItWasAnswered()
    {
        List<long> times = [];
        foreach (int status in new[] { 0, 1 })
        {
            // SlowHttp lets 0.4 seconds pass on the client's clock, so the round trip is 400 ms
            // and half of it is 200. Of the two statuses only one may report a time, hence a
            // single entry.
            new PingActionClient(client.Service, "ping", new SlowHttp(client.Clock, status), client.Clock).SendPing(times.Add);
        }

        Assert.Equal([200], times);
    }

    [Fact]
    public void MessagesArriveOnceAndAreAskedForFromWhereTheLastEnded()
    {
        PlayerMessageActionClient messages = client.Service.AddActionClient(new PlayerMessageActionClient(client.Service));
        PlayerMessage mail = new()
        {
            msgId = "a",
            msgIndex = 7,
            msgCategory = nameof(PlayerMessageCategory.AttachableMessage),
            attachedItems = [new() { ItemId = 501001, Amount = 3 }],
        };
        // The same mail comes twice in one answer, yet the game is to see it once. Only the answer
        // to an Ask carries the flag that makes the client pull again; the answers to the pulls
        // carry none, or they would set off further pulls.
        server.Respond = item => new()
        {
            Result = item.Action is PullMessagesAction ? new PlayerMessageListDto { Msgs = [mail, mail] } : null,
            NotificationFlags = item.Action is Ask ? 1 : 0,
        };
        client.Login();
        client.Run(1);
        // After a login nothing has been read, so all five categories start at -1.
        Assert.Equal(
            [("AttachableMessage", -1), ("NotificationMessage", -1), ("ReferralCode", -1), ("IapRedeemMessage", -1), ("TournamentReward", -1)],
            Pulls().Single());
        (string message, object? body) = Assert.Single(client.Messages);
        Assert.Equal((RemoteServiceMessageCommandConst.SyncPlayerMessage, 1), (message, ((List<PlayerMessage>)body!).Count));

        client.Worker.RunAction(new Ask());
        client.Run(1);
        // The mail had index 7, so its category goes on from 7 while the others stay at -1. A pull
        // set off by the flag names three categories, not five.
        Assert.Equal([("AttachableMessage", 7), ("NotificationMessage", -1), ("ReferralCode", -1)], Pulls()[1]);
        // Setting the clock back a day must neither bring the next pull forward nor hold it up:
        // none comes in the next 299 seconds, and one has come by 302.
        client.Clock.Jump(TimeSpan.FromDays(-1)); // the player sets it back
        client.Run(299);
        Assert.Equal(2, Pulls().Count);
        client.Run(3);
        Assert.Equal(3, Pulls().Count);

        // Reading hands out the attached items once; the second call with the same id finds
        // nothing and returns null.
        Assert.Equal(501001, Assert.Single(messages.RunMessageAction("a", deleteAfterRead: true, null)!).ItemId);
        Assert.Null(messages.RunMessageAction("a", deleteAfterRead: true, null));

        // A new login forgets both the read positions and the ids already handled. The pull starts
        // at -1 again, and mail "a", which the server still sends, is pending once more.
        client.Login();
        client.Run(1);
        Assert.Equal(("AttachableMessage", -1), Pulls()[^1][0]);
        Assert.Single(messages.PendingPlayerMessages);

        // A message can also be thrown away unread, once.
        messages.RunDeleteMessageAction("a", null);
        // The second call must send nothing: a single DeleteMessageAction reaches the server.
        messages.RunDeleteMessageAction("a", null);
        client.Run(1);
        Assert.Equal("a", Assert.Single(server.Received.Select(static received => received.Item.Action).OfType<DeleteMessageAction>()).messageId);
        Assert.Empty(messages.PendingPlayerMessages);
    }

    [Fact]
    public void AMessageWithoutAnIdIsShownAndReadWithoutTheServer()
    {
        PlayerMessageActionClient messages = client.Service.AddActionClient(new PlayerMessageActionClient(client.Service));
        client.Login();
        PlayerMessage nameless = new() { msgId = "", msgCategory = nameof(PlayerMessageCategory.NotificationMessage) };

        // An empty id still counts as a key while the message is pending, so the second attempt to
        // add it is refused.
        Assert.Equal([true, false], [messages.AddNewPendingPlayerMessage(nameless), messages.AddNewPendingPlayerMessage(nameless)]);
        Assert.Null(messages.RunMessageAction("", deleteAfterRead: true, null));
        client.Run(1);

        Assert.Empty(messages.PendingPlayerMessages);
        // Once the first one has been read, another message without an id is accepted: reading it
        // leaves nothing behind that would block the next.
        Assert.True(messages.AddNewPendingPlayerMessage(new() { msgCategory = nameof(PlayerMessageCategory.NotificationMessage) }));
        Assert.DoesNotContain(server.Received, static received => received.Item.Action is ProcessMessageAction);
    }

    [Fact]
    public void NewLiveEventsComeIntoForceInOrderWithTheActions()
    {
        client.Service.AddActionClient(new LiveEventActionClient(client.Service));
        // Both Asks below are answered with the flag for a new configuration, and a pull gets
        // version 9. The client then has to send one ActiveLiveEventConfig with that version,
        // although it was told twice.
        server.Respond = item => new()
        {
            Result = item.Action is PullLiveEvent
                ? new LiveEventsResponseDTO { Version = 9, Events = [new() { EventId = "e", EventType = "map" }] }
                : null,
            NotificationFlags = item.Action is Ask ? (long)PlayerNotificationFlags.NewLiveEventConfig : 0,
        };
        client.Login();
        client.Worker.RunAction(new Ask());
        client.Worker.RunAction(new Ask());
        client.Run(3);
        Assert.Equal(9, server.Received.Select(received => received.Item.Action).OfType<ActiveLiveEventConfig>().Single().LiveEventVersion);
        // The event is found by its type "map", which shows that the pulled configuration has
        // reached the data context and wasn't merely announced.
        Assert.NotNull(client.Service.DataContext.LiveEventCollection!.GetEventWithType("map"));
        Assert.Equal([RemoteServiceMessageCommandConst.NewLiveEventConfig], client.Messages.Select(message => message.Message));
    }

    [Fact]
    public void TheShopIsAskedForWithTheRevisionAtHand()
    {
        SharkShopActionClient shop = client.Service.AddActionClient(new SharkShopActionClient(client.Service));
        // Revision 0 means that the client has no shop yet and gets revision 4 with its offers. A
        // request with any other revision gets an empty response, which stands for "nothing new".
        server.Respond = item => new()
        {
            Result = item.Action is SharkShopRefreshAction { rev: 0 }
                ? new SharkShopRefreshResponse { rev = 4, shopData = new() { offers = { ["o"] = new() { offerId = "o" } } } }
                : item.Action is SharkShopRefreshAction ? new SharkShopRefreshResponse() : null,
        };
        client.Login();
        // 910 seconds hold exactly two requests, the first with revision 0 and the second with the
        // 4 just received. The empty second answer must neither clear the shop nor announce it
        // again.
        client.Run(910);
        Assert.Equal([0L, 4L], server.Received.Select(received => received.Item.Action).OfType<SharkShopRefreshAction>().Select(action => action.rev));
        Assert.NotNull(shop.Shop!.GetOffer("o"));
        Assert.Equal([RemoteServiceMessageCommandConst.NewShopConfig], client.Messages.Select(message => message.Message));
    }

    [Fact]
    public void TheSessionIsKeptAliveOnlyWhileNothingElseIsSent()
    {
        client.Login();
        // The Add after 50 seconds starts the wait anew. 59 seconds later, 109 after the login,
        // there is still no heartbeat; another 10 seconds bring the first and only one.
        client.Run(50);
        client.Worker.RunAction(new Add());
        client.Run(59);
        Assert.DoesNotContain(server.Received, received => received.Item.Action is HeartBeat);
        client.Run(10);
        Assert.Single(server.Received, received => received.Item.Action is HeartBeat);
    }

    /// <summary>
    /// Gives one array for each pull in the order of arrival, with the category and the index it
    /// starts from. Plain tuples let the tests compare whole pulls by value.
    /// </summary>
    private List<(string, long)[]> Pulls() =>
    [
        .. server.Received.Select(received => received.Item.Action).OfType<PullMessagesAction>()
            .Select(pull => pull.start_list!.Select(start => (start.Key, start.Value)).ToArray()),
    ];

    /// <summary>
    /// Answers inside the call itself, after moving the shared clock, so SendPing has its result by
    /// the time it returns and the test has nothing to wait for.
    /// </summary>
    private sealed class SlowHttp(Vantor.ManualClock clock, int status) : IRemoteActionHttp
    {
        public void Post(string url, string body, RemoteServiceNetOptions options, RemoteActionHttpCallback callback)
        {
            clock.Advance(0.4);
            callback(status, "", "");
        }

        public void Get(string url, RemoteServiceNetOptions options, RemoteActionHttpCallback callback) => Post(url, "", options, callback);
    }
}

/*
 * Checks what a player gets from others: clan members, opponents, friends, news, a shop, lent
 * sharks, and the account and session that tell players apart. The first test asks ComputerPlayers
 * directly for profiles, while the others each start a RunningServer and talk to it through one or
 * two clients. Actions given to a client's worker or action clients are answered during
 * client.Run, so results are read after it, whereas running.Ask returns the answer itself. Time
 * passes on the server's clock when a test advances it. Within a test the steps build on each
 * other and can't be reordered.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.SocialFriend;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Tests;
using ZOLT.DTO.MatchMaking;
using ZOLT.GameAction;
using ZOLT.GameAction.Breeding;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Server.Tests.World;

public sealed class OtherPlayers
{
    /// <remarks>In the first case days pass between two rows of their growth, in the second all have come to the last one.</remarks>
    [Theory]
    [InlineData(30, 6)]
    [InlineData(200, 1)]
    public void NoTwoMembersOfALateClanAreAlike(int days, int levels)
    {
        ServerOptions options = new() { DataFolder = "" };
        ComputerPlayers players = ComputerPlayers.Load(options.ContentFolder, ServerTables.Share(options).Collection, firstMonday: 0);
        // Forty members are looked at in the same moment, given in seconds: 30 days are 2,592,000.
        List<PublicProfile> members = [.. Enumerable.Range(0, 40).Select(number => players.ProfileOf(number, days * 86400))];

        // The number of levels is a lower limit. A limit of 1 holds for any list that is not
        // empty, so the second case is decided by the tiers below.
        Assert.True(members.DistinctBy(static member => member.Level).Count() >= levels);
        Assert.InRange(members.DistinctBy(static member => (member.Tier, member.TierProgress)).Count(), 30, 40);
    }

    [Fact]
    public async Task OpponentsFriendsNewsAndShopAreThere()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = Login("first");
        running.Cheat(client, "shark.star 1 15");
        PlayerData player = client.Service.DataContext.PlayerData!;

        // A first opponent has 80 percent of the player's power, as near as three levels can come to it.
        ArenaStateInfoDTO match = Ask<ArenaStateInfoDTO>(client, new JoinAction())!;
        // The second id is taken from the answer itself, so this proves two things: the player
        // stands first, and there are exactly two sides.
        Assert.Equal([player.ProfileId, match.participants[1].Id], match.participants.Select(one => one.Id));
        double share = Power(match.participants[1]) / Power(match.participants[0]);
        Assert.InRange(share, 0.75, 0.9);
        // Joining again without a fight or a skip must bring back the same opponent, or a player
        // could change it by asking twice.
        ArenaPlayer again = Ask<ArenaStateInfoDTO>(client, new JoinAction())!.participants[1];
        Assert.Equal((match.participants[1].Id, match.participants[1].Name), (again.Id, again.Name));

        // Friends stay, and an invitation brings two people together.
        List<string> friends = Friends(client);
        // A new player has these six without having invited anybody. They are also the base for
        // the count after the invitation.
        Assert.Equal(6, friends.Count);
        string invitation = Ask<FriendCertificationDTO>(client, new InviteFriendsFromSocial())!.certification!;
        SdkClient guest = Login("second");
        // The guest shows the certification that the player was given, along with the player's id.
        // Both lists are checked afterwards, since the friendship must hold from either side.
        Ask<AddFriendResponseDTO>(guest, new AddFriend { invitePlayerId = player.ProfileId, inviteCertification = invitation });
        Assert.Equal(friends.Count + 1, Friends(client).Count);
        Assert.Contains(player.ProfileId, Friends(guest));

        // News of an hour: a shark every 10 to 20 minutes, and what players broadcast themselves.
        long start = running.Clock.GetUtcNow().ToUnixTimeSeconds();
        running.Cheat(guest, "sendbroadcast Hello");
        running.Clock.Advance(3600);
        // The server sends what is later than the given time, as the second pull below shows. One
        // second is taken off so that a message from the starting second itself still comes.
        List<BroadcastMessageDTO> news = Ask<PullBroadcastMessagesResponse>(client, new PullBroadcastMessages { lastUpdateTimestamp = start - 1 })!.Msgs!;
        // One message in 1200 seconds makes 3 in the hour, one in 600 seconds makes 6.
        Assert.InRange(news.Count(one => one.BroadcastChannel == "SharkGet"), 3, 6);
        BroadcastMessageDTO hello = Assert.Single(news, one => one.MessageBody![0] == "Hello" && one.SenderId == guest.Service.DataContext.ProfileId);
        // A client goes on from the last message that it has. Neither that message nor another of
        // the same second may come twice.
        news = Ask<PullBroadcastMessagesResponse>(client, new PullBroadcastMessages { lastUpdateTimestamp = hello.SendTimestamp })!.Msgs!;
        Assert.DoesNotContain(news, one => one.SendTimestamp <= hello.SendTimestamp);

        SharkShopRefreshResponse shop = Ask<SharkShopRefreshResponse>(client, new SharkShopRefreshAction())!;
        // A slot names its offer by id alone, so an id without an offer in the same answer could
        // not be shown or bought.
        Assert.All(shop.shopData!.categories["coin"], slot => Assert.NotNull(shop.shopData.GetOffer(slot.offerId)));
        // The revision from the first answer is sent back, and a 0 in place of a revision is
        // expected when the client has the current shop.
        Assert.Equal(0, Ask<SharkShopRefreshResponse>(client, new SharkShopRefreshAction { rev = shop.rev })!.rev);

        // The purchase below names its offer by id, so the fetched shop is put into the client's
        // world first.
        client.Service.DataContext.GameWorld!.UpdateShop(new() { data = shop.shopData! });
        running.Cheat(client, "diamonds.add 10");
        // Read before the purchase, because the cheats and the start of the game have already
        // given an amount that the test does not fix.
        long coins = player.GetWallet().GetCoins();
        new SharkShopActionClient(client.Service).RedeemShopOffer("coins-small");
        client.Run(3);
        Assert.Equal(coins + 2500, player.GetWallet().GetCoins());

        SdkClient Login(string device)
        {
            SdkClient one = running.NewClient();
            Assert.Equal(0, one.Login(device));
            return one;
        }

        TAnswer? Ask<TAnswer>(SdkClient one, BaseAction question)
            where TAnswer : class => running.Ask<TAnswer>(one, question);

        List<string> Friends(SdkClient one) => Ask<FriendDTO>(one, new GetFriends())!.friends.ConvertAll(friend => friend.friendProfileId!);

        // Both sides are rated by the tables of the first client's player.
        double Power(ArenaPlayer one) =>
            one.sharkData!.battleFishes.Sum(fish => player.GameConfigCollection.GetBreedRepository().Get<Breed>(fish.BreedId).ComputePower(fish.Level));
    }

    [Fact]
    public async Task AnAccountTellsWhoseItIsAndALogoutEndsTheSession()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login("first"));
        RemoteService service = client.Service;
        AccountBindActionClient accounts = service.AddActionClient(new AccountBindActionClient(service));
        ReferralCodeActionClient invitations = service.AddActionClient(new ReferralCodeActionClient(service));
        FriendActionClient friends = service.AddActionClient(new FriendActionClient(service));
        const string credential = "known to the first player alone";
        string account = AccountCredential.IdOf(credential);

        // Collects the answers of both queries in their order: null before the account is bound,
        // its id afterwards.
        List<string?> bound = [];
        PlatformBindProfilePreviewResponse? preview = null;
        accounts.QueryBindToken(AccountServicePlatform.Apple, bound.Add, code => Assert.Fail($"{code}"));
        accounts.BindBlank(AccountServicePlatform.Apple, account, credential, "first", unbindPreviousProfile: false, callback: null);
        accounts.QueryBindToken(AccountServicePlatform.Apple, bound.Add, code => Assert.Fail($"{code}"));
        accounts.BindProfilePreview(AccountServicePlatform.Apple, account, answer => preview = answer.ActionResult as PlatformBindProfilePreviewResponse);
        invitations.GetReferralCode(null);
        friends.GetFriends(null);
        // All requests above are under way together, and their callbacks have run by the end of
        // this. The expected order of the two tokens holds only if the binding is handled between
        // the queries.
        client.Run(3);
        Assert.Equal([null, account], bound);
        // The account has just been bound to this very profile, so the preview must show the same
        // level on both sides.
        Assert.Equal(preview!.CurrentProfile!.Level, preview.BindingProfile!.Level);
        Assert.NotEmpty(invitations.ReferralCode);
        Assert.NotEmpty(friends.Friends!.friends);

        int? loggedOut = null;
        service.Logout((code, _) => loggedOut = code);
        client.Run(3);
        // The code starts as null, so a logout that is never answered fails here as well as one
        // that is refused.
        Assert.Equal((0, null), (loggedOut, service.DataContext.PlayerData));
    }

    /// <summary>The older device hears why it may not go on, and nothing that it does by itself takes the village back.</summary>
    [Fact]
    public async Task OneVillageIsPlayedWhereItWasOpenedLast()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient older = running.NewClient();
        SdkClient newer = running.NewClient();
        Assert.Equal(0, older.Login("one village"));
        Assert.Equal(0, newer.Login("one village"));

        // The older client acts without logging in again, which must not bring the session back to
        // it.
        older.Worker.RunAction(new ExchangeTutorialCoupon { couponID = "1" });
        older.Run(3);
        // The whole list is compared, so the older client must have got this one message and no
        // other.
        Assert.Equal(
            [(RemoteServiceMessageCommandConst.ClientDisconnected, (object?)(int)SessionServiceExceptionCode.SessionEndForRelogin)], older.Messages);
        running.Cheat(newer, "coins.add 500");

        // An open login, unlike an action, does take the village back, and the cheat after it
        // shows that the session works.
        Assert.Equal(0, older.Login("one village"));
        running.Cheat(older, "coins.add 500");
    }

    /// <summary>A request reaches another player, who helps and is paid once; the borrower's session goes on.</summary>
    [Fact]
    public async Task SharksAreLentFromPlayerToPlayer()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient lender = Login("lender", "300002");
        SdkClient borrower = Login("borrower", "100003");
        PlayerData player = borrower.Service.DataContext.PlayerData!;
        running.Prepare(borrower, new SendRewardBuilding { buildingConfigId = "3002", position = new BuildingPosition(new GridPos(0, 0)) });
        // The building that was just set up is the last of its kind in the list.
        string room = player.GetBuildings().GetWithConfigId("3002")[^1].Id!;
        // The first parent is the one to be borrowed: the borrower has no such shark, so the breed
        // id stands where the uid of an own shark would. The second parent is the borrower's own.
        running.Ask<object>(borrower, new BorrowSharkWorldWide
        {
            breedingRoomId = room,
            parentUids = ["300002", player.GetFishes().GetWithBreedId("100003")!.Id],
            parentBreedIds = ["300002", "100003"],
        });

        PlayerMessage request = Assert.Single(Mail(lender));
        // The loan is put together from the request's message, and the lender's shark is found by
        // the breed that it names.
        LentSharkWorldWide help = new()
        {
            beggarId = request.sourceId,
            requestId = request.msgId,
            sessionId = request.properties!["SessionId"],
            sharkId = lender.Service.DataContext.PlayerData!.GetFishes().GetWithBreedId(request.properties["SharkBreedId"])!.Id,
        };
        running.Ask<object>(lender, help);
        PlayerMessage answer = Assert.Single(Mail(borrower));
        // The session id ties the answer to the breeding that was begun in this room.
        Assert.Equal(player.GetBreedingStatuses().Get(room).sessionId, answer.properties!["SessionId"]);
        running.Ask<object>(borrower, new AcceptLentSharkWorldWide { breedingRoomId = room, sessionId = answer.properties["SessionId"], isPlayer = true });
        Assert.Equal(BreedingState.CHOOSED, player.GetBreedingStatuses().Get(room).state);

        int? again = null;
        // The same loan goes through the worker instead of Ask, because an error code is what the
        // test wants to see. Without any reply the code stays null, and null > 0 is false, so
        // silence fails too.
        lender.Worker.RunAction(help, reply => again = reply.ErrorCode);
        running.Clock.Advance(3);
        lender.Run(3);
        Assert.True(again > 0, "The request could be answered, and paid for, again.");

        SdkClient Login(string device, string breedId)
        {
            SdkClient one = running.NewClient();
            Assert.Equal(0, one.Login(device));
            running.Cheat(one, "sps.add 500");
            running.Cheat(one, $"shark.add {breedId} 1");
            running.Cheat(one, "shark.add 300001 1");
            return one;
        }

        // Requests and answers both have a type that ends in WorldWide, so one filter serves
        // lender and borrower and leaves other notifications out.
        List<PlayerMessage> Mail(SdkClient one) => running.Ask<PlayerMessageListDto>(one, new PullMessagesAction
        {
            start_list = new() { [nameof(PlayerMessageCategory.NotificationMessage)] = -1 },
        })!.Msgs!.FindAll(message => message.msgType!.EndsWith("WorldWide", StringComparison.Ordinal));
    }
}

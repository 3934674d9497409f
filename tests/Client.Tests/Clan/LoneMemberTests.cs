/*
 * Puts one person among computer players and checks what becomes of breeding requests, and how
 * food, friends, the shop and late news of the clan work. Most tests begin with Join, which
 * arrives, enters clan-1 and waits for its messages; the others call Arrive alone. A request goes
 * out through OpenNest and is followed by BreedingHelper.GetState(Nest), which turns to CHOOSED
 * when a parent is lent and to NULL when the request has expired. Run.Sleep lets a long time go
 * by, with Restart after it where the player comes back later.
 */
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using Vantor;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Clan;

/// <summary>A person among computer players.</summary>
public sealed class LoneMemberTests : ClanGame
{
    [Fact]
    public void AComputerPlayerLendsAtTheDrawnMoment()
    {
        Join(KnowsThePair, "item.add 215001 1");
        OpenNest().clanBreedButton.Trigger();
        ClosePopUps();
        LetPass(1);
        BreedingRoomPages.Open(Nest);
        // The page offers to cancel as long as the request waits. The circle awaited next belongs
        // to the lent parent, so the state is read only after it.
        Assert.True(Await<SocialBreedingEntrancePanel>().CancelButton.SceneObject.Active);
        Await<BreedCircle>();
        Assert.Equal(BreedingState.CHOOSED, BreedingHelper.GetState(Nest));

        AssertSessionLives();
        // The help must leave nothing behind: neither a message about a lent shark nor an open
        // request to borrow.
        Assert.Empty(Run.Facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage)!.GetAllByType(MsgTypes.LENT_SHARK_IN_CLAN));
        Assert.Null(BreedingHelper.GetBorrowSharkRequest(Nest));
    }

    [Fact]
    public void HelpThatComesWhileThePlayerReadsOfTheRequestIsToldThere()
    {
        Join(KnowsThePair, "item.add 215001 1");
        OpenNest().clanBreedButton.Trigger();
        // No pop-up is closed here, so the alert about the sent request is still open when help
        // comes and has to change its own title.
        Run.RunUntil(() => BreedingHelper.GetState(Nest) == BreedingState.CHOOSED);
        LetPass(2);

        Assert.Equal("A parent has come", Run.Find<ClubSendMessageSucAlertView>()?.Title.Text);
    }

    [Fact]
    public void WithoutAClanOnlyTheWorldCanBeAskedAndItAlwaysLends()
    {
        Arrive(SecondParent, KnowsThePair);
        SharkCardSocialParent ways = OpenNest();
        Assert.False(ways.clanBreedButton.IsEnabled);
        ways.worldWideBreedButton.Trigger();
        // The player arrived with the second parent, so the first one is what must be borrowed.
        Assert.Equal(FirstParent, DataManager.BreedingStatuses!.Find(Nest)!.GetBorrowedBreed());
        LetPass(3);

        Run.Sleep(3600);
        // The request has to outlive the session and still be answered after the new login.
        Restart();
        Run.RunUntil(() => BreedingHelper.GetState(Nest) == BreedingState.CHOOSED);
        AssertSessionLives();
    }

    [Fact]
    public void WhoComesBackFindsThePriceOfAnExpiredRequest()
    {
        Join(KnowsThePair);
        // Read before the request is made, because asking costs hearts; the refund has to lead
        // back to exactly this amount.
        long hearts = Hearts;
        OpenNest().clanBreedButton.Trigger();
        LetPass(3);

        Run.Sleep(3600);
        Restart();
        AwaitAmongNews<SocialBreedRefundPanel>();

        Assert.Equal(hearts, Hearts);
        AssertSessionLives();
    }

    [Fact]
    public void TheNewsOfAnExpiredRequestIsNotAboutTheNextOne()
    {
        Join(KnowsThePair);
        OpenNest().clanBreedButton.Trigger();
        // Kept now, since the nest's target will be that of the next request when the news comes.
        string lost = BreedingHelper.GetTarget(Nest).BreedId;
        LetPass(3);
        ClosePopUps();
        BreedingRoomPages.Open(Nest);
        LetPass(1);
        // There is no Restart here: the running session itself must notice that the request has
        // expired.
        Run.Sleep(3600);
        Run.RunUntil(() => BreedingHelper.GetState(Nest) == BreedingState.NULL);
        LetPass(1);

        // Takes a recipe for another child that can be asked for in the same way: unlocked, with
        // the second parent owned and the first one among the sharks to borrow. First throws if
        // there is none.
        BreedingRoomPages.OpenEntrance(Nest, "test", [.. DataManager.ConfigBreedRecipe.Recipes.First(recipe =>
            recipe.breed_id != lost && BreedingHelper.IsUnlocked(recipe.breed_id) && DataManager.Fishes!.OwnsBreed(recipe.parents[1])
            && BreedingHelper.GetBorrowableSharks().Exists(shark => shark.BreedId == recipe.parents[0])).parents]);
        Await<SharkCardSocialParent>().worldWideBreedButton.Trigger();
        Assert.NotEqual(lost, BreedingHelper.GetTarget(Nest).BreedId);

        string? told = null;
        Run.RunUntil(() =>
        {
            // The breed is read before the pages are destroyed in the same round. Closing them
            // each time clears away other news.
            told = Run.Find<SocialBreedRefundPanel>()?.sharkCardController.componentControllers[0].breedID;
            Pages.DestroyAllPages(PageAnimationType.NULL);
            return told is not null;
        });
        Assert.Equal(lost, told);
    }

    [Fact]
    public void AMemberWhoseClanIsNotToldAtTheLoginHearsOfItSoon()
    {
        Join();
        // With its table renamed, the server can't find the membership at the login, though the
        // rows are kept. Renaming it back restores them, and the running session must learn of it
        // within 300 frames, without another Restart.
        Commit([new("ALTER TABLE clan_member RENAME TO away")]);
        Restart();
        LetPass(3);
        Assert.Equal(ClanManager.ClanStatus.IDLE, Clans.Status);

        Commit([new("ALTER TABLE away RENAME TO clan_member")]);
        Run.RunUntil(() => Clans.Status == ClanManager.ClanStatus.JOINED, frames: 300);
    }

    [Fact]
    public void WhoLendsTooLateSeesNoBonusFly()
    {
        Arrive(SecondParent);
        LetPass(5);
        ClosePopUps();
        // The message expired 60 before the server's present time, so the page opens for a request
        // that can't be met any more.
        Pages.PopUpPage(PageEnum.SOCIAL_BREED_LEND_SHARK, arg: new PlayerMessage
        {
            expireTime = TimeUtil.ServerTime - 60,
            properties = new() { [BorrowSharkWorldWideMsgProps.SHARK_BREED_ID] = SecondParent },
        });
        Await<SocialBreedLendShark>().rewardButton.SceneObject.GetScript<Button>()!.Click();
        // A few frames, so that an animation would be there if the click had started one.
        Run.Game.Frames(3);

        Assert.Empty(Run.Engine.Objects.FindScripts<HudXpAnimation>());
    }

    [Fact]
    public void FoodThatWasGivenMeanwhileIsTakenAndShown()
    {
        Join();
        long food = DataManager.Storage!.GetFoodHoldingCount();
        ClanShelf shelf = new(Server.Database);
        // The gift is written straight into the server's database: the clan is taken from the
        // shelf, gets a request with 300 food, and is put back by Commit. The client hears of it
        // only from the server.
        StoredClan clan = shelf.Take("clan-1")!;
        clan.FoodRequests.Add(clan.Post("food", TimeUtil.ServerTime, new ClubMessageDataFoodRequest
        {
            requestProfileId = DataManager.ProfileId!,
            requestFood = new(ItemTypeConfig.CurrencyFood, 300),
        }));
        Commit(shelf.Put(clan));

        Run.Sleep(3600);
        Restart();
        AwaitAmongNews<ClubReceiveFoodPanel>();

        Assert.Equal(food + 300, DataManager.Storage!.GetFoodHoldingCount());
        AssertSessionLives();
    }

    [Fact]
    public void TheButtonForFoodLeadsToTheChoiceOfIt()
    {
        Join();
        // The test puts the part with the button on the page itself and doesn't depend on the page
        // to show it.
        Run.Engine.Assets.Load<Template>("pages/Clan/Parts/AskForFood")!.Copy(OpenClanPage<ClanEnteredPanel>().SceneObject);
        Await<ClubDonateFoodButtonPanel>().requestBtn.Click();

        Assert.False(Await<ClubSelectFoodPanel>().confirmBtn.Disabled);
    }

    [Fact]
    public void TwoOfTheFirstFriendsHaveNoClanAndComeWhenInvited()
    {
        Join();
        SocialManager social = Run.Facade.GetManager<SocialManager>(ManagerName.Social)!;
        List<string>? free = null;
        // The list stays null until the answer comes, which the next line waits for. Friends
        // without a clanId are the free ones.
        social.FetchFriendDetailsBlockUI(all => free = [.. all.Where(static one => one.clanId is null).Select(static one => one.friendProfileId)]);
        Run.RunUntil(() => free is not null);
        Assert.True(free!.Count >= 2);

        FeaturePages.PopUp(PageEnum.FRIEND_MAIN);
        // The button to invite is awaited only after the tap on the friend's row.
        Tap(AwaitOne<FriendView>(row => row.FriendId == free[0]));
        FriendView invited = AwaitOne<FriendView>(row => row.FriendId == free[0] && row.m_InviteToClan.SceneObject.IsActive);
        invited.m_InviteToClan.Click();
        Run.RunUntil(() => invited.m_InviteToClan.Disabled);
        // The clan is fetched anew, since the test looks for the friend among the members that
        // this client knows.
        ClanActionHelper.PullPlayerClanInfo(blockUI: false);
        Run.RunUntil(() => Clans.FindMember(free[0]) is not null);
    }

    [Fact]
    public void TheShopSellsWhatTheSharksEatWhileThereIsRoom()
    {
        Join("shark.add 200003 30", "item.add 104001 90000");
        FeaturePages.PopUp(PageEnum.CLAN_SHOP);
        ClanShopPanel page = Await<ClanShopPanel>();
        UIList wares = page.ClanShopItemList;
        ClanShopListItemView eaten = wares[0].GetScript<ClanShopListItemView>()!;
        Assert.Equal((true, false), (eaten.AvailableGroup.Active, wares[1].GetScript<ClanShopListItemView>()!.AvailableGroup.Active));
        // Pressed before the building 4002 stands, so there is no room and the amount must stay 0.
        eaten.purchaseButton.Trigger();
        Assert.Equal(0, DataManager.Storage!.GetItemAmount("501012"));

        Actions.RunAction(new GameAction.SendRewardBuilding { buildingConfigId = "4002", position = new(new GridPos(-6, -5)) });

        // A store that is filled exactly takes one more load.
        int room = DataManager.Storage.GetCapacity("501012") + 1;
        // The loop presses once more than there is room. With a capacity of 10, room is 11 and
        // there are 12 presses: 11 loads are stored and the last press brings up the error page.
        for (int presses = 0; presses <= room; presses++)
        {
            eaten.purchaseButton.Trigger();
        }

        Assert.Equal("Cold store", ((PageHeader)Await<ErrorHandlingUIView>().titleText!).Text);
        Assert.Equal(room, DataManager.Storage.GetItemAmount("501012"));
        Assert.Equal($"Yours: {Amounts.Short(room)}", ((Label)eaten.ProductStockText).Text);
        Assert.Contains(ItemIcons.Price(ItemService.Own(ItemTypeConfig.SocialPoint)!), ((Label)page.Purse).Text, StringComparison.Ordinal);
        AssertSessionLives();
    }

    private void Join(params string[] cheats)
    {
        Arrive(SecondParent, cheats);
        ClanActionHelper.JoinClan("clan-1", static _ => { });
        // Both conditions are needed: a test may use the messages and the membership as soon as
        // this returns.
        Run.RunUntil(() => Clans.Messages.Inited && Clans.Status == ClanManager.ClanStatus.JOINED);
    }

    /// <summary>Closes whatever else greets the player until a page comes.</summary>
    private void AwaitAmongNews<T>()
        where T : UIBase => Run.RunUntil(() =>
        {
            // The page is looked for before all pages are destroyed, so it is closed again when
            // this returns. Only use it for pages that the test doesn't need afterwards.
            bool isThere = Run.Find<T>() is not null;
            Pages.DestroyAllPages(PageAnimationType.NULL);
            return isThere;
        });
}

using ZOLT.GameAction.ClanNext;

namespace ZOLT.Client.Tests.Clan;

/// <summary>A person among computer players.</summary>
public sealed class LoneMemberTests : ClanGame
{
    [Fact]
    public void AComputerPlayerLendsAtTheDrawnMoment()
    {
        Join("item.add 215001 1");
        OpenNest().clanBreedButton.Trigger();
        Run.RunUntil(() => BreedingHelper.GetState(Nest) == BreedingState.CHOOSED);

        AssertSessionLives();
        Assert.Empty(Run.Facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage)!.GetAllByType(MsgTypes.LENT_SHARK_IN_CLAN));
        Assert.Null(BreedingHelper.GetBorrowSharkRequest(Nest));
    }

    [Fact]
    public void WithoutAClanOnlyTheWorldCanBeAskedAndItAlwaysLends()
    {
        Arrive(FirstParent);
        SharkCardSocialParent ways = OpenNest();
        Assert.False(ways.clanBreedButton.IsEnabled);
        ways.worldWideBreedButton.Trigger();
        Assert.Equal(SecondParent, DataManager.BreedingStatuses!.Find(Nest)!.GetBorrowedBreed());
        LetPass(3);

        Run.Game.Platform.Clock.Advance(3600);
        Restart();
        Run.RunUntil(() => BreedingHelper.GetState(Nest) == BreedingState.CHOOSED);
        AssertSessionLives();
    }

    [Fact]
    public void WhoComesBackFindsTheFoodAndThePriceOfAnExpiredRequest()
    {
        Join();
        (long hearts, long food) = (Hearts, DataManager.Storage!.GetFoodHoldingCount());
        OpenNest().clanBreedButton.Trigger();
        Actions.RunAction(new RequestClanFood { foodId = ItemTypeConfig.CurrencyFood });
        LetPass(3);

        Run.Game.Platform.Clock.Advance(3600);
        Restart();
        AwaitAmongNews<SocialBreedRefundPanel>();
        AwaitAmongNews<ClubReceiveFoodPanel>();

        int asked = ClanFoodHelper.RuleOf(DataManager.GameConfigCollection, DataManager.PlayerData!).request_amount;
        Assert.Equal((hearts, food + asked), (Hearts, DataManager.Storage!.GetFoodHoldingCount()));
        AssertSessionLives();
    }

    [Fact]
    public void TheShopSellsWhatTheSharksEatWhileThereIsRoom()
    {
        Join("shark.add 200003 30", "item.add 104001 90000");
        FeaturePages.PopUp(PageEnum.CLAN_SHOP);
        UIList wares = Await<ClanShopPanel>().ClanShopItemList;
        ClanShopListItemView eaten = wares[0].GetScript<ClanShopListItemView>()!;
        Assert.Equal((true, false), (eaten.AvailableGroup.Active, wares[1].GetScript<ClanShopListItemView>()!.AvailableGroup.Active));
        eaten.purchaseButton.Trigger();
        Assert.Equal(0, DataManager.Storage!.GetItemAmount("501012"));

        Actions.RunAction(new GameAction.SendRewardBuilding { buildingConfigId = "4002", position = new(new GridPos(-6, -5)) });

        // A store that is filled exactly takes one more load.
        int room = DataManager.Storage.GetCapacity("501012") + 1;
        for (int presses = 0; presses <= room; presses++)
        {
            eaten.purchaseButton.Trigger();
        }

        Await<ErrorHandlingUIView>();
        Assert.Equal(room, DataManager.Storage.GetItemAmount("501012"));
        AssertSessionLives();
    }

    private void Join(params string[] cheats)
    {
        Arrive(SecondParent, cheats);
        ClanActionHelper.JoinClan("clan-1", static _ => { });
        Run.RunUntil(() => Clans.Messages.Inited && Clans.Status == ClanManager.ClanStatus.JOINED);
    }

    /// <summary>Closes whatever else greets the player until a page comes.</summary>
    private void AwaitAmongNews<T>()
        where T : UIBase => Run.RunUntil(() =>
        {
            bool isThere = Run.Find<T>() is not null;
            Pages.DestroyAllPages(PageAnimationType.NULL);
            return isThere;
        });
}

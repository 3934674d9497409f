using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using Vantor;
using Kind = ZOLT.Notification.Type;

namespace ZOLT.Client.Tests.Notifications;

public sealed class NotificationTests : ServedGame
{
    private NotificationManager News => Run.Facade.GetManager<NotificationManager>(ManagerName.Notification)!;

    private NotificationWindow Window => Run.Find<NotificationWindow>()!;

    [Fact]
    public void UrgentNewsComeFirstAndOlderBeforeNewerWithAPauseBetween()
    {
        EnterQuietVillage();
        News.ScheduleNotification(Kind.GetShark, 1, "a", "Ann", "300002");
        News.ScheduleNotification(Kind.RequestFood, 9, "b", "Bo");
        News.ScheduleNotification(Kind.RequestFood, 5, "c", "Cy");
        News.ScheduleNotification(Kind.Cheat, 20, "d", "Di", "hi");
        News.ScheduleNotification(Kind.Cheat, 0, DataManager.ProfileId, "Me", "own news");

        List<(string Text, double At)> shown = Watch(75);

        Assert.Equal(["Di:", "Cy ", "Bo ", "Ann"], shown.Select(static one => one.Text[..3]));
        Assert.Equal([15, 20, 20], shown.Zip(shown.Skip(1), static (a, b) => Math.Round(b.At - a.At)));
    }

    [Fact]
    public void NewsWaitForTheirSceneTheirSharkAndAFreeScreen()
    {
        EnterQuietVillage();
        News.ScheduleNotification(Kind.BorrowSharkClan, 1, "a", "Ann", "300002");
        News.ScheduleNotification(Kind.BattleEventStart, TimeUtil.ServerTime, "event", DataManager.MapEvent!.GetAll()[0]);
        News.ScheduleNotification(Kind.GetShark, 2, "b", "Bo", "300002");
        Pages.PopUpPage(PageEnum.APP_SETTING);
        Assert.Empty(Watch(3));

        Pages.RemovePopupPage(PageEnum.APP_SETTING);
        Assert.StartsWith("Bo ", Assert.Single(Watch(40)).Text);

        Cheat("shark.add 300002 10");
        Pages.ClearAllPages();
        Assert.StartsWith("Ann ", Assert.Single(Watch(40)).Text);
    }

    [Theory]
    [InlineData(60, 1)]
    [InlineData(4 * 3600, 0)]
    public void AnEventIsAnnouncedOnlyWhileItIsNew(int age, int banners)
    {
        EnterQuietVillage();
        News.ScheduleNotification(Kind.ReefEventStart, TimeUtil.ServerTime - age, "event", "EVENT_DAILY_EARLY_SHARK");
        Assert.Equal(banners, Watch(10).Count);
    }

    [Fact]
    public void AWishThatTheClanHasGrantedIsNoNewsAnyMore()
    {
        EnterQuietVillage();
        Cheat("shark.add 300002 10");
        Pages.ClearAllPages();
        ClubMessages board = Run.Facade.GetManager<ClanManager>(ManagerName.ClanManager)!.Messages;
        board.Parse([]);
        News.ScheduleNotification(Kind.BorrowSharkClan, 1, "a", "Ann", "300002");
        Assert.Empty(Watch(20));

        board.Parse([new ClubMessage("wish", "clan", 1, new ClubMessageDataBreedingRequest { breedId = "300002", requestPlayerName = "Ann" })]);
        Assert.StartsWith("Ann ", Assert.Single(Watch(20)).Text);
    }

    [Theory]
    [InlineData(0.5, 1)]
    [InlineData(3, 0)]
    public void NewsThatAPageHidBeforeTheyCouldBeReadComeAgain(double seen, int again)
    {
        EnterQuietVillage();
        News.ScheduleNotification(Kind.GetShark, 1, "a", "Ann", "300002");
        Run.RunUntil(() => Window.Shown is not null);
        Watch(seen);

        Pages.PopUpPage(PageEnum.APP_SETTING);
        Assert.Empty(Watch(1));
        Assert.Null(Window.Shown);
        Pages.RemovePopupPage(PageEnum.APP_SETTING);

        Assert.Equal(again, Watch(30).Count);
    }

    /// <summary>The page may have come just when the player wanted to answer.</summary>
    [Fact]
    public void NewsThatLeadSomewhereComeOnceMoreAfterAPage()
    {
        EnterQuietVillage();
        AskForShark();
        for (int time = 0; time < 2; time++)
        {
            Run.RunUntil(() => Window.Shown is not null);
            Watch(3);
            Pages.PopUpPage(PageEnum.APP_SETTING);
            Watch(1);
            Pages.RemovePopupPage(PageEnum.APP_SETTING);
        }

        Assert.Empty(Watch(30));
    }

    [Fact]
    public void ARequestForASharkWaitsForThePlayerUntilItEnds()
    {
        EnterQuietVillage();
        Cheat("shark.add 300002 10");
        Pages.ClearAllPages();
        Pages.PopUpPage(PageEnum.APP_SETTING);
        News.ScheduleNotification(Kind.BorrowSharkWorldWide, 1, "a", new PlayerMessage
        {
            expireTime = TimeUtil.ServerTime + 3600,
            properties = new() { [BorrowSharkWorldWideMsgProps.ROLE_NAME] = "Ann", [BorrowSharkWorldWideMsgProps.SHARK_BREED_ID] = "300002" },
        });
        ((ManualClock)Run.Game.Platform.Clock).Advance(1200);
        Watch(3);

        Run.RunUntil(() =>
        {
            ClosePopUps();
            return Window.Shown?.type == Kind.BorrowSharkWorldWide;
        });

        // No page tells of it, so it comes once more to who has let it pass.
        Run.RunUntil(() => Window.Shown is null);
        Assert.Single(Watch(20), IsWish);
        Run.RunUntil(() => Window.Shown is null);
        Assert.DoesNotContain(Watch(40), IsWish);

        static bool IsWish((string Text, double At) news) => news.Text.StartsWith("Ann ", StringComparison.Ordinal);
    }

    [Fact]
    public void NewsWaitForAnotherBannerAndALongOneGivesWayToThem()
    {
        EnterQuietVillage();
        BannerTurn other = new SceneObject("Quest").AddScript<BannerTurn>();
        CanvasGroup card = new SceneObject("Event").AddScript<CanvasGroup>();
        card.SceneObject.AddScript<BannerTurn>(turn => turn.GivesWay = card);
        News.ScheduleNotification(Kind.GetShark, 2, "b", "Bo", "300002");
        Assert.Empty(Watch(5));

        other.SceneObject.Destroy();
        Assert.Single(Watch(3));
        Assert.Equal(0, card.Alpha);

        // Whoever wanted to answer them is not led to the event.
        Run.RunUntil(() => Window.Shown is null);
        Watch(2);
        Assert.False(card.TakesTouches);
        Watch(4);
        Assert.Equal((1, true), (card.Alpha, card.TakesTouches));
    }

    [Fact]
    public void BroadcastsThatCannotBeShownSpoilNoOthersAndNewPlayersHearNone()
    {
        BroadcastMessageDTO?[] batch =
        [
            new() { MessageType = "Unheard" }, new() { MessageType = "SkipTraining" }, null,
            new() { MessageType = MsgTypes.GET_SHARK, MessageBody = ["no breed"] }, new() { MessageType = MsgTypes.COLLECT_FAMILY, MessageBody = ["x"] },
            new() { MessageType = "Cheat", SenderName = "Ann", MessageBody = ["[coin]"] },
        ];
        EnterQuietVillage(experience: 0);
        Run.Facade.SendMessageCommand(NotiConst.SYNC_BROADCAST_MESSAGE, batch);
        Assert.Empty(Watch(3));

        Grow(40000);
        Run.Facade.SendMessageCommand(NotiConst.SYNC_BROADCAST_MESSAGE, batch);
        Assert.Equal(TextMarkup.Plain("Ann:[coin]"), Assert.Single(Watch(20)).Text);
        AssertSessionLives();
    }

    [Fact]
    public void AHeldBannerStaysAndLeadsOnWhenItIsLetGo()
    {
        EnterQuietVillage();
        News.ScheduleNotification(Kind.ReefEventStart, TimeUtil.ServerTime, "event", "EVENT_DAILY_EARLY_SHARK");
        Run.RunUntil(() => Window.Shown is not null);
        Run.Game.Frames(2);
        System.Numerics.Vector2 middle = Window.button.ScreenMiddle();

        // Meant for the banner that was there before.
        Run.Game.Tap(middle);
        LetPass(1.1);
        Assert.Empty(Pages.GetNormalPopUpPages());

        Run.Game.Press(middle);
        Watch(8);
        Assert.NotNull(Window.Shown);
        Run.Game.Release(middle);
        Run.Game.Frames(4);

        Assert.Null(Window.Shown);
        Assert.Equal([PageEnum.MAPEVENT_HUD_CONTAINER], Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void ARequestOfTheClanIsAnnouncedOnceEvenAfterARestart()
    {
        EnterQuietVillage();
        ClubMessage request = new("1", "clan-1", TimeUtil.ServerTime, new ClubMessageDataFoodRequest
        {
            requestProfileId = "ann", requestPlayerName = "Ann", requestFood = new() { id = "501061", amount = 10 },
        });
        Post();
        Assert.StartsWith("Ann ", Assert.Single(Watch(30)).Text);

        Restart();
        CameraManager.IntroFinish = true;
        Post();
        Assert.Empty(Watch(10));
        AssertSessionLives();

        void Post() => Run.Facade.GetManager<ClanManager>(ManagerName.ClanManager)!.InsertMessage(request);
    }

    /// <summary>News that lead to the clan.</summary>
    private void AskForShark()
    {
        Cheat("shark.add 300002 10");
        Pages.ClearAllPages();
        News.ScheduleNotification(Kind.BorrowSharkClan, 1, "a", "Ann", "300002");
    }

    private void EnterQuietVillage(int experience = 40000)
    {
        Begin(OnlyPages);
        Grow(experience);
    }

    /// <summary>Gives levels, and lets the news and pages pass that they bring.</summary>
    private void Grow(int experience)
    {
        Cheat("tutorial.close", $"exp.add {experience}");
        Actions.RunAction(new GameAction.ReadEventNotification { type = EventNotificationLogType.Daily, timestamp = long.MaxValue });
        Watch(3);
        Restart();
        CameraManager.IntroFinish = true;
        Watch(40);
    }

    private List<(string Text, double At)> Watch(double seconds)
    {
        List<(string, double)> shown = [];
        Notification? last = Window.Shown;
        double end = Run.Engine.Time.RealNow + seconds;
        Run.RunUntil(() =>
        {
            if (Window.Shown is { } news && news != last)
            {
                shown.Add(((last = news).Localization, Run.Engine.Time.RealNow));
            }

            return Run.Engine.Time.RealNow >= end;
        });
        return shown;
    }
}

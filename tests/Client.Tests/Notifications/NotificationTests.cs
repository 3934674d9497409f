/*
 * Checks when the banners of the village appear, in which order, and what holds them back or ends
 * them. A test enters a quiet village, schedules news with the notification manager and then lets
 * time pass with Watch, which returns the texts that came up and when. Pages that open by
 * themselves would hold banners back, so the tests close them after each cheat that can bring
 * some. Time is that of the engine, so long waits are simulated.
 */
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
        // The numbers are times, and the kind goes before them: the cheat's message comes first
        // though it is the newest, then the request of 5 before that of 9, and the shark of 1
        // last. The player's own news is never shown.
        News.ScheduleNotification(Kind.GetShark, 1, "a", "Ann", "300002");
        News.ScheduleNotification(Kind.RequestFood, 9, "b", "Bo");
        News.ScheduleNotification(Kind.RequestFood, 5, "c", "Cy");
        News.ScheduleNotification(Kind.Cheat, 20, "d", "Di", "hi");
        News.ScheduleNotification(Kind.Cheat, 0, DataManager.ProfileId, "Me", "own news");

        List<(string Text, double At)> shown = Watch(75);

        Assert.Equal(["Di:", "Cy ", "Bo ", "Ann"], shown.Select(static one => one.Text[..3]));
        // Four banners have three gaps, each measured from one appearance to the next. They add up
        // to 55 seconds, which leaves 20 of the 75 for the wait before the first and for anything
        // unexpected after the last.
        Assert.Equal([15, 20, 20], shown.Zip(shown.Skip(1), static (a, b) => Math.Round(b.At - a.At)));
    }

    [Fact]
    public void NewsWaitForTheirSceneTheirSharkAndAFreeScreen()
    {
        EnterQuietVillage();
        // Three news with different hindrances: this one needs a shark of the breed 300002, which
        // the player lacks, the event is not shown in this scene, and the last waits only for the
        // page to close.
        News.ScheduleNotification(Kind.BorrowSharkClan, 1, "a", "Ann", "300002");
        News.ScheduleNotification(Kind.BattleEventStart, TimeUtil.ServerTime, "event", DataManager.MapEvent!.GetAll()[0]);
        News.ScheduleNotification(Kind.GetShark, 2, "b", "Bo", "300002");
        Pages.PopUpPage(PageEnum.APP_SETTING);
        Assert.Empty(Watch(3));

        Pages.RemovePopupPage(PageEnum.APP_SETTING);
        // Single also proves that the other two are still held back.
        Assert.StartsWith("Bo ", Assert.Single(Watch(40)).Text);

        Cheat("shark.add 300002 10");
        // The new shark may have opened pages, and an open page keeps banners away.
        Pages.ClearAllPages();
        Assert.StartsWith("Ann ", Assert.Single(Watch(40)).Text);
    }

    [Theory]
    [InlineData(60, 1)]
    [InlineData(4 * 3600, 0)]
    public void AnEventIsAnnouncedOnlyWhileItIsNew(int age, int banners)
    {
        EnterQuietVillage();
        // An event that began 60 seconds ago is still news; after 4 * 3600 seconds, four hours, it
        // is dropped.
        News.ScheduleNotification(Kind.ReefEventStart, TimeUtil.ServerTime - age, "event", "EVENT_DAILY_EARLY_SHARK");
        Assert.Equal(banners, Watch(10).Count);
    }

    /// <summary>One that leads somewhere does not come again either.</summary>
    [Fact]
    public void ABannerThatAPageCoversIsOver()
    {
        EnterQuietVillage();
        Cheat("shark.add 300002 10");
        Pages.ClearAllPages();
        News.ScheduleNotification(Kind.BorrowSharkClan, 1, "a", "Ann", "300002");
        Run.RunUntil(() => Window.Shown is not null);
        // Half a second leaves the banner on the screen when the page comes over it.
        Watch(0.5);

        Pages.PopUpPage(PageEnum.APP_SETTING);
        // Watch does not count a banner that was up when it began, so the next line has to check
        // that it has gone.
        Assert.Empty(Watch(1));
        Assert.Null(Window.Shown);
        Pages.RemovePopupPage(PageEnum.APP_SETTING);
        Assert.Empty(Watch(30));
    }

    [Fact]
    public void ABannerThatIsLaidOutAnewRunsItsTimeOnce()
    {
        EnterQuietVillage();
        News.ScheduleNotification(Kind.GetShark, 2, "b", "Bo", "300002");
        Run.RunUntil(() => Window.Shown is not null);
        Watch(3);
        // The layout is renewed in the middle of the banner's time. Three seconds before and three
        // after must be enough for it to go, so Refresh may not start its time anew.
        Window.GetFlexibleUIRunTime().Refresh();
        Watch(3);
        Assert.Null(Window.Shown);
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
        // A sleep of 1200 stays below the 3600 until the request expires, so it must still be
        // waiting afterwards.
        Run.Sleep(1200);
        Watch(3);

        Run.RunUntil(() =>
        {
            // Pages may open again while the test waits, so they are closed at each check and not
            // just once.
            ClosePopUps();
            return Window.Shown?.type == Kind.BorrowSharkWorldWide;
        });
    }

    [Fact]
    public void NewsWaitForAnotherBanner()
    {
        EnterQuietVillage();
        // Takes the turn of the banners for as long as its object lives.
        BannerTurn other = new SceneObject("Quest").AddScript<BannerTurn>();
        News.ScheduleNotification(Kind.GetShark, 2, "b", "Bo", "300002");
        Assert.Empty(Watch(5));

        other.SceneObject.Destroy();
        // The news has been waiting all along, so it appears almost at once when the turn is free.
        Assert.Single(Watch(0.2));
    }

    [Fact]
    public void BroadcastsThatCannotBeShownSpoilNoOthersAndNewPlayersHearNone()
    {
        // Unknown types, a null, a breed that is no number and a body that doesn't fit come before
        // the one good message. Were one of them to stop the batch, the last would not be shown.
        BroadcastMessageDTO?[] batch =
        [
            new() { MessageType = "Unheard" }, new() { MessageType = "SkipTraining" }, null,
            new() { MessageType = MsgTypes.GET_SHARK, MessageBody = ["no breed"] }, new() { MessageType = MsgTypes.COLLECT_FAMILY, MessageBody = ["x"] },
            new() { MessageType = "Cheat", SenderName = "Ann", MessageBody = ["[coin]"] },
        ];
        EnterQuietVillage(experience: 0);
        // Without experience the player counts as new, and even the good message must not appear.
        Run.Facade.SendMessageCommand(NotiConst.SYNC_BROADCAST_MESSAGE, batch);
        Assert.Empty(Watch(3));

        Grow(40000);
        Run.Facade.SendMessageCommand(NotiConst.SYNC_BROADCAST_MESSAGE, batch);
        // The expected text passes through TextMarkup.Plain, so the brackets that the sender typed
        // count as plain characters and not as an icon.
        Assert.Equal(TextMarkup.Plain("Ann:[coin]"), Assert.Single(Watch(20)).Text);
        AssertSessionLives();
    }

    [Fact]
    public void AHeldBannerStaysAndLeadsOnWhenItIsLetGo()
    {
        EnterQuietVillage();
        News.ScheduleNotification(Kind.ReefEventStart, TimeUtil.ServerTime, "event", "EVENT_DAILY_EARLY_SHARK");
        Run.RunUntil(() => Window.Shown is not null);
        // The banner gets two frames to find its place before the middle of its button is read.
        Run.Game.Frames(2);
        System.Numerics.Vector2 middle = Window.button.ScreenMiddle();

        Run.Game.Press(middle);
        // Held for 8 seconds, longer than the 6 after which a banner left alone has gone.
        Watch(8);
        Assert.NotNull(Window.Shown);
        Run.Game.Release(middle);
        Run.Game.Frames(4);

        Assert.Null(Window.Shown);
        // Letting go counts as a tap and opens the page of the event.
        Assert.Equal([PageEnum.MAPEVENT_HUD_CONTAINER], Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void ARequestOfTheClanIsAnnouncedOnceEvenAfterARestart()
    {
        EnterQuietVillage();
        // Made once and posted twice, so both posts carry the same message ID, by which the second
        // can be known as old.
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

        // The manager is looked up at each call, so that the second post reaches the one of the
        // restarted game.
        void Post() => Run.Facade.GetManager<ClanManager>(ManagerName.ClanManager)!.InsertMessage(request);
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
        // Read up to the latest possible time, so that no daily event is news any more and none
        // disturbs a test.
        Actions.RunAction(new GameAction.ReadEventNotification { type = EventNotificationLogType.Daily, timestamp = long.MaxValue });
        Watch(3);
        Restart();
        CameraManager.IntroFinish = true;
        // The result is dropped; this only gives the remaining news time to come and go before the
        // test schedules its own.
        Watch(40);
    }

    private List<(string Text, double At)> Watch(double seconds)
    {
        List<(string, double)> shown = [];
        // A banner that is already up counts as known, and so is left out of the result.
        Notification? last = Window.Shown;
        double end = Run.Engine.Time.RealNow + seconds;
        Run.RunUntil(() =>
        {
            // The last news is kept while no banner shows, so the same one is not counted twice
            // when it vanishes and returns. Only a different one is added, with the time of the
            // frame in which it was first seen.
            if (Window.Shown is { } news && news != last)
            {
                shown.Add(((last = news).Localization, Run.Engine.Time.RealNow));
            }

            return Run.Engine.Time.RealNow >= end;
        });
        return shown;
    }
}

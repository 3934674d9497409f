using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;
using OrbekServices;
using Vantor;

namespace ZOLT.Client.Tests.Telemetry;

public sealed class TelemetryTests : ServedTest
{
    [Fact]
    public void ACallStackShrinksToFilesAndLines() => Assert.Equal(
        "Reef.cs:123/Fin.cs:7/", TrackerHelper.FormatCallStack("   at A.B() in /x/Reef.cs:line 123\n   at C.D() in /y/Fin.cs:line 7"));

    [Fact]
    public void WhatHappensBeforeTheSessionArrivesInOrderAndEveryPlaytimeEndsOnce()
    {
        using GameRun run = NewRun();
        // The session is answered only after 60 seconds, which leaves the whole way into the
        // village without one.
        StandInServices services = new(run.Engine.Platform.Directories.Persistent, run.Engine.Platform.Clock) { SessionDelay = TimeSpan.FromSeconds(60) };
        run.Engine.Part<AppConfig>().Services = new ServicesLibrary(services);
        run.RunIntoVillage();
        Assert.Empty(services.PushedEvents);

        // These frames carry the clock past the session's delay. What was held back must now come
        // out in the order in which it was raised, with nothing lost or doubled.
        run.Game.Frame(60);
        run.Game.Frame();
        Assert.Equal(
            ["player.info", "player.checkRedirect", "player.checkRedirectPass", "player.startChoices", "mobile.start", "player.gameLoading"],
            services.PushedEvents.Select(static e => e.Name));
        Assert.NotEmpty(run.Engine.Part<TelemetryClient>().ProfileID);

        // The restart ends one playtime and the quit ends the next. The second Quit must add
        // nothing, so exactly two stops are expected.
        run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        run.RunIntoVillage();
        run.Game.Frame(10);
        run.Engine.App.Quit();
        run.Engine.App.Quit();
        JObject[] stops = [.. services.PushedEvents.Where(static e => e.Name == "mobile.stop").Select(static e => JObject.Parse(e.Json))];
        Assert.Equal(["no_activity", "app_closed"], stops.Select(static s => (string?)s["stopCause"]));
        // The session's playtime begins again with the restart while the total runs on, so in the
        // second stop the first number must be strictly smaller.
        Assert.True((int)stops[1]["sessionPlaytime"]! < (int)stops[1]["totalPlaytime"]!);
    }

    [Fact]
    public void EventsAreWrittenAsTheServicesExpectThem()
    {
        using GameRun run = NewRun();
        StandInServices services = new(run.Engine.Platform.Directories.Persistent, run.Engine.Platform.Clock);
        run.Engine.Part<AppConfig>().Services = new ServicesLibrary(services);
        string device = new DeviceIdHelper(run.Engine.Part<AppConfig>().Services, "").GetDeviceId();
        // The fields that the four asset download events have in common, in the order in which
        // they are written.
        string player = $"\"device_id\":\"{device}\",\"profile_id\":\"p\",\"player_level\":3";
        // The key is the expected event name and JSON, the value the call that should produce it.
        // A new event needs only one more entry. Names such as ClickSkipAnimatin are written from
        // the enum as they are spelled, so renaming a member changes what is sent.
        Dictionary<string, Action> events = new()
        {
            ["player.questBoard {\"entrance\":2,\"player_level\":12}"] = static () => Qeltra.PushCustomPlayerQuestBoard(Qeltra.QuestPageEntrance.Building, 12),
            ["player.contentDownload {\"status\":\"Started\",\"downloadType\":\"a\\\"b\\\\\",\"duration\":3.5,\"size\":512}"] =
                static () => Qeltra.PushCustomPlayerContentDownload(Qeltra.ContentDownloadStatus.Started, "a\"b\\", 3.5f, 512),
            ["player.questAction {\"action\":\"Go\",\"entrance\":1,\"quest_id\":7,\"player_level\":3,\"type\":\"Daily\"}"] =
                static () => Qeltra.PushCustomPlayerQuestAction(Qeltra.QuestType.Daily, Qeltra.QuestActionType.Go, Qeltra.QuestActionEntrance.DropDown, 7, 3),
            ["player.FoodRushUIClick {\"action\":\"ClickSkipAnimatin\",\"player_level\":9,\"idle_level_info\":\"2_4\"}"] =
                static () => Qeltra.PushCustomFoodRushUIClick(Qeltra.FoodRushUIClickType.ClickSkipAnimatin, 9, "2_4"),
            [$"player.assetsDownloadStart {{{player},\"download_quest_type\":\"WiFi\","
                + "\"assetSize\":5000000000,\"asset_version\":\"1.2\",\"first_download_file\":\"a.b\",\"tier_level\":4}"] =
                static () => Qeltra.PushCustomPlayerAssetsDownloadStart("p", 3, 4, Qeltra.NetworkType.WiFi, 5_000_000_000, "1.2", "a.b"),
            [$"player.assetsDownloadFinish {{{player},\"assetSize\":5000000000,\"asset_version\":\"1.2\"}}"] =
                static () => Qeltra.PushCustomPlayerAssetsDownloadFinish("p", 3, 5_000_000_000, "1.2"),
            [$"player.assetsDownloadError {{{player},\"networkType\":\"FourG\",\"errorCode\":\"404\",\"error_file_name\":\"a.b\"}}"] =
                static () => Qeltra.PushCustomPlayerAssetsDownloadError("p", 3, Qeltra.NetworkType.FourG, "404", "a.b"),
            [$"player.assetsDownloadExchangeState {{{player},\"networkType\":\"NA\",\"state\":\"{default(Qeltra.DownloadState)}\"}}"] =
                static () => Qeltra.PushCustomPlayerAssetsDownloadExchangeState("p", 3, Qeltra.NetworkType.NA, default),
        };
        foreach (Action push in events.Values)
        {
            push();
        }

        // The first pushed event is none of those in the table and is left out. Keys and Values of
        // a dictionary share one order, so pushes and expectations line up. Comparing whole
        // strings also fixes the field order, the escaping of quotes and backslashes, the point in
        // 3.5, and a size of 5,000,000,000 that would not fit into 32 bits.
        Assert.Equal(events.Keys, services.PushedEvents.Skip(1).Select(static e => $"{e.Name} {e.Json}"));
        Assert.Throws<NotSupportedException>(static () => Qeltra.PushGlobalButtonClick("click", "", 1, "", "", 0, 0, 0, 0));
    }

    [Fact]
    public void APurchaseIsToldWithTheStoresOrderAndTheServersDelivery()
    {
        using GameRun run = NewRun();
        StandInServices services = Plug(run, new(run.Engine.Platform.Directories.Persistent, run.Engine.Platform.Clock));
        run.RunIntoVillage();
        IapManager shop = run.Facade.GetManager<IapManager>(ManagerName.Iap)!;
        // The purchase needs both the initialised shop and its configuration, and they may be
        // ready at different times.
        run.RunUntil(() => shop.Inited && DataManager.SharkShopConfig is not null);
        shop.PurchaseOffer("diamonds-small");
        run.RunUntil(() => services.PushedEvents.Any(static e => e.Name == "player.iap"));
        JObject told = JObject.Parse(services.PushedEvents.Single(static e => e.Name == "player.iap").Json);
        // The two ids have different sources: the store gives the order that begins with "free-",
        // the server the one for its delivery. Both must be in the same event.
        Assert.StartsWith("free-", (string?)told["storeTransactionID"]);
        Assert.NotEmpty((string)told["varnixTransactionID"]!);
    }

    [Fact]
    public void OnlyABrokenAssertionCountsAsACrashAndNothingIsSaidAfterIt()
    {
        using GameRun run = NewRun();
        StandInServices services = Plug(run, new(run.Engine.Platform.Directories.Persistent, run.Engine.Platform.Clock));
        Qeltra.PushCustomMobileStartEvent();
        // An exception that is merely logged must not end the telemetry, so the start event is
        // still the last one.
        run.Engine.Log.Failure(new InvalidOperationException(), "A script");
        Assert.Equal("mobile.start", services.PushedEvents[^1].Name);

        // An entry of level Assert does count as a crash and pushes the stop. The quit after it
        // would normally push its own, and Assert.Single shows that it stays silent.
        run.Engine.Log.Write(LogLevel.Assert, "The end");
        run.Engine.App.Quit();
        Assert.Contains("app_crashed", Assert.Single(services.PushedEvents, static e => e.Name == "mobile.stop").Json);
    }

    /// <summary>
    /// The fate reported back for an event decides whether the message "Qeltra sending successful"
    /// is logged: it is for SendingSuccessful and EventConfigFailure, and is not for
    /// SendingFailure.
    /// </summary>
    [Theory]
    [InlineData(EventNotificationType.SendingSuccessful, true)]
    [InlineData(EventNotificationType.EventConfigFailure, true)]
    [InlineData(EventNotificationType.SendingFailure, false)]
    public void AfterARefusedSessionOnlyLaterEventsAreOfferedAndTheirFateIsHeard(EventNotificationType fate, bool isLogged)
    {
        using GameRun run = NewRun();
        StandInServices services = Plug(run, new(run.Engine.Platform.Directories.Persistent, run.Engine.Platform.Clock)
        {
            SessionDelay = TimeSpan.FromSeconds(5),
            SessionSucceeds = false,
            Delivery = fate,
        });
        // Pushed while the session is still pending. The answer comes after 5 seconds and is a
        // refusal, so this event is dropped, whereas the one pushed after the 6 second frame is
        // offered at once.
        Qeltra.PushCustomPlayerGameLoading(1);
        run.Game.Frame(6);
        Qeltra.PushCustomPlayerSceneLoading(1);
        run.Game.Frame();
        Assert.DoesNotContain(services.PushedEvents, static e => e.Name == "player.gameLoading");
        Assert.Contains(services.PushedEvents, static e => e.Name == "player.sceneLoading");
        Assert.Equal(isLogged, run.Game.Entries.Exists(static e => e.Message == "Qeltra sending successful"));
    }

    [Fact]
    public void WithoutTheServicesLibraryTheGameIsPlayedAllTheSame()
    {
        using GameRun run = NewRun();
        // Only the push between the two assignments meets the bare exports. The former library is
        // put back before the village loads, and the notice about unsent events may stand in the
        // log just once.
        ServicesLibrary whole = run.Engine.Part<AppConfig>().Services;
        run.Engine.Part<AppConfig>().Services = new ServicesLibrary(new NativeServicesExports());
        Qeltra.PushCustomPlayerSceneLoading(1);
        run.Engine.Part<AppConfig>().Services = whole;
        run.RunIntoVillage();
        Assert.Null(run.ErrorView);
        Assert.Single(run.Game.Entries, static e => e.Message.StartsWith("No events are sent", StringComparison.Ordinal));
    }

    [Fact]
    public void RecordsReachTheServerWithThePresentLevelAndWithoutSecrets()
    {
        using GameRun run = NewRun();
        run.RunIntoVillage();
        // The level 99 is set to be overwritten: the stored record must show the player's present
        // level. The session id is filled in so that its absence from the stored text means
        // something.
        ClientTracker.Send(new IapSegmentShowTracker { player_level = 99, offer_id = "shark pack", session_id = DataManager.SessionId });
        ClientTracker.Send(new ClientTracker_BATTLE_PAUSE { trigger_time = 1.5f });
        string database = Path.Combine(Folder, "server.db");
        // Records arrive some time after Send, so the database is read again until both rows are
        // there.
        run.RunUntil(() => Read(database).Count == 2);
        // Fields that were never set are still written, strings as null and numbers as 0. The
        // session id does not appear at all.
        Assert.Equal(
            [
                $$"""iap_segment_show {"bundle_id":null,"offer_id":"shark pack","item_id":0,"coin_holding":0,"diamond_holding":0,"tier_level":0,"food_holding":0,"player_level":{{DataManager.PlayerStatus!.Level}}}""",
                $$"""battle_pause {"battle_start_id":null,"trigger_time":1.5,"player_level":{{DataManager.PlayerStatus.Level}}}""",
            ],
            Read(database));
    }

    private static StandInServices Plug(GameRun run, StandInServices services)
    {
        run.Engine.Part<AppConfig>().Services = new ServicesLibrary(services);
        return services;
    }

    /// <summary>
    /// Gives each stored record as its name, a space and its JSON, in the order of their numbers.
    /// Read-only mode keeps the test from changing or creating the server's database, and without
    /// pooling the file is let go as soon as the connection is disposed.
    /// </summary>
    private static List<string> Read(string database)
    {
        using SqliteConnection connection = new($"Data Source={database};Mode=ReadOnly;Pooling=False");
        connection.Open();
        using SqliteCommand command = new("SELECT name || ' ' || content FROM tracking ORDER BY number", connection);
        using SqliteDataReader reader = command.ExecuteReader();
        List<string> rows = [];
        while (reader.Read())
        {
            rows.Add(reader.GetString(0));
        }

        return rows;
    }

    /// <summary>
    /// The caller owns the run and disposes it. Tests that need the village go there themselves
    /// with RunIntoVillage, after their library is in place.
    /// </summary>
    private GameRun NewRun() => new GameRun(FindServer).WithoutVillage();
}

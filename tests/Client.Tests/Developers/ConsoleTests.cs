/*
 * Drives the developer console of a running game that is connected to a test server, and checks
 * that commands do what they promise on the client, on the server or on both. A test usually
 * starts with OpenTools, which begins a game and shows the log panel. Type then enters a line and
 * taps the Run button, while Leave is for commands that end the game and need a restart.
 * AssertSessionLives follows where the server has to agree with the outcome. Commands that take
 * time are awaited with RunUntil, which runs frames until a condition holds.
 */
using Vantor;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Developers;

public sealed class ConsoleTests : ServedGame
{
    /// <summary>
    /// Looked up at each use, because a restart may put another panel in place of the one found
    /// before.
    /// </summary>
    private LogPanel Log => Run.Find<LogPanel>()!;

    [Fact]
    public void CoinsFromTheConsoleAreThereAtOnceAndAfterARestart()
    {
        OpenTools(OnlyPages);
        long before = DataManager.Wallet!.GetCoins();
        Type("coins.add:500");
        Assert.Equal(before + 500, DataManager.Wallet!.GetCoins());
        AssertSessionLives();

        Restart();
        // The same sum after a restart shows that the coins were not merely added to the client's
        // copy.
        Assert.Equal(before + 500, DataManager.Wallet!.GetCoins());
        Assert.False(Log.logShowPanel.Active);
    }

    /// <summary>
    /// Each row pairs a command with something to look at, and the two looks must differ. The rows
    /// share one game and run in order, so some build on the row before: pro.tlight flips whether
    /// the sun is default, and light.toggle:TRUE has to flip it back. The argument 7.5 stays 7.5
    /// for battle.cd but becomes 7 for battle.hitspd, whose factor is compared with a whole number.
    /// </summary>
    [Fact]
    public void TheClientsOwnCommandsHaveTheirEffects()
    {
        OpenTools(village: null);
        Cheat("shark.add 100008 12", "exp.add 60000");
        ConsolePanel console = Run.Find<ConsolePanel>()!;
        DrawingWorld world = Run.Engine.Part<DrawingWorld>();
        Camera camera = world.Cameras[0];
        BattleGlobalConfigData battle = Battles.Sources.Settings;
        ClubMessages club = Run.Facade.GetManager<ClanManager>(ManagerName.ClanManager)!.Messages;
        club.Clear();
        SchedulePageManager schedule = Run.Facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage)!;
        string boss = DataManager.Breeds.GetBreedIDsWithConditon<BossBreed>(static _ => true)[0];
        // Sits on a root object and collects the names of messages, which Heard counts.
        MessageSpy heard = Run.Engine.Objects.Roots[0].AddScript<MessageSpy>();

        // What is seen has to change when the line is run.
        (string Line, Func<object?> Seen)[] cases =
        [
            ("vertex", () => world.Quality), ("forward", () => world.Quality), ("deferred", () => world.Quality), ("shader.lod:x", () => world.Quality),
            ("FPS60", () => Run.Engine.App.TargetFrameRate), ("FPS30", () => Run.Engine.App.TargetFrameRate),
            ("time:2", () => Run.Engine.Time.Scale),
            ("pro.tshadow", () => world.LightOf(camera).Shadow), ("pro.tlight", () => world.LightOf(camera).Sun == default),
            ("light.toggle:TRUE", () => world.LightOf(camera).Sun == default),
            ("pro.tparti", Running<ParticleSystem>), ("pro.tparti", Running<ParticleSystem>), ("pro.tanim", Running<Animator>),
            ("pro.tanim", Running<Animator>),
            ("log.toggle", () => Run.Engine.Log.Enabled), ("log.toggle", () => Run.Engine.Log.Enabled),
            ("hint.ordered", () => LoadingPageManager.Of(Run.Engine).NextOrderedHint),
            ("shark.count:3", () => VillageSettings.Instance.Village.maxSceneSharkCount), ("shark.counting", Logged("Sharks in Scene now.")),
            ("grid", Heard(NotiConst.BUILDING_TRY_DEBUG_GRID)), ("landscape", Heard(NotiConst.ORIENTATION_CHANGED)),
            ("battle.charge", () => battle.TeamShareSkillCharge), ("battle.debug", () => battle.BattleDebug),
            ("battle.switch", () => battle.IsSkillSwitchActive), ("battle.level", () => BattleVisualConfigData.Of(Run.Engine).BattleLevelActive),
            ("battle.cd:7.5", () => battle.BattleCountdown == 7.5f), ("battle.dmg:7.5", () => battle.DamageFactor == 7.5f),
            ("battle.hitspd:7.5", () => battle.HitRateFactor == 7), ("battle.movespd:7.5", () => battle.MoveRateFactor == 7),
            ("battle.anispd:7.5", () => battle.BattleAnimationSpeed == 7), ("battle.scene:4", () => Battles.DebugSceneId == 4),
            ("battle.replay", () => Log.logShowPanel.Active), ("battle.ui", Logged("battle ui abtest:")),
            ("clanshop", Open(PageEnum.CLAN_SHOP)), ("pedia.show:100001", Open(PageEnum.SHARK_LIST)), ("ss", Open(PageEnum.SHARK_LIST_INFO)),
            ("ss:l:99", Logged("No Fish")), ("master.get:PvE_02", Open(PageEnum.TRIAL_GET_MASTER_SHARK)),
            ("page.show", Open(PageEnum.BASIC_CONFIRM)), ("now", Open(PageEnum.BASIC_CONFIRM)), ($"boss.show:{boss}", Open(PageEnum.BASIC_CONFIRM)),
            ("event.get:Any", Open(PageEnum.BASIC_CONFIRM)), ("config.md5", Open(PageEnum.BASIC_CONFIRM)), ("patch.debug", Open(PageEnum.BASIC_CONFIRM)),
            ("print.featureunlock", Logged("{")), ("print.abtestgroup:any", Logged("ABTestGroup.any = ")), ("print.tutorialver", Logged("Action Id = ")),
            ("ui.storyend", Open(PageEnum.MAPEVENT_STORY_END)), ("ui.arenagacha", Open(PageEnum.ARENA_GACHA)),
            ("ui.abgroup", Open(PageEnum.APP_SELECT_ABGROUP)), ("ui.friends", Open(PageEnum.FRIEND_MAIN)),
            ("ui.unlockland:PvE_02", Open(PageEnum.TRIAL_LANDMARK_UNLOCK)), ("ui.unlockbattle:PvE_02", Open(PageEnum.TRIAL_BATTLE_SECTION_UNLOCK)),
            ("ui.loginreward", () => schedule.FindPage(PageEnum.DAILYLOGIN)),
            ("ui.hotarea", Heard(NotiConst.TUTORIAL_HOT_AREA_DEBUG)), ("ui.nonsense", Logged("knows no command")),
            ("gameplaybus.flag:add", Heard(NotiConst.ADD_GAMEPLAYBUS_REQUEST)), ("gameplaybus.flag:remove", Heard(NotiConst.GAMEPLAY_BUS)),
            ("foodrush", () => DataManager.TrialFarm!.GetFoodRushSetting() is { food_rush_cd_s: 1, food_rush_trigger_time_s: 1 }),
            ("promotion.debug", Logged("PromotionPackManager")),
            ("clan", () => club.Inited),
            ("coupon.add:1", () => DataManager.TutorialStatus!.IsCouponIDExchanged("1")),
            ("murder", () => (DataManager.Wallet!.GetCoins(), DataManager.Wallet.GetDiamonds(), DataManager.Storage!.GetFoodHoldingCount())),
            ("sa.add:900011", () => Run.Engine.Objects.FindScripts<SeaAnimalClass>().Count),
            ("ua.apcd:campaign", Stored("campaign")), ("ua.fbdl:friend", Stored("friend")),
            ("cn", Logged("texts/ChineseSimplified")), ("party.start", Open(PageEnum.PARTY_READY)),
            ("sendbroadcast:Ahoy", () => Server.Database.Query("SELECT 1 FROM broadcast WHERE message LIKE '%Ahoy%'", static _ => 1).Count),
            ("quality.set:1", () => Run.Engine.Part<QualityManager>().QualityLevel),
        ];
        Assert.All(cases, row =>
        {
            (string line, Func<object?> seen) = row;
            // Several rows in a row open BASIC_CONFIRM. If the page of the last row were still
            // open, Open would give true before and after, and the row would fail.
            ClosePopUps();
            Run.Game.Frames(2);
            // The battle.replay row looks at whether this panel is active, so it has to start from
            // a known state.
            Log.ShowLog();
            // The value is boxed, and Equals compares it by content, so numbers, bools and the
            // tuple of the murder row all work.
            object? before = seen();
            console.CmdInput.Text = line;
            console.ExcuteCmd();
            Run.Game.Frames(2);
            // Some effects need more frames, such as those read from the server's database. The
            // wait ends at the first change and gives up after 300 frames.
            for (int frame = 0; frame < 300 && Equals(before, seen()); frame++)
            {
                Run.Frame();
            }

            // The last logged error is added to the message, as it often tells why a command had
            // no effect.
            Assert.False(Equals(before, seen()), $"\"{line}\" does nothing. {Run.Game.Entries.FindLast(static e => e.Level == LogLevel.Error)}");
        });

        Assert.DoesNotContain(Run.Game.Entries, static entry => entry.Failure is not null);

        // A count lets one command be tried twice: the first pro.tanim has to change the number of
        // running animators and the second has to change it again.
        object Running<T>()
            where T : Script => Run.Engine.Objects.FindScripts<T>().Count(static script => script.IsRunning);
        // Counts the entries instead of asking whether one exists, so words already logged by an
        // earlier row do not hide a new entry.
        Func<object> Logged(string words) => () => Run.Game.Entries.Count(entry => entry.Message.Contains(words));
        Func<object> Heard(string message) => () => heard.Names.Count(name => name == message);
        // Counts the player's stored records whose JSON contains the text, so the row passes once
        // the server has saved the value.
        Func<object> Stored(string text) => () => Server.Database.Query(
            "SELECT 1 FROM record WHERE key = $1 AND json LIKE $2", static _ => 1, PlayerState.AccountKey, $"%{text}%").Count;
        Func<object> Open(PageEnum page) => () => Pages.GetPopUpPageInfo(page) is not null;
    }

    /// <summary>
    /// Command names are matched by case: coins.add works elsewhere, Coins.add is unknown. The
    /// second line has a known command with an argument that is not accepted.
    /// </summary>
    [Theory]
    [InlineData("Coins.add:5", "knows no command \"Coins.add\"")]
    [InlineData("state.load:1", "needs the id of a profile")]
    public void WhatNobodyCarriesOutIsNotReportedAsDone(string line, string told)
    {
        OpenTools(OnlyPages);
        Type(line);
        Run.RunUntil(() => Run.Engine.Objects.FindScripts<Label>().Exists(label => label.Text.Contains(told)));
        // This ending marks a finished command, and Leave waits for the same words.
        Assert.DoesNotContain(Run.Game.Entries, static entry => entry.Message.EndsWith("is done."));

        // A command that the rules refuse has ended the session.
        Remote.RemoteService.Reset();
    }

    [Fact]
    public void TheServerLendsADeviceTheStateOfAnotherPlayerThenTheProfileAndThenNone()
    {
        Begin(OnlyPages);
        // The extra 777 coins set this player apart from the next one, or equal purses would prove
        // nothing below.
        Cheat("coins.add 777");
        AssertSessionLives();
        (string other, long coins) = (DataManager.ProfileId!, DataManager.Wallet!.GetCoins());

        OpenTools(OnlyPages);
        string own = DataManager.ProfileId!;
        Leave($"state.load:{other}");
        // After state.load the player keeps their own id and has the coins of the other. Attaching
        // then changes the id too, and detaching gives an id that is neither of the two.
        Assert.Equal((own, coins), (DataManager.ProfileId, DataManager.Wallet!.GetCoins()));
        Leave($"profile.attach:{other}");
        Assert.Equal(other, DataManager.ProfileId);
        Leave("profile.detach");
        Assert.DoesNotContain(DataManager.ProfileId, new[] { own, other });
        Assert.NotEqual(coins, DataManager.Wallet!.GetCoins());
        AssertSessionLives();
    }

    [Fact]
    public void AResetPlayerBeginsAnewOnAMachineThatHasForgottenThem()
    {
        OpenTools(OnlyPages);
        long coins = DataManager.Wallet!.GetCoins();
        Cheat("coins.add 777");
        // Any entry will do here; it shows that the reset clears the preferences on the machine as
        // well as the player on the server.
        Run.Engine.Preferences.SetInt("memory", 1);
        Leave("reset");
        Assert.Equal(coins, DataManager.Wallet!.GetCoins());
        Assert.False(Run.Engine.Preferences.Has("memory"));
        AssertSessionLives();
    }

    [Fact]
    public void ARebootTellsThatTheSessionIsOverAndStartsTheGameAgain()
    {
        OpenTools(OnlyPages);
        Type("reboot");
        DisconnectedPanel told = Await<DisconnectedPanel>();
        Assert.Equal("Cheat reboot", told.errorMsg.Text);
        Log.CloseLog();
        Tap(told.ok);
        // Seeing the loading scene first proves that the game has left the old village, which
        // arriving in a village alone would not show.
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() == SceneType.LOADING);
        Run.RunIntoVillage();
        AssertSessionLives();
    }

    [Fact]
    public void AnEchoIsAnnouncedToWhoeverOwnsTheSharkThatItAsksFor()
    {
        OpenTools(OnlyPages);
        Cheat("shark.add 100001 12", "exp.add 60000");
        CameraManager.IntroFinish = true;
        Type("echo");
        // Pop-ups are closed at every check so that none stays in the way of the notification.
        // Shown may be null until one appears.
        Run.RunUntil(() =>
        {
            ClosePopUps();
            return Run.Find<NotificationWindow>()!.Shown?.type == Notification.Type.BorrowSharkWorldWide;
        });
        AssertSessionLives();
    }

    [Fact]
    public void ABattleOfTheSettingsIsFoughtOnCommand()
    {
        OpenTools(OnlyPages);
        Type("battle.virtual:0");
        Run.RunUntil(() => Battles.InBattle);
        Assert.Equal((BattleService.eVirtualMode.CHEAT_PLAY, false), (Battles.Service!.VirtualMode, Log.logShowPanel.Active));

        // The fight that goes on obeys as well.
        Log.ShowLog();
        // The start of the fight has hidden the panel, and Type taps a button inside it, so it is
        // shown again and given two frames.
        Run.Game.Frames(2);
        // A damage factor of 0 must bring the computed attack to 0, and 5 must bring it back above
        // 0, which shows that the running battle reads the setting anew.
        foreach ((string factor, bool hurts) in new[] { ("0", false), ("5", true) })
        {
            Type($"battle.dmg:{factor}");
            Assert.Equal(hurts, Battles.Service.Data.Members.Players[0].ComputeAttack(Battles.Service.Data.Members.Opponents[0]) > 0);
        }

        // The fight is played to its end, which needs a far higher limit of frames.
        Run.RunUntil(() => !Battles.InBattle, frames: 20_000);
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() == SceneType.VILLAGE);
        AssertSessionLives();
    }

    [Fact]
    public void TheStepsOfAStartAreTimed()
    {
        OpenTools(OnlyPages);
        Restart();
        // A step without a time gives null, which is replaced by the very text that the assertion
        // refuses, so a missing step fails like one with "FE:0,".
        Assert.All(
            ["loading...CheckRedirect", "loading...waiting Hotfixes", "loading...RunLoginAction", "loading...InitDataContext", "EnableInternalTasks"],
            label => Assert.DoesNotContain("FE:0,", Run.Engine.Part<ProfilerLoading>().Loadingtime(label) ?? "FE:0,"));
    }

    [Fact]
    public void AMistypedArgumentIsToldInTheLogAndChangesNothing()
    {
        OpenTools(OnlyPages);
        Type("time:0.2:extra");
        Type("time:slow");
        // The first line counts with its first argument despite the surplus one. The second has no
        // number, so the scale stays at 0.2 and the log names the command.
        Assert.Equal(0.2f, Run.Engine.Time.Scale);
        Assert.Contains("command \"time\"", Log.logText.Text);
    }

    [Fact]
    public void TheSameAnimatorsGoOnThatWereStopped()
    {
        OpenTools("objects: [ { name: Running, scripts: { Animator: } }, { name: Resting, scripts: { Animator: } } ]");
        Animator running = Run.Engine.Objects.Find("Running")!.GetScript<Animator>()!;
        Animator resting = Run.Engine.Objects.Find("Resting")!.GetScript<Animator>()!;
        // Stopped by hand before the command runs, so the second pro.tanim must leave it alone and
        // wake just the animator that the first one stopped.
        resting.Enabled = false;
        Type("pro.tanim");
        Assert.False(running.Enabled);
        Type("pro.tanim");
        Assert.Equal((true, false), (running.Enabled, resting.Enabled));
    }

    [Fact]
    public void TheMatchmakingStartsADuelOnCommand()
    {
        OpenTools(OnlyPages);
        Cheat("shark.add 200001 12", "shark.add 300001 10", "shark.add 100006 9");
        // The last three sharks are taken to be those just added, which relies on GetAll listing
        // new ones at the end.
        Arena.DoSetArenaTeamAction([.. DataManager.Fishes!.GetAll().TakeLast(3).Select(s => s.Id)], false);
        AssertSessionLives();
        Type("match.fight");
        Run.RunUntil(() => Battles.InBattle);
        AssertSessionLives();
    }

    [Fact]
    public void AHandPickedBattleBeginsWithTwoFullTeamsAndLeavesNoRecord()
    {
        OpenTools(OnlyPages);
        Cheat("shark.add 200001 12", "shark.add 300001 10", "shark.add 100006 9");
        List<FishData> sharks = [.. DataManager.Fishes!.GetAll().TakeLast(3)];
        Type("battle.trial");
        SharkTrialMain teams = Await<SharkTrialMain>();
        sharks.ForEach(teams.self.OnClickItem);
        teams.opponent.OnClickItem(sharks[0]);
        teams.opponent.OnClickItem(sharks[1]);
        teams.opponent.OnClickItem(sharks[0]);
        // Three clicks leave a team of two: the shark clicked twice is in it once and stands after
        // the other. With a place still free, the battle button stays disabled until the third
        // shark is chosen.
        Assert.Equal([sharks[1], sharks[0]], teams.opponent.Team);
        Assert.True(teams.battle.Disabled);

        teams.opponent.OnClickItem(sharks[2]);
        Run.Game.Tap("Teams/Foot/Battle");
        Run.RunUntil(() => Battles.InBattle);
        Run.RunUntil(() => !Battles.InBattle, frames: 20_000);
        // Neither a win nor a loss may be counted, however the fight ended.
        Assert.Equal(0, DataManager.Arena!.WinCount + DataManager.Arena.LoseCount);
        AssertSessionLives();
    }

    /// <summary>
    /// Begins a game, closes the tutorial and shows the log panel. A frame has to run between
    /// opening the overlay and the first use of Log, which expects to find the panel.
    /// </summary>
    private void OpenTools(string? village)
    {
        Begin(village);
        Cheat("tutorial.close");
        DeveloperOverlay.Open(Run.Engine);
        Run.Game.Frame();
        Log.ShowLog();
        Run.Game.Frames(2);
    }

    /// <summary>Runs a command that ends the game, and comes back.</summary>
    private void Leave(string line)
    {
        // Entries of an earlier command must go first, or its "is done." would end the wait below
        // at once; one test calls Leave three times in a row.
        Run.Game.Entries.Clear();
        Run.Find<ConsolePanel>()!.CmdInput.Text = line;
        // The command is run directly and not by a tap, so this also works after a restart, when
        // the log panel is hidden.
        Run.Find<ConsolePanel>()!.ExcuteCmd();
        Run.RunUntil(() => Run.Game.Entries.Exists(static entry => entry.Message.EndsWith("is done.")));
        Assert.True(Run.Engine.App.QuitRequested);
        Restart();
    }

    /// <summary>
    /// Goes through the button as a developer would, so the log panel has to be showing.
    /// </summary>
    private void Type(string line)
    {
        Run.Find<ConsolePanel>()!.CmdInput.Text = line;
        Run.Game.Tap("Overlay/Log/Command/Run");
    }

    private sealed class MessageSpy : View
    {
        public List<string> Names { get; } = [];

        public override void OnMessage(IMessage message) => Names.Add(message.Name);

        protected override void OnCreated()
        {
            // A message that a row passes to Heard must be listed here, or its count stays 0 and
            // the row fails. The list is filled before the base call so that base.OnCreated finds
            // the names in it.
            MessageList.AddRange([NotiConst.BUILDING_TRY_DEBUG_GRID, NotiConst.ORIENTATION_CHANGED, NotiConst.TUTORIAL_HOT_AREA_DEBUG]);
            MessageList.AddRange([NotiConst.ADD_GAMEPLAYBUS_REQUEST, NotiConst.GAMEPLAY_BUS]);
            base.OnCreated();
        }
    }
}

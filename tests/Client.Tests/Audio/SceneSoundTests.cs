/*
 * Runs the game against its test server and checks which music and how much ambience each scene,
 * page and setting leaves behind. The base class ServedGame supplies the running game; tests enter
 * it, change scenes with Go, and read Audio.Music, the mixer's Ambience group or the number of
 * sounding voices. Go, Ambience and MostVoices let game time pass, so their order matters.
 */
using Vantor;
using ZOLT.UI;

namespace ZOLT.Client.Tests.Audio;

public sealed class SceneSoundTests : ServedGame
{
    private AudioManager Audio => Run.Facade.GetManager<AudioManager>(ManagerName.Audio)!;

    /// <summary>A battle's result turns the water off, and pages that go with their scene never give the music back.</summary>
    [Fact]
    public void EverySceneBringsItsMusicAndItsMix()
    {
        Enter();
        // Puts another mix in force before the switch, so the reading after it depends on what the
        // arena sets.
        Audio.TransitionToSnapshot("SS_UI_LOADING", 0);
        Go(SceneType.ARENA);
        Assert.Equal(["ZOLTMUSArenaLp"], Audio.Music);
        Assert.True(Ambience() > 0);

        QuitDialog.Open(Pages);
        Run.Scenes.SwitchToScene(SceneType.VILLAGE);
        Run.RunUntil(() => Run.Engine.Scenes.Current == "empty");
        // While the empty scene lies between the two, the arena's music is still the one listed;
        // it gives way only once the village brings its own.
        Assert.Equal(["ZOLTMUSArenaLp"], Audio.Music);
        Run.RunUntil(() => Audio.Music.SequenceEqual(["ZOLTMUSVillageLp"]));
        Pages.DestroyAllPages(PageAnimationType.NULL);
        Run.RunUntil(static () => CameraManager.IntroFinish);    // above the water it is louder
        float plain = Ambience();

        QuitDialog.Open(Pages);
        Assert.True(Ambience() < plain);

        // The dialog is still open here, so the restart itself has to bring the ambience back to
        // its plain level.
        Run.Facade.SendMessageCommand(NotiConst.RESTART_GAME);
        Assert.Equal(plain, Ambience(), 0.01f);
    }

    /// <summary>The two share a scene, and one of them is hidden.</summary>
    [Fact]
    public void OnlyThePlaceThatIsSeenIsHeard()
    {
        Enter();
        Run.RunUntil(() => Audio.Music.SequenceEqual(["ZOLTMUSVillageLp"]));
        WeatherSystem weather = Run.Find<WeatherSystem>()!;
        // The step stays 0 just until the weather is no longer sunny. It is 600 before the voices
        // are counted, as MostVoices lets 20 seconds go by.
        weather.m_timeStep = 0;
        Run.RunUntil(() => !weather.IsSunny);
        weather.m_timeStep = 600;
        Assert.True(MostVoices() > 1);

        Go(SceneType.Trial);
        Run.RunUntil(() => Audio.Music.Count > 0);
        LetPass(2);
        // One voice at the peak means that the music is all that sounds, with nothing left over
        // from the village.
        Assert.Equal((1, "ZOLTMUSTrialLp"), (MostVoices(), Assert.Single(Audio.Music)));

        Go(SceneType.VILLAGE);
        Assert.Equal("ZOLTMUSVillageLp", Assert.Single(Audio.Music));
        Assert.True(MostVoices() > 1);

        // From a fight the player comes back to the trials.
        Go(SceneType.ARENA);
        Go(SceneType.Trial);
        LetPass(10);
        Assert.Equal("ZOLTMUSTrialLp", Assert.Single(Audio.Music));

        // Takes the peak of 100 samples, 0.2 s apart, because sounds come and go and a single look
        // could miss them.
        int MostVoices() => Enumerable.Range(0, 100).Max(_ =>
        {
            LetPass(0.2);
            return Run.Game.Platform.Sound.Voices.Count;
        });
    }

    [Fact]
    public void BattlesHaveMusic()
    {
        Begin(NoVillage);
        Assert.True(Battles.VirtualMatch.LaunchVirtualMatch(BattleService.eVirtualMode.CHEAT_PLAY));
        Run.RunUntil(() => !Run.Scenes.IsSwitching);
        Run.Game.Frames(2);
        Assert.Equal(["ZOLTMUSBattleLp"], Audio.Music);
    }

    [Fact]
    public void TheSettingsShowHowLoudThePlayerWantsIt()
    {
        Begin(OnlyPages);
        Pages.PopUpPage(PageEnum.APP_SETTING);
        LetPass(1);
        // A tap a quarter of the way along the slider should set it to 0.25. The page is then
        // closed and opened anew, so the value read below must have been kept outside the page.
        Run.Game.Tap(Run.Find<AppSettingPanel>()!.music.Placement.ScreenPoint(new(0.25f, 0.5f)));
        Run.Game.Frames(2);
        ClosePopUps();
        Run.Game.Frames(2);
        Pages.PopUpPage(PageEnum.APP_SETTING);
        AppSettingPanel settings = Await<AppSettingPanel>();
        Assert.Equal(0.25f, settings.music.Value, 0.01f);
        Assert.Equal(1, settings.sounds.Value);
    }

    private void Go(SceneType scene)
    {
        Run.Scenes.SwitchToScene(scene);
        Run.RunUntil(() => !Run.Scenes.IsSwitching);
    }

    private float Ambience()
    {
        // Gives a change of the mix 0.3 s to take hold before the volume is read.
        Run.Game.Run(0.3);
        return Run.Engine.Part<SoundStage>().Heard(Run.Engine.Assets.Load<MixingDesk>("audio/Mixer.asset"), "Ambience").Volume;
    }
}

/*
 * Plays sounds through an AudioManager in a headless engine and checks voices, volumes and the mix
 * as simulated time passes. The constructor fills the asset library and adds the managers; each
 * test then plays by name, advances the clock with game.Frame or game.Run, and reads the result.
 * Nothing moves on between those calls, so the lengths of the runs are part of what is asserted.
 * xUnit builds a new instance for each test, so no voices carry over from one to the next.
 */
using Vantor;

namespace ZOLT.Client.Tests.Audio;

public sealed class AudioManagerTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly AudioManager audio;

    public AudioManagerTests()
    {
        game.Engine.Assets.Types.Add(typeof(AudioEvent).Assembly);
        game.Engine.Assets.AddMaker(new Clips());
        // The game's own content has to be there too, because Music() loads audio/Mixer.asset,
        // which the events below do not contain.
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        game.Engine.Assets.AddSource(new MemoryContent
        {
            ["audio/events/Song.asset"] = "!AudioEvent { Clips: [ Long.clip ], Group: Music }",
            ["audio/events/Plop.asset"] = "!AudioEvent { Clips: [ Long.clip ], MaxCount: 2, RestrictDuration: 0.5 }",
            ["audio/events/Click.asset"] = "!AudioEvent { Clips: [ Short.clip ], MaxCount: 1, RestrictDuration: 5 }",
            ["audio/events/Whale.asset"] = "!AudioEvent { Clips: [ Long.clip ] }",
            ["audio/events/Jingle.asset"] = "!AudioEvent { Clips: [ Long.clip ], fadeInDuration: 1, fadeOutAt: 2, fadeOutDuration: 1 }",
        });
        game.Engine.Part<AppFacade>().AddManager<SceneSwitchManager>(ManagerName.SceneSwitch);
        audio = game.Engine.Part<AppFacade>().AddManager<AudioManager>(ManagerName.Audio);
    }

    private int Voices => game.Platform.Sound.Voices.Count;

    public void Dispose() => game.Dispose();

    [Fact]
    public void MusicThatBeginsAnewLeavesNoSecondCopyAndEndsWithTheRun()
    {
        // The same music is started twice before a frame runs, and one voice must remain. The
        // unknown name further down must pass without an exception, which would fail the test.
        audio.Play("Song", music: true);
        audio.Play("Song", music: true);
        game.Frame();
        Assert.Equal(1, Voices);
        audio.Play("no such sound");
        game.Engine.Part<AppFacade>().Restart();
        Assert.Equal(0, Voices);
    }

    [Fact]
    public void ALimitedSoundIsHeardAtMostSoOftenAtOnce()
    {
        for (int i = 0; i < 3; i++)
        {
            audio.Play("Plop");
        }

        Assert.Equal(2, Voices);
        // The limit counts recent starts and not sounding voices. Of three starts at once two are
        // let through; after 0.6 s, past the RestrictDuration of 0.5, a third voice joins the two
        // long clips that still sound.
        game.Run(0.6);
        audio.Play("Plop");
        Assert.Equal(3, Voices);
    }

    [Fact]
    public void ALimitedSoundMakesRoomWhenItHasEnded()
    {
        audio.PlayAsync("Click");
        game.Run(0.1);
        // At 0.1 s the first Click still sounds, so MaxCount 1 turns this one down. By 0.4 s the
        // short clip has ended, and the next start succeeds although the RestrictDuration of 5 s
        // is far from over.
        audio.Play("Click");
        Assert.Equal(1, Voices);
        game.Run(0.3);
        Assert.Equal(0, Voices);
        audio.Play("Click");
        Assert.Equal(1, Voices);
    }

    [Fact]
    public void MusicRisesAndFadesByItsOwnTimeAndNotByThatOfAnEarlierCopy()
    {
        audio.Play("Jingle", music: true);
        game.Run(1.5);
        audio.Play("Jingle", music: true);
        // Read every half second from the second start: at 0.5 s the rise of one second is half
        // done, from 1 to 2 s the volume is full, and at 2.5 s the fade is half done. Had the
        // first copy's time counted, which was 1.5 s ahead, the fade would begin at 0.5 s.
        foreach (float volume in (float[])[0.5f, 1, 1, 1, 0.5f])
        {
            game.Run(0.5);
            Assert.Equal(volume, audio.SceneObject.GetScriptInTree<SoundSource>()!.Volume, 0.1f);
        }

        // This brings the second copy to 3.2 s, past the end of its fade at 3 s, by when both the
        // voice and the entry in Music must be gone.
        game.Run(0.7);
        Assert.Empty(audio.Music);
        Assert.Equal(0, Voices);
    }

    /// <summary>What is silent already needs no time for it.</summary>
    [Fact]
    public void AFadeBeginsWithTheVolumeThatIsLeftAfterItsDelay()
    {
        bool isSilent = false;
        SoundSource source = audio.PlayWhile(new SceneObject("Whale"), "Whale")!;
        audio.FadeOut(1, source, 1);
        game.Run(0.9);
        // Set at 0.9 s, just before the delay of one second ends. At 1.5 s the fade is half done
        // and must read 0.25, half of this 0.5; a start volume taken when FadeOut was called would
        // give another value.
        source.Volume = 0.5f;
        game.Run(0.6);
        Assert.Equal(0.25f, source.Volume, 0.05f);
        game.Run(0.6);
        // The source is silent by now, so the callback has to come within 0.1 s despite the 9
        // passed here.
        audio.FadeOut(0, source, 9, () => isSilent = true);
        game.Run(0.1);
        Assert.True(isSilent);

        source.Volume = 0.8f;
        // FadeIn takes the present volume as its goal and drops to 0 at once: 0.4 after half a
        // second, and exactly 0.8 at the end.
        audio.FadeIn(source, 1);
        Assert.Equal(0, source.Volume);
        game.Run(0.5);
        Assert.Equal(0.4f, source.Volume, 0.05f);
        game.Run(1);
        Assert.Equal(0.8f, source.Volume);
    }

    [Fact]
    public void TheStrongerPartKeepsTheMusicUntilTheWeakerHasGivenItBack()
    {
        Page page = audio.Mediator<Page>();
        Flight flight = audio.Mediator<Flight>();
        page.Trigger("open");
        flight.Trigger("open");
        flight.Trigger("close");
        Assert.Equal(0.45f, Music(), 0.01f);
        page.Trigger("close");
        flight.Trigger("close");
        Assert.Equal(0.7f, Music(), 0.01f);
        // Now only Flight has opened, so the close from Page must change nothing and the music
        // stays at 0.45.
        flight.Trigger("open");
        page.Trigger("close");
        Assert.Equal(0.45f, Music(), 0.01f);
    }

    private float Music()
    {
        // Lets 0.2 s pass, longer than the 0.1 s given to the transitions in Mediator, so that the
        // mix has settled before it is read.
        game.Run(0.2);
        return game.Engine.Part<SoundStage>().Heard(game.Engine.Assets.Load<MixingDesk>("audio/Mixer.asset"), "Music").Volume;
    }

    private sealed class Clips : IAssetMaker
    {
        /// <summary>
        /// Makes silent clips of two lengths out of zeroed samples, and gives null for any other
        /// path.
        /// </summary>
        public object? Make(string path, System.Type type, AssetLibrary assets) =>
            path switch
            {
                "Long.clip" => new SoundClip(new SoundData(new float[441000])),
                "Short.clip" => new SoundClip(new SoundData(new float[13230])),
                _ => null,
            };
    }

    private abstract class Mediator : AudioMediator
    {
        public override void Trigger(string trigger)
        {
            if (trigger == "open")
            {
                // Despite the method's name, the music is quieter after "open" (0.45) than after
                // "close" (0.7).
                TurnUpBGM("SS_UI_OPEN", 0.1f);
            }
            else
            {
                TurnDownBGM("SS_UI_CLOSE", 0.1f);
            }
        }
    }

    private sealed class Page : Mediator
    {
        protected override Type Rank => Type.UI;
    }

    private sealed class Flight : Mediator
    {
        protected override Type Rank => Type.CAMERA;
    }
}

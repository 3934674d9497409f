/*
 * Checks sound sources, their voices and the mixing desk against a silent device that only holds
 * the voices it was given. Tests change a source or the SoundStage, let the game run for some
 * seconds, and read the volume, pitch or muffling that reached the device.
 */
using Dorvane.BaseGame;

namespace Vantor.Tests;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// 1000 samples at a rate of 1000 last exactly one second, which the running times below rely
    /// on.
    /// </summary>
    private static readonly SoundClip Second = new(new SoundData(new float[1000], rate: 1000));

    private readonly HeadlessGame game = new();

    private SilentSound Device => game.Platform.Sound;

    /// <summary>
    /// Fails unless exactly one voice is playing.
    /// </summary>
    private float Heard => Assert.Single(Device.Voices).Value.Settings.Volume;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AnEffectPlaysOutAtAnyGameSpeedUnlessItIsStopped()
    {
        game.Engine.Time.Scale = 5;
        SoundSource source = Add();
        source.Play();
        source.SceneObject.Destroy(1);
        // At five times the speed, 0.9 seconds are 4.5 in the game, so the source is destroyed
        // while its one-second voice plays on at pitch 1.
        game.Run(0.9);
        Assert.False(source.Alive());
        Assert.Equal(1, Assert.Single(Device.Voices).Value.Settings.Pitch);
        game.Run(0.2);
        Assert.Empty(Device.Voices);

        SoundSource other = Add();
        other.Play();
        other.PlayOnce(Second);
        Assert.Equal(2, Device.Voices.Count);
        other.Stop();
        Assert.Empty(Device.Voices);
    }

    [Fact]
    public void ALoopEndsWithItsObject()
    {
        // Five seconds outlast the clip five times over, so only the loop keeps it playing.
        SoundSource source = Add(s => s.Loop = s.PlaysAtStart = true);
        game.Run(5);
        Assert.True(source.IsPlaying);
        source.SceneObject.Active = false;
        Assert.Empty(Device.Voices);
        source.SceneObject.Active = true;
        Assert.Single(Device.Voices);
    }

    [Fact]
    public void SnapshotsBlendFromTheMixThatIsHeard()
    {
        var mixer = new MixingDesk
        {
            Groups = { "Music" },
            Snapshots =
            {
                ["Full"] = [],
                ["Quiet"] = new() { ["Music"] = new() { Volume = 0 } },
                ["SUMMARY "] = new() { ["Music"] = new() { Volume = 0.5f, Muffle = 1 } },
            },
        };
        SoundStage stage = game.Engine.Part<SoundStage>();
        SoundSource music = Add(s => (s.Loop, s.Mixer, s.Group, s.Volume) = (true, mixer, "Music", 0.8f));
        music.Play();
        Assert.Equal(0.8f, Heard, 0.001f);

        game.Engine.Time.Scale = 0;
        Assert.True(stage.MoveTo(mixer, "Quiet", 1));
        game.Run(0.5);
        // Halfway from volume 1 to 0 leaves 0.8 * 0.5 = 0.4, and a time scale of 0 does not hold
        // up the blend.
        Assert.Equal(0.4f, Heard, 0.001f);
        // Names must match exactly: without the trailing blank nothing is found, and the mix stays
        // as it is.
        Assert.False(stage.MoveTo(mixer, "SUMMARY", 0));
        Assert.True(stage.MoveTo(mixer, "Full", 1));
        game.Run(0.5);
        // The new blend starts at the 0.5 reached so far, so halfway to 1 is 0.75, and 0.8 * 0.75
        // = 0.6.
        Assert.Equal(0.6f, Heard, 0.001f);
        stage.MoveTo(mixer, [("Quiet", 1), ("SUMMARY ", 3)], 0);
        game.Frame();
        // Weights 1 and 3 are shared out over 4: volume 0.5 * 3/4 * 0.8 = 0.3, muffling 1 * 3/4 =
        // 0.75.
        Assert.Equal((0.3f, 0.75f), (Heard, Device.Voices.Single().Value.Settings.Muffle));
    }

    private static SoundSource Add(Action<SoundSource>? setUp = null) => new SceneObject("source").AddScript<SoundSource>(s =>
    {
        s.Clip = Second;
        setUp?.Invoke(s);
    });
}

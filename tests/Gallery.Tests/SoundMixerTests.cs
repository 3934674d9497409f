/*
 * Mixes constant sounds into a buffer and checks how long they are heard and at what level. Start
 * gives a voice its number, Mix fills the buffer with pairs of samples for left and right and
 * moves the voices on, and IsPlaying tells what is left of them afterwards.
 */
using Vantor;
using Vantor.Desktop;

namespace ZOLT.Gallery.Tests;

public sealed class SoundMixerTests
{
    private const int Rate = 1000;

    private readonly SoundMixer mixer = new(Rate);

    [Theory]
    [InlineData(1, false, 500)]
    [InlineData(2, false, 250)]
    [InlineData(1, true, 900)]
    public void SoundsLastAsLongAsTheirPitchAndLoopSay(float pitch, bool loop, int heard)
    {
        // Half a second, recorded at twice the rate of the output.
        SoundData sound = new([.. Enumerable.Repeat(0.5f, Rate)], Rate * 2);
        // 1000 samples at 2000 a second last half a second, which is 500 at the output's rate.
        // Pitch 2 halves that to 250, and a loop fills all 900.
        int voice = mixer.Start(sound, new VoiceSettings(1, pitch, loop));
        float[] samples = new float[900 * 2];
        mixer.Mix(samples);

        Assert.Equal(heard, samples.Count(sample => sample != 0) / 2);
        Assert.Equal(loop, mixer.IsPlaying(voice));
    }

    [Fact]
    public void AStoppedLoopFadesOutAndLeavesTheOthers()
    {
        SoundData sound = new([0.4f, 0.4f], Rate);
        int stopped = mixer.Start(sound, new VoiceSettings(1, Loop: true));
        int other = mixer.Start(sound, new VoiceSettings(0.5f, Loop: true));
        mixer.Stop(stopped);
        float[] samples = new float[400];
        mixer.Mix(samples);

        Assert.False(mixer.IsPlaying(stopped));
        Assert.True(mixer.IsPlaying(other));
        // The other loop alone gives 0.4 * 0.5 = 0.2, so more than 0.3 shows that the stopped one
        // still sounds.
        Assert.True(samples[0] > 0.3f, "No hard cut.");
        Assert.Equal(0.2f, samples[^1], 1e-3f);
    }
}

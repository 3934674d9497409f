using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// Plays what a mixer mixes. On a machine without a sound device it takes the samples all the same, so that sounds end when
/// they should.
/// </summary>
internal sealed unsafe class SpeakerOutput : IDisposable
{
    private const int LongestSilence = SoundMixer.UsualRate / 2;

    private readonly SoundMixer mixer;
    private readonly FillSamples fill;
    private readonly AudioStream stream;
    private readonly bool hasDevice;
    private readonly float[] unheard = new float[LongestSilence * 2];
    private long lastTime = Stopwatch.GetTimestamp();

    public SpeakerOutput(SoundMixer mixer)
    {
        this.mixer = mixer;
        fill = Fill;
        if (!MayHaveSpeakers())
        {
            return;
        }

        Raylib.InitAudioDevice();
        hasDevice = Raylib.IsAudioDeviceReady();
        if (!hasDevice)
        {
            return;
        }

        stream = Raylib.LoadAudioStream(SoundMixer.UsualRate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(fill));
        Raylib.PlayAudioStream(stream);
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void FillSamples(void* samples, uint frames);

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        long now = Stopwatch.GetTimestamp();
        int frames = (int)(Stopwatch.GetElapsedTime(lastTime, now).TotalSeconds * SoundMixer.UsualRate);
        lastTime = now;
        if (!hasDevice)
        {
            mixer.Mix(unheard.AsSpan(0, Math.Min(frames, LongestSilence) * 2));
        }
    }

    public void Dispose()
    {
        if (hasDevice)
        {
            Raylib.UnloadAudioStream(stream);
            Raylib.CloseAudioDevice();
        }

        GC.KeepAlive(fill);
    }

    /// <remarks>On Linux, asking for a device where there is none fills the console with complaints.</remarks>
    private static bool MayHaveSpeakers() =>
        !OperatingSystem.IsLinux()
        || Directory.Exists("/proc/asound")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse", "native"));

    private void Fill(void* samples, uint frames) => mixer.Mix(new Span<float>(samples, (int)frames * 2));
}

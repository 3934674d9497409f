using System.Diagnostics;

namespace Vantor.Desktop;

/// <summary>Has .NET look for what is forgotten as soon as there may be much of it.</summary>
/// <remarks>
/// On a machine with room .NET waits for many minutes by itself, and until then each forgotten picture also keeps its place on the graphics
/// card, which without a card is the game's own memory. The look runs beside the game.
/// </remarks>
internal sealed class ForgottenMemory
{
    private const long WorthALook = 20 << 20;

    private static readonly TimeSpan LookTakes = TimeSpan.FromSeconds(5);

    private long lastLook = Stopwatch.GetTimestamp();
    private int looks;
    private long least;

    /// <summary>To be called each frame.</summary>
    public void Update()
    {
        long used = GC.GetTotalMemory(forceFullCollection: false) + GpuResource.Held;
        if (GC.CollectionCount(GC.MaxGeneration) is var now && now != looks)
        {
            (looks, lastLook, least) = (now, Stopwatch.GetTimestamp(), used);
        }

        if (Stopwatch.GetElapsedTime(lastLook) < LookTakes)
        {
            least = Math.Min(least, used);
        }
        else if (used > least + WorthALook)
        {
            (lastLook, least) = (Stopwatch.GetTimestamp(), used);
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }
    }
}

using System.Collections.Concurrent;

namespace Vantor.Desktop;

/// <summary>
/// Something that lives on the graphics card. When its owner is forgotten without a word, the card's memory is freed all
/// the same: the collector hands it over to the main thread, which alone may talk to the card.
/// </summary>
internal abstract class GpuResource : IDisposable
{
    /// <summary>Without a graphics card its memory is the game's own, where freed room stays until somebody tidies. So many bytes are worth it.</summary>
    private const long TidyFrom = 16 << 20;

    private static readonly ConcurrentQueue<Action> Leftovers = new();
    private static int windows;
    private static long freed;
    private Action? release;

    /// <summary>Bytes that resources take, the forgotten ones included.</summary>
    public static long Held { get; private set; }

    ~GpuResource()
    {
        if (release is not null)
        {
            Leftovers.Enqueue(release);
        }
    }

    /// <summary>Frees what forgotten resources left behind. Called once a frame on the main thread.</summary>
    public static void FreeForgotten()
    {
        while (Leftovers.TryDequeue(out Action? release))
        {
            release();
        }

        if (freed >= TidyFrom)
        {
            freed = 0;
            PatientThreads.Usual.StartNew(NativeHeap.Trim);
        }
    }

    /// <summary>A closed window took its part of the card's memory along: numbers from then mean nothing any more.</summary>
    public static void ForgetWindow()
    {
        windows++;
        FreeForgotten();
    }

    public void Dispose()
    {
        release?.Invoke();
        Forget();
        GC.SuppressFinalize(this);
    }

    /// <param name="onRelease">Must not refer to this object, or it would never be collected.</param>
    /// <param name="bytes">Told to the collector, which cannot see the card's memory.</param>
    protected void Hold(long bytes, Action onRelease)
    {
        Forget();
        int window = windows;
        GC.AddMemoryPressure(Math.Max(bytes, 1));
        Held += bytes;
        release = () =>
        {
            GC.RemoveMemoryPressure(Math.Max(bytes, 1));
            Held -= bytes;
            freed += bytes;
            if (window == windows)
            {
                onRelease();
            }
        };
    }

    private void Forget() => release = null;
}

using System.Collections.Concurrent;

namespace Dorvane.ClientSDK.ThreadUtils;

/// <summary>Carries work from other threads to the main thread.</summary>
public sealed class VantorMainThreadExecutor
{
    /// <summary>So many calls a frame: a burst of answers must not hold up the picture.</summary>
    public const int ActionsPerFrame = 5;

    private static readonly LogHelper Log = new(nameof(VantorMainThreadExecutor));

    private readonly ConcurrentQueue<Action> delayedActions = new();

    /// <summary>Queues a call; any thread may do so.</summary>
    public void PushAction(Action action) => delayedActions.Enqueue(action);

    /// <summary>Runs the oldest calls. One that throws is logged and stops none of the others.</summary>
    public void RunMainThread()
    {
        for (int i = 0; i < ActionsPerFrame && delayedActions.TryDequeue(out Action? action); i++)
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                Log.Error($"Failed to run action: {error}");
            }
        }
    }
}

using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>
/// Threads for all work beside the picture. They give way to it: without a graphics card, drawing needs all processors itself.
/// </summary>
/// <param name="niceness">Linux: at 0, a thread gets as much as one of the picture's, at 5 about a third.</param>
public sealed class PatientThreads(int niceness) : TaskScheduler
{
    private static readonly int Count = Environment.ProcessorCount;

    [ThreadStatic]
    private static bool isPatient;

    private readonly LinkedList<Task> waiting = [];
    private int threads;
    private int idle;

    /// <summary>For what shows or sounds a moment later, or is made ahead.</summary>
    public static TaskFactory Usual { get; } = new(new PatientThreads(5));

    /// <summary>
    /// For what the player misses until it is there: icons, letters, the ground of a scene, the sound of a touch. No other work
    /// keeps it waiting.
    /// </summary>
    public static TaskFactory Awaited { get; } = new(new PatientThreads(0));

    /// <summary>For loops that are part of some work: they run on the same kind of threads as the work itself.</summary>
    public static ParallelOptions Shared { get; } = new() { TaskScheduler = null };

    public override int MaximumConcurrencyLevel => Count;

    protected override void QueueTask(Task task)
    {
        lock (waiting)
        {
            // Parts of what is being done come before anything new.
            _ = isPatient ? waiting.AddFirst(task) : waiting.AddLast(task);
            if (idle > 0)
            {
                // The woken thread counts as busy at once: it may take a while to come, and what is queued meanwhile needs another.
                idle--;
                Monitor.Pulse(waiting);
            }
            else if (threads < Count)
            {
                threads++;
                new Thread(Work) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = nameof(PatientThreads) }.Start();
            }
        }
    }

    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => isPatient && TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks()
    {
        lock (waiting)
        {
            return [.. waiting];
        }
    }

    // .NET gives threads no priority on Linux.
    [DllImport("libc", EntryPoint = "setpriority")]
    private static extern int SetPriority(int kind, int thread, int niceness);

    private void Work()
    {
        isPatient = true;
        if (OperatingSystem.IsLinux())
        {
            _ = SetPriority(0, 0, niceness);
        }

        while (true)
        {
            TryExecuteTask(Take());
        }
    }

    private Task Take()
    {
        lock (waiting)
        {
            while (waiting.First is null)
            {
                idle++;
                Monitor.Wait(waiting);
            }

            Task next = waiting.First.Value;
            waiting.RemoveFirst();
            return next;
        }
    }
}

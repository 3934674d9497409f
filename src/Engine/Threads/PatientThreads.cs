using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>Threads for work that takes a while. They give way to the picture: without a graphics card, drawing needs all processors itself.</summary>
public sealed class PatientThreads : TaskScheduler
{
    /// <summary>Linux: about a third of what another thread gets.</summary>
    private const int Niceness = 5;

    private static readonly int Count = Environment.ProcessorCount;

    [ThreadStatic]
    private static bool isPatient;

    private readonly LinkedList<Task> waiting = [];
    private int threads;
    private int idle;

    public static PatientThreads Instance { get; } = new();

    /// <summary>For loops that are part of some work: they run on the same kind of threads as the work itself.</summary>
    public static ParallelOptions Shared { get; } = new() { TaskScheduler = null };

    public override int MaximumConcurrencyLevel => Count;

    public static Task<T> Run<T>(Func<T> work) => Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.DenyChildAttach, Instance);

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
            _ = SetPriority(0, 0, Niceness);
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

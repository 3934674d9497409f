using System.Collections.Concurrent;

namespace Vantor;

/// <summary>Brings work from other threads to the main thread, where it runs before the frame's timers and routines.</summary>
public sealed class WorkQueue
{
    private readonly GameEngine engine;
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> posts = new();
    private readonly SemaphoreSlim arrivals = new(0);
    private readonly List<Action> afterPicture = [];
    private int errands;

    internal WorkQueue(GameEngine engine)
    {
        this.engine = engine;
        Context = new Bridge(this);
    }

    /// <summary>Lets awaited tasks go on here; current while the engine steps.</summary>
    public SynchronizationContext Context { get; }

    /// <summary>Whether something outside is under way that the game waits for.</summary>
    public bool IsBusy => Volatile.Read(ref errands) > 0;

    /// <summary>Any thread may post; the action runs in the coming frame.</summary>
    public void Post(Action action) => Post(static state => ((Action)state!)(), action);

    /// <summary>
    /// Says that another thread or process is at work for the game: a request, a download that a page waits for. A headless
    /// clock stands until the returned object is disposed, so that tests never race with it.
    /// </summary>
    public IDisposable BeginErrand() => new Errand(this);

    /// <summary>Has a worker thread do some work as an errand, and hands the result over on the engine's thread.</summary>
    /// <param name="owner">When it has ended meanwhile, the result is dropped; null takes it in any case.</param>
    /// <param name="work">Must not touch the scene. What it throws is logged, and <paramref name="done"/> does not run.</param>
    /// <returns>Ends on the engine's thread when all is over, however it went.</returns>
    public Task Run<T>(IMortal? owner, Func<T> work, Action<T> done) => Await(owner, PatientThreads.Usual.StartNew(work), done);

    /// <summary>The same as <see cref="Run{T}"/> for work that is under way already.</summary>
    public Task Await<T>(IMortal? owner, Task<T> work, Action<T> done)
    {
        IDisposable errand = BeginErrand();
        TaskCompletionSource over = new();
        work.ContinueWith(_ => Post(HandOver), TaskScheduler.Default);
        return over.Task;

        void HandOver()
        {
            try
            {
                T result = work.GetAwaiter().GetResult();
                if (owner is not { IsDead: true })
                {
                    done(result);
                }
            }
            finally
            {
                errand.Dispose();
                over.SetResult();
            }
        }
    }

    /// <summary>Begins an errand when the picture that is being made stands: the first one of a page that opens needs all processors.</summary>
    public void AfterPicture(Action begin)
    {
        IDisposable errand = BeginErrand();
        afterPicture.Add(() =>
        {
            using (errand)
            {
                begin();
            }
        });
    }

    /// <summary>Waits for all errands, running what they post.</summary>
    internal void FinishErrands(TimeSpan longest)
    {
        while (IsBusy)
        {
            PictureStands();
            if (!arrivals.Wait(longest))
            {
                throw new TimeoutException($"The game has waited {longest.TotalSeconds} seconds for work outside of it.");
            }

            Run();
        }
    }

    /// <summary>Begins what has waited for the frame's picture.</summary>
    internal void PictureStands()
    {
        // What is asked for meanwhile waits for the next picture.
        int due = afterPicture.Count;
        for (int i = 0; i < due; i++)
        {
            engine.Guard.Run(nameof(AfterPicture), afterPicture[i]);
        }

        afterPicture.RemoveRange(0, due);
    }

    internal void Run()
    {
        // What is posted meanwhile waits for the next frame.
        for (int count = posts.Count; count > 0 && posts.TryDequeue(out (SendOrPostCallback Call, object? State) post); count--)
        {
            try
            {
                post.Call(post.State);
            }
            catch (Exception failure)
            {
                engine.Log.Failure(failure, "Posted work");
            }
        }
    }

    private void Post(SendOrPostCallback call, object? state)
    {
        posts.Enqueue((call, state));
        arrivals.Release();
    }

    private sealed class Bridge(WorkQueue queue) : SynchronizationContext
    {
        public override void Post(SendOrPostCallback call, object? state) => queue.Post(call, state);

        public override void Send(SendOrPostCallback call, object? state)
        {
            if (Current == this)
            {
                call(state);
                return;
            }

            using var done = new ManualResetEventSlim();
            queue.Post(
                _ =>
                {
                    try
                    {
                        call(state);
                    }
                    finally
                    {
                        done.Set();
                    }
                },
                null);
            done.Wait();
        }

        public override SynchronizationContext CreateCopy() => this;
    }

    private sealed class Errand : IDisposable
    {
        private WorkQueue? queue;

        public Errand(WorkQueue queue)
        {
            this.queue = queue;
            Interlocked.Increment(ref queue.errands);
        }

        public void Dispose()
        {
            if (Interlocked.Exchange(ref queue, null) is { } from)
            {
                Interlocked.Decrement(ref from.errands);
                from.arrivals.Release();
            }
        }
    }
}

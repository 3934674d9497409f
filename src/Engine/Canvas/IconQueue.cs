namespace Vantor;

/// <summary>Paints icons on threads of its own: first those that are on the screen now, and drawn ones before pictures of models.</summary>
/// <remarks>The process's shared threads also build sharks, houses and sounds. Icons would wait for seconds behind them.</remarks>
internal sealed class IconQueue
{
    private static readonly int MostWorkers = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    private readonly Lock gate = new();
    private readonly List<Order> waiting = [];
    private int workers;

    public Order Add(string name, int pixels, float units, int frame)
    {
        Order order = new(name, pixels, units) { LastFrame = frame };
        lock (gate)
        {
            waiting.Add(order);
            if (workers < MostWorkers)
            {
                workers++;
                Task.Factory.StartNew(Work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
            }
        }

        return order;
    }

    private void Work()
    {
        while (Take() is { } order)
        {
            order.Paint();
        }
    }

    private Order? Take()
    {
        lock (gate)
        {
            Order? next = waiting.MaxBy(static order => (order.LastFrame, order.IsDrawn));
            if (next is null)
            {
                workers--;
                return null;
            }

            waiting.Remove(next);
            return next;
        }
    }

    /// <summary>An icon that somebody wants to see.</summary>
    internal sealed class Order(string name, int pixels, float units)
    {
        private readonly TaskCompletionSource<Picture> picture = new(TaskCreationOptions.RunContinuationsAsynchronously);
        private int lastFrame;

        public Task<Picture> Picture => picture.Task;

        /// <summary>Why the picture is empty, if its recipe has failed.</summary>
        public Exception? Failure { get; private set; }

        public bool IsDrawn { get; } = IconLibrary.Find(name)?.Take is null;

        /// <summary>The frame in which it was last missed on the screen.</summary>
        public int LastFrame
        {
            get => Volatile.Read(ref lastFrame);
            set => Volatile.Write(ref lastFrame, value);
        }

        public void Paint()
        {
            try
            {
                picture.SetResult(IconLibrary.Paint(name, pixels, units));
            }
            catch (Exception failure)
            {
                Failure = failure;
                picture.SetResult(new(1, 1));
            }
        }
    }
}

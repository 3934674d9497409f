namespace Vantor;

/// <summary>Paints first the icons that are on the screen now, and drawn ones before pictures of models.</summary>
internal sealed class IconQueue
{
    private readonly Lock gate = new();
    private readonly List<Order> waiting = [];

    public Order Add(string name, int pixels, float units, int frame)
    {
        Order order = new(name, pixels, units) { LastFrame = frame };
        lock (gate)
        {
            waiting.Add(order);
        }

        PatientThreads.Awaited.StartNew(PaintNext);
        return order;
    }

    private void PaintNext()
    {
        Order next;
        lock (gate)
        {
            next = waiting.MaxBy(static order => (order.LastFrame, order.IsDrawn))!;
            waiting.Remove(next);
        }

        next.Paint();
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

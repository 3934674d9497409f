/*
 * Keeps timers in a list and fires the due ones when Run is called. Stopping or finishing only
 * sets Done, and Sweep removes such timers together with those of dead owners. Sweep must not be
 * called from a timer's action, since it would shrink the list under Run's loop.
 */
namespace Vantor;

/// <summary>Named timers on game time. They belong to a script or an object and end with it.</summary>
internal sealed class TimerRunner(GameEngine engine)
{
    private readonly List<Timer> timers = [];

    public void Start(IMortal owner, string name, float delay, float? period, Action action) =>
        timers.Add(new Timer(owner, name, action, engine.Time.Now + delay, period, engine.Time.FrameCount));

    /// <summary>
    /// Names need not be unique: this ends each timer of the owner that bears the name.
    /// </summary>
    public void Stop(IMortal owner, string name)
    {
        foreach (Timer timer in timers)
        {
            if (timer.Owner == owner && timer.Name == name)
            {
                timer.Done = true;
            }
        }
    }

    public bool IsRunning(IMortal owner, string name) =>
        timers.Exists(t => !t.Done && t.Owner == owner && t.Name == name);

    public void Run()
    {
        int count = timers.Count;
        for (int i = 0; i < count; i++)
        {
            Timer timer = timers[i];
            // Even a timer without delay waits for a later frame than the one it began in.
            if (timer.BeganInFrame < engine.Time.FrameCount)
            {
                Fire(timer);
            }
        }

        Sweep();
    }

    public void Sweep() => timers.RemoveAll(static t => t.Done || t.Owner.IsDead);

    private void Fire(Timer timer)
    {
        // Catches up on missed periods: due at 1 with period 0.25, at time 1.6 it fires three
        // times and is next due at 1.75. An action may stop the timer or end its owner, hence the
        // check each round.
        while (!timer.Done && !timer.Owner.IsDead && engine.Time.HasCome(timer.Due))
        {
            if (timer.Period is { } period)
            {
                timer.Due += period;
            }
            else
            {
                timer.Done = true;
            }

            engine.Guard.Run(timer.Owner, timer.Action);
            // Without a period Due stands still and the loop would not end, so it fires once a
            // frame.
            if (timer.Period == 0)
            {
                return;
            }
        }
    }

    private sealed class Timer(IMortal owner, string name, Action action, double due, float? period, int frame)
    {
        public IMortal Owner { get; } = owner;

        public string Name { get; } = name;

        public Action Action { get; } = action;

        public double Due { get; set; } = due;

        public float? Period { get; } = period;

        public int BeganInFrame { get; } = frame;

        public bool Done { get; set; }
    }
}

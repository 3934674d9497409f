namespace Vantor;

/// <summary>A function that pauses and goes on over several frames, owned by a script.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait?> steps;
    private List<Routine>? waiters;
    private bool stepping;

    internal Routine(Script owner, IEnumerator<Wait?> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    /// <summary>True once it has run out, failed or been stopped.</summary>
    public bool HasEnded { get; private set; }

    internal Script Owner { get; }

    internal Wait Wait { get; private set; }

    /// <summary>When the wait ends, in the measure of its kind.</summary>
    internal double Due { get; private set; }

    /// <summary>Frame or fixed step in which the wait began.</summary>
    internal long Began { get; private set; }

    /// <summary>Ends the routine. Its finally blocks run, and whoever waits for it goes on.</summary>
    public void Stop()
    {
        if (!HasEnded)
        {
            Close();
            Release();
        }
    }

    /// <summary>Runs on until the next wait.</summary>
    internal void Step()
    {
        GameEngine engine = Owner.Engine;
        while (!HasEnded)
        {
            bool more;
            stepping = true;
            try
            {
                more = MoveNext();
            }
            catch (Exception failure)
            {
                engine.Log.Failure(failure, $"Routine of {Owner}");
                more = false;
            }

            stepping = false;
            if (HasEnded)
            {
                // Stopped by its own step: only now can the function be closed.
                DisposeSteps();
                return;
            }

            if (!more)
            {
                Stop();
                return;
            }

            Begin(steps.Current ?? Wait.NextFrame, engine.Time);
            if (Wait.Kind != WaitKind.Routine)
            {
                return;
            }

            var other = (Routine)Wait.Subject!;
            if (!other.HasEnded)
            {
                (other.waiters ??= []).Add(this);
                return;
            }
        }
    }

    /// <summary>Ends the function without telling anyone yet.</summary>
    internal void Close()
    {
        HasEnded = true;
        if (!stepping)
        {
            DisposeSteps();
        }
    }

    /// <summary>Lets those go on that wait for this routine.</summary>
    internal void Release()
    {
        if (waiters is { } list)
        {
            waiters = null;
            foreach (Routine waiter in list)
            {
                waiter.Step();
            }
        }
    }

    /// <summary>Moves the motion that is waited for; when there is none or it has arrived, the function goes on.</summary>
    private bool MoveNext()
    {
        bool isMoving = Wait.Subject is Tween running && running.Advance(Owner.Engine.Time);
        while (!isMoving && !HasEnded && steps.MoveNext())
        {
            if (HasEnded || steps.Current?.Subject is not Tween next)
            {
                return true;
            }

            isMoving = next.Begin();
        }

        return isMoving;
    }

    private void DisposeSteps() => Owner.Engine.Guard.Run(Owner, steps.Dispose);

    private void Begin(Wait wait, GameTime time)
    {
        Wait = wait;
        Began = wait.Kind == WaitKind.FixedStep ? time.FixedStepCount : time.FrameCount;
        Due = wait.Kind == WaitKind.RealTime ? time.RealNow + wait.Duration : time.Now + wait.Duration;
    }
}

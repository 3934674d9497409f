/*
 * Holds the started routines in order of their start and steps those whose wait is over. Start
 * runs a function up to its first wait at once; after that RunFrame serves waits for frames, times
 * and conditions, while RunFixedStep and RunEndOfFrame serve their own kinds. A wait for another
 * routine needs no pass, since Routine.Release steps the waiter. Ended routines stay listed until
 * the sweep that closes RunFrame, so steps can end and start routines without moving an index.
 */
namespace Vantor;

/// <summary>Lets waiting routines go on when their time has come, oldest first.</summary>
internal sealed class RoutineRunner(GameEngine engine)
{
    private readonly List<Routine> routines = [];

    public Routine Start(Script owner, IEnumerator<Wait?> steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.SceneObject.IsActive)
        {
            engine.Log.Warning($"{owner} is inactive: its routine does not start.");
            // Hands back an ended routine, so whoever waits for it goes on at once.
            routine.Stop();
            return routine;
        }

        // Listed before the first step, so that EndOnInactive finds the routine even if that step
        // switches its object off.
        routines.Add(routine);
        (owner.Routines ??= []).Add(routine);
        routine.Step();
        return routine;
    }

    /// <summary>Ends the routines of all scripts whose objects are off.</summary>
    public void EndOnInactive(List<Script> scripts)
    {
        // Collected first, because ending runs finally blocks and waiters that may change the
        // lists walked here.
        List<Routine>? ended = null;
        foreach (Script script in scripts)
        {
            if (script.Routines is { Count: > 0 } own && !script.SceneObject.IsActive)
            {
                (ended ??= []).AddRange(own);
            }
        }

        if (ended is not null)
        {
            EndAll(ended);
        }
    }

    /// <summary>Ends all before anyone who waits for one of them goes on: the waiter may be among them.</summary>
    public void EndAll(List<Routine> which)
    {
        Routine[] ending = [.. which.Where(static r => !r.HasEnded)];
        foreach (Routine routine in ending)
        {
            routine.Close();
        }

        // If A waits for B and both end, A is already closed when B's release steps it, so it does
        // nothing.
        foreach (Routine routine in ending)
        {
            routine.Release();
        }
    }

    public void RunFrame()
    {
        // Routines started by these steps lie beyond the count and have had their first step.
        int count = routines.Count;
        for (int i = 0; i < count; i++)
        {
            if (IsDue(routines[i]))
            {
                routines[i].Step();
            }
        }

        Sweep();
    }

    public void RunFixedStep()
    {
        int count = routines.Count;
        for (int i = 0; i < count; i++)
        {
            Routine routine = routines[i];
            if (!routine.HasEnded && routine.Wait.Kind == WaitKind.FixedStep && routine.Began < engine.Time.FixedStepCount)
            {
                routine.Step();
            }
        }
    }

    public void RunEndOfFrame()
    {
        int count = routines.Count;
        for (int i = 0; i < count; i++)
        {
            Routine routine = routines[i];
            if (!routine.HasEnded && routine.Wait.Kind == WaitKind.EndOfFrame)
            {
                routine.Step();
            }
        }
    }

    private bool IsDue(Routine routine)
    {
        // FixedStep, EndOfFrame and Routine waits fall through to false below. A motion counts as
        // NextFrame, so it moves each frame.
        if (routine.HasEnded || routine.Began >= engine.Time.FrameCount)
        {
            return false;
        }

        Wait wait = routine.Wait;
        return wait.Kind switch
        {
            WaitKind.NextFrame => true,
            WaitKind.GameTime => engine.Time.HasCome(routine.Due),
            WaitKind.RealTime => engine.Time.HasReallyCome(routine.Due),
            WaitKind.Condition => IsFulfilled(routine, wait.Subject!),
            _ => false,
        };
    }

    private bool IsFulfilled(Routine routine, object condition)
    {
        try
        {
            return condition is WaitCondition w ? !w.KeepWaiting : ((Func<bool>)condition)();
        }
        catch (Exception failure)
        {
            // A condition that throws ends its routine, which also lets its waiters go on.
            engine.Log.Failure(failure, $"Routine of {routine.Owner}");
            routine.Stop();
            return false;
        }
    }

    private void Sweep()
    {
        for (int i = routines.Count - 1; i >= 0; i--)
        {
            if (routines[i].HasEnded)
            {
                routines[i].Owner.Routines!.Remove(routines[i]);
            }
        }

        routines.RemoveAll(static r => r.HasEnded);
    }
}

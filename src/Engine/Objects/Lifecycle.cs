namespace Vantor;

/// <summary>Runs the hooks that belong to the beginning and end of objects and scripts.</summary>
internal sealed class Lifecycle(GameEngine engine)
{
    private readonly List<Script> waitingForStart = [];
    private readonly List<Script> starting = [];
    private readonly List<IMortal> marked = [];
    private readonly Stack<List<Script>> spareLists = new();

    /// <summary>Runs created and enabled for one new script, if its object is active.</summary>
    public void Awake(Script script)
    {
        if (script.SceneObject.IsActive)
        {
            Create(script);
            Enable(script);
        }
    }

    /// <summary>Brings a tree to the activity that its flags ask for and runs the hooks that follow from it.</summary>
    public void ApplyActivity(SceneObject top)
    {
        bool active = ShouldBeActive(top);
        if (active != top.IsActive)
        {
            engine.Objects.Version++;
            Spread(top, active);
            List<Script> scripts = Collect(top);
            if (active)
            {
                Awaken(scripts);
            }
            else
            {
                PutToSleep(scripts);
            }

            Return(scripts);
        }
    }

    /// <summary>Brings trees that were put together on a shelf to their place, where they come to life together.</summary>
    public void Place(ReadOnlySpan<SceneObject> tops, SceneObject? parent)
    {
        List<Script> scripts = Borrow();
        foreach (SceneObject top in tops)
        {
            top.MoveTo(parent);
            if (ShouldBeActive(top))
            {
                Spread(top, active: true);
                Collect(top, scripts);
            }
        }

        Awaken(scripts);
        Return(scripts);
    }

    public void ApplyEnabled(Script script)
    {
        if (script.Enabled)
        {
            Enable(script);
        }
        else
        {
            Disable(script);
        }
    }

    public void Mark(SceneObject thing)
    {
        engine.CheckThread();
        if (!thing.Marked && !thing.IsDead)
        {
            thing.Marked = true;
            engine.Objects.Version++;
            marked.Add(thing);
        }
    }

    public void Mark(Script script)
    {
        engine.CheckThread();
        if (!script.Marked && !script.IsDead)
        {
            script.Marked = true;
            marked.Add(script);
        }
    }

    public void MarkLater(SceneObject thing, float delay)
    {
        thing.Check();
        engine.Timers.Start(thing, "Destroy", delay, null, thing.Destroy);
    }

    /// <summary>Runs all start hooks that are due, those of scripts made meanwhile too.</summary>
    public void RunStarts()
    {
        while (waitingForStart.Count > 0)
        {
            starting.AddRange(waitingForStart);
            waitingForStart.Clear();
            foreach (Script script in starting)
            {
                if (script.IsRunning && !script.Started)
                {
                    script.Started = true;
                    engine.Guard.Run(script, Script.Hook.Start);
                }
            }

            starting.Clear();
        }
    }

    /// <summary>Ends everything that was marked, and what the hooks mark meanwhile.</summary>
    public void RunDestruction()
    {
        if (marked.Count == 0)
        {
            return;
        }

        for (int i = 0; i < marked.Count; i++)
        {
            if (marked[i] is SceneObject thing)
            {
                End(thing);
            }
            else
            {
                End((Script)marked[i]);
            }
        }

        marked.Clear();
        engine.Scripts.Sweep();
        engine.Timers.Sweep();
    }

    /// <summary>Ends a tree without a word.</summary>
    public static void Kill(SceneObject thing)
    {
        foreach (SceneObject child in thing.Children)
        {
            Kill(child);
        }

        foreach (Script script in thing.Scripts)
        {
            script.IsDead = true;
        }

        thing.IsDead = true;
    }

    private static bool ShouldBeActive(SceneObject thing) =>
        thing.Active && !thing.Closing && (thing.Parent?.IsActive ?? true);

    private static void Spread(SceneObject thing, bool active)
    {
        thing.IsActive = active;
        for (int i = 0; i < thing.Children.Count; i++)
        {
            SceneObject child = thing.Children[i];
            if (child.IsActive != (active && child.Active && !child.Closing))
            {
                Spread(child, active);
            }
        }
    }

    private static void Collect(SceneObject thing, List<Script> into)
    {
        for (int i = 0; i < thing.Scripts.Count; i++)
        {
            into.Add(thing.Scripts[i]);
        }

        for (int i = 0; i < thing.Children.Count; i++)
        {
            Collect(thing.Children[i], into);
        }
    }

    /// <summary>First all created hooks, parents first, then all enabled ones.</summary>
    private void Awaken(List<Script> scripts)
    {
        foreach (Script script in scripts)
        {
            if (script.SceneObject.IsActive)
            {
                Create(script);
            }
        }

        foreach (Script script in scripts)
        {
            Enable(script);
        }
    }

    private void Create(Script script)
    {
        if (script.Created || script.IsDead)
        {
            return;
        }

        script.Created = true;
        script.Failed = !engine.Guard.Run(script, Script.Hook.Created);
        engine.Scripts.Add(script);
    }

    private void Enable(Script script)
    {
        if (script.IsRunning || !script.Created || !script.Enabled || !script.SceneObject.IsActive || script.IsDead)
        {
            return;
        }

        script.IsRunning = true;
        engine.Guard.Run(script, Script.Hook.Enabled);
        if (!script.Started)
        {
            waitingForStart.Add(script);
        }
    }

    private void Disable(Script script)
    {
        if (script.IsRunning)
        {
            script.IsRunning = false;
            engine.Guard.Run(script, Script.Hook.Disabled);
        }
    }

    private void PutToSleep(List<Script> scripts)
    {
        foreach (Script script in scripts)
        {
            // A hook may have switched part of the tree on again.
            if (!script.SceneObject.IsActive)
            {
                Disable(script);
            }
        }

        engine.Routines.EndOnInactive(scripts);
    }

    private void End(SceneObject thing)
    {
        if (thing.IsDead)
        {
            return;
        }

        // Hooks may still add to the tree: it is off by then, so what they add never comes to life.
        thing.Closing = true;
        ApplyActivity(thing);
        List<Script> scripts = Collect(thing);
        foreach (Script script in scripts)
        {
            NotifyDestroyed(script);
        }

        Return(scripts);
        thing.Detach();
        Kill(thing);
    }

    private void End(Script script)
    {
        if (script.IsDead)
        {
            return;
        }

        Disable(script);
        NotifyDestroyed(script);
        script.StopRoutines();
        script.IsDead = true;
        script.SceneObject.Drop(script);
    }

    private void NotifyDestroyed(Script script)
    {
        if (script.Created && !script.DestroyedHookRan)
        {
            script.DestroyedHookRan = true;
            engine.Guard.Run(script, Script.Hook.Destroyed);
        }
    }

    private List<Script> Collect(SceneObject top)
    {
        List<Script> scripts = Borrow();
        Collect(top, scripts);
        return scripts;
    }

    private List<Script> Borrow() => spareLists.TryPop(out List<Script>? spare) ? spare : [];

    private void Return(List<Script> scripts)
    {
        scripts.Clear();
        spareLists.Push(scripts);
    }
}

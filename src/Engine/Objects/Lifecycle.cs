namespace Vantor;

/// <summary>Brings objects and scripts to life and puts them to sleep, with the hooks that belong to it.</summary>
internal sealed class Lifecycle(GameEngine engine)
{
    private readonly List<Script> waitingForStart = [];
    private readonly List<Script> starting = [];
    private readonly TreeScripts trees = new();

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
            List<Script> scripts = trees.Collect(top);
            if (active)
            {
                Awaken(scripts);
            }
            else
            {
                PutToSleep(scripts);
            }

            trees.Return(scripts);
        }
    }

    /// <summary>Brings trees that were put together on a shelf to their place, where they come to life together.</summary>
    public void Place(ReadOnlySpan<SceneObject> tops, SceneObject? parent)
    {
        List<Script> scripts = trees.Borrow();
        foreach (SceneObject top in tops)
        {
            top.MoveTo(parent);
            if (ShouldBeActive(top))
            {
                Spread(top, active: true);
                TreeScripts.Collect(top, scripts);
            }
        }

        Awaken(scripts);
        trees.Return(scripts);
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

    public void Disable(Script script)
    {
        if (script.IsRunning)
        {
            script.IsRunning = false;
            engine.Guard.Run(script, Script.Hook.Disabled);
        }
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
        engine.Scripts.Add(script);
        script.Failed = !engine.Guard.Run(script, Script.Hook.Created);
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
}

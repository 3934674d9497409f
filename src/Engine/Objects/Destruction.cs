namespace Vantor;

/// <summary>
/// Ends objects and scripts. Game code can only ask for it, so that no walk through a list breaks off at something dead; the
/// frame carries it out where nothing else is under way.
/// </summary>
internal sealed class Destruction(GameEngine engine)
{
    private readonly List<IMortal> marked = [];
    private readonly TreeScripts trees = new();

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

    /// <summary>Ends all roots that do not survive scenes, at once.</summary>
    public void EndScene()
    {
        foreach (SceneObject root in engine.Objects.Roots.Where(static r => !r.SurvivesScenes).ToArray())
        {
            End(root);
        }

        Sweep();
    }

    /// <summary>Ends everything that was marked, and what the hooks mark meanwhile.</summary>
    public void Run()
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
        Sweep();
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
            script.Die();
        }

        thing.IsDead = true;
    }

    private void End(SceneObject thing)
    {
        if (thing.IsDead)
        {
            return;
        }

        // Hooks may still add to the tree: it is off by then, so what they add never comes to life.
        thing.Closing = true;
        engine.Lifecycle.ApplyActivity(thing);
        List<Script> scripts = trees.Collect(thing);
        foreach (Script script in scripts)
        {
            NotifyDestroyed(script);
        }

        trees.Return(scripts);
        thing.Detach();
        Kill(thing);
    }

    private void End(Script script)
    {
        if (script.IsDead)
        {
            return;
        }

        engine.Lifecycle.Disable(script);
        NotifyDestroyed(script);
        script.StopRoutines();
        script.Die();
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

    private void Sweep()
    {
        engine.Scripts.Sweep();
        engine.Timers.Sweep();
    }
}

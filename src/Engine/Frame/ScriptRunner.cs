namespace Vantor;

/// <summary>Calls the frame hooks of running scripts, in the order in which the scripts were created.</summary>
internal sealed class ScriptRunner(GameEngine engine)
{
    private readonly List<Script> fixedSteps = [];
    private readonly List<Script> updates = [];
    private readonly List<Script> lateUpdates = [];

    public void Add(Script script)
    {
        ScriptHooks hooks = ScriptHookTable.Of(script.GetType());
        AddTo(fixedSteps, ScriptHooks.FixedStep);
        AddTo(updates, ScriptHooks.Update);
        AddTo(lateUpdates, ScriptHooks.LateUpdate);

        void AddTo(List<Script> list, ScriptHooks hook)
        {
            if ((hooks & hook) != 0)
            {
                list.Add(script);
            }
        }
    }

    public void RunFixedSteps() => Run(fixedSteps, Script.Hook.FixedStep);

    public void RunUpdates() => Run(updates, Script.Hook.Update);

    public void RunLateUpdates() => Run(lateUpdates, Script.Hook.LateUpdate);

    public void Sweep()
    {
        fixedSteps.RemoveAll(static s => s.IsDead);
        updates.RemoveAll(static s => s.IsDead);
        lateUpdates.RemoveAll(static s => s.IsDead);
    }

    private void Run(List<Script> scripts, Action<Script> hook)
    {
        // Scripts that come into being meanwhile have not started yet: theirs is the next round.
        int count = scripts.Count;
        for (int i = 0; i < count; i++)
        {
            Script script = scripts[i];
            if (script.IsRunning && script.Started)
            {
                engine.Guard.Run(script, hook);
            }
        }
    }
}

/*
 * Turns a script's hooks into entries of a list: each hook goes through Note, which adds Label and
 * the hook's name and then runs the action set for that hook, if any. Enabled and start take no
 * action.
 */
namespace Vantor.Tests;

/// <summary>Writes down which hooks ran and does what the test wants in them.</summary>
public sealed class Recorder : Script
{
    public List<string> Events { get; set; } = [];

    public string Label { get; set; } = "";

    public Action? Created { get; set; }

    public Action? FixedStep { get; set; }

    public Action? Update { get; set; }

    public Action? Disabled { get; set; }

    public Action? Destroyed { get; set; }

    protected override void OnCreated() => Note("created", Created);

    protected override void OnEnabled() => Note("enabled");

    protected override void OnStart() => Note("start");

    protected override void OnFixedStep() => Note("step", FixedStep);

    protected override void OnUpdate() => Note("update", Update);

    protected override void OnDisabled() => Note("disabled", Disabled);

    protected override void OnDestroyed() => Note("destroyed", Destroyed);

    private void Note(string what, Action? then = null)
    {
        // Before the action, so that a hook that throws still leaves its entry.
        Events.Add(Label + what);
        then?.Invoke();
    }
}

using Vantor;

namespace ZOLT.OTA;

/// <summary>Runs routines for parts of the game that have no object of their own; they outlive scenes.</summary>
internal sealed class LastingRoutines
{
    private Owner? owner;

    public Routine Start(IEnumerable<Wait?> steps)
    {
        owner = owner.OrNull() ?? new SceneObject(nameof(LastingRoutines)) { SurvivesScenes = true }.AddScript<Owner>();
        return owner.StartRoutine(steps.GetEnumerator());
    }

    private sealed class Owner : Script;
}

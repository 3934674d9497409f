using Vantor;

namespace ZOLT;

/// <summary>Runs routines for parts of the game that have no object of their own; they outlive scenes.</summary>
internal sealed class LastingRoutines
{
    private Owner? owner;

    public Routine Start(IEnumerator<Wait?> steps)
    {
        owner = owner.OrNull() ?? new SceneObject(nameof(LastingRoutines)) { SurvivesScenes = true }.AddScript<Owner>();
        return owner.StartRoutine(steps);
    }

    private sealed class Owner : Script;
}

using Vantor;

namespace ZOLT;

/// <summary>The parts of a building's model that show its state. What a model lacks is passed over.</summary>
internal sealed class BuildingParts(SceneObject building)
{
    private readonly SceneObject? coreObj = building.FindChild("Core");
    private readonly SceneObject? uiObj = building.FindChild("Location");
    private readonly SceneObject? idleObj = building.FindChild("Idle");
    private readonly SceneObject? busyObj = building.FindChild("Busy");
    private readonly SceneObject? scaffold = building.FindChild("Upgrading");
    private readonly SceneObject? doneObj = building.FindChild("Done");

    public SceneObject? lockObj { get; } = building.FindChild("Lock");

    /// <summary>The lock stands in the building's place: body and signs are hidden, and taps beside the lock reach the ground.</summary>
    public bool Locked
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            Switch(lockObj, value);
            Array.ForEach([coreObj, uiObj, idleObj], part => Switch(part, !value));
            building.GetScript<BoxCollider>()?.Enabled = !value;
        }
    }

    public bool Idle
    {
        set => Switch(idleObj, value);
    }

    public bool Busy
    {
        set => Switch(busyObj, value);
    }

    public bool Upgrading
    {
        set => Switch(scaffold, value);
    }

    public bool Done
    {
        set => Switch(doneObj, value);
    }

    private static void Switch(SceneObject? part, bool on) => part.OrNull()?.Active = on;
}

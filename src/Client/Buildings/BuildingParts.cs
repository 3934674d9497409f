using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The parts of a building's model that show its state. What a model lacks is passed over.</summary>
internal sealed class BuildingParts(SceneObject building)
{
    private static readonly Vector4 Dark = new(0.07f, 0.1f, 0.3f, 0.8f);

    private readonly SceneObject? core = building.FindChild("Core");
    private readonly SceneObject? idle = building.FindChild("Idle");
    private readonly SceneObject? busy = building.FindChild("Busy");
    private readonly SceneObject? upgrading = building.FindChild("Upgrading");
    private readonly SceneObject? done = building.FindChild("Done");

    /// <summary>Only its dark shape shows, as long as the area around it lies in the dark.</summary>
    public bool Locked
    {
        get;
        set
        {
            if (field == value || core is null)
            {
                return;
            }

            field = value;
            foreach (Renderer renderer in core.GetScriptsInTree<Renderer>(includeInactive: true))
            {
                if (renderer is SparkleRenderer)
                {
                    renderer.Enabled = !value;
                }
                else
                {
                    renderer.Overrides.SetVector("veil", value ? Dark : Vector4.Zero);
                }
            }

            Switch(idle, !value);
        }
    }

    public bool Idle
    {
        set => Switch(idle, value);
    }

    public bool Busy
    {
        set => Switch(busy, value);
    }

    public bool Upgrading
    {
        set => Switch(upgrading, value);
    }

    public bool Done
    {
        set => Switch(done, value);
    }

    private static void Switch(SceneObject? part, bool on)
    {
        if (part.Alive())
        {
            part.Active = on;
        }
    }
}

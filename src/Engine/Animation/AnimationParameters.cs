/*
 * Keeps a controller's parameters as floats, with true as 1 and false as 0. Reset fills in the
 * names and first values, and only these names can be set afterwards. LayerPlayer calls TryTake to
 * check a transition and use up its triggers.
 */
namespace Vantor;

/// <summary>The values that an animator's transitions ask for. Names that the controller lacks are ignored and read as 0.</summary>
internal sealed class AnimationParameters
{
    private readonly Dictionary<string, float> values = new(StringComparer.Ordinal);
    private readonly HashSet<string> triggers = new(StringComparer.Ordinal);

    public float this[string name]
    {
        get => values.GetValueOrDefault(name);
        set
        {
            if (values.ContainsKey(name))
            {
                values[name] = value;
            }
        }
    }

    public void Reset(AnimationController controller)
    {
        values.Clear();
        triggers.Clear();
        foreach ((string name, string first) in controller.Parameters)
        {
            if (first == AnimationController.Trigger)
            {
                triggers.Add(name);
                values.Add(name, 0);
            }
            else
            {
                // "true" gives 1 and "2.5" gives 2.5; text that is neither a truth value nor a
                // number throws.
                values.Add(name, bool.TryParse(first, out bool on) ? on ? 1 : 0 : float.Parse(first));
            }
        }
    }

    /// <summary>Whether a way is open. Taking it uses up its triggers.</summary>
    public bool TryTake(AnimationTransition way)
    {
        foreach (AnimationCondition condition in way.Conditions)
        {
            if (!condition.Holds(this[condition.Parameter]))
            {
                return false;
            }
        }

        // A second pass, so that a refused way uses up nothing: with "Jump" set and "Armed" not,
        // "Jump" stays set.
        foreach (AnimationCondition condition in way.Conditions)
        {
            if (triggers.Contains(condition.Parameter))
            {
                values[condition.Parameter] = 0;
            }
        }

        return true;
    }
}

using Vantor;

namespace ZOLT;

/// <summary>What sharks of the game do in the states of their animator beyond moving: bubbles, sparks, small surprises.</summary>
public sealed class SharkHabits : DataAsset
{
    public const string Path = "sharks/effects/Habits";

    /// <summary>The movements to which all this is added.</summary>
    public AnimationController? Movement;

    public List<SharkHabit> Habits = [];

    /// <exception cref="KeyNotFoundException">The movements lack a state that has a habit.</exception>
    public void TeachAll()
    {
        foreach (SharkHabit habit in Habits)
        {
            foreach (string name in habit.States)
            {
                AnimationState state = Movement!.Layers.SelectMany(static layer => layer.States).FirstOrDefault(state => state.Name == name)
                    ?? throw new KeyNotFoundException($"Sharks have no state \"{name}\".");
                state.Scripts.AddRange(habit.Scripts);
            }
        }
    }
}

[Authored]
public sealed class SharkHabit
{
    public List<string> States = [];
    public List<StateScript> Scripts = [];
}

/*
 * Buttons register here and call TurnOn when clicked, which then tells each registered one whether
 * it is the chosen one.
 */
using Vantor;

namespace ZOLT;

/// <summary>Keeps one of its buttons on.</summary>
public sealed class ToggleButtonGroup : Script
{
    private readonly List<ToggleButton> toggles = [];

    public void RegisterToggleButton(ToggleButton toggle)
    {
        if (!toggles.Contains(toggle))
        {
            toggles.Add(toggle);
        }
    }

    public void UnregisterToggleButton(ToggleButton toggle) => toggles.Remove(toggle);

    public void TurnOn(ToggleButton toggle)
    {
        // Loops over a copy, since listeners may register or remove buttons meanwhile.
        foreach (ToggleButton each in toggles.ToArray())
        {
            each.ChangeStateByGroup(each == toggle);
        }
    }
}

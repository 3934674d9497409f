using Vantor;

namespace ZOLT;

/// <summary>An invisible part of a page that can be clicked.</summary>
public sealed class ClickArea : Widget, IPointerClick
{
    public ClickArea() => TakesTouches = true;

    public event Action? Clicked;

    void IPointerClick.OnPointerClick(PointerEvent e) => Clicked?.Invoke();
}

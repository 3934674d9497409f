namespace Vantor;

/// <summary>What buttons, tiles and toggles share: they answer a finger with motion, and a click with an event.</summary>
public abstract class PressWidget : Widget, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
{
    protected PressWidget() => TakesTouches = true;

    /// <summary>Someone clicked, and the widget is not disabled.</summary>
    public event Action? Clicked;

    /// <summary>Someone clicked although the widget is disabled: it has shaken its head.</summary>
    public event Action? Refused;

    /// <summary>Grey, and deaf to clicks.</summary>
    public bool Disabled { get; set; }

    protected ButtonMotion Motion { get; } = new();

    /// <summary>Does what a finger would do, at once and without motion.</summary>
    public void Click()
    {
        if (Disabled)
        {
            Motion.Shake(Now);
            Refused?.Invoke();
            return;
        }

        OnClick();
        Clicked?.Invoke();
    }

    void IPointerEnter.OnPointerEnter(PointerEvent e)
    {
        if (!Disabled)
        {
            Motion.Hover(Now, true);
        }
    }

    void IPointerExit.OnPointerExit(PointerEvent e) => Motion.Hover(Now, false);

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        if (!Disabled)
        {
            Motion.Press(Now);
        }
    }

    void IPointerUp.OnPointerUp(PointerEvent e) => Motion.Let(Now);

    void IPointerClick.OnPointerClick(PointerEvent e) => Click();

    /// <summary>What the widget itself does on a click, before others hear of it.</summary>
    protected virtual void OnClick()
    {
    }

    protected override void OnDisabled() => Motion.Reset();
}

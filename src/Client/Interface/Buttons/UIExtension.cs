using Vantor;

namespace ZOLT;

public static class UIExtension
{
    /// <summary>Lets a click do one thing more. A button that is missing is passed over.</summary>
    public static void AddButtonClickEvent(this PressWidget? button, Action action)
    {
        if (button.Alive())
        {
            button.Clicked += action;
        }
    }
}

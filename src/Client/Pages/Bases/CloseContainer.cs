using Vantor;

namespace ZOLT;

/// <summary>Lets code give one meaning to all close buttons of a part of a page.</summary>
public sealed class CloseContainer : Script
{
    public PressWidget?[] m_CloseBunttons { get; set; } = [];

    public void SetCloseAction(Action action)
    {
        foreach (PressWidget? button in m_CloseBunttons)
        {
            button.AddButtonClickEvent(action);
        }
    }
}

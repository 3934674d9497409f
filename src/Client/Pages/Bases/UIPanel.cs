using Vantor;

namespace ZOLT;

/// <summary>A full page. Its back buttons lead to the page below.</summary>
public abstract class UIPanel : UIBase
{
    public PressWidget?[] backButtons { get; set; } = [];

    public virtual void Back()
    {
        if (IsValid)
        {
            PageManager?.back();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (PressWidget? button in backButtons)
        {
            button.AddButtonClickEvent(Back);
        }
    }
}

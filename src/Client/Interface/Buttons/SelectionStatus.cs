using Vantor;

namespace ZOLT;

/// <summary>Has two looks: one while it is chosen, one while it is not.</summary>
public class SelectionStatus : Script
{
    public SceneObject? normalPanel { get; set; }

    public SceneObject? highLightPanel { get; set; }

    /// <summary>Widgets that show only while it is not chosen, or only while it is.</summary>
    public Widget?[] normalGraphics { get; set; } = [];

    public Widget?[] highLightGraphics { get; set; } = [];

    [NotAuthored]
    public Action<SelectionStatus>? customSatusUpdate { get; set; }

    public bool isSelected { get; private set; }

    public virtual void SetSelected(bool val)
    {
        if (val != isSelected)
        {
            isSelected = val;
            updateStatus();
        }
    }

    public virtual void updateStatus()
    {
        Show(normalPanel, normalGraphics, !isSelected);
        Show(highLightPanel, highLightGraphics, isSelected);
        if (SceneObject.GetScript<Button>() is { } button)
        {
            button.Chosen = isSelected;
        }

        customSatusUpdate?.Invoke(this);
    }

    protected override void OnStart() => updateStatus();

    private static void Show(SceneObject? panel, Widget?[] graphics, bool on)
    {
        if (panel is not null)
        {
            panel.Active = on;
        }

        foreach (Widget widget in graphics.OfType<Widget>())
        {
            widget.Enabled = on;
        }
    }
}

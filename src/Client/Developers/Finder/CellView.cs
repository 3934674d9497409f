using Vantor;

namespace ZOLTDEBUG.FINDUNUSE;

/// <summary>A found script. Pressing its row switches it, to see whether the scene changes; the row is pale while it is off.</summary>
public sealed class CellView : Cell
{
    private Script? data;

    public Button Toggle { get; set; } = null!;

    public CanvasGroup background { get; set; } = null!;

    public void SetData(Script script)
    {
        data = script;
        Toggle.Text = TextMarkup.Plain(script.ToString());
        Refresh();
    }

    public override void Refresh() => background.Alpha = data.Alive() && FindUnnecessaryObject.IsActiveComponent(data) ? 1 : 0.5f;

    protected override void OnCreated() => Toggle.Clicked += () =>
    {
        if (data.Alive() && data.SceneObject.IsActive)
        {
            FindUnnecessaryObject.Switch(data, on: !FindUnnecessaryObject.IsActiveComponent(data));
            Refresh();
        }
    };
}

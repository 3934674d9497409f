using Vantor;

namespace ZOLTDEBUG.FINDUNUSE;

/// <summary>A found script. Pressing its row switches it, to see whether the scene changes; the row is pale while it is off.</summary>
public sealed class CellView : Cell
{
    private Data? data;

    public Button Toggle { get; set; } = null!;

    public CanvasGroup background { get; set; } = null!;

    public void SetData(Data row)
    {
        data = row;
        Toggle.Text = TextMarkup.Plain(row.someText);
        Refresh();
    }

    public override void Refresh() =>
        background.Alpha = data?.Object is not { } script || (script.Alive() && FindUnnecessaryObject.IsActiveComponent(script)) ? 1 : 0.5f;

    protected override void OnCreated() => Toggle.Clicked += () =>
    {
        if (data?.Object.OrNull() is { } script)
        {
            ToggleComponent(script);
        }
    };

    private void ToggleComponent(Script script)
    {
        Engine.Log.Error($"{script.SceneObject}:{script}");
        if (script.SceneObject.IsActive)
        {
            FindUnnecessaryObject.Switch(script, on: !FindUnnecessaryObject.IsActiveComponent(script));
            Refresh();
        }
    }
}

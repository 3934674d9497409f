namespace Vantor;

/// <summary>A few controls for developers, above all pages. Players' pages are made of widgets in files instead.</summary>
public abstract class DeveloperView : Script
{
    private SceneObject? canvas;
    private DeveloperControls? controls;

    /// <summary>Asks for everything that is to be seen in this frame.</summary>
    protected abstract void Show(DeveloperControls controls);

    protected sealed override void OnUpdate()
    {
        controls ??= new DeveloperControls(MakeCanvas());
        try
        {
            Show(controls);
        }
        finally
        {
            controls.EndFrame();
        }
    }

    protected override void OnEnabled() => ShowCanvas(true);

    protected override void OnDisabled() => ShowCanvas(false);

    protected override void OnDestroyed() => canvas.OrNull()?.Destroy();

    private SceneObject MakeCanvas()
    {
        canvas = new SceneObject(GetType().Name) { SurvivesScenes = SceneObject.Root.SurvivesScenes };
        canvas.AddScript<Canvas>(static top => (top.Order, top.ScaleFactor) = (int.MaxValue, 1));
        return canvas;
    }

    private void ShowCanvas(bool on)
    {
        if (canvas.Alive())
        {
            canvas.Active = on;
        }
    }
}

/*
 * Opens the shared menu page first, then a canvas of order 1 above it, whose timer adds the
 * backdrop and after it the page, so that what a subclass builds in Fill lies over the dimmed
 * backdrop.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Opens a pop-up over the village's menu, blurred.</summary>
public abstract class PopUpEntry : InterfaceEntry
{
    private static readonly HudPage Behind = new();

    protected abstract float Dim { get; }

    public override void Open(GameEngine engine)
    {
        Behind.Open(engine);
        var canvas = new SceneObject("Pop-up");
        canvas.AddScript<Canvas>(c => c.Order = 1).StartTimer("open", 1, () =>
        {
            canvas.AddScript<Backdrop>(backdrop => backdrop.Dim = Dim);
            var page = new SceneObject("Page", canvas);
            page.AddScript<Placement>(place => (place.Width, place.Height) = (Canvas.DesignSize.X, Canvas.DesignSize.Y));
            Fill(page);
        });
    }
}

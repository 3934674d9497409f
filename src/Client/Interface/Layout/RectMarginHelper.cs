using Vantor;

namespace ZOLT;

/// <summary>Stretches its rectangle over the margins that pages keep clear of a notch: for grounds that reach the edge.</summary>
public sealed class RectMarginHelper : Base
{
    public bool stretchCanvasTopMargin { get; set; }

    public bool stretchCanvasBottomMargin { get; set; }

    protected override void OnStart()
    {
        if (PageManager is not { } pages || SceneObject.GetScript<Placement>() is not { } place)
        {
            return;
        }

        if (stretchCanvasTopMargin)
        {
            place.Top = -pages.CanvasMargin.Top;
        }

        if (stretchCanvasBottomMargin)
        {
            place.Bottom = -pages.CanvasMargin.Bottom;
        }
    }
}

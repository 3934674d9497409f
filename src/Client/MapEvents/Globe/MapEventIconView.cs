using Dorvane.BaseGame.Core.Utils;
using Vantor;

namespace ZOLT;

/// <summary>Shows an event on the globe: the picture of its story, and whether it is new, goes on or is done.</summary>
public class MapEventIconView : View
{
    public GlobeSign? iconRenderer { get; set; }

    public SceneObject fxNew { get; set; } = null!;

    public SceneObject? fxOnGoing { get; set; }

    public SceneObject fxDone { get; set; } = null!;

    public virtual void Refresh(MapEventInstance e)
    {
        MapEventInstance.eState state = e.GetState(TimeUtil.ServerTime);
        Show(fxNew, state == MapEventInstance.eState.BEFORE_JOIN);
        Show(fxOnGoing, state == MapEventInstance.eState.ON_GOING);
        Show(fxDone, state == MapEventInstance.eState.CAN_CLAIM);
        string icon = $"story-{e.StoryConfig.story_icon}";
        if (iconRenderer is not null && iconRenderer.Icon != icon)
        {
            iconRenderer.Icon = icon;
        }
    }

    private static void Show(SceneObject? effect, bool isOn)
    {
        if (effect is not null)
        {
            effect.Active = isOn;
        }
    }
}

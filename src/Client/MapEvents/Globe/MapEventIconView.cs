using Dorvane.BaseGame.Core.Utils;
using Vantor;

namespace ZOLT;

/// <summary>Shows an event on the globe: the picture of its story, and whether it is new, goes on or is done.</summary>
public class MapEventIconView : View
{
    private readonly Dictionary<eFxState, SceneObject> fxObjects = [];

    public enum eFxState
    {
        NEW = 0,
        ONGOING = 1,
        DONE = 2,
    }

    public GlobeMarker iconRenderer { get; set; } = null!;

    /// <summary>What tells of each state; made below the marker when it is first needed. A state may have none.</summary>
    public Dictionary<eFxState, Template> Effects { get; set; } = [];

    public virtual void Refresh(MapEventInstance e)
    {
        RefreshFx(e);
        RefreshIcon(e);
    }

    private void RefreshFx(MapEventInstance e)
    {
        switch (e.GetState(TimeUtil.ServerTime))
        {
            case MapEventInstance.eState.BEFORE_JOIN: ShowFx(eFxState.NEW); break;
            case MapEventInstance.eState.ON_GOING: ShowFx(eFxState.ONGOING); break;
            case MapEventInstance.eState.CAN_CLAIM: ShowFx(eFxState.DONE); break;
        }
    }

    private void RefreshIcon(MapEventInstance e) => iconRenderer.Icon = $"story-{e.StoryConfig.story_icon}";

    private void ShowFx(eFxState state)
    {
        if (!fxObjects.ContainsKey(state) && Effects.TryGetValue(state, out Template? template))
        {
            fxObjects.Add(state, template.Copy(iconRenderer.SceneObject));
        }

        foreach ((eFxState its, SceneObject effect) in fxObjects)
        {
            effect.Active = its == state;
        }
    }
}

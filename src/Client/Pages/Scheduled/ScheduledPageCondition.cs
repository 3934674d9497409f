namespace ZOLT;

/// <summary>When a queued page may open.</summary>
public abstract class ScheduledPageCondition
{
    public abstract bool Match();
}

/// <summary>The player is in one of these scenes, and in the village not on a shark's stage.</summary>
public sealed class ScheduledPageConditionScene(params SceneType[] sceneTypes) : ScheduledPageCondition
{
    public override bool Match() =>
        AppFacade.Instance.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch) is { } scenes
        && sceneTypes.Contains(scenes.GetCurrentScene())
        && !(scenes.GetCurrentScene() == SceneType.VILLAGE && scenes.IsInStage);
}

/// <summary>Conditions that all have to hold.</summary>
public sealed class ScheduledPageConditions(params ScheduledPageCondition[] conditions)
{
    public bool Match() => conditions.All(static c => c.Match());
}

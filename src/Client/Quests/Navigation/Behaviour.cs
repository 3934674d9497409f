using Vantor;

namespace ZOLT;

/// <summary>Leads the player to where something can be done: first into the right scene, and then, as soon as he is free there, to the place.</summary>
/// <param name="call">Knows the managers; scene managers may be others by the time the player arrives.</param>
/// <param name="scenes">Where it can be done, the best place first; none for anywhere.</param>
public abstract class Behaviour(Base call, List<SceneType> scenes)
{
    private const float FocusDistance = 0.1f;

    protected Base Call => call;

    /// <summary>The player could do something there now. The way's button is grey while not, and a tap says why.</summary>
    public bool IsPossible => DescribeObstacle() is null;

    /// <summary>Says why there is nothing to do there now; null while there is.</summary>
    public virtual string? DescribeObstacle() => null;

    /// <summary>Tells the player why there is nothing to do there now. Whoever leaves a page or a scene for the way asks this first.</summary>
    /// <returns>False when the way is open.</returns>
    public bool TellObstacle()
    {
        if (DescribeObstacle() is not { } obstacle)
        {
            return false;
        }

        call.facade.SendMessageCommand(NotiConst.SHOW_HINT, obstacle);
        return true;
    }

    public virtual void Go()
    {
        SceneType current = call.SceneSwitchManager.GetCurrentScene();
        SceneType scene = GetNearestTargetScene(current);
        if (scene != current)
        {
            call.SceneSwitchManager.SwitchToScene(scene);
        }

        string? profile = scene switch
        {
            SceneType.VILLAGE => "QuestGoVillage",
            SceneType.ARENA => "QuestGoArena",
            SceneType.Trial => "QuestGoTrial",
            _ => null,
        };
        if (profile is not null)
        {
            call.facade.AskBus(profile, profile, DoGo);
        }
    }

    protected abstract void DoGo();

    protected void RemoveQuestPage()
    {
        call.PageManager!.RemovePopupPage(PageEnum.QUEST);
        call.PageManager.RemovePopupPage(PageEnum.QUEST_OBJECTIVE);
    }

    /// <summary>By the time the player arrived, there was nothing left to do there.</summary>
    protected void ShowCannotGoHint() => call.Engine.Log.Warning("You cannot finish this quest");

    /// <param name="kind">A row of the table of buildings.</param>
    protected static string DescribeMissing(BuildingConfigItem kind) =>
        LumentaLocalization.TryGet("QUEST_NEEDS_BUILDING", ("BUILDING", LumentaLocalization.TryGet(kind.GetShopItem().loc_name)));

    protected static string? DescribeMissingArena() => ArenaWays.HasArena ? null : LumentaLocalization.TryGet("ARENA_NOT_BUILT");

    /// <summary>Shows a building, with a sign that points at it.</summary>
    protected void GoToBuilding(BuildingData building)
    {
        RemoveQuestPage();
        GoPlan.ScheduleGoToBuilding((BuildingType)building.Type, building.Id);
        if (call.Engine.Objects.FindScript<BuiltView>()?.GetBuildingObject(building.Id!, out SceneObject? target) == true)
        {
            Focus(target!);
            target!.GetScriptInTree<TutorialBuildingHintView>()?.ForceSync();
        }
    }

    protected void Focus(SceneObject target) =>
        call.CameraManager?.VillageFreeController?.MoveTo(new VillageFocusCameraData { TargetObj = target, ZPercent = FocusDistance });

    private SceneType GetNearestTargetScene(SceneType current) => scenes.Count == 0 || scenes.Contains(current) ? current : scenes[0];
}

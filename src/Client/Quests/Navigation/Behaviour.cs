using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Leads the player to where a quest can be done: first into the right scene, and then, as soon as he is free there, to the place.</summary>
/// <param name="call">Knows the managers; scene managers may be others by the time the player arrives.</param>
/// <param name="scene">Where the quest can be done.</param>
public abstract class Behaviour(Base call, SceneType scene)
{
    private const float FocusDistance = 0.1f;

    protected Base Call => call;

    protected bool IsThere => GlobalAssetbundleReference.GetInstance().Scenes.ContainsKey(scene)
        && (scene != SceneType.Trial || call.PageManager!.IsPageRegistered(PageEnum.TRIAL_MAIN));

    protected static int PlayerLevel => DataManager.PlayerStatus!.Level;

    /// <summary>The player could do something for the quest there now. Signs of what to do next ask this; a page lets everyone try.</summary>
    public virtual bool IsPossible => true;

    public void Go()
    {
        if (!IsThere)
        {
            FeaturePages.SayComingSoon();
            return;
        }

        if (call.SceneSwitchManager!.GetCurrentScene() != scene)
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
            call.facade.SendMessageCommand(
                NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder { ProfileId = profile, Log = profile, Action = DoGo });
        }
    }

    protected abstract void DoGo();

    protected void RemoveQuestPage()
    {
        call.PageManager!.RemovePopupPage(PageEnum.QUEST);
        call.PageManager.RemovePopupPage(PageEnum.QUEST_OBJECTIVE);
    }

    /// <summary>There is nothing yet with which the quest could be done.</summary>
    protected void ShowCannotGoHint() => call.facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("QUEST_NOT_POSSIBLE_YET"));

    /// <summary>Shows a building, with a sign that points at it.</summary>
    protected void GoToBuilding(BuildingData building)
    {
        RemoveQuestPage();
        if (call.Engine.Objects.FindScript<BuiltView>()?.GetBuildingObject(building.Id!, out SceneObject? target) == true)
        {
            Focus(target!);
        }

        GoPlan.ScheduleGoToBuilding((BuildingType)building.Type, building.Id);
    }

    protected void Focus(SceneObject target) =>
        call.CameraManager?.VillageFreeController?.MoveTo(new VillageFocusCameraData { TargetObj = target, ZPercent = FocusDistance });

    protected void Raise(GameplayBusGameplayState_Flag.eFlag flag) => call.facade.SendMessageCommand(
        NotiConst.GAMEPLAY_BUS,
        new GameplayBusMVCCommand_Trigger(GameplayBusMVCCommand_Trigger.eTriggerType.FLAG, new GameplayBusTriggerFlagParam { Flag = flag }));
}

using Dorvane.BaseGame.CheckPoint;
using Dorvane.BaseGame.Core.Actions;
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;

namespace ZOLT;

/// <summary>A step that changes the player's records by one game action.</summary>
public abstract class TutorialRecordActionData : TutorialActionData
{
    public sealed override void Excute(IGameplayInfo info, Base call) => call.GameActionManager.TryRunAction(Action);

    protected abstract BaseAction Action { get; }
}

/// <summary>Puts a hint on a kind of building or takes it away.</summary>
public sealed class TutorialActionData_BuildingHint : TutorialRecordActionData
{
    public TutorialBuildingHint.eMode Mode;
    public BuildingType BuildingType;
    public string BuildingConfigId = "";

    protected override BaseAction Action =>
        new TutorialBuildingHint { mode = Mode, buildingType = BuildingType, buildingConfigId = BuildingConfigId };
}

/// <summary>Puts a hint on an element of a page or takes it away.</summary>
public sealed class TutorialActionData_TutoriaUIHint : TutorialRecordActionData
{
    public TutorialUIHint.eMode Mode;
    public string ui = "";

    protected override BaseAction Action => new TutorialUIHint { mode = Mode, ui = ui };
}

/// <summary>Remembers a moment, or forgets it.</summary>
public sealed class TutorialActionData_GameplayMark : TutorialRecordActionData
{
    public TutorialGameplayMark.eMode Mode;
    public string id = "";

    protected override BaseAction Action => new TutorialGameplayMark { mode = Mode, id = id };
}

/// <summary>Marks the player as one who knew the game before this tutorial.</summary>
public sealed class TutorialActionData_OldPlayer : TutorialRecordActionData
{
    protected override BaseAction Action => new OldPlayer();
}

public sealed class TutorialActionData_SaveCheckPoint : TutorialRecordActionData
{
    protected override BaseAction Action => new SaveCheckPoint();
}

public sealed class TutorialActionData_DeleteCheckPoint : TutorialRecordActionData
{
    protected override BaseAction Action => new DeleteCheckPoint();
}

/// <summary>Notes a stage of the update, for the player's record and for conditions.</summary>
public sealed class TutorialActionData_PlayerOTAStage : TutorialActionData
{
    public int stageId;

    public override void Excute(IGameplayInfo info, Base call)
    {
        call.GameActionManager.TryRunAction(new SetPlayerOTAStageAction { stage = stageId });
        call.facade.TellBus(
            GameplayBusMVCCommand_Trigger.eTriggerType.PLAYER_OTA_STAGE, new GameplayBusTriggerPlayerOTAStageParam { otastage = stageId });
    }
}

/// <summary>Gives the player a building that stands ready.</summary>
public sealed class TutorialActionData_SendRewardBuilding : TutorialActionData
{
    public string BuildingConfigId = "";
    public int PosX;
    public int PosY;

    public override void Excute(IGameplayInfo info, Base call)
    {
        GridPos place = new(PosX, PosY);
        if (info.PlayerData.GetBuildings().GetWithConfigId(BuildingConfigId).Exists(b => b.Position.ToGridPos() == place))
        {
            // The lesson was interrupted after this step and runs again.
            return;
        }

        SendRewardBuilding gift = new() { buildingConfigId = BuildingConfigId, position = new BuildingPosition(place) };
        if (call.GameActionManager.TryRunAction(gift, out BuildingData? building))
        {
            call.facade.SendAsynMessageCommand(NotiConst.RECEIVE_REWARD_BUILDING, building);
        }
    }
}

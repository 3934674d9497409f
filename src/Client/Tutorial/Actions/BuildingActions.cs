using Vantor;

namespace ZOLT;

/// <summary>A step about the first of the player's buildings that fits a condition. Out of the village it does nothing.</summary>
public abstract class TutorialBuildingActionData : TutorialActionData
{
    public GameplayBusConditionData_Building? BuildingCondition;

    public override void Excute(IGameplayInfo info, Base call)
    {
        if (BuildingCondition?.GetComparedBuildings(info.PlayerData).FirstOrDefault()?.Id is { } id
            && call.Engine.Objects.FindScript<BuiltView>() is { } village
            && village.GetBuildingObject(id, out SceneObject? found)
            && found?.GetScript<BuildingBase>() is { } building)
        {
            Excute(building, call);
        }
    }

    protected abstract void Excute(BuildingBase building, Base call);
}

/// <summary>Lets the building be touched although a page covers the village.</summary>
public sealed class TutorialActionData_ActiveBuildingTouchEvent : TutorialBuildingActionData
{
    protected override void Excute(BuildingBase building, Base call) => building.TutorialFocused = true;
}

/// <summary>Does what a tap on the building would do.</summary>
public sealed class TutorialActionData_CallBuildingBehavior : TutorialBuildingActionData
{
    protected override void Excute(BuildingBase building, Base call) => building.OnCallBuildingBehavior();
}

/// <summary>Shows the building from near and keeps touches from the rest of the village.</summary>
public sealed class TutorialActionData_VillageCameraFocusBuilding : TutorialBuildingActionData
{
    /// <summary>0 for the nearest zoom, 1 for the farthest.</summary>
    public float FocusDistance;

    public float OffSetX;
    public float OffSetY;
    public float OffSetZ;

    protected override void Excute(BuildingBase building, Base call)
    {
        call.PageManager?.PopUpPageImmediately(PopUpLayer.NORMAL, PageEnum.TUTORIAL_VILLAGE_BLOCKER, PageAnimationType.SHOW_FROM_RIGHT);
        call.CameraManager?.VillageFreeController?.MoveTo(new VillageFocusCameraData
        {
            TargetObj = building.GetLocationOfVfx(), ZPercent = FocusDistance, OffsetX = OffSetX, OffsetY = OffSetY, OffsetZ = OffSetZ,
        });
    }
}

/// <summary>Gives the village back to the player. The camera stays.</summary>
public sealed class TutorialActionData_VillageCameraCancelFocusBuilding : TutorialBuildingActionData
{
    /// <remarks>The village is free again even when the building has gone, or no longer fits.</remarks>
    public override void Excute(IGameplayInfo info, Base call)
    {
        if (BuildingCondition is not null)
        {
            call.PageManager?.RemovePopupPage(PageEnum.TUTORIAL_VILLAGE_BLOCKER);
        }

        base.Excute(info, call);
    }

    protected override void Excute(BuildingBase building, Base call) => building.TutorialFocused = false;
}

/// <summary>Asks whether the player wants to open an area.</summary>
public sealed class TutorialActionData_StartUnlockArea : TutorialActionData
{
    public int AreaId;

    public override void Excute(IGameplayInfo info, Base call) => call.PageManager?.PopUpPage(
        PageEnum.VILLAGE_UNLOCK_AREA, arg: new UnlockNextFloorUIParam(AreaId), single: true);
}

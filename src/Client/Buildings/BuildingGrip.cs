using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Lets a finger that rests on a building lift it, and carry it from then on. Sits beside the building's <see cref="TouchEventListener"/>.</summary>
public sealed class BuildingGrip : Base
{
    private const float HoldSeconds = 0.2f;
    private const float LiftSeconds = 0.65f;

    private bool isHoldAnnounced;

    [NotAuthored]
    public BuildingBase Building { get; set; } = null!;

    protected override void OnCreated()
    {
        TouchEventListener touches = SceneObject.GetScript<TouchEventListener>()!;
        touches.onHold = OnHold;
        touches.onMouseDown = _ => TakeAgain();
        touches.onMouseUp = _ => LetGo();
        touches.onMouseDrag = _ => EndHold();
    }

    private void OnHold(TouchEventData data)
    {
        if (Building is not { ConstructInfo.data: { Id: not null } record, TutorialFocused: false } || record.IsLocked() || !CameraManager.IntroFinish
            || PutBuilding is not { Editing: false } placement)
        {
            return;
        }

        if (!isHoldAnnounced && data.holdDuration > HoldSeconds)
        {
            isHoldAnnounced = true;
            facade.SendMessageCommand(NotiConst.START_HOLD, data.mouseDownPosition);
        }

        if (data.holdDuration > LiftSeconds)
        {
            placement.StartModify(Building);
            Grip(placement);
            EndHold();
        }
    }

    /// <summary>A building that is in hand already can be taken up again wherever it was left.</summary>
    private void TakeAgain()
    {
        if (PutBuilding is { Editing: true } placement && placement.BuildingConstructInfo?.buildingObj == SceneObject)
        {
            Grip(placement);
        }
    }

    private void LetGo()
    {
        if (PutBuilding is { Editing: true } placement)
        {
            placement.Dragging = false;
        }

        EndHold();
    }

    /// <summary>From now on the building follows the finger, at the point where it was touched.</summary>
    private void Grip(PutBuilding placement)
    {
        Vector3 place = CameraManager!.VillageCamera!.WorldToScreen(Transform.Position + new Vector3(0, ReefPlan.CellSize / 2, 0));
        placement.SetMouseOffset(Engine.Input.Pointer - place.AsVector2());
        placement.Dragging = true;
    }

    private void EndHold()
    {
        if (isHoldAnnounced)
        {
            isHoldAnnounced = false;
            facade.SendMessageCommand(NotiConst.END_HOLD);
        }
    }
}

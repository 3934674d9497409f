/*
 * Keeps one building view in step with the placement messages. BEGIN_BUILD creates the view and
 * MODIFY_BUILD takes over an existing one; MOVE_BUILD then positions it, CONFIRM_BUILD hands it
 * on, and cancelling or selling destroys it. The steps share currentScript, and a message does
 * nothing unless PutBuilding still has its construct info when it arrives.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows the building that the player puts somewhere, until it stands.</summary>
public sealed class ToBuildView : View
{
    /// <summary>Where it cannot stand, it is held before what is there, not inside it.</summary>
    private static readonly Vector3 BeforeOthers = new(0, -2, 12);

    private BuildingBase? currentScript;

    public override void OnMessage(IMessage message)
    {
        if (PutBuilding is not { BuildingConstructInfo: { } info })
        {
            return;
        }

        switch (message.Name)
        {
            case NotiConst.BEGIN_BUILD:
                // A view left from an earlier start goes first, or it would stay in the scene with
                // no reference here to remove it.
                Discard();
                currentScript = BuildingViews.Create(info.data, SceneObject);
                if (currentScript is not null)
                {
                    info.buildingObj = currentScript.SceneObject;
                    currentScript.ConstructInfo = info;
                    currentScript.StartEdit();
                }

                break;
            case NotiConst.MODIFY_BUILD:
                currentScript = info.BuildingScript;
                currentScript?.SetCollision(false);
                // Keeping the world pose stops the building from jumping as its parent changes.
                currentScript?.SceneObject.SetParent(SceneObject, keepWorldPose: true);
                break;
            case NotiConst.MOVE_BUILD when currentScript.Alive():
                // With collisionAll set, subtracting (0, -2, 12) adds 2 to Y and takes 12 from Z.
                currentScript.Transform.Position = LogicTerrainManager.GetBuildingViewPosition(info.gridCenter, info.gridpos)
                    - (info.collisionAll ? BeforeOthers : Vector3.Zero);
                currentScript.SetCollision(info.collisionAll);
                break;
            case NotiConst.CONFIRM_BUILD when currentScript.Alive():
                SceneObject placed = currentScript.SceneObject;
                // Cleared before the message goes out, so that a later Discard cannot destroy the
                // placed building.
                currentScript = null;
                facade.SendMessageCommand(NotiConst.FIX_BUILD_OBJECT, placed);
                break;
            case NotiConst.CANCEL_BUILD or NotiConst.SELL_BUILD:
                Discard();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(
            [NotiConst.BEGIN_BUILD, NotiConst.MODIFY_BUILD, NotiConst.MOVE_BUILD, NotiConst.CONFIRM_BUILD, NotiConst.CANCEL_BUILD, NotiConst.SELL_BUILD]);
        base.OnCreated();
    }

    private void Discard()
    {
        if (currentScript.Alive())
        {
            currentScript.SceneObject.Destroy();
        }

        currentScript = null;
    }
}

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
            case "BeginBuild":
                Discard();
                currentScript = BuildingViews.Create(info.data, SceneObject);
                if (currentScript is not null)
                {
                    info.buildingObj = currentScript.SceneObject;
                    currentScript.ConstructInfo = info;
                    currentScript.StartEdit();
                }

                break;
            case "ModifyBuild":
                currentScript = info.BuildingScript;
                currentScript?.SetCollision(false);
                currentScript?.SceneObject.SetParent(SceneObject, keepWorldPose: true);
                break;
            case "MoveBuild" when currentScript.Alive():
                currentScript.Transform.Position = LogicTerrainManager.GetBuildingViewPosition(info.gridCenter, info.gridpos)
                    - (info.collisionAll ? BeforeOthers : Vector3.Zero);
                currentScript.SetCollision(info.collisionAll);
                break;
            case "ConfirmBuild" when currentScript.Alive():
                SceneObject placed = currentScript.SceneObject;
                currentScript = null;
                facade.SendMessageCommand("FixBuildObject", placed);
                break;
            case "CancelBuild" or "SellBuild":
                Discard();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(["BeginBuild", "ModifyBuild", "MoveBuild", "ConfirmBuild", "CancelBuild", "SellBuild"]);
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

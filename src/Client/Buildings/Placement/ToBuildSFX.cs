namespace ZOLT;

/// <summary>The sounds of putting buildings somewhere.</summary>
public sealed class ToBuildSFX : View
{
    public override void OnMessage(IMessage message)
    {
        string? sound = message.Name switch
        {
            "BuildingCollision" => "BuildingCollision",
            "BuildingGridChanged" => "ZOLTUIGridChangeRnd",
            "ConfirmBuild" when PutBuilding is { Modifying: false } => "BuildingConfirm",
            "ModifyBuild" => "ZOLTUIFXBuildingUpRnd",
            "FixBuildObject" => "ZOLTUIFXBuildingDownRnd",
            "BuildingUpgradeStart" => "ZOLTUIBuildStartOs",
            _ => null,
        };
        if (sound is not null)
        {
            AudioManager?.Play(sound);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(["BuildingCollision", "BuildingGridChanged", "ConfirmBuild", "ModifyBuild", "FixBuildObject", "BuildingUpgradeStart"]);
        base.OnCreated();
    }
}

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
            _ => null,
        };
        if (sound is not null)
        {
            AudioManager?.Play(sound);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(["BuildingCollision", "BuildingGridChanged", "ConfirmBuild"]);
        base.OnCreated();
    }
}

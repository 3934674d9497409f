/*
 * Turns building messages into sounds: OnCreated adds six message names to MessageList, and
 * OnMessage maps each name to one sound or to none. A new sound needs its name in both places.
 */
namespace ZOLT;

/// <summary>The sounds of putting buildings somewhere.</summary>
public sealed class ToBuildSFX : View
{
    public override void OnMessage(IMessage message)
    {
        // CONFIRM_BUILD sounds only while a building is being put that is not a modified one;
        // otherwise the guard fails and sound stays null.
        string? sound = message.Name switch
        {
            NotiConst.BUILDING_COLLISION => "BuildingCollision",
            NotiConst.BUILDING_GRID_CHANGE => "ZOLTUIGridChangeRnd",
            NotiConst.CONFIRM_BUILD when PutBuilding is { Modifying: false } => "BuildingConfirm",
            NotiConst.MODIFY_BUILD => "ZOLTUIFXBuildingUpRnd",
            NotiConst.FIX_BUILD_OBJECT => "ZOLTUIFXBuildingDownRnd",
            PlayerDataUpdateEventConst.BUILDING_UPGRADE_START => "ZOLTUIBuildStartOs",
            _ => null,
        };
        if (sound is not null)
        {
            AudioManager.Play(sound);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.BUILDING_COLLISION, NotiConst.BUILDING_GRID_CHANGE, NotiConst.CONFIRM_BUILD, NotiConst.MODIFY_BUILD,
            NotiConst.FIX_BUILD_OBJECT, PlayerDataUpdateEventConst.BUILDING_UPGRADE_START]);
        base.OnCreated();
    }
}

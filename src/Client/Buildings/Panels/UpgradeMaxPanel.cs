/*
 * Fills name, picture and level from the building id in the argument, and leaves the widgets as
 * they are if no building is found.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows a building at its highest level.</summary>
public sealed class UpgradeMaxPanel : UIPanel
{
    public ITextWidget titleText { get; set; } = null!;

    public ITextWidget levelText { get; set; } = null!;

    public IconView buildingIcon { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        if (argObj is SimpleObject<string?> { val: { } uid } && DataManager.Buildings?.Get(uid) is { } building)
        {
            titleText.SetLocalization(building.Name);
            buildingIcon.Icon = BuildingPictures.Of(building);
            // Writes MaxLevel, not the building's current level.
            levelText.SetRawText(LumentaLocalization.TryGet("GENERAL_LEVEL_NUMBER_SHORT", ("NUMBER", building.MaxLevel)));
        }
    }
}

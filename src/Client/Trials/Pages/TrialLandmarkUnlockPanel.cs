using Vantor;

namespace ZOLT;

/// <summary>The land of a section belongs to the player from now on.</summary>
public sealed class TrialLandmarkUnlockPanel : PopupUIPanel
{
    public ITextWidget landNameView { get; set; } = null!;

    /// <summary>The land mark.</summary>
    public IconView icon { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        string section = Need<string>(argObj);
        landNameView.SetRawText(FarmLand.NameOf(section));
        icon.Icon = TrialManager.TrialBattleConfiguration.GetSectionConfig(section)?.UITitleSprite ?? "";
        AudioManager.Play("ZOLT_UI_Unlock_Landmark_Os");
    }
}

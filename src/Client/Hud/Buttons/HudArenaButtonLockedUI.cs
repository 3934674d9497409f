using Vantor;
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>Says what waits behind a locked button of the foot, and how far the player is from it.</summary>
public sealed class HudArenaButtonLockedUI : PopupUIPanel
{
    public ITextWidget content { get; set; } = null!;

    public WaterBar way { get; set; } = null!;

    /// <param name="argObj">The feature of the button.</param>
    public override void SetArg(object? argObj)
    {
        int needed = FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, Need<eFeature>(argObj));
        int level = DataManager.PlayerStatus!.Level;
        content.SetRawText(LumentaLocalization.TryGet(argObj is eFeature.EventIcon ? "HUD_LOCKED_EVENTS" : "HUD_LOCKED_TRIALS", ("LEVEL", needed)));
        (way.Level, way.Text) = (level / (float)needed, $"{LumentaLocalization.TryGet("HUD_LEVEL", ("LEVEL", level))} / {needed}");
    }
}

using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Names the area of the globe that a land mark of the reef waits for.</summary>
public sealed class LandMarkUnlockCondition : PopupUIPanel
{
    public IconView arenaAreaIcon { get; set; } = null!;

    public ITextWidget hintText { get; set; } = null!;

    /// <param name="argObj">The area's id.</param>
    public override void SetArg(object? argObj)
    {
        int arenaAreaId = Need<int>(argObj);
        string name = LumentaLocalization.TryGet(DataManager.ConfigExploration.Get(arenaAreaId)!.loc_name);
        hintText.SetRawText(LumentaLocalization.TryGet("REEF_UNLOCK_LANDMARK", ("AREANAME", name)));
        arenaAreaIcon.Icon = ArenaLevelTitle.IconOf(arenaAreaId);
        AudioManager.Play("ZOLTPlaceholderOs");
    }
}

/// <summary>Presents a land mark that the player has unlocked.</summary>
public sealed class LandMarkUnlockFinish : PopupUIPanel
{
    public IconView icon { get; set; } = null!;

    public ITextWidget hintText { get; set; } = null!;

    public ITextWidget titleText { get; set; } = null!;

    /// <param name="argObj">The land mark's id.</param>
    public override void SetArg(object? argObj)
    {
        int landmarkId = Need<int>(argObj);
        titleText.SetRawText(LumentaLocalization.TryGet($"REEF_LANDMARK_TITLE_{landmarkId}"));
        hintText.SetRawText(LumentaLocalization.TryGet($"REEF_LANDMARK_DESC_{landmarkId}"));
        icon.Icon = ArenaLevelTitle.IconOf(MountainLandMarkView.AreaOf(DataManager.ConfigLandMark.Get(landmarkId)!));
        AudioManager.Play("ZOLTPlaceholderOs");
    }
}

using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Describes the next level over the list, and brings the list back there when the player has scrolled away.</summary>
public sealed class TrialLevelListOverlayView : Base
{
    private TrialLevelListView? list;
    private TrialProgressLevelNode? nextLevel;

    /// <summary>The description of the level.</summary>
    public HudSlide Info { get; set; } = null!;

    public PressWidget _bUp { get; set; } = null!;

    public PressWidget _bDown { get; set; } = null!;

    public IconView _sharkCard { get; set; } = null!;

    public Label _tDesc { get; set; } = null!;

    public IconView _iBg { get; set; } = null!;

    public void Init(TrialLevelListView trialLevelListView, TrialProgressLevelNode? level)
    {
        (list, nextLevel) = (trialLevelListView, level);
        Info.Visible = level is not null;
        if (level is null)
        {
            return;
        }

        _tDesc.SetRawText(TrialTexts.Description(level.Level));
        TrialBattleSectionConfig section = TrialManager.TrialBattleConfiguration.GetSectionConfig(level.Section)!;
        _iBg.Icon = section.UITitleSprite;
        if (section.MasterLevel?.VirtualData.OpponentTeam is [var master, ..])
        {
            _sharkCard.Icon = SharkPictures.Of(DataManager.Breeds.GetBreedIdentifiable(master.BreedId), skin: SharkSkinID.Master.Visual);
        }
    }

    /// <summary>Shows the description while the next level's section is in view, and the way back to it otherwise.</summary>
    public void ToggleLevelInfo(bool show)
    {
        if (list is null || nextLevel is null)
        {
            return;
        }

        Info.Visible = show;
        bool isAbove = list.IsAbove(nextLevel);
        ToggleButtonState(!show && isAbove, !show && !isAbove);
    }

    public void ToggleButtonState(bool showUp, bool showDown) => (_bUp.SceneObject.Active, _bDown.SceneObject.Active) = (showUp, showDown);

    protected override void OnCreated()
    {
        ToggleButtonState(showUp: false, showDown: false);
        Info.Visible = false;
        Info.Jump();
        _bUp.AddButtonClickEvent(JumpToCurrentLevel);
        _bDown.AddButtonClickEvent(JumpToCurrentLevel);
    }

    private void JumpToCurrentLevel() => list?.JumpToLevel(nextLevel, 0);
}

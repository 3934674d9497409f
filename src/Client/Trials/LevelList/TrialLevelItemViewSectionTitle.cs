using Vantor;

namespace ZOLT;

/// <summary>Names a section, above which its levels follow.</summary>
public sealed class TrialLevelItemViewSectionTitle : TrialLevelItemView
{
    public Label _tSectionName { get; set; } = null!;

    public IconView Picture { get; set; } = null!;

    public override void Refresh()
    {
        base.Refresh();
        var title = (TrialLevelItemData_SectionTitle)Data!;
        _tSectionName.SetRawText(TrialTexts.Title(title.Section.Id));
        Picture.Icon = title.Section.UITitleSprite;
        bool isReached = Data!.DataIndex >= State.NextLevelDataIndex;
        Picture.Tint = isReached ? null : Rgba.Hex(0x3A4A78);
        SetLineState(isReached ? 1 : 0);
        _line.SceneObject.Active = title.SectionIndex > 0;
    }

    protected override void PlayEnterAnim(float duration) => PlayLineFlowAnim(duration, 0, 1);

    /// <summary>The line has run through the whole row on its way in.</summary>
    protected override void PlayExitAnim(float duration) => SetLineState(1);
}

using Vantor;

namespace ZOLT;

/// <summary>Names a section, above which its levels follow.</summary>
public sealed class TrialLevelItemViewSectionTitle : TrialLevelItemView
{
    public Label _tSectionName { get; set; } = null!;

    public IconView Picture { get; set; } = null!;

    public override void PlayEnterAnim(float duration) => Flow(duration, 0, 1);

    public override void Refresh()
    {
        var title = (TrialLevelItemData_SectionTitle)Data!;
        _tSectionName.SetRawText(TrialTexts.Title(title.Section.Id));
        Picture.Icon = title.Section.UIEntrySprite;
        bool isReached = Data!.DataIndex >= State.NextLevelDataIndex;
        Picture.Tint = isReached ? null : Rgba.Hex(0x3A4A78);
        _line.Level = isReached ? 1 : 0;
        _line.SceneObject.Active = title.SectionIndex > 0;
    }
}

namespace ZOLT;

/// <summary>A section that the player sees for the first time: its master awaits him.</summary>
public sealed class TrialBattleSectionUnlockPanel : PopupUIPanel
{
    public TrialLevelBossView sharkCard { get; set; } = null!;

    public Vantor.ITextWidget SectionName { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        string section = Need<string>(argObj);
        sharkCard.Init(section);
        SectionName.SetRawText(TrialTexts.Title(section));
    }
}

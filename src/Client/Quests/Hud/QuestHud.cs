/*
 * Keeps the button's news mark and lock current by a repeated check, so a change may show only at
 * the next one.
 */
namespace ZOLT;

public sealed class QuestHud : HudButtonBase
{
    protected override void OnStart() => Repeat(CheckState, 1);

    protected override void OnClick()
    {
        base.OnClick();
        FeaturePages.PopUp(PageEnum.QUEST);
        Qeltra.PushCustomPlayerQuestBoard(Qeltra.QuestPageEntrance.Icon, PlayerLevel);
    }

    private void CheckState()
    {
        SetIsNew(Client.Quest.Service.HasNew());
        CheckFeatureLocked();
    }
}

namespace ZOLT;

/// <summary>The team of the trials over their list, so that the player can hold it against those who wait.</summary>
public sealed class TrialTeamBar : BattleTeamBar
{
    public override List<FishData?> GetTeamData() => TrialManager.BattleTeam;

    public override void EditTeam()
    {
        base.EditTeam();
        PageManager?.PopUpPage(PageEnum.TRIAL_EDIT_TEAM, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        PageManager?.RemovePopupPage(PageEnum.TRIAL_LEVEL_LIST);
    }
}

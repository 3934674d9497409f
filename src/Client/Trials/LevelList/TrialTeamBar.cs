using ZOLT.Client;

namespace ZOLT;

/// <summary>The team of the trials over their list, so that the player can hold it against those who wait.</summary>
public sealed class TrialTeamBar : BattleTeamBar
{
    public override List<FishData?> GetTeamData() => TrialManager!.BattleTeam;

    /// <summary>The team is chosen on the way into the next battle.</summary>
    public override void EditTeam()
    {
        base.EditTeam();
        if (TrialRoad.GoToBattle(this))
        {
            PageManager?.RemovePopupPage(PageEnum.TRIAL_LEVEL_LIST);
        }
    }
}

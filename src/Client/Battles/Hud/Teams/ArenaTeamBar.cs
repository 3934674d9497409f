using Vantor;

namespace ZOLT;

public sealed class ArenaTeamBar : BattleTeamBar
{
    private const int EditTracking = 2;

    public override List<FishData?> GetTeamData() => ArenaManager.BattleFishes;

    public override void EditTeam()
    {
        base.EditTeam();
        PageManager?.transferToNewPage(PageEnum.BATTLE_CHOOSE_DETAIL, PageAnimationType.SHOW_FROM_RIGHT);
        ArenaManager.AddButtonTracking(EditTracking);

        // A sheet that carries the bar would lie over the page of the team.
        SceneObject.GetScriptInParents<PopupUIPanel>()?.CloseSelf();
    }
}

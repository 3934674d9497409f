using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The player chooses three sharks for the next battle of the trials and goes there with them.</summary>
public sealed class TrialEditTeamPanel : PopupUIPanel
{
    private int opponentPower;
    private bool isConfirmed;

    public BattleChooseBasePanel chooseBasePanel { get; set; } = null!;

    public Button finishChoose { get; set; } = null!;

    /// <summary>The team's power, in a colour that tells whether it will do.</summary>
    public Label tPower { get; set; } = null!;

    public Rgba highPowerColor { get; set; } = Rgba.White;

    public Rgba lowPowerColor { get; set; } = Rgba.White;

    /// <summary>A choice in progress ends with the page.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        chooseBasePanel.EndModify();
        base.CloseSelf(animType);
    }

    protected override void OnStart()
    {
        opponentPower = TrialManager.GetNextLevelConfig()?.SuggestPower ?? 0;
        chooseBasePanel.OnTeamDataChanged += UpdateChooseData;
        chooseBasePanel.Init(
            [[.. DataManager.Fishes!.GetAdults().Order(new BattleComparer())]],
            TrialManager.BattleTeam, ArenaProxy.GroutMemberCount);
        finishChoose.AddButtonClickEvent(OnConfirm);
        finishChoose.Refused += () =>
        {
            if (!BattleChooseDetail.IsTeamValid(chooseBasePanel.Status.SelectedTeam))
            {
                facade.ShowHint("BATTLE_TEAM_INVALID");
            }
        };
    }

    private void UpdateChooseData(IReadOnlyList<FishData?> players)
    {
        finishChoose.Disabled = isConfirmed || !BattleChooseDetail.IsTeamValid(players);
        tPower.Color = chooseBasePanel.TeamPowerValue < opponentPower ? lowPowerColor : highPowerColor;
    }

    private void OnConfirm()
    {
        if (!IsValid)
        {
            return;
        }

        TrialManager.DoSetTrialTeamAction([.. chooseBasePanel.Status.SelectedTeam.Select(static fish => fish!.Id)], isAutoSet: false);

        // One battle is enough, however often the button is pressed. Where none is left, the team is all there is to confirm, until it changes.
        TrialProgressLevelNode? next = TrialRoad.FindNextBattle(this);
        isConfirmed = next is not null && TrialManager.LaunchTrialBattle(next.Section, next.Level);
        finishChoose.Disabled = isConfirmed || next is null;
    }
}

/*
 * Draws three slots from the list that a subclass supplies through GetTeamData, and sends taps on
 * a slot or the button to EditTeam, which a subclass can extend to open its page. OnCreated fills
 * the strip once; after that, each message that arrives rebuilds it whole.
 */
using Vantor;

namespace ZOLT;

/// <summary>A strip with the team that would fight now and its power. A tap leads to where it is chosen.</summary>
public abstract class BattleTeamBar : View
{
    private const int Places = 3;

    public Label totalPower { get; set; } = null!;

    public PressWidget editShark { get; set; } = null!;

    public SceneObject sharkTeamRoot { get; set; } = null!;

    public Template sharkPrefab { get; set; } = null!;

    public Template emptyPrefab { get; set; } = null!;

    /// <summary>The team by slot; null in a free one.</summary>
    public abstract List<FishData?> GetTeamData();

    public virtual void EditTeam() => AudioManager.Play("ZOLTPlaceholderOs");

    public void RefreshBattleFishes()
    {
        List<FishData?> team = GetTeamData();
        totalPower.Text = BattlePowerHelper.FormatPower(BattlePowerHelper.TeamPower(team, BattleManager.Sources));
        // Without this, each refresh would add three more slots behind the old ones.
        BasicFunc.ClearChildren(sharkTeamRoot);

        for (int i = 0; i < Places; i++)
        {
            // ElementAtOrDefault gives null past the end, so a list with one shark yields one card
            // and two empty slots. A fourth entry would not be drawn, though TeamPower is still
            // given the whole list.
            if (team.ElementAtOrDefault(i) is { } shark)
            {
                sharkPrefab.Copy(sharkTeamRoot).GetScript<UIListItem>()!.Init(new SharkCardData(shark)
                {
                    AutoClickTrigger = false, Callback = _ => EditTeam(),
                });
            }
            else
            {
                emptyPrefab.Copy(sharkTeamRoot).GetScript<PressWidget>().AddButtonClickEvent(EditTeam);
            }
        }
    }

    public override void OnMessage(IMessage message) => RefreshBattleFishes();

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.PLAYER_SHARK_CHANGED, PlayerDataUpdateEventConst.FISH_LEVEL_UP]);
        base.OnCreated();
        editShark.AddButtonClickEvent(EditTeam);
        RefreshBattleFishes();
    }
}

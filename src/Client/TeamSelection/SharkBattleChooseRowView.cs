namespace ZOLT;

/// <summary>A line of sharks to choose for a team.</summary>
public class SharkBattleChooseRowView : SharkListRowView
{
    protected override void ShowState(int place, SharkCardListItemController card)
    {
        BattleChooseSharkRowData row = (BattleChooseSharkRowData)Row!;
        card.SceneObject.GetScript<BattleChooseItem>()!.SetData(row.StateOf(row.Cards[place].GetShark()!));
    }
}

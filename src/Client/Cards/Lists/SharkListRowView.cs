using Vantor;

namespace ZOLT;

/// <summary>A line of shark cards. Cards that the line doesn't need wait for the next one.</summary>
public class SharkListRowView : SharkListCellView
{
    public UIList sharkList { get; set; } = null!;

    protected SharkListItemRowData? Row { get; private set; }

    public override void SetData(SharkListItemData data)
    {
        Row = (SharkListItemRowData)data;
        sharkList.Reuse(Row.Cards);
        Refresh();
    }

    /// <summary>The shark or what the player can do with it has changed.</summary>
    public override void Refresh()
    {
        bool isChosen = false;
        for (int i = 0; i < Row!.Cards.Count; i++)
        {
            SceneObject card = sharkList[i];
            ShowState(i, card.GetScript<SharkCardListItemController>()!);
            isChosen |= card.GetScript<SharkCardFace>()!.Chosen;
        }

        // The frame of a chosen card reaches over the next line.
        IsInFront = isChosen;
    }

    protected virtual void ShowState(int place, SharkCardListItemController card)
    {
        if (Row!.IsSelected?.Invoke(Row.Cards[place]) == true)
        {
            card.OnClick();
        }
        else
        {
            card.OnReset();
        }

        card.Refresh();
    }
}

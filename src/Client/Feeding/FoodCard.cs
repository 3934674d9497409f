using Vantor;

namespace ZOLT.Feed;

/// <summary>A food in a list of which the player chooses one.</summary>
public sealed class FoodCard : UIListItemView<Item>
{
    private string foodId = "";

    public IconView foodCardIcon { get; set; } = null!;

    /// <summary>Null on cards that only name a food.</summary>
    public Label? foodCardAmount { get; set; }

    public SceneObject foodCardHighlight { get; set; } = null!;

    public ClickArea selectButton { get; set; } = null!;

    [NotAuthored]
    public bool selected { get; private set; }

    public override void SetData(Item item)
    {
        foodId = item.ItemId;
        foodCardIcon.Icon = ItemIcons.Of(item);
        foodCardAmount?.SetRawText(Amounts.Fitting(item.Amount));
        SetState(selected);
    }

    /// <summary>The choice is told to all cards, so that only one shines.</summary>
    public override void OnMessage(IMessage message) => SetState(message.Body as string == foodId);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.CLUB_SELECT_FOOD);
        base.OnCreated();
        selectButton.Clicked += () => facade.SendMessageCommand(NotiConst.CLUB_SELECT_FOOD, foodId);
    }

    private void SetState(bool isSelected)
    {
        selected = isSelected;
        foodCardHighlight.Active = isSelected;
    }
}

using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the counter beside it say how much the player has of something.</summary>
public sealed class HoldingCounter : View
{
    private bool isHeld;

    public string ItemId { get; set; } = ItemTypeConfig.Diamond;

    private Counter Counter => SceneObject.GetScript<Counter>()!;

    private long Amount =>
        ItemId == ItemTypeConfig.CurrencyFood ? ProduceManager.GetFoodAmount(ItemId) : ItemService.Holding(ItemId);

    public void Show(string itemId)
    {
        (ItemId, Counter.Icon) = (itemId, ItemIcons.Of(itemId));
        Counter.Show(Amount);
    }

    /// <remarks>A consolation is booked before the wheel shows it: while it turns, the counter only goes down.</remarks>
    public override void OnMessage(IMessage message)
    {
        isHeld = message.Name == NotiConst.BREED_ROTATING_START || (isHeld && message.Name != NotiConst.BREED_ROTATING_END);
        Counter.Value = isHeld ? Math.Min(Counter.Value, Amount) : Amount;
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(
            [PlayerDataUpdateEventConst.CURRENCY_CHANGE, PlayerDataUpdateEventConst.FOOD_CHANGE, NotiConst.BREED_ROTATING_START, NotiConst.BREED_ROTATING_END]);
        base.OnCreated();
        Counter.Shorten = static amount => Amounts.ShortFrom(100_000, amount);
    }

    protected override void OnStart() => Show(ItemId);
}

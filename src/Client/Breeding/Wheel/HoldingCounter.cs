using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the counter beside it say how much the player has of something.</summary>
public sealed class HoldingCounter : View
{
    private bool isHeld;

    public string ItemId { get; set; } = ItemTypeConfig.Diamond;

    public long Amount =>
        ItemId == ItemTypeConfig.CurrencyFood ? ProduceManager.GetFoodAmount(ItemId) : ItemService.Holding(ItemId);

    private Counter Counter => SceneObject.GetScript<Counter>()!;

    public void Show(string itemId)
    {
        (ItemId, Counter.Icon) = (itemId, ItemIcons.Of(itemId));
        Counter.Show(Amount);
    }

    /// <summary>Shows this while the wheel turns: a consolation is booked before the wheel has stopped on it.</summary>
    public void Hold(long amount) => (isHeld, Counter.Value) = (true, amount);

    public override void OnMessage(IMessage message)
    {
        isHeld &= message.Name != NotiConst.BREED_ROTATING_END;
        if (!isHeld)
        {
            Counter.Value = Amount;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.CURRENCY_CHANGE, PlayerDataUpdateEventConst.FOOD_CHANGE, NotiConst.BREED_ROTATING_END]);
        base.OnCreated();
        Counter.Shorten = static amount => Amounts.ShortFrom(100_000, amount);
    }

    protected override void OnStart() => Show(ItemId);
}

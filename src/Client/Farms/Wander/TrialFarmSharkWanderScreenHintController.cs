using System.Numerics;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows what a shark has caught, unless a page covers the scene.</summary>
public sealed class TrialFarmSharkWanderScreenHintController : Base
{
    private const int LeastWhenNothingIsNew = 1;
    private const int MostWhenNothingIsNew = 2;

    /// <summary>Pages through which the scene can be seen.</summary>
    public List<PageEnum> WhiteList { get; } = [];

    /// <param name="amount">Below 1 a little is shown all the same: the shark did eat.</param>
    /// <param name="place">In pixels from the lower left.</param>
    public void SendFoodGainHintWithScreenPos(long amount, Vector2 place)
    {
        if (Enum.GetValues<PopUpLayer>().Any(IsCovered))
        {
            return;
        }

        long shown = amount < 1 ? Engine.Random.Range(LeastWhenNothingIsNew, MostWhenNothingIsNew + 1) : amount;
        Item food = DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.CurrencyFood, shown);
        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(food, place, flyingToHud: false, orderinlayer: -1));
    }

    private bool IsCovered(PopUpLayer layer) =>
        PageManager?.GetCurrentPopupPage(layer) is { } page && page != PageEnum.NULL && !WhiteList.Contains(page);
}

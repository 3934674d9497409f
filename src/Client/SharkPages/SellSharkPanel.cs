/*
 * Shows a shark's card, price and a warning, then sells it when the button is pressed. SetArg
 * fills the panel either from an owned shark's id or from a newborn's Param, and must run before
 * Sell, which reads the shark it stores. Sell first turns a newborn into an owned shark, then
 * checks the rules, runs the sale action and only on success tells the rest of the game.
 */
using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Sells a shark. It warns of what the player would miss, and refuses what the rules don't allow.</summary>
public sealed class SellSharkPanel : PopupUIPanel
{
    private FishData shark = null!;
    /// <summary>
    /// Set only while a newborn is not yet the player's; Sell clears it once PrepareSell has
    /// delivered the shark.
    /// </summary>
    private Param? newborn;

    /// <summary>A shark that is sold out of its nest.</summary>
    /// <param name="Breed">Its species.</param>
    /// <param name="SharkName">What it would have been called.</param>
    /// <param name="PrepareSell">Makes it the player's, once they have agreed; null if that fails.</param>
    public sealed record Param(Breed Breed, string SharkName, Func<FishData?> PrepareSell);

    public SharkCardController _sharkCard { get; set; } = null!;

    public Button _bSell { get; set; } = null!;

    public ITextWidget _tHint { get; set; } = null!;

    private static PlayerData Player => DataManager.PlayerData!;

    /// <summary>Takes the shark's id, or a <see cref="Param"/>.</summary>
    public override void SetArg(object? argObj)
    {
        newborn = argObj as Param;
        // A newborn is shown through a temporary shark with an empty id and its birth age. An id
        // that finds no shark throws.
        shark = newborn is not null
            ? new FishData("", Base64Util.Encode(newborn.SharkName), newborn.Breed, newborn.Breed.BirthAge, skillLevel: null, isNew: false, skin: 0)
            : DataManager.Fishes!.Get((argObj as SimpleObject<string?>)?.val) ?? throw new ArgumentException("There is no shark to sell", nameof(argObj));
        _sharkCard.Init(shark);
        _bSell.Detail = ItemIcons.Price(SellSharkHelper.SellPrice(shark));
        // The first match wins, so the last of its species outranks a team place. A newborn's
        // empty id matches no owned shark, so it gets the first text only if the player has none
        // of its species.
        _tHint.SetLocalization(
            DataManager.Fishes!.GetAllWithBreedId(shark.BreedId).TrueForAll(other => other.Id == shark.Id) ? "SELL_LAST_BREED"
            : Player.GetArena().BattleFishes.Contains(shark.Id) || Player.GetTrial().BattleFishes.Contains(shark.Id) ? "SELL_SHARK_IN_TEAM"
            : "SELL_SHARK_TEXT");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _bSell.AddButtonClickEvent(Sell);
    }

    /// <summary>
    /// Returns the text key of the first broken rule, or null if the sale may go on.
    /// </summary>
    private string? FindObstacle() =>
        !SellSharkHelper.RemainSharkCountEnough(Player) ? "SELL_NUM_LIMIT"
        : !SellSharkHelper.IsSharkStateAvailable(shark.Id, Player, TimeUtil.ServerTime) ? "SELL_SHARK_IS_BUSY"
        : SellSharkHelper.IsSharkInHunting(shark.Id, Player) ? "SELL_SHARK_IS_HUNTING"
        : null;

    private void Sell()
    {
        if (!IsValid)
        {
            return;
        }

        if (newborn is not null)
        {
            if (newborn.PrepareSell() is not { } born)
            {
                CloseSelf();
                return;
            }

            (shark, newborn) = (born, null);
        }

        if (FindObstacle() is { } obstacle)
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet(obstacle));
            return;
        }

        Item price = SellSharkHelper.SellPrice(shark);
        // If the action fails, the panel stays open and nothing is announced.
        if (GameActionManager!.TryRunAction(new SellShark { sharkId = shark.Id }))
        {
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(price, _bSell.Placement.ScreenMiddle, orderinlayer: 100));
            CloseSelf();
            VillageSharkManager? village = facade.GetManager<VillageSharkManager>(ManagerName.VillageSharkManager);
            village?.Remove(shark.Id);
            village?.RemoveRequestShark(shark.Id);
            facade.SendAsynMessageCommand(NotiConst.ON_SELL_SHARK, shark.Id);
        }
    }
}

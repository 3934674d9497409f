using System.Numerics;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Sells a shark. It warns of what the player would miss, and refuses what the rules don't allow.</summary>
public sealed class SellSharkPanel : PopupUIPanel
{
    private Param param = null!;
    private Item rewardItem = null!;

    public SharkCardController _sharkCard { get; set; } = null!;

    public Button _bSell { get; set; } = null!;

    /// <summary>The price.</summary>
    public GiftCard _reward { get; set; } = null!;

    public Label _tHint { get; set; } = null!;

    private static PlayerData Player => DataManager.PlayerData!;

    /// <summary>Takes a <see cref="Param"/>.</summary>
    public override void SetArg(object? argObj)
    {
        param = Need<Param>(argObj);
        FishData shark = param.Fish
            ?? new FishData("", Base64Util.Encode(param.SharkName), param.Breed!, param.Breed!.BirthAge, skillLevel: null, isNew: false, skin: 0);
        rewardItem = SellSharkHelper.SellPrice(shark);
        _sharkCard.Init(shark);
        _reward.SetData(Gifts.Of(rewardItem));
        bool isLast = DataManager.Fishes!.GetAllWithBreedId(shark.BreedId).TrueForAll(other => other.Id == shark.Id);
        bool isInTeam = param.Fish is not null && SellSharkUIHelper.IsInBattleTeam(shark);
        _tHint.SceneObject.Active = isLast || isInTeam;
        _tHint.SetRawText(isLast ? SellSharkUIHelper.GetLastBreedInstanceHint() : SellSharkUIHelper.GetInBattleTeamHint());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _bSell.AddButtonClickEvent(Sell);
    }

    private void Sell()
    {
        if (!IsValid || (param.Fish is { } own && !SellSharkUIHelper.Allows(own)))
        {
            return;
        }

        param.PrepareSell?.Invoke(param);
        bool isSold = param.Fish is { } fish && GameActionManager.TryRunAction(new SellShark { sharkId = fish.Id });
        CloseSelf();
        if (isSold)
        {
            OnSold(param.Fish!.Id);
        }
    }

    private void OnSold(string sharkId)
    {
        Vector2 middle = new(Engine.Platform.Window.Width / 2, Engine.Platform.Window.Height / 2);
        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(rewardItem, middle));
        facade.SendAsynMessageCommand(NotiConst.ON_SELL_SHARK, sharkId);
        VillageSharkManager? village = VillageSharkManager;
        village?.Remove(sharkId);
        village?.RemoveRequestShark(sharkId);
    }

    /// <summary>One of the player's sharks, or a newborn that is sold out of its nest.</summary>
    public sealed class Param
    {
        /// <summary>A newborn has none until <see cref="PrepareSell"/> sets it.</summary>
        public FishData? Fish { get; set; }

        /// <summary>The newborn's species.</summary>
        public Breed? Breed { get; init; }

        /// <summary>What it would have been called.</summary>
        public string SharkName { get; init; } = "";

        /// <summary>Makes the newborn the player's, once they have agreed.</summary>
        public Action<Param>? PrepareSell { get; init; }
    }
}

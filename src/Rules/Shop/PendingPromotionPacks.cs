using Dorvane.BaseGame.SerializableData;
using Dorvane.BaseGame.Shop.Shared;

namespace ZOLT;

/// <summary>The promotions that the rules offer a player, by category.</summary>
[SerializableDataClass("PromotionPacksPendingList")]
public sealed class PendingPromotionPacks : SerializableDataBase
{
    /// <summary>The player level at which level packs were last chosen.</summary>
    [SerializableDataField("level_pack_mark")]
    public int levelPackMark;

    [SerializableDataField("level_packs")]
    public List<BasePackSelection> levelPacks = [];

    [SerializableDataField("starter_packs")]
    public List<BasePackSelection> starterPacks = [];

    [SerializableDataField("daily_gift_packs")]
    public List<BasePackSelection> dailyGiftPacks = [];

    [SerializableDataField("special_coin_packs")]
    public List<BasePackSelection> specialCoinPacks = [];
}

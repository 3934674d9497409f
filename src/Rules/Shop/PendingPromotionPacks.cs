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

    /// <exception cref="ArgumentException">The rules offer no packs of the category.</exception>
    public List<BasePackSelection> GetPacks(string categoryName) => PacksOf(categoryName);

    /// <inheritdoc cref="GetPacks"/>
    public void SetPacks(string categoryName, List<BasePackSelection> packs) => PacksOf(categoryName) = packs;

    public Dictionary<string, List<BasePackSelection>> GetAllPacks() => new()
    {
        [nameof(PackCategoryNameEnum.Level)] = levelPacks,
        [nameof(PackCategoryNameEnum.Starter)] = starterPacks,
        [nameof(PackCategoryNameEnum.SpecialCoin)] = specialCoinPacks,
        [nameof(PackCategoryNameEnum.DailyGift)] = dailyGiftPacks,
    };

    private ref List<BasePackSelection> PacksOf(string categoryName)
    {
        switch (categoryName)
        {
            case nameof(PackCategoryNameEnum.Level):
                return ref levelPacks;
            case nameof(PackCategoryNameEnum.Starter):
                return ref starterPacks;
            case nameof(PackCategoryNameEnum.SpecialCoin):
                return ref specialCoinPacks;
            case nameof(PackCategoryNameEnum.DailyGift):
                return ref dailyGiftPacks;
            default:
                throw new ArgumentException("Cannot find promotion pack category!", nameof(categoryName));
        }
    }
}

/// <summary>The categories of promotions. They are stored and sent as names.</summary>
public enum PackCategoryNameEnum
{
    Level = 0,

    /// <summary>After a lost battle; chosen by the server alone.</summary>
    Loser = 1,

    Starter = 2,
    SpecialCoin = 3,
    DailyGift = 4,
}

using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A member asks for food, and what others have given so far.</summary>
[SerializableDataClass("ClubMessageDataFoodRequest")]
public sealed class ClubMessageDataFoodRequest : ClubMessageData
{
    [SerializableDataField("request_player_name")]
    public string? requestPlayerName;

    [SerializableDataField("request_profile_id")]
    public string requestProfileId = "";

    [SerializableDataField("request_food")]
    public ItemDesc requestFood = new();

    [SerializableDataField("donate_infos")]
    public List<DonateInfo> donateInfos = [];

    public override string Owner => requestProfileId;

    public int Total => (int)requestFood.amount;

    public int Progress => donateInfos.Sum(static one => one.amount);

    public bool IsFullProgress => GetMaxDonateAmount() == 0;

    public override long GetExpireTime() => int.MaxValue;

    /// <summary>What is still missing.</summary>
    public int GetMaxDonateAmount() => Math.Max(0, Total - Progress);

    public int GetPlayerDonateTime(string playerId) => donateInfos.Count(one => one.donatorId == playerId);

    public int GetPlayerDonateAmount(string playerId) => donateInfos.Where(one => one.donatorId == playerId).Sum(static one => one.amount);

    /// <summary>How often a player of a level may give to one request.</summary>
    public static int GetPlayerMaxDonateTime(GameConfigCollection configs, int playerLevel) =>
        configs.GetDonateFoodConfig().GetByPlayerLevel(playerLevel).fulfill_max_time;

    /// <summary>What the next donation gives.</summary>
    /// <param name="rule">That of the donor's level.</param>
    public int GetPlayerDonateUnit(DonateFoodConfigItem rule) => Math.Min(rule.fulfill_amount, GetMaxDonateAmount());

    public bool CanDonate(string profileId, GameConfigCollection configs, int playerLevel) =>
        !IsFullProgress && profileId != requestProfileId && GetPlayerDonateTime(profileId) < GetPlayerMaxDonateTime(configs, playerLevel);

    /// <summary>Notes a donation. One that comes too late counts as one of nothing.</summary>
    /// <returns>The amount that was noted.</returns>
    public int AddDonator(string donatePlayer, int donateAmount)
    {
        donateInfos.Add(new() { donatorId = donatePlayer, amount = Math.Min(donateAmount, GetMaxDonateAmount()) });
        return donateInfos[^1].amount;
    }

    [SerializableDataClass("DonateInfo")]
    public sealed class DonateInfo : SerializableDataBase
    {
        [SerializableDataField("donator_id")]
        public string donatorId = "";

        [SerializableDataField("amount")]
        public int amount;
    }
}

/// <summary>A donation that answers a request for food.</summary>
[SerializableDataClass("ClubMessageDataDonateResponse")]
public sealed class ClubMessageDataDonateResponse : ClubMessageData
{
    [SerializableDataField("response_request_id")]
    public string responseRequestId = "";

    [SerializableDataField("source_player")]
    public string sourcePlayer = "";

    [SerializableDataField("target_player")]
    public string targetPlayer = "";

    [SerializableDataField("food_id")]
    public string foodID = "";

    public override string Owner => sourcePlayer;
}

/// <summary>The message that brings donated food.</summary>
public static class DonateFoodReceiptMsgProps
{
    public const string SOURCE_ID = "sourcePlayerId";
    public const string SOURCE_NAME = "sourcePlayerName";
}

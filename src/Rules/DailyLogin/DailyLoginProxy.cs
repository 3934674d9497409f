using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The daily login rewards, and the second reward of a login-gift period.</summary>
/// <remarks>
/// Times are the player's wall clock, counted in seconds as if it were UTC. A claim needs a later day than the last
/// one: a clock that is put back must not open the same day twice.
/// </remarks>
public sealed class DailyLoginProxy : RecordProxy<DailyLogin>
{
    public int GetLoginDateCount() => Record.LoginDateCount;

    /// <summary>Days of the login-gift period still to be claimed.</summary>
    public int GetVipRemainDateCount() => Record.VipRemainDateCount;

    public string? GetVipItemId() => Record.VipItemId;

    public bool CanClaimBaseReward(long localTime) => LocalClock.HasNewDayBegun(localTime, Record.LastLoginLocalTimestamp);

    /// <param name="dateCount">The login day, counted from 1.</param>
    public List<ItemDesc> GetBaseReward(int dateCount) => GameConfigCollection.GetLoginRewardConfig().GetByDay(dateCount);

    /// <exception cref="ValidationException">Today's reward is not open.</exception>
    public void CheckBaseReward(long localTime)
    {
        if (!CanClaimBaseReward(localTime))
        {
            throw new ValidationException($"can not claim login reward, localtime = {localTime}, lastclaimtime = {Record.LastLoginLocalTimestamp}");
        }
    }

    /// <exception cref="ValidationException">Today's reward is not open; nothing has changed.</exception>
    public void ClaimBaseReward(ItemActionContext context, long localTime)
    {
        CheckBaseReward(localTime);
        ItemCommandService.Produce(context, GetBaseReward(Record.LoginDateCount + 1));
        Record.LastLoginLocalTimestamp = localTime;
        Record.LoginDateCount++;
    }

    /// <summary>A login-gift period runs.</summary>
    public bool IsVip() => Record.VipRemainDateCount > 0;

    public bool CanClaimVipReward(long localTime) => IsVip() && LocalClock.HasNewDayBegun(localTime, Record.LastVipLoginLocalTimestamp);

    public List<ItemDesc> GetVipDailyReward() => BonusOf(Record.VipItemId).daily_item;

    public int GetVipTotalDateCount() => BonusOf(Record.VipItemId).duration_days;

    /// <exception cref="ValidationException">Today's reward is not open.</exception>
    public void CheckVipReward(long localTime)
    {
        if (!CanClaimVipReward(localTime))
        {
            throw new ValidationException(
                $"can not claim vip login reward, localtime = {localTime}, lastclaimtime = {Record.LastVipLoginLocalTimestamp}, "
                    + $"vipdatecount = {Record.VipRemainDateCount}");
        }
    }

    /// <exception cref="ValidationException">Today's reward is not open; nothing has changed.</exception>
    public void ClaimVipReward(ItemActionContext context, long localTime)
    {
        CheckVipReward(localTime);
        ItemCommandService.Produce(context, GetVipDailyReward());
        Record.LastVipLoginLocalTimestamp = localTime;
        Record.VipRemainDateCount--;
    }

    /// <summary>Starts a login-gift period in the place of a running one. Its first day can be claimed at once.</summary>
    /// <exception cref="ValidationException">There is no such gift; nothing has changed.</exception>
    public void AssginLoginVip(string itemId)
    {
        Record.VipRemainDateCount = BonusOf(itemId).duration_days;
        Record.VipItemId = itemId;
        Record.LastVipLoginLocalTimestamp = 0;
    }

    public void CheatLoginDate(int dateCount) => Record.LoginDateCount = dateCount;

    public void CheatLastLoginTime(long time) => Record.LastLoginLocalTimestamp = time;

    public void CheatVipRemainDate(int dateCount) => Record.VipRemainDateCount = dateCount;

    public void CheatVipLastLoginTime(long time) => Record.LastVipLoginLocalTimestamp = time;

    private LoginRewardBonusConfigItem BonusOf(string? itemId) =>
        (itemId is null ? null : GameConfigCollection.GetLoginRewardBonusConfig().Get(itemId))
        ?? throw new ValidationException($"there is no login gift {itemId}");
}

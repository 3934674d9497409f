/*
 * Sets the days of the draw and its warm-up, and reads the rewards from the rows named
 * WeeklyLuckyChest.
 */
namespace ZOLT;

public sealed class StaticMondayLuckyDrawConfig : MondayLuckyDrawConfig, IBuiltInTable
{
    public StaticMondayLuckyDrawConfig()
    {
        settings = new MondayLuckyDrawSetting { warm_up_start_day = 6, warm_up_end_day = 7, start_day = 1, end_day = 1 };
        list = BuiltInRows.Read<MondayLuckyDrawSettingReward>("WeeklyLuckyChest");
        configKey = nameof(GameConfigKey.WeeklyLuckyChest);
    }
}

using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>How soon the player may ask the clan for food again.</summary>
public sealed class ClubStatusProxy : RecordProxy<ClubStatus>
{
    private DonateFoodConfig donateFoodConfig = null!;

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        donateFoodConfig = gameConfigCollection.GetDonateFoodConfig();
    }

    /// <summary>Seconds to wait.</summary>
    /// <exception cref="KeyNotFoundException">The table has no row for the level.</exception>
    public int GetFoodRequestCoolDownTime(int playerLevel, long time)
    {
        long coolDown = donateFoodConfig.GetByPlayerLevel(playerLevel).request_cooldown * 60L;
        return (int)Math.Clamp(coolDown + Record.foodRequestTimeStamp - time, 0, int.MaxValue);
    }

    public bool CanRequestFood(int playerLevel, long time) => GetFoodRequestCoolDownTime(playerLevel, time) < 1;

    public void UpdateFoodRequestTimeStamp(long actionTime) => Record.foodRequestTimeStamp = actionTime;

    /// <summary>The player may ask at once.</summary>
    public void Reset() => Record.foodRequestTimeStamp = 0;
}

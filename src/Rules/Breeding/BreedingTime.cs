using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>How long a breeding takes.</summary>
public static class BreedingTime
{
    /// <summary>Seconds that the child of a session needs.</summary>
    public static int GetNeedTime(BreedingStatusData session, GameConfigCollection configs)
    {
        long original = configs.GetBreedRepository().Get<Breed>(session.child_breed ?? "").BreedTimeS;
        int reduction = configs.GetBreedingSettingConfig().BreedingTimeReductionPercentage;
        return (int)((100 - reduction) * original / 100f);
    }

    /// <summary>Seconds until the child is there; 0 or less once it is.</summary>
    public static int GetLeftTime(BreedingStatusData session, GameConfigCollection configs, long time) =>
        (int)Math.Clamp(GetNeedTime(session, configs) + session.startTime - time, int.MinValue, int.MaxValue);
}

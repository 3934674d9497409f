namespace ZOLT;

/// <summary>Tanks beat Fighters, Fighters beat Assassins, Assassins beat Tanks.</summary>
public static class BattleDamageFilter
{
    /// <summary>What a bite of one class does to another: 1 is plain, more is an advantage, 0 for classes without a row.</summary>
    public static float GetSharkClassDamageFactor(
        this BattleGlobalConfigData settings, IBattleSharkDataInfo attacker, IBattleSharkDataInfo victim) =>
        settings.GetSharkClassDamageFactor(attacker.SharkClass, victim.SharkClass);

    /// <inheritdoc cref="GetSharkClassDamageFactor(BattleGlobalConfigData, IBattleSharkDataInfo, IBattleSharkDataInfo)"/>
    public static float GetSharkClassDamageFactor(
        this BattleGlobalConfigData settings, BattleSharkData.eSharkClass attacker, BattleSharkData.eSharkClass victim)
    {
        foreach (BattleClassDamageFactorDataItem row in settings.BattleClassDmgFactorMapper)
        {
            if (row.Attacker == attacker && row.Victim == victim)
            {
                return row.Factor;
            }
        }

        return 0;
    }

    public static int FilterDamage(
        this BattleGlobalConfigData settings, IBattleSharkDataInfo attacker, IBattleSharkDataInfo victim, float damage) =>
        (int)(settings.GetSharkClassDamageFactor(attacker, victim) * damage);

    /// <summary>Above 0 for an advantage, below for a disadvantage.</summary>
    public static float CompareTagEffect(
        this BattleGlobalConfigData settings, IBattleSharkDataInfo attacker, IBattleSharkDataInfo victim) =>
        settings.GetSharkClassDamageFactor(attacker, victim) - 1;

    /// <summary>"effective", "restrain" or "normal": the word for views and statistics.</summary>
    public static string DescribeTagEffect(
        this BattleGlobalConfigData settings, IBattleSharkDataInfo attacker, IBattleSharkDataInfo victim) =>
        settings.CompareTagEffect(attacker, victim) switch
        {
            > 0 => "effective",
            < 0 => "restrain",
            _ => "normal",
        };
}

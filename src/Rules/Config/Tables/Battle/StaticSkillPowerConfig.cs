namespace ZOLT;

/// <remarks>Skills add no power to the number by which players are matched.</remarks>
public sealed class StaticSkillPowerConfig : SkillPowerConfig, IBuiltInTable
{
    public StaticSkillPowerConfig()
    {
        elements = [.. Enumerable.Range(1, 20).Select(level => new SkillPowerConfigItem { level = level })];
        configKey = nameof(GameConfigKey.SkillPower);
    }
}

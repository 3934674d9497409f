using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>The skills of a species: for each slot one record a level.</summary>
public sealed class BattleSharkSkillDataList : DataAsset
{
    public List<BattleSharkSkillSlotExtraConfig> slotsWithSkillUnlockLevel = [];

    /// <summary>By slot, then by level − 1.</summary>
    public List<List<BattleSharkSkillData>> SkillDataList =>
        slotsWithSkillUnlockLevel.ConvertAll(slot => slot.SkillConfig.ConvertAll(skill => skill.SkillData));
}

[Authored]
public sealed class BattleSharkSkillSlotExtraConfig
{
    public int SlotUnlockLevel = 1;
    public List<BattleSharkSkillSlotSkillSOConfig> SkillConfig = [];
}

[Authored]
public sealed class BattleSharkSkillSlotSkillSOConfig
{
    public int SkillUnlockLevel;
    public required BattleSharkSkillData SkillData;
}

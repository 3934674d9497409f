using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>The skills of a species: for each slot one record a level.</summary>
public sealed class BattleSharkSkillDataList : DataAsset
{
    public List<BattleSharkSkillSlotSOConfig> slots = [];
    public List<BattleSharkSkillSlotExtraConfig> slotsWithSkillUnlockLevel = [];

    /// <summary>By slot, then by level − 1.</summary>
    public List<List<BattleSharkSkillData>> SkillDataList =>
        slotsWithSkillUnlockLevel.ConvertAll(slot => slot.SkillConfig.ConvertAll(skill => skill.SkillData));

    /// <summary>The same slots in the older form, which knows no level for single skills.</summary>
    public List<BattleSharkSkillSlotSOConfig> Slots => slots = slotsWithSkillUnlockLevel.ConvertAll(slot => new BattleSharkSkillSlotSOConfig
    {
        SharkUnlockLevel = slot.SlotUnlockLevel,
        LevelSkillData = slot.SkillConfig.ConvertAll(skill => skill.SkillData),
    });

    /// <summary>Brings a list that was written in the older form into the present one.</summary>
    /// <param name="assignedUnlockLevel">By slot and skill; without it every skill opens at level 5.</param>
    public void ConverSlotsToSlotsWithSkillUnlockLevel(List<List<int>>? assignedUnlockLevel = null) => slotsWithSkillUnlockLevel =
    [
        .. slots.Select((slot, index) => new BattleSharkSkillSlotExtraConfig
        {
            SkillConfig =
            [
                .. slot.LevelSkillData.Select((skill, level) => new BattleSharkSkillSlotSkillSOConfig
                {
                    SkillUnlockLevel = assignedUnlockLevel?[index][level] ?? 5,
                    SkillData = skill,
                }),
            ],
        }),
    ];
}

[Authored]
public sealed class BattleSharkSkillSlotSOConfig
{
    public int SharkUnlockLevel;
    public List<BattleSharkSkillData> LevelSkillData = [];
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

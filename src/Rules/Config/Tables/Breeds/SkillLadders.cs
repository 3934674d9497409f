namespace ZOLT;

/// <summary>Makes the skill slots of a species from the names of its skills.</summary>
/// <remarks>
/// A shark has one skill level more than stars, and each opens a hundred levels after the one before. The file lists
/// the power of a skill's first levels; every further level adds one.
/// </remarks>
internal sealed class SkillLadders
{
    private readonly Dictionary<string, Listed> skills =
        BuiltInRows.Read<Listed>("Breed.skills").ToDictionary(row => row.base_id);

    public BreedSkillConfigItem Of(List<string> baseIds, int star) => new()
    {
        slots = baseIds.ConvertAll(baseId => new BreedSkillSlotConfigItem
        {
            unlock_level = 1,
            skills = Ladder(skills[baseId], star + 1),
        }),
    };

    private static List<BreedSkillDefinition> Ladder(Listed skill, int levels)
    {
        if (skill.max_level > 0)
        {
            levels = Math.Min(levels, skill.max_level);
        }

        List<BreedSkillDefinition> ladder = new(levels);
        for (int level = 1; level <= levels; level++)
        {
            ladder.Add(new BreedSkillDefinition
            {
                skill_id = SkillId(skill.base_id, level),
                skill_power_level = PowerLevel(skill.power_levels, level),
                unlock_level = 100 * (level - 1),
            });
        }

        return ladder;
    }

    private static string SkillId(string baseId, int level) => (baseId, level) switch
    {
        (_, 1) => baseId,
        ("CHARGE_BASIC", 3) => "CHARGE_LV2", // the basic skill goes over into the full one
        _ => $"{baseId}_LV{level}",
    };

    private static int PowerLevel(List<int> listed, int level) =>
        level <= listed.Count ? listed[level - 1] : listed[^1] + level - listed.Count;

    private sealed class Listed
    {
        public string base_id { get; init; } = "";

        public List<int> power_levels { get; init; } = [];

        public int max_level { get; init; }
    }
}

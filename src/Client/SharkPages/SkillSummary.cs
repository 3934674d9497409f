namespace ZOLT;

/// <summary>A skill as a shark's page names it.</summary>
/// <param name="Id">That of the present level.</param>
/// <param name="Level">0 while it is locked.</param>
/// <param name="UnlockLevel">The shark's level that brings it.</param>
public sealed record SkillSummary(string Id, string Icon, int Level, int MaxLevel, int UnlockLevel)
{
    /// <summary>Words of skill ids and the icons that fit them; the first that is found counts.</summary>
    private static readonly (string Word, string Icon)[] Icons =
    [
        ("HEAL", "heart"), ("LIFE", "heart"), ("REFLECT", "shield"), ("RETURN", "shield"), ("RECOVERY", "energy"), ("SHOCK", "energy"),
        ("CHARGE", "speed"), ("FROZEN", "crystal"), ("FREEZE", "crystal"), ("POISON", "potion"),
    ];

    public static IEnumerable<SkillSummary> Of(FishData fish)
    {
        List<int> levels = fish.GetSkillLevel();
        foreach ((int i, BreedSkillSlotConfigItem slot) in fish.Breed.SkillConfig.slots.Index())
        {
            if (slot.skills.Count > 0)
            {
                int level = levels.ElementAtOrDefault(i);
                string id = slot.skills[Math.Clamp(level - 1, 0, slot.skills.Count - 1)].skill_id;
                yield return new SkillSummary(id, IconOf(id), fish.Level >= slot.unlock_level ? level : 0, slot.skills.Count, slot.unlock_level);
            }
        }
    }

    private static string IconOf(string id) =>
        Array.Find(Icons, pair => id.Contains(pair.Word, StringComparison.Ordinal)).Icon ?? "bite";
}

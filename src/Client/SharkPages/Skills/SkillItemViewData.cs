namespace ZOLT;

/// <summary>A skill as a shark's page names it.</summary>
/// <param name="Breed">Whose skill it is.</param>
/// <param name="Slot">Its place among the species' skills.</param>
/// <param name="Id">That of the present level.</param>
/// <param name="Level">0 while it is locked.</param>
public sealed record SkillItemViewData(Breed Breed, int Slot, string Id, int Level)
{
    public string Icon => SkillDescHelper.GetSkillIcon(Id);

    public int MaxLevel => Breed.SkillConfig.slots[Slot].skills.Count;

    public bool IsMaxLevel => Level >= MaxLevel;

    /// <summary>The shark's level that brings it.</summary>
    public int UnlockLevel => Breed.SkillConfig.slots[Slot].unlock_level;

    public static List<SkillItemViewData> Of(FishData fish) => Of(fish.Breed, fish.GetSkillLevel());

    /// <param name="breed">The species.</param>
    /// <param name="levels">One for each of its slots.</param>
    public static List<SkillItemViewData> Of(Breed breed, IReadOnlyList<int> levels) =>
    [
        .. breed.SkillConfig.slots.Select((slot, i) => new SkillItemViewData(breed, i, slot.skills[Math.Max(0, levels[i] - 1)].skill_id, levels[i])),
    ];
}

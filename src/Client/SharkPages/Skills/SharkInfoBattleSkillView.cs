using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The skills that a shark has. A young one has none yet, a species all at their highest level.</summary>
public sealed class SharkInfoBattleSkillView : Script
{
    public UIList skillList { get; set; } = null!;

    /// <summary>Stands in their place, and says when the first one comes.</summary>
    public Label Nothing { get; set; } = null!;

    public List<SharkInfoSkillItemView> GetAll() =>
        [.. Enumerable.Range(0, skillList.Count).Select(i => skillList[i].GetScript<SharkInfoSkillItemView>()!)];

    public void Init(IUnitDisplayable unit)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(unit.BreedId);
        List<SkillItemViewData> all = SkillItemViewData.Of(breed, unit is BreedDisplayWrapper ? breed.GetMaxSkillLevel() : unit.Fightable.GetSkillLevel());
        List<SkillItemViewData> skills = all.FindAll(skill => unit.IsAdult() && skill.Level > 0);

        // Cards stay while their number does, so that one which jumps is not replaced by the next level.
        if (skills.Count == skillList.Count)
        {
            skills.ForEach(skill => skillList.SetData(skills.IndexOf(skill), skill));
        }
        else
        {
            skillList.Fill(skills);
        }

        Nothing.SetRawText(skills.Count > 0 || all.Count == 0
            ? ""
            : LumentaLocalization.TryGet("SHARK_SKILL_NONE_YET", ("NUM", Math.Max(breed.AdultAge, all.Min(static skill => skill.UnlockLevel)))));
    }

    /// <param name="before">The levels that the skills had, by slot.</param>
    public void ShowLevelUpAnimation(IReadOnlyList<int> before)
    {
        foreach (SharkInfoSkillItemView item in GetAll())
        {
            if (item.Skill is { } skill && before.ElementAtOrDefault(skill.Slot) < skill.Level)
            {
                item.ShowLevelUpAnimation();
            }
        }
    }
}

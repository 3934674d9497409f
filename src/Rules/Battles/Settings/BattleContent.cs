using System.Globalization;
using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>The authored records of battles, with those that follow by rule: every level of every skill, each species' list.</summary>
/// <param name="files">Reads the records that have files.</param>
/// <param name="configs">Say which skills a species has.</param>
public sealed class BattleContent(IBattleAssets files, GameConfigCollection configs) : IBattleAssets
{
    private const string LevelMark = "_LV";

    private readonly Dictionary<string, DataAsset?> made = new(StringComparer.Ordinal);

    public T? Load<T>(string path)
        where T : DataAsset
    {
        if (typeof(T) != typeof(BattleSharkSkillData) && typeof(T) != typeof(BattleSharkSkillDataList))
        {
            return files.Load<T>(path);
        }

        if (!made.TryGetValue(path, out DataAsset? record))
        {
            string name = path[(path.LastIndexOf('/') + 1)..];
            record = typeof(T) == typeof(BattleSharkSkillData) ? MakeSkill(name) : MakeList(name);
            made.Add(path, record);
        }

        return (T?)record;
    }

    private BattleSharkSkillData? MakeSkill(string id)
    {
        int mark = id.LastIndexOf(LevelMark, StringComparison.Ordinal);
        (string baseId, int level) = mark < 0
            ? (id, 1)
            : (id[..mark], int.Parse(id.AsSpan(mark + LevelMark.Length), CultureInfo.InvariantCulture));
        int power = configs.GetBreedConfig().FindAllAvailable()
            .SelectMany(breed => breed.skill.slots)
            .SelectMany(slot => slot.skills)
            .FirstOrDefault(skill => skill.skill_id == id)?.skill_power_level ?? 1;
        return files.Load<BattleSkillFamily>(BattleAssetPaths.SkillFamily(baseId))?.Make(id, level, power);
    }

    private BattleSharkSkillDataList? MakeList(string visualId)
    {
        BreedConfigItemAvailable? species = configs.GetBreedConfig().FindAllAvailable().Find(breed => breed.mesh_id == visualId);
        if (species is null)
        {
            return files.Load<BattleBossSkills>(BattleAssetPaths.SkillList(visualId))?.ToList();
        }

        return new BattleSharkSkillDataList
        {
            Name = visualId,
            slotsWithSkillUnlockLevel = species.skill.slots.ConvertAll(slot => new BattleSharkSkillSlotExtraConfig
            {
                SlotUnlockLevel = slot.unlock_level,
                SkillConfig = slot.skills.ConvertAll(skill => new BattleSharkSkillSlotSkillSOConfig
                {
                    SkillUnlockLevel = skill.unlock_level,
                    SkillData = this.GetSkillData(skill.skill_id),
                }),
            }),
        };
    }
}

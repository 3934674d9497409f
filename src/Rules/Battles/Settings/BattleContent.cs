using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>The authored records of battles, with those that follow by rule: every level of every skill, each species' list.</summary>
/// <param name="files">Reads the records that have files.</param>
/// <param name="configs">Say which skills a species has.</param>
public sealed class BattleContent(IBattleAssets files, GameConfigCollection configs) : IBattleAssets
{
    private const string LevelMark = "_LV";

    /// <remarks>Kept as long as the game runs: the records are small, and every page and battle asks for the same ones.</remarks>
    private readonly Dictionary<(Type Kind, string Path), DataAsset?> made = [];

    /// <remarks>Battles that run side by side ask at once.</remarks>
    public T? Load<T>(string path)
        where T : DataAsset
    {
        lock (made)
        {
            if (!made.TryGetValue((typeof(T), path), out DataAsset? record) || record is { IsDead: true })
            {
                made[(typeof(T), path)] = record = MakeSkills(typeof(T), path[(path.LastIndexOf('/') + 1)..])
                    ?? (files.Exists(path) ? null : MakeUsual(typeof(T)))
                    ?? files.Load<T>(path);
            }

            return (T?)record;
        }
    }

    public bool Exists(string path) => files.Exists(path);

    private DataAsset? MakeSkills(Type kind, string name) =>
        kind == typeof(BattleSharkSkillData) ? MakeSkill(name)
        : kind == typeof(BattleSharkSkillDataList) ? MakeList(name)
        : null;

    /// <summary>How duels, bosses and species fight that have no file of their own.</summary>
    private DataAsset? MakeUsual(Type kind) =>
        kind == typeof(BattleSharkFightData) ? new BattleSharkFightData()
        : kind == typeof(BattleSharkFightAnimationCollection) ? files.GetRhythmRules().MakeDuels()
        : kind == typeof(RaidBossFightAnimationCollection) ? files.GetRhythmRules().MakeRaid()
        : null;

    private BattleSharkSkillData? MakeSkill(string id)
    {
        int mark = id.LastIndexOf(LevelMark, StringComparison.Ordinal);
        (string baseId, int level) = mark < 0
            ? (id, 1)
            : (id[..mark], int.Parse(id.AsSpan(mark + LevelMark.Length)));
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

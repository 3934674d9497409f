using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One shark that a player owns.</summary>
[SerializableDataClass("FishData")]
public class FishData : CreatureData, IUnitIdentifiable
{
    /// <summary>As Base64 of its UTF-8 text.</summary>
    [SerializableDataField("name_base64")]
    private string name_base64 = "";

    /// <summary>Ten steps make one level that the player sees.</summary>
    [SerializableDataField("level")]
    private int level;

    /// <summary>Gathered inside the current level.</summary>
    [SerializableDataField("exp")]
    private long exp;

    [SerializableDataField("is_new")]
    private bool isNew;

    /// <summary>The level to which each skill was trained; 1 for one that never was.</summary>
    [SerializableDataField("skill_level_list")]
    private List<int> skillLevel = [];

    /// <summary>0 is the breed's plain look.</summary>
    [SerializableDataField("skin")]
    private int skin;

    private Breed? breed;
    private List<FishSkillStatus>? skillStatusCache;
    private List<int>? skillLevelCache;

    public FishData()
    {
    }

    /// <param name="name">The Base64 form of the name.</param>
    public FishData(string uid, string name, Breed breed, int level, List<int>? skillLevel, bool isNew, int skin)
        : base(uid, breed.BreedId)
    {
        name_base64 = name;
        this.breed = breed;
        this.level = level;
        this.skillLevel = skillLevel ?? [1, 1, 1];
        this.isNew = isNew;
        this.skin = skin;
    }

    /// <summary>What keeps a shark busy.</summary>
    public enum Activity
    {
        NONE = 0,
        SWIM = 1,
        BATTLE = 2,
        TRAIN = 3,
        BREED = 4,
        LEND = 5,
        MAP_EVENT = 6,
    }

    public Breed Breed => breed ?? throw new InvalidOperationException($"Shark {uid} is not bound to the tables");

    public string Id => uid;

    public string VisualId => Breed.VisualId;

    /// <summary>The Base64 form of the name.</summary>
    public string Name => name_base64;

    public int Level
    {
        get => level;
        set => level = value;
    }

    public long Exp
    {
        get => exp;
        set => exp = value;
    }

    public bool IsNew
    {
        get => isNew;
        set => isNew = value;
    }

    public int Skin => skin;

    public string BreedName => Breed.BreedName;

    public bool IsAdult => level >= Breed.AdultAge;

    public bool IsMaxLevel => level == Breed.MaxLevel;

    /// <summary>What the shark needs to reach the next level.</summary>
    public long MissingExp => Breed.GetMaxExpOflevel(level) - exp;

    public int LastBreakLevel => Breed.GetLastBreakLevel(level);

    /// <summary>Food an hour.</summary>
    public long ProduceSpeed => Breed.ComputeProduceSpeed(level);

    /// <exception cref="BreedNotExistException">The tables lack the shark's species.</exception>
    public void Init(GameConfigCollection configs)
    {
        breed = configs.GetBreedRepository().Get<Breed>(breedId);
        skillStatusCache = null;
        skillLevelCache = null;
    }

    public void SetSkin(int newSkin) => skin = newSkin;

    public void SetName(string nameBase64) => name_base64 = nameBase64;

    public bool IsSameBreed(string otherBreedId) => breedId == otherBreedId;

    public bool EqualTo(IUnitIdentifiable? other) => other is FishData fish && uid == fish.uid;

    public bool EqualTo(string otherId) => uid == otherId;

    /// <summary>Adds experience and rises as many levels as it is worth. At the highest level the rest is lost.</summary>
    public void IncreaseExp(long gained)
    {
        exp += Math.Min(gained, long.MaxValue - Math.Max(0, exp));
        while (exp >= Breed.GetMaxExpOflevel(level))
        {
            exp -= Breed.GetMaxExpOflevel(level);
            level++;
            if (level >= Breed.MaxLevel)
            {
                level = Breed.MaxLevel;
                exp = 0;
                return;
            }
        }
    }

    /// <summary>Raises a skill from the level that it has now, whether the shark has grown or was trained to it.</summary>
    public void UpgradeSkill(int skillIndex, int add) => skillLevel[skillIndex] = GetSkillLevel()[skillIndex] + add;

    /// <summary>The skill slots in order. An open one is as high as the shark's level makes it, or as it was trained, if that is higher.</summary>
    /// <remarks>Each call fills the same list anew: who keeps the answer, copies it.</remarks>
    public List<FishSkillStatus> GetSkills(bool includingLocked)
    {
        List<BreedSkillSlotConfigItem> slots = Breed.SkillConfig.slots;
        List<FishSkillStatus> statuses = skillStatusCache ??= new List<FishSkillStatus>(slots.Count);
        statuses.Clear();
        for (int i = 0; i < slots.Count; i++)
        {
            List<BreedSkillDefinition> skills = slots[i].skills;
            if (level >= slots[i].unlock_level)
            {
                int reached = Math.Min(skills.Count, Math.Max(ReachedLevel(skills), skillLevel.ElementAtOrDefault(i)));
                BreedSkillDefinition skill = skills[reached - 1];
                statuses.Add(new FishSkillStatus(skill.skill_id, i, reached, skills.Count, PowerOf(skill)));
            }
            else if (includingLocked)
            {
                statuses.Add(new FishSkillStatus(skills[0].skill_id, i, 0, skills.Count, 0));
            }
        }

        return statuses;
    }

    /// <summary>One level for each skill slot, 0 for a locked one.</summary>
    /// <remarks>Each call fills the same list anew: who keeps the answer, copies it.</remarks>
    public List<int> GetSkillLevel()
    {
        List<int> levels = skillLevelCache ??= [];
        levels.Clear();
        foreach (FishSkillStatus status in GetSkills(true))
        {
            levels.Add(status.skillLevel);
        }

        return levels;
    }

    public FishData Clone() => new(uid, name_base64, Breed, level, [.. skillLevel], isNew, skin) { exp = exp };

    private int ReachedLevel(List<BreedSkillDefinition> skills)
    {
        for (int i = skills.Count - 1; i > 0; i--)
        {
            if (skills[i].unlock_level <= level)
            {
                return i + 1;
            }
        }

        return 1;
    }

    private int PowerOf(BreedSkillDefinition skill) =>
        Breed.SkillPowerConfig.Get(Math.Max(1, skill.skill_power_level))?.power
        ?? throw new KeyNotFoundException($"No skill power level {skill.skill_power_level} for breed {Breed.Id}");
}

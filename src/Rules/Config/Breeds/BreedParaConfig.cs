using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Attack, life and power of each species by level.</summary>
[GameConfig("BreedPara2")]
public class BreedParaConfig : GameConfigBase
{
    [GameConfigItem("parameters")]
    protected Dictionary<string, BreedParaConfigItem> parameters = [];

    public IReadOnlyDictionary<string, BreedParaConfigItem> Parameters => parameters;

    /// <exception cref="KeyNotFoundException">The species has no entry.</exception>
    public BreedParaConfigItem Get(string breedId) => parameters[breedId];
}

[SerializableDataClass]
public sealed class BreedParaConfigItem : SerializableDataBase
{
    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";

    /// <summary>One row every ten levels.</summary>
    [SerializableDataField("parameters")]
    public List<BreedParaConfigItemLevel> parameters { get; init; } = [];

    private List<BreedParaConfigItemLevel>? extendedParams;

    public int GetAttack(int level) => GetParameter(level).attack;

    public int GetLife(int level) => GetParameter(level).life;

    public int GetPower(int level) => GetParameter(level).power;

    public List<ItemDesc> GetLevelUpRewards(int level) => GetParameter(level).level_up_rewards;

    /// <summary>The values of a shark's level, counted from 1.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The rows do not reach this level.</exception>
    public BreedParaConfigItemLevel GetParameter(int level) => GetExtendParams()[level - 1];

    /// <summary>One row a level, made at the first use.</summary>
    public List<BreedParaConfigItemLevel> GetExtendParams() => extendedParams ??= Extend();

    private static int Interpolate(int start, int end, int ratio) => start + (int)((float)(end - start) / 10f * ratio);

    private List<BreedParaConfigItemLevel> Extend()
    {
        List<BreedParaConfigItemLevel> levels = [];
        for (int i = 1; i < parameters.Count; i++)
        {
            (BreedParaConfigItemLevel from, BreedParaConfigItemLevel to) = (parameters[i - 1], parameters[i]);
            for (int ratio = 0; ratio < 10; ratio++)
            {
                levels.Add(new BreedParaConfigItemLevel
                {
                    level = (10 * (i - 1)) + ratio,
                    attack = Interpolate(from.attack, to.attack, ratio),
                    life = Interpolate(from.life, to.life, ratio),
                    power = Interpolate(from.power, to.power, ratio),
                });
            }
        }

        return levels;
    }
}

[SerializableDataClass]
public sealed class BreedParaConfigItemLevel : SerializableDataBase
{
    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("level")]
    public int level { get; init; }

    [SerializableDataField("attack")]
    public int attack { get; init; }

    [SerializableDataField("life")]
    public int life { get; init; }

    [SerializableDataField("power")]
    public int power { get; init; }

    [SerializableDataField("level_up_rewards")]
    public List<ItemDesc> level_up_rewards { get; init; } = [];
}

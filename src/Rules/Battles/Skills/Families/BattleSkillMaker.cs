namespace ZOLT;

/// <summary>Makes the actions and buffs of one skill level, and keeps the numbers for its texts.</summary>
public sealed class BattleSkillMaker(string id, int powerLevel)
{
    private int buffs;

    /// <summary>1 at a power of 2; about twice as much at the top.</summary>
    public float Strength { get; } = 0.7f + (0.15f * powerLevel);

    public List<BattleSkillDataLocParamConfig> Numbers { get; } = [];

    public List<BattleActionData> Build(IEnumerable<BattleSkillWord> words)
    {
        List<BattleActionData> actions = [];
        foreach (BattleSkillWord word in words)
        {
            foreach (BattleActionData action in word.Build(this))
            {
                action.Name = id;
                action.Conditions = word.Conditions;
                action.TargetSharksConfig ??= word.Target();
                actions.Add(action);
            }
        }

        return actions;
    }

    /// <summary>An action that puts buffs on the word's sharks.</summary>
    /// <param name="addsUp">A further one comes beside the first. Otherwise the first begins its time anew.</param>
    public BattleAttachBuffActionData Attach(bool addsUp, params BattleBuffData[] data)
    {
        foreach (BattleBuffData buff in data)
        {
            buff.Name = $"{id}/{++buffs}";
            buff.StackData = new BattleBuffStackData
            {
                stackModel = addsUp ? BattleBuffStackData.eStackModel.STAND_ALONE : BattleBuffStackData.eStackModel.STACK_ALONE,
                lifetimeModel = BattleBuffStackData.eLifeTimeModel.REFRESH,
            };
        }

        return new BattleAttachBuffActionData { BuffList = [.. data] };
    }

    /// <summary>Keeps a number for the texts, the first time that its name comes up.</summary>
    public float Say(string name, float value)
    {
        if (!Numbers.Exists(number => number.Key == name))
        {
            string text = value.ToString(value < 2 ? "0.##" : "0.#");
            Numbers.Add(new BattleSkillDataLocParamConfig { Key = name, Value = text });
        }

        return value;
    }
}

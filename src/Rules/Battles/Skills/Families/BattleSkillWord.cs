using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>One thing that a skill does, to some sharks and perhaps only at times.</summary>
[Authored]
public abstract class BattleSkillWord
{
    /// <summary>Life below this share is low.</summary>
    private const float LowLife = 0.35f;

    public BattleSharkTarget.eTarget Who;

    /// <summary>Leaves out the sharks of other classes.</summary>
    public BattleSharkData.eSharkClass Only;

    /// <summary>Leaves out the sharks of this class.</summary>
    public BattleSharkData.eSharkClass Except;

    public Situation When;

    /// <summary>The name of the word's main number in the texts, where a skill has two of a kind.</summary>
    public string Number = "";

    public enum Situation
    {
        Always = 0,
        SelfLow = 1,
        SelfNotLow = 2,
        FoeLow = 3,
        FoeNotLow = 4,

        /// <summary>The shark is the last of its team.</summary>
        Alone = 5,
        NotAlone = 6,
        Debuffed = 7,
        NotDebuffed = 8,
    }

    /// <summary>What every fired skill gives its shark besides, by class.</summary>
    internal static IEnumerable<BattleSkillWord> ClassRider =>
    [
        new StatusWord { Only = BattleSharkData.eSharkClass.Tank, Status = BattleWrapper.eStatus.BlockRate, Points = 20, Seconds = 4 },
        new StatusWord { Only = BattleSharkData.eSharkClass.Fighter, Status = BattleWrapper.eStatus.Attack, Share = 0.25f, Seconds = 4 },
        new SpeedWord { Only = BattleSharkData.eSharkClass.Assassin, Factor = 1.6f, Seconds = 4 },
    ];

    internal BattleActionTriggerConditionData[] Conditions => When switch
    {
        Situation.SelfLow => [Life(BattleSharkTarget.eTarget.SELF, isLow: true)],
        Situation.SelfNotLow => [Life(BattleSharkTarget.eTarget.SELF, isLow: false)],
        Situation.FoeLow => [Life(BattleSharkTarget.eTarget.OPPONENT, isLow: true)],
        Situation.FoeNotLow => [Life(BattleSharkTarget.eTarget.OPPONENT, isLow: false)],
        Situation.Alone => [Living(BattleActionMemberCountConditionData.eModel.LESS, 2)],
        Situation.NotAlone => [Living(BattleActionMemberCountConditionData.eModel.MORE, 1)],
        Situation.Debuffed => [Debuffed(BattleActionBuffConditionData.eModel.OWN_BUFF)],
        Situation.NotDebuffed => [Debuffed(BattleActionBuffConditionData.eModel.WITHOUT_BUFF)],
        _ => [],
    };

    internal abstract IEnumerable<BattleActionData> Build(BattleSkillMaker maker);

    internal BattleSharkTarget Target() => Only != BattleSharkData.eSharkClass.Null
        ? Target(BattleSharkTarget.eSharkClassFilterModel.INCLUDE, Only)
        : Except != BattleSharkData.eSharkClass.Null
            ? Target(BattleSharkTarget.eSharkClassFilterModel.EXCLUDE, Except)
            : Target(BattleSharkTarget.eSharkClassFilterModel.NULL, default);

    /// <summary>Gives the word's main number to the texts.</summary>
    protected float Say(BattleSkillMaker maker, string name, float value) => maker.Say(Number.Length > 0 ? Number : name, value);

    protected BattleSharkTarget Target(BattleSharkTarget.eSharkClassFilterModel model, BattleSharkData.eSharkClass sharkClass) =>
        new() { Type = Who, SharkClassFilterModel = model, SharkClassForFilter = sharkClass };

    private static BattleSharkSkillATCData_LIFE Life(BattleSharkTarget.eTarget who, bool isLow) => new()
    {
        TargetSharkConfigs = new BattleSharkTarget { Type = who },
        CompareType = isLow ? BattleSharkSkillATCData_LIFE.eCompareType.LESS : BattleSharkSkillATCData_LIFE.eCompareType.MORE,
        Factor = isLow ? LowLife : MathF.BitDecrement(LowLife),
    };

    private static BattleActionMemberCountConditionData Living(BattleActionMemberCountConditionData.eModel model, int count) =>
        new() { Model = model, Count = count };

    private static BattleActionBuffConditionData Debuffed(BattleActionBuffConditionData.eModel model) => new()
    {
        Model = model,
        TagList = [new BattleActionBuffConditionTagSet { Tag = BattleBuffTag.eTag.DEBUFF, Amount = 1 }],
    };
}

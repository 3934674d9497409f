namespace ZOLT;

/// <summary>What an action is told beyond its data.</summary>
public abstract class BattleActionContext;

/// <summary>Texts and sharks of a hint.</summary>
public sealed class BattleActionHintContext : BattleActionContext
{
    public eSpecialHintType SpecialHintType { get; init; } = eSpecialHintType.DAMAGE;

    public List<string>? InputStringList { get; init; }

    public List<IBattleSharkDataInfo>? InputSharkList { get; init; }

    public string LogSource { get; init; } = "";

    public string LogContent { get; init; } = "";

    public enum eSpecialHintType
    {
        NULL = 0,
        DAMAGE = 1,
        HEAL = 2,
        SERVICE_LOG = 3,
    }
}

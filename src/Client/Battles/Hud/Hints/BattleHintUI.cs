using Vantor;

namespace ZOLT;

/// <summary>A hint with a layout of its own: it takes from the battle's request what it shows.</summary>
public abstract class BattleHintUI : Base
{
    public abstract void Init(BattleHintActionCommand command);
}

using Vantor;

namespace ZOLT;

/// <summary>A hint with a layout of its own: it takes from the battle's request what it shows.</summary>
public abstract class BattleHintUI : Base
{
    public virtual void Init(BattleHintActionCommand command) => SceneObject.GetScript<BattleHintUIText>()?.Init(command.InputStringList);
}

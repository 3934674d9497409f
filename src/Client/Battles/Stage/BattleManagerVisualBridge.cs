using Vantor;

namespace ZOLT;

/// <summary>Lets the parts of a battle's picture find each other. Each part registers itself when it is created.</summary>
public sealed class BattleManagerVisualBridge
{
    /// <summary>Null while no duel is shown.</summary>
    public BattleStageController? StageController
    {
        get => field.OrNull();
        set;
    }

    /// <summary>The canvas of what floats over the sharks.</summary>
    public Canvas? StageCanvas
    {
        get => field.OrNull();
        set;
    }
}

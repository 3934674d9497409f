using Vantor;

namespace ZOLT;

/// <summary>Asks a battle's stage to let a shark shine, or to end that.</summary>
public sealed class BattleTutorialFlashSharkCommand(Template? flashVFX, Battle.BattleGroup group, int index, bool display)
    : BattleCommand(eType.TUTORIAL_SHARK_FLASH)
{
    public Template? FlashVFX => flashVFX;

    public Battle.BattleGroup Group => group;

    /// <summary>The shark's place in its team.</summary>
    public int Index => index;

    public bool Display => display;
}

namespace ZOLT;

/// <summary>What a shark's card in a battle offers.</summary>
/// <param name="clickable">Taps and swipes mean its skill. Never for a foe: the battle would fire whichever skill it is asked for.</param>
public sealed record BattleHUDSharkInstanceParam(bool clickable = true, bool showSkill = true, bool showBuff = true);

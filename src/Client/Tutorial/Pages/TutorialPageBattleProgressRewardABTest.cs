using Vantor;

namespace ZOLT;

/// <summary>A lesson's picture of which there are two wordings to compare. Players see the first.</summary>
public sealed class TutorialPageBattleProgressRewardABTest : Script
{
    public string typeSpriteA { get; set; } = "";

    public IconView typeImage { get; set; } = null!;

    protected override void OnStart() => typeImage.Icon = typeSpriteA;
}

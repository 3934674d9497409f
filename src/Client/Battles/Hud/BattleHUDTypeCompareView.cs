using Vantor;

namespace ZOLT;

/// <summary>Tells which of two classes hurts the other more: the sign between them opens towards the stronger one.</summary>
public sealed class BattleHUDTypeCompareView : Base
{
    public IconView playerTypeImage { get; set; } = null!;

    public IconView opponentTypeImage { get; set; } = null!;

    public Label Sign { get; set; } = null!;

    /// <param name="factor">What the player's bites do to the opponent; 1 is plain.</param>
    public void Init(BattleSharkData.eSharkClass player, BattleSharkData.eSharkClass opponent, float factor)
    {
        playerTypeImage.Icon = BattleClassLook.Icon(player);
        opponentTypeImage.Icon = BattleClassLook.Icon(opponent);
        (Sign.Text, Sign.Color) = factor switch
        {
            > 1 => (">", Rgba.Hex(0xA6EE58)),
            < 1 => ("<", Rgba.Hex(0xFF9A72)),
            _ => ("=", Rgba.White),
        };
    }
}

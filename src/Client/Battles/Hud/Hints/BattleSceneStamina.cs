using Vantor;

namespace ZOLT;

/// <summary>The life of the shark that fights for one side, in numbers, with a light that warns when little is left.</summary>
public sealed class BattleSceneStamina : Base
{
    private const float Danger = 0.3f;

    private BattleUIData_SHARK? shown;

    public Battle.BattleGroup Group { get; set; }

    public WaterBar Bar { get; set; } = null!;

    public Label staminaText { get; set; } = null!;

    public IconView SharkAvatar { get; set; } = null!;

    public IconView SharkType { get; set; } = null!;

    /// <summary>Pulses below three tenths of life.</summary>
    public Glow Light { get; set; } = null!;

    protected override void OnUpdate()
    {
        BattleUIData_SHARK? shark = Group == Battle.BattleGroup.PLAYER
            ? BattleManager?.Display?.SharkSO_PlayerInBattle
            : BattleManager?.Display?.SharkSO_OpponentInBattle;
        if (shark is null)
        {
            return;
        }

        float share = (float)shark.Life / shark.MaxLife;
        if (shark != shown)
        {
            shown = shark;
            SharkAvatar.Icon = BattleClassLook.Face(shark.Shark.StaticData);
            SharkType.Icon = BattleClassLook.Icon(shark.SharkClass);
            Bar.Show(share);
        }

        Bar.Level = share;
        staminaText.Text = $"{Amounts.Write(shark.Life)} / {Amounts.Write(shark.MaxLife)}";
        float pulse = 0.5f + (0.5f * MathF.Sin((float)(Engine.Time.RealNow * 7)));
        Light.Alpha = share is > 0 and < Danger ? pulse : 0;
    }
}

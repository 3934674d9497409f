using System.Globalization;
using Vantor;

namespace ZOLT;

/// <summary>Steps through the speeds of a battle and shows the present one.</summary>
public sealed class BattleSceneSpeedButton : Base
{
    public float[] SpeedTier { get; set; } = [1, 2, 5];

    private Button Button => SceneObject.GetScript<Button>()!;

    protected override void OnCreated() => Button.AddButtonClickEvent(() =>
    {
        float now = BattleManager?.Timer.BattleTimeScale ?? 1;
        float next = SpeedTier.FirstOrDefault(tier => tier > now, SpeedTier[0]);
        if (BattleManager?.SetTimeScale(next) == true)
        {
            BattlePauseTracking.Speed(BattleManager, next);
        }
    });

    protected override void OnUpdate() =>
        Button.Text = string.Create(CultureInfo.InvariantCulture, $"×{BattleManager?.Timer.BattleTimeScale ?? 1}");
}

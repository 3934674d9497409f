using Vantor;

namespace ZOLT;

/// <summary>Steps through the speeds of a battle and shows the present one.</summary>
public sealed class BattleSceneSpeedButton : Base
{
    private float shownSpeed;

    public float[] SpeedTier { get; set; } = [1, 2, 5];

    private Button Button => SceneObject.GetScript<Button>()!;

    protected override void OnCreated() => Button.AddButtonClickEvent(() =>
    {
        float now = BattleManager?.Timer.BattleTimeScale ?? 1;
        BattleManager?.SetTimeScale(SpeedTier.FirstOrDefault(tier => tier > now, SpeedTier[0]));
    });

    protected override void OnUpdate()
    {
        float speed = BattleManager?.Timer.BattleTimeScale ?? 1;
        if (speed != shownSpeed)
        {
            shownSpeed = speed;
            Button.Text = $"X {speed}";
        }
    }
}

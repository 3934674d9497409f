using Vantor;

namespace ZOLT;

/// <summary>Steps through the speeds of a battle and shows the present one. The sharks' first move brings it, with the player's speed.</summary>
public sealed class BattleSceneSpeedButton : View
{
    private float shownSpeed;

    /// <summary>The pause page has a faster one: on the way back to the slowest it would cost a round.</summary>
    public float[] SpeedTier { get; set; } = [1, 2];

    private Button Button => SceneObject.GetScript<Button>()!;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleMoveCommand)
        {
            Button.Enabled = true;
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
        Button.Enabled = false;
        Button.AddButtonClickEvent(() =>
        {
            float now = BattleManager.Timer.BattleTimeScale;
            BattleManager.SetTimeScale(SpeedTier.FirstOrDefault(tier => tier > now, SpeedTier[0]));
        });
    }

    protected override void OnUpdate()
    {
        float speed = BattleManager.Timer.BattleTimeScale;
        if (speed != shownSpeed)
        {
            shownSpeed = speed;
            Button.Text = $"X {speed}";
        }
    }
}

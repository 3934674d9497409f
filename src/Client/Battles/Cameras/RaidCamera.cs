using Vantor;

namespace ZOLT;

/// <summary>Leads the camera of a boss fight: from the team's way in to the boss, and then to where all can be seen.</summary>
public sealed class RaidCamera : View
{
    public TimelinePlayer Opening { get; set; } = null!;

    public Camera BattleCamera { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Body)
        {
            case BattleRoundStartCommand { Round.Index: 0 }:
                BattleCamera.Light = BattleLight.OnSharks(Engine.Part<DrawingWorld>().Light);
                Opening.Stop();
                Opening.Play();
                break;
            case BattleShakeCameraCommand:
                BattleCamera.SceneObject.GetScript<BattleCameraShake>()?.StartShake(new(BattleVisualConfigData.Of(Engine).BattleCameraShakeConfig));
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }
}

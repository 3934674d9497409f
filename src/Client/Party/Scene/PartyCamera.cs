using ZOLT.Party.Command;

namespace ZOLT.Party;

/// <summary>Stands still during the countdown; then the player may drag it and come nearer.</summary>
public sealed class PartyCamera : FollowModelCamera
{
    private bool active;

    public FreeCameraSetting _cameraSetting { get; set; } = new();

    public override FreeCameraSetting Setting => _cameraSetting;

    public override void OnMessage(IMessage message)
    {
        Init();
        active = true;
    }

    public override void ManageLateUpdate()
    {
        if (active)
        {
            base.ManageLateUpdate();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(PartyCommandType.WarmUpFinish);
        base.OnCreated();
    }
}

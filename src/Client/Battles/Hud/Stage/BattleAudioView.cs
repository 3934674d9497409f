namespace ZOLT;

/// <summary>Lets the water rush when a shark swims into the field.</summary>
public sealed class BattleAudioView : View
{
    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleMoveCommand)
        {
            AudioManager.Play("ZOLTBattleMoveOs");
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }
}

namespace ZOLT.Tests.Battles;

/// <summary>Hears of the ends of battles, as a result page does.</summary>
internal sealed class BattleListener : View
{
    public Action<BattleEndCommand> Heard { get; set; } = static _ => { };

    public override void OnMessage(IMessage message)
    {
        if (message.Body is BattleEndCommand end)
        {
            Heard(end);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }
}

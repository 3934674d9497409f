using Vantor;

namespace ZOLT;

/// <summary>Shows the latest hint of a battle in words.</summary>
public sealed class BattleVirtualConsolePrinter : View
{
    public Label LogTF { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        if (BattleManager is not { InBattle: true })
        {
            LogTF.Text = "";
        }
        else if (message.Body is BattleHintActionCommand hint)
        {
            LogTF.Text = TextMarkup.Plain($"<<{hint.LogSubject}>>{hint.LogContent}");
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.BATTLE_EVENT);
        base.OnCreated();
    }
}

using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The clan's chat on a page of its own, without the board. Each new line brings the end into view.</summary>
public sealed class ChatRoom : PopupUIPanel
{
    public Template chatItem { get; set; } = null!;

    public Template chatItemMy { get; set; } = null!;

    /// <summary>Its content holds the lines.</summary>
    public ScrollArea chatlist { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is ChatMessage line)
        {
            Add(line);
            StartRoutine(ShowEnd());
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.NEW_CHAT_MSG);
        base.OnCreated();
        foreach (ChatMessage line in ChatManager.Messages)
        {
            Add(line);
        }

        StartRoutine(ShowEnd());
    }

    private void Add(ChatMessage line) =>
        (line.from == DataManager.ProfileId ? chatItemMy : chatItem).Copy(chatlist.Content!.SceneObject).GetScript<ChatItem>()!.Init(line);

    /// <remarks>A line has its height a frame after it was made.</remarks>
    private IEnumerator<Wait?> ShowEnd()
    {
        yield return null;
        chatlist.Offset = chatlist.Most;
    }
}

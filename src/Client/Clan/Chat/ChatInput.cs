using Vantor;

namespace ZOLT;

/// <summary>The field in which the player writes to the clan, and its button. A line that doesn't arrive comes back into the field.</summary>
public sealed class ChatInput : Base
{
    public SimpleInputField input { get; set; } = null!;

    public PressWidget send { get; set; } = null!;

    protected override void OnStart()
    {
        input.field.Hint = LumentaLocalization.TryGet("CLAN_CHAT_HINT");
        input.OnSubmit = Send;
        send.AddButtonClickEvent(() => Send(input.GetText()));
    }

    private void Send(string text)
    {
        input.ClearText();
        ChatManager.SendChatMsg(text, () =>
        {
            facade.ShowHint("CLAN_CHAT_LOST");
            if (input.Alive() && input.GetText().Length == 0)
            {
                input.field.Text = text;
            }
        });
    }
}

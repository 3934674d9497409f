using Vantor;

namespace ZOLT;

/// <summary>A line to send, as in a chat: Enter hands the text over and empties the line, everything else keeps it for later.</summary>
public sealed class SimpleInputField : View
{
    public TextField field { get; set; } = null!;

    [NotAuthored]
    public Action<string>? OnSubmit { get; set; }

    public void OpenKeyboard() => field.Begin();

    public void CloseKeyboard() => field.End(cancel: false);

    public bool IsFocused() => field.IsEditing;

    public string GetText() => field.Text;

    public void ClearText() => field.Text = "";

    public override void OnMessage(IMessage message) => CloseKeyboard();

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.UI_PAGE_CHANGED);
        base.OnCreated();
        field.IsDraft = true;
        field.Began += () => facade.SendMessageCommand(NotiConst.KEY_BOARD_OPEN);
        field.Submitted += text =>
        {
            // A desktop's keyboard covers nothing, so the next line can follow at once.
            ClearText();
            OpenKeyboard();
            OnSubmit?.Invoke(text);
        };
    }
}

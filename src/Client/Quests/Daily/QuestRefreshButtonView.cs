using Vantor;

namespace ZOLT;

/// <summary>A round button that asks for another quest, with a padlock while there is none to be had.</summary>
public sealed class QuestRefreshButtonView : View
{
    public string UnlockState { get; set; } = "";

    public string LockState { get; set; } = "";

    private RoundButton Button => SceneObject.GetScript<RoundButton>()!;

    public void Init(Action onClick, bool isUnlocked)
    {
        Button.AddButtonClickEvent(onClick);
        UpdateState(isUnlocked);
    }

    public void UpdateState(bool isUnlocked) => Button.Icon = isUnlocked ? UnlockState : LockState;

    public override void OnMessage(IMessage message) => UpdateState(message.Body is true);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.QUEST_REFRESH_BUTTON_UPDATE);
        base.OnCreated();
    }
}

using Vantor;
using ZOLT.Data.ClanNext;

namespace ZOLT;

/// <summary>One line of the clan's chat.</summary>
public sealed class ChatItem : Base
{
    private const float AgeingTime = 30;

    public ITextWidget playerName { get; set; } = null!;

    public ITextWidget content { get; set; } = null!;

    public ITextWidget time { get; set; } = null!;

    /// <summary>Shows a line with the sender's role; who has left counts as a plain member.</summary>
    public void Init(ChatMessage msg)
    {
        string role = ClanLocHelper.Role(ClanManager.FindMember(msg.from)?.roleType ?? ClanMemberRoleType.MEMBER);
        playerName.SetRawText($"{TextMarkup.Plain(msg.fromName)}  <size=30><color=faint>{role}</color></size>");
        content.SetPlayerText(msg.message);
        ShowAge();
        StartTimer(nameof(ShowAge), AgeingTime, ShowAge, AgeingTime);

        void ShowAge() => time.SetRawText(TimeManager.GetChatTimeStr(msg.TimeStamp));
    }
}

using Dorvane.BaseGame.Core.Utils;
using Vantor;

namespace ZOLT;

/// <summary>The player has asked a clan to be let in: which, and how long the wish still stands.</summary>
public sealed class ClanJoinRequestedPanel : Base
{
    /// <summary>Seconds that a full bar stands for, unless the wish stands longer.</summary>
    private const long DefaultTotalTime = TimeSpan.SecondsPerDay;

    public ClanInfoSummary summaryInfo { get; set; } = null!;

    public CooldownTimeBar coolDown { get; set; } = null!;

    public PressWidget cancelBtn { get; set; } = null!;

    protected override void OnStart()
    {
        summaryInfo.SetData(ClanManager.Clan);
        cancelBtn.AddButtonClickEvent(ClanActionHelper.CancelJoinRequest);
        coolDown.OnCooldownFinished = () => facade.SendMessageCommand(NotiConst.CLAN_STATE_REFRESH);
        coolDown.Init(LeftTime, Math.Max(DefaultTotalTime, LeftTime()));
    }

    private long LeftTime() => (ClanManager.Clan?.requestJoinClanExpiredTime ?? 0) - TimeUtil.ServerTime;
}

using Vantor;

namespace ZOLT;

/// <summary>The player has asked a clan to be let in: which, and how long the wish still stands.</summary>
public sealed class ClanJoinRequestedPanel : Base
{
    /// <summary>Seconds between two looks for the answer while the player watches.</summary>
    private const float LookTime = 5;

    public ClanInfoSummary summaryInfo { get; set; } = null!;

    public WaterBar coolDown { get; set; } = null!;

    public PressWidget cancelBtn { get; set; } = null!;

    protected override void OnStart()
    {
        summaryInfo.SetData(ClanManager!.Clan);
        cancelBtn.AddButtonClickEvent(ClanActionHelper.CancelJoinRequest);
        StartTimer(nameof(Tick), 0, Tick, 1);
        StartTimer(nameof(LookTime), LookTime, ClanManager.RefreshClubMessages, LookTime);
    }

    private void Tick()
    {
        long left = Math.Max(0, (ClanManager!.Clan?.requestJoinClanExpiredTime ?? 0) - TimeManager!.ServerTime);
        coolDown.Text = TimeManager.GetTimeStr((int)left, "");
        coolDown.Level = left / (float)Math.Max(Math.Max(1, left), Client.DataManager.ConfigClan.GetJoinApproveTimeout());
        if (left == 0)
        {
            StopTimer(nameof(Tick));
            facade.SendMessageCommand(NotiConst.CLAN_STATE_REFRESH);
        }
    }
}

using System.Globalization;
using Vantor;
using ZOLT.Client;
using ZOLT.DTO.Friend;

namespace ZOLT;

/// <summary>A player at a glance: portrait, level, name, clan and trophies. The script of "pages/Friends/Player".</summary>
public sealed class PlayerSummaryView : Script
{
    public required AvatarFrameView avatar { get; set; }

    public required Label playerName { get; set; }

    public required Label playerLevel { get; set; }

    public required Label arenaTrophies { get; set; }

    public required SceneObject clanEmpty { get; set; }

    public required SceneObject clanIconGroup { get; set; }

    public required Label clanName { get; set; }

    public required IconView clanIcon { get; set; }

    public required IconView clanIconBg { get; set; }

    public void Show(FriendDetailDataDTO player)
    {
        avatar.SetPlayer(player.friendProfileId, player.avatarFrame);
        playerName.SetPlayerText(player.playerName);
        playerLevel.Text = player.playerLevel.ToString(CultureInfo.InvariantCulture);
        arenaTrophies.Text = DataManager.ConfigArena.GetTotalScore(player.arenaTier, player.arenaProgress).ToString(CultureInfo.InvariantCulture);
        clanEmpty.Active = string.IsNullOrEmpty(player.clanId);
        clanIconGroup.Active = !clanEmpty.Active;
        if (player.clanData is { } clan)
        {
            clanName.SetPlayerText(clan.clanName);
            (clanIcon.Icon, clanIconBg.Icon) = (ClanLocHelper.BadgeIcon(clan.badgeId), ClanLocHelper.BadgeBackgroundIcon(clan.badgeBgId));
        }
    }
}

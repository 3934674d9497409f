/*
 * Fills a player's card from one FriendDetailDataDTO. Show does all the work and stores nothing
 * besides what it writes to the widgets, so a later call with another player overwrites the card.
 * The portrait is left to AvatarFrameView, which derives the face from the profile id.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.DTO.Friend;

namespace ZOLT;

/// <summary>A player at a glance: portrait, level, name, clan and trophies. The script of "pages/Friends/Player".</summary>
public sealed class PlayerSummaryView : Script
{
    public AvatarFrameView avatar { get; set; } = null!;

    public Label playerName { get; set; } = null!;

    public Label playerLevel { get; set; } = null!;

    public Label arenaTrophies { get; set; } = null!;

    public SceneObject clanEmpty { get; set; } = null!;

    public SceneObject clanIconGroup { get; set; } = null!;

    public Label clanName { get; set; } = null!;

    public IconView clanIcon { get; set; } = null!;

    public IconView clanIconBg { get; set; } = null!;

    public void Show(FriendDetailDataDTO player)
    {
        // No frame is passed, so the default id 0 is used.
        avatar.SetPlayer(player.friendProfileId);
        playerName.SetPlayerText(player.playerName);
        playerLevel.Text = player.playerLevel.ToString();
        // The number is worked out from tier and progress together; progress alone is not the
        // total.
        arenaTrophies.Text = Amounts.Write(DataManager.ConfigArena.GetTotalScore(player.arenaTier, player.arenaProgress));
        // Exactly one of the two clan objects is active: a null or empty clanId shows clanEmpty,
        // and any other shows clanIconGroup.
        clanEmpty.Active = string.IsNullOrEmpty(player.clanId);
        clanIconGroup.Active = !clanEmpty.Active;
        // Visibility hangs on clanId, but the contents on clanData: when that is null, name and
        // badge are left untouched.
        if (player.clanData is { } clan)
        {
            clanName.SetPlayerText(clan.clanName);
            (clanIcon.Icon, clanIconBg.Icon) = (ClanLocHelper.BadgeIcon(clan.badgeId), ClanLocHelper.BadgeBackgroundIcon(clan.badgeBgId));
        }
    }
}

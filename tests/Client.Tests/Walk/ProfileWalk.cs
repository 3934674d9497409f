/*
 * Lists the pages about the player: settings, name, avatar, account binding and friends. Each row
 * is a plain pop-up that needs no steps beforehand, so the walk has no helpers. Where a page
 * reports back, it gets an empty callback.
 */
using Dorvane.BaseGame;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class ProfileWalk : PageWalk<ProfileWalk>
{
    /// <summary>
    /// The profile choice sets a level 2 player without a clan against a level 24 one with a clan,
    /// so both forms appear side by side.
    /// </summary>
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(APP_SETTING),
        PopUp(APP_SET_PROFILE_NAME, _ => new CouroutineTask()),
        PopUp(AVATAR_EDIT),
        PopUp(AVATAR_UNLOCK, _ => new SimpleObject<string?>("209002")),
        PopUp(SOCIAL_BIND_CONFIRM, game => new ErrorHandlingUIViewParam(null, LumentaLocalization.TryGet("SOCIAL_BIND_CONFIRM_TEXT", ("ACCOUNT", game.Name)))),
        PopUp(SOCIAL_BIND_SIGN_IN, _ => new SignInPanel.Param((_, _) => { }, () => { })),
        PopUp(SOCIAL_BIND_SELECT_PROFILE, game => new SocialBindSelectProfilePanelParam(
            game.Name,
            new() { friendProfileId = "here", playerName = "Kelp", playerLevel = 2 },
            new() { friendProfileId = "there", playerName = game.Name, playerLevel = 24, clanId = "clan-1", clanData = new() { clanName = game.ClanName } },
            _ => { },
            () => { })),
        PopUp(FRIEND_MAIN),
        PopUp(FRIEND_INVITATION, _ => new InvitationPanel.Param("reef://invite/0123456789abcdef", () => { }, _ => true)),
    ];
}

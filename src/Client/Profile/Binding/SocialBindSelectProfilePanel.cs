/*
 * Puts two profiles side by side when the account that has signed in already belongs to another
 * one. The parameter object carries both profiles along with the text and callbacks that the base
 * page works with; SetArg hands it to the base and then fills the two summaries. The answer
 * returns through the callback to SocialBindManager, which binds the account to this device's
 * profile or moves the device to the other.
 */
using Vantor;
using ZOLT.DTO.Friend;

namespace ZOLT;

/// <param name="callback">YES keeps the profile of this device, NO takes that of the account.</param>
public sealed class SocialBindSelectProfilePanelParam(
    string account, FriendDetailDataDTO? local, FriendDetailDataDTO? remote, Action<ErrorHandlingUIView.Choose> callback, Action declined)
    : ErrorHandlingUIViewParam(
        null, LumentaLocalization.TryGet("SOCIAL_BIND_SELECT_TEXT", ("ACCOUNT", TextMarkup.Plain(account))), callback, declined: declined)
{
    public string Account => account;

    /// <summary>
    /// Null when the server's answer holds no details for this profile's id; the same goes for the
    /// remote one.
    /// </summary>
    public FriendDetailDataDTO? localProfile => local;

    public FriendDetailDataDTO? remoteProfile => remote;
}

/// <summary>The device and the account have a profile each; the player keeps one.</summary>
public sealed class SocialBindSelectProfilePanel : ErrorHandlingUIView
{
    public Label socialIdDisplay { get; set; } = null!;

    public PlayerSummaryView localProfile { get; set; } = null!;

    public PlayerSummaryView remoteProfile { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        // The base gets the same object, as the ErrorHandlingUIViewParam that it also is.
        base.SetArg(argObj);
        SocialBindSelectProfilePanelParam choice = Need<SocialBindSelectProfilePanelParam>(argObj);
        socialIdDisplay.SetRawText(LumentaLocalization.TryGet("SOCIAL_BIND_REMOTE", ("ACCOUNT", TextMarkup.Plain(choice.Account))));
        Fill(localProfile, choice.localProfile);
        Fill(remoteProfile, choice.remoteProfile);
    }

    /// <summary>
    /// Without details the whole summary is switched off, since Show reads the profile's fields
    /// unchecked. Active is set in both cases, so a summary hidden earlier comes back.
    /// </summary>
    private static void Fill(PlayerSummaryView preview, FriendDetailDataDTO? profile)
    {
        preview.SceneObject.Active = profile is not null;
        if (profile is not null)
        {
            preview.Show(profile);
        }
    }
}

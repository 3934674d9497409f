/*
 * Shows the state of SocialBindManager on a button and a label, and keeps no copy of it: Refresh
 * reads it anew each time. A press signs out at once, or starts the bind flow, which calls Refresh
 * when it ends.
 */
using Vantor;

namespace ZOLT;

/// <summary>Says whether the player's village is safe with an account, and signs in and out.</summary>
public sealed class GamesServicesToggleView : Base
{
    public Button bToggle { get; set; } = null!;

    public Label state { get; set; } = null!;

    protected override void OnStart()
    {
        bToggle.AddButtonClickEvent(Toggle);
        AudioManager.Play("ZOLTUIPediaSwitchOs");
        Refresh();
    }

    private void Toggle()
    {
        AudioManager.Play("ZOLTUIPediaSwitchOs");
        if (SocialBindManager.Authenticated)
        {
            SocialBindManager.SignOut();
            Refresh();
        }
        else
        {
            // If a flow is already running, Refresh just joins those who wait for it. It also runs
            // after a failed sign-in, but not when the game restarts with another profile.
            SocialBindManager.StartBindFlow(Refresh, forceAuthenticate: true);
        }
    }

    private void Refresh()
    {
        // A bind flow can end after this view has gone, and its late call must then do nothing.
        if (this.Alive())
        {
            bToggle.Skin = SocialBindManager.Authenticated ? Skin.Pearl : Skin.Lagoon;
            bToggle.SetLocalization(SocialBindManager.Authenticated ? "SETTINGS_SIGN_OUT" : "SETTINGS_SIGN_IN");
            // SignOut keeps SocialBindToken, so leaving a bound account gives
            // SETTINGS_ACCOUNT_LEFT; SETTINGS_ACCOUNT_FREE needs a null or empty token.
            state.SetRawText(SocialBindManager.IsBound
                ? LumentaLocalization.TryGet("SETTINGS_ACCOUNT_BOUND", ("ACCOUNT", TextMarkup.Plain(SocialBindManager.LocalUserDisplayName)))
                : LumentaLocalization.TryGet(string.IsNullOrEmpty(SocialBindManager.SocialBindToken) ? "SETTINGS_ACCOUNT_FREE" : "SETTINGS_ACCOUNT_LEFT"));
        }
    }
}

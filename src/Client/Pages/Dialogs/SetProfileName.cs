/*
 * Takes a name from the text field, applies it locally at once and sends the change as a game
 * action. If the answer is an error, the earlier name comes back with a hint. The optional task
 * from the opener is completed as the page closes.
 */
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK;
using Vantor;

namespace ZOLT;

/// <summary>Lets the player write the name that others see. Who writes nothing gets one.</summary>
public sealed class SetProfileName : PopupUIPanel
{
    public const string ProfileNameChanged = "ProfileNameChanged";

    private CouroutineTask? task;

    public TextField iInputArea { get; set; } = null!;

    public PressWidget bConfirm { get; set; } = null!;

    /// <summary>Takes the task of whoever waits for the name.</summary>
    public override void SetArg(object? argObj) => task = argObj as CouroutineTask;

    protected override void OnStart()
    {
        base.OnStart();
        iInputArea.Begin();
        iInputArea.Submitted += _ => Confirm();
        bConfirm.AddButtonClickEvent(Confirm);
    }

    private void Confirm()
    {
        string written = iInputArea.Text.Trim();
        // Text of spaces only is empty after trimming, so it also gets a random name.
        string name = written.Length > 0 ? written : ArenaLocalMatchMaking.GetRandomNPCName();
        // Enter and the button both lead here; once the page has closed, a further confirm sends
        // nothing.
        if (!IsValid)
        {
            return;
        }

        (AppFacade bus, RemoteServiceDataContext player) = (facade, RemoteManager.DataContext);
        // Kept for the callback, which may run after the page has closed and so uses these locals.
        string? before = player.ProfileName;
        Rename(name);
        GameActionManager.RunActionEx(new ChangeProfileName { newName = name }, answer =>
        {
            // Restores the old name only if the refused one is still set, so a name set in the
            // meantime stays.
            if (answer.HasError && player.ProfileName == name)
            {
                Rename(before);
                bus.ShowHint("PROFILE_NAME_REFUSED");
            }
        });
        // Completes the task without regard to the answer, so "OK" means that a name was entered,
        // not that it was accepted.
        task?.invoke(true, new CouroutineTaskResult("OK"));
        CloseSelf(PageAnimationType.NULL);

        void Rename(string? to)
        {
            player.ProfileName = to;
            bus.SendMessageCommand(ProfileNameChanged);
        }
    }
}

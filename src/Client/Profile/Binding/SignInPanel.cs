using Vantor;

namespace ZOLT;

/// <summary>The page of <see cref="StandInGamesServices"/>: asks for a name and a password.</summary>
public sealed class SignInPanel : PopupUIPanel
{
    private const int ShortestPassword = 8;

    private Param? param;

    public TextField Account { get; set; } = null!;

    public TextField Password { get; set; } = null!;

    public Toggle ShowPassword { get; set; } = null!;

    public PressWidget Confirm { get; set; } = null!;

    public override void SetArg(object? argObj) => param = argObj as Param;

    protected override void OnStart()
    {
        base.OnStart();
        Account.Text = param?.Name ?? "";
        (Account.Text.Length > 0 ? Password : Account).Begin();
        Account.Submitted += _ => GoOn();
        Password.Submitted += _ => SignIn();
        ShowPassword.Changed += isOn => Password.IsSecret = !isOn;
        Confirm.AddButtonClickEvent(SignIn);
    }

    protected override void OnUpdate()
    {
        if (Engine.Input.IsPressed(GameKey.Tab, Account))
        {
            GoOn();
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        param?.Closed();
    }

    /// <summary>From the name to the password, in the next frame: the letters of this one belong to the name.</summary>
    private void GoOn() => StartRoutine(DelayFunc(0, Password.Begin));

    private void SignIn()
    {
        if (Account.Text.Trim().Length == 0 || Password.Text.Length < ShortestPassword)
        {
            facade.ShowHint("SIGN_IN_INCOMPLETE", ("NUM", ShortestPassword));
        }
        else if (IsValid)
        {
            param?.SignIn(Account.Text.Trim(), Password.Text);
            CloseSelf();
        }
    }

    /// <param name="SignIn">Takes name and password.</param>
    /// <param name="Closed">The page has gone, in whatever way.</param>
    /// <param name="Name">Who has signed in before.</param>
    public sealed record Param(Action<string, string> SignIn, Action Closed, string? Name = null);
}

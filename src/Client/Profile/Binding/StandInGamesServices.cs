using System.Security.Cryptography;
using System.Text;
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;

namespace ZOLT;

/// <summary>Accounts for machines without games services: a name and a password make the same user on every device.</summary>
/// <remarks>
/// The password is kept nowhere; the device remembers the credential that is derived from it until the player signs
/// out. It can also be slow and fail, as services do.
/// </remarks>
public sealed class StandInGamesServices(GameEngine engine) : IGamesServices
{
    private const int HashRounds = 600_000;

    private string? lastName;

    public GamesUser? LocalUser { get; private set; }

    /// <summary>Every sign-in is refused.</summary>
    public bool Fails { get; set; }

    /// <summary>Seconds until a sign-in begins.</summary>
    public float Delay { get; set; }

    private string KeptAt => Path.Combine(engine.Platform.Directories.Persistent, "account");

    public void Authenticate(bool mayAsk, Action<bool> ended) => StandInDelay.Run(engine, Delay, () =>
    {
        LocalUser = Fails ? null : Recall();
        if (LocalUser is not null || Fails || !mayAsk)
        {
            ended(LocalUser is not null);
        }
        else
        {
            FeaturePages.PopUp(PageEnum.SOCIAL_BIND_SIGN_IN, arg: new SignInPanel.Param(SignIn, () => ended(LocalUser is not null), lastName));
        }
    });

    public void SignOut()
    {
        (lastName, LocalUser) = (LocalUser?.Name, null);
        File.Delete(KeptAt);
    }

    private static GamesUser UserOf(string name, string credential) => new(AccountCredential.IdOf(credential), name, credential);

    private void SignIn(string name, string password)
    {
        byte[] salt = Encoding.UTF8.GetBytes($"reef account {name.ToUpperInvariant()}");
        LocalUser = UserOf(name, Convert.ToHexStringLower(Rfc2898DeriveBytes.Pbkdf2(password, salt, HashRounds, HashAlgorithmName.SHA256, 32)));
        try
        {
            Keep(LocalUser);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            engine.Log.Warning($"The device won't remember who has signed in: {fault.Message}");
        }
    }

    private void Keep(GamesUser user)
    {
        using FileStream file = File.Create(KeptAt);
        if (!OperatingSystem.IsWindows())
        {
            File.SetUnixFileMode(file.SafeFileHandle, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }

        file.Write(Encoding.UTF8.GetBytes($"{user.Name}\n{user.Credential}"));
    }

    private GamesUser? Recall() => File.Exists(KeptAt) && File.ReadAllLines(KeptAt) is [var name, var credential] ? UserOf(name, credential) : null;
}

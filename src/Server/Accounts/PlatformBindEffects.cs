/*
 * Links profiles to accounts of outside services and moves devices between profiles.
 * PlatformBindings holds the queries and writes on the binding and device tables that the effects
 * below use. The two query effects and the preview only read; the three effects built on
 * PlatformBindEffect share its Check, which demands a credential that matches the account. A
 * device that they move opens its other profile at the next login.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Accounts;

namespace ZOLT.Server;

/// <summary>Which profile belongs to which account of an outside service. Each has at most one of the other.</summary>
internal static class PlatformBindings
{
    /// <summary>
    /// The primary key gives an account one profile, and the unique constraint gives a profile one
    /// account per platform. Both lookups rely on this, because SingleOrDefault throws on a second
    /// row.
    /// </summary>
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS binding (
            platform INTEGER NOT NULL, token TEXT NOT NULL, profile_id TEXT NOT NULL,
            PRIMARY KEY (platform, token), UNIQUE (platform, profile_id));
        """;

    public static string? FindProfile(this ActionTurn turn, AccountServicePlatform platform, string? token) => turn.Services.Database.Query(
        "SELECT profile_id FROM binding WHERE platform = $1 AND token = $2", row => row.GetString(0), (int)platform, token).SingleOrDefault();

    public static string? FindToken(this ActionTurn turn, AccountServicePlatform platform) => turn.Services.Database.Query(
        "SELECT token FROM binding WHERE platform = $1 AND profile_id = $2",
        row => row.GetString(0),
        (int)platform,
        turn.Player.ProfileId).SingleOrDefault();

    /// <summary>
    /// Replaces the rows that conflict with either constraint, which can be two. With a bound to P1
    /// and b bound to P2 on one platform, binding a to P2 removes both rows and leaves only a with
    /// P2; P1 and b end up unbound.
    /// </summary>
    public static void Bind(this ActionTurn turn, AccountServicePlatform platform, string? token, string profileId) =>
        turn.Write("INSERT OR REPLACE INTO binding VALUES ($1, $2, $3)", (int)platform, token, profileId);

    /// <summary>Makes the player's own device open another profile at its next login.</summary>
    /// <exception cref="BaseActionException">The device is not the player's.</exception>
    public static void GiveDevice(this ActionTurn turn, string? deviceId, string profileId)
    {
        string device = Digests.Of(deviceId ?? "");
        // Also refuses a device that has no row, since null does not equal the player's id.
        if (turn.Services.Database.FindProfileOfDevice(device) != turn.Player.ProfileId)
        {
            throw new BaseActionException((int)SessionServiceExceptionCode.LoginRequireDeviceIdError, "The device is not the player's");
        }

        turn.Write("UPDATE device SET profile_id = $1 WHERE digest = $2", profileId, device);
    }
}

internal sealed class PlatformBindQueryTokenEffect : ActionEffect<PlatformBindQueryTokenAction>
{
    protected override object Run(ActionTurn turn, PlatformBindQueryTokenAction action) => new PlatformBindQueryTokenResponse
    {
        Platform = action.AccountServicePlatform,
        PlatformToken = turn.FindToken(action.AccountServicePlatform),
    };
}

internal sealed class PlatformBindQueryStatusEffect : ActionEffect<PlatformBindQueryStatusAction>
{
    protected override object Run(ActionTurn turn, PlatformBindQueryStatusAction action) => new PlatformBindStatusResponse
    {
        Platform = action.AccountServicePlatform,
        SocialToken = action.AccountServiceToken,
        BoundProfileId = turn.FindProfile(action.AccountServicePlatform, action.AccountServiceToken),
    };
}

/// <remarks>To know an account's id is not to own it.</remarks>
internal abstract class PlatformBindEffect<TAction> : ActionEffect<TAction>
    where TAction : BaseAction, IAccountClaim
{
    /// <summary>
    /// Sealed so that no binding effect can replace the check. Run goes by AccountServiceToken, so
    /// that id must be the one that the credential yields; an empty credential is refused before
    /// IdOf sees it.
    /// </summary>
    protected sealed override void Check(ActionTurn turn, TAction action)
    {
        if (string.IsNullOrEmpty(action.Credential) || AccountCredential.IdOf(action.Credential) != action.AccountServiceToken)
        {
            throw new BaseActionException((int)SessionServiceExceptionCode.LoginTokenInvalid, "The account is not the player's");
        }
    }
}

internal sealed class PlatformBindBlankEffect : PlatformBindEffect<PlatformBindBlankAction>
{
    protected override object Run(ActionTurn turn, PlatformBindBlankAction action)
    {
        string own = turn.Player.ProfileId;
        // The order of the arms matters: the player's own binding is sorted out first, so the
        // second arm sees only bindings of other profiles. If the account belongs to P1 and P2
        // asks, the result is EAlreadyBoundAnotherToken, unless UnBindPreviousProfile is set; then
        // it is ESuccess, and Bind takes the account from P1.
        PlatformBindResult result = turn.FindProfile(action.AccountServicePlatform, action.AccountServiceToken) switch
        {
            { } bound when bound == own => PlatformBindResult.EAlreadyBoundSameToken,
            not null when !action.UnBindPreviousProfile => PlatformBindResult.EAlreadyBoundAnotherToken,
            _ => PlatformBindResult.ESuccess,
        };
        if (result == PlatformBindResult.ESuccess)
        {
            turn.Bind(action.AccountServicePlatform, action.AccountServiceToken, own);
        }

        return new PlatformBindResponse { TargetPlatform = action.AccountServicePlatform, BindToken = action.AccountServiceToken, Result = result };
    }
}

internal sealed class PlatformBindExistEffect : PlatformBindEffect<PlatformBindExistAction>
{
    protected override object Run(ActionTurn turn, PlatformBindExistAction action)
    {
        string profile = turn.FindProfile(action.AccountServicePlatform, action.AccountServiceToken)
            ?? throw new BaseActionException((int)GameActionExceptionCode.ProfileIdInvalid, "The account has no profile");
        // Only the device moves; the account's binding stays as it is.
        turn.GiveDevice(action.DeviceId, profile);
        return new PlatformBindResponse { TargetPlatform = action.AccountServicePlatform, BindToken = action.AccountServiceToken };
    }
}

internal sealed class PlatformBindNewProfileEffect : PlatformBindEffect<PlatformBindNewProfileAction>
{
    protected override object Run(ActionTurn turn, PlatformBindNewProfileAction action)
    {
        if (turn.FindProfile(action.AccountServicePlatform, action.AccountServiceToken) is not null)
        {
            return new PlatformBindResponse { TargetPlatform = action.AccountServicePlatform, Result = PlatformBindResult.EAlreadyBoundAnotherToken };
        }

        string profile = turn.Services.Options.Chance.NewId().ToString();
        // Throws when the device is not the player's, and then the account is not bound to the new
        // id. Otherwise the device's next login finds no player under that id and sets one up,
        // with the account already bound to it.
        turn.GiveDevice(action.DeviceId, profile);
        turn.Bind(action.AccountServicePlatform, action.AccountServiceToken, profile);
        return new PlatformBindResponse { TargetPlatform = action.AccountServicePlatform, BindToken = action.AccountServiceToken };
    }
}

internal sealed class PlatformBindProfilePreviewEffect : ActionEffect<PlatformBindProfilePreviewAction>
{
    /// <summary>
    /// The player's own level comes from the running world, the other one's from the database.
    /// BindingProfile is null when the account has no profile.
    /// </summary>
    protected override object Run(ActionTurn turn, PlatformBindProfilePreviewAction action) => new PlatformBindProfilePreviewResponse
    {
        CurrentProfile = new() { ProfileName = turn.Account.Name, Level = turn.World.Player.GetPlayerStatus().Level },
        BindingProfile = turn.FindProfile(action.TargetPlatform, action.SocialToken) is { } profile ? Preview(turn, profile) : null,
    };

    private static PlatformBindProfilePreview Preview(ActionTurn turn, string profileId)
    {
        PublicProfile other = PublicProfile.Load(turn.Services.Database, profileId);
        return new() { ProfileName = other.Name, Level = other.Level };
    }
}

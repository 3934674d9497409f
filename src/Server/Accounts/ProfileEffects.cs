/*
 * Serves requests about the player's own account and session. BatchRun calls Check and then Run on
 * the effect that ActionEffects finds, and what Run returns becomes the answer's Result. The
 * effects change turn.Account or turn.Player.Session in place, or build their answer from the
 * turn.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.ReferralCode;
using Dorvane.BaseGame.Tag;

namespace ZOLT.Server;

/// <remarks>Other players see the name letter for letter, so something of it has to show.</remarks>
internal sealed class ChangeProfileNameEffect : ActionEffect<ChangeProfileName>
{
    private const int LongestName = 64;

    protected override void Check(ActionTurn turn, ChangeProfileName action)
    {
        // A name of 64 UTF-16 units passes, one of 65 is refused. Run stores the name without
        // looking at it again.
        if (!PlayerText.IsLine(action.newName) || action.newName.Length > LongestName)
        {
            throw new BaseActionException((int)GameActionExceptionCode.PlayerProfileNameIsEmpty, "This is no name");
        }
    }

    protected override object? Run(ActionTurn turn, ChangeProfileName action)
    {
        PlayerAccount account = turn.Account;
        // The old name has to be read before the next line replaces it: a first name leaves 0, a
        // later one the turn's time.
        account.NameTime = string.IsNullOrEmpty(account.Name) ? 0 : turn.Time;
        account.Name = action.newName;
        return null;
    }
}

internal sealed class GetReferralCodeEffect : ActionEffect<GetReferralCodeAction>
{
    private const int Length = 8;

    /// <summary>
    /// The code comes from the profile id alone, so nothing is stored here.
    /// </summary>
    protected override object Run(ActionTurn turn, GetReferralCodeAction action) =>
        new ReferralCodeDTO { ReferralCode = Digests.Of("referral " + turn.Player.ProfileId)[..Length].ToUpperInvariant() };
}

internal sealed class RefreshPlayerTagsEffect : ActionEffect<RefreshPlayerTagsAction>
{
    protected override object Run(ActionTurn turn, RefreshPlayerTagsAction action) => new TagDTO { updateTime = turn.Time };
}

internal sealed class LogoutEffect : ActionEffect<LogoutRequest>
{
    protected override object? Run(ActionTurn turn, LogoutRequest action)
    {
        // Without a digest BatchRun.Run answers SessionNotOpen, so the legs that follow are turned
        // away.
        turn.Player.Session.IdDigest = null;
        return null;
    }
}

internal sealed class UpdateConversionDataEffect : ActionEffect<UpdateGroupCDataAction>
{
    protected override object? Run(ActionTurn turn, UpdateGroupCDataAction action)
    {
        turn.Account.ConversionData = action.Data;
        return null;
    }
}

internal sealed class UpdateDeepLinkEffect : ActionEffect<UpdateGroupFDataAction>
{
    protected override object? Run(ActionTurn turn, UpdateGroupFDataAction action)
    {
        turn.Account.DeepLink = action.Data;
        return null;
    }
}

using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Client;
using ZOLT.DTO.Friend;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Ties the player's profile to an account of the platform, so that the account finds it again on any device.</summary>
/// <remarks>
/// An account that has another profile takes the device there, after a choice if the present profile would be lost. A free
/// account is bound to a free profile; on a bound one it gets a new one. Whoever has just signed in is asked before: a
/// mistyped password makes a free account too.
/// </remarks>
[ManagerKey(ManagerName.SocialBind)]
public sealed class SocialBindManager : Manager
{
    private const AccountServicePlatform Platform = AccountServicePlatform.GooglePlayGame;

    /// <summary>Those who wait for the running flow; null between two. What comes back for another flow is dropped.</summary>
    private List<Action?>? flow;

    /// <summary>The account that the server knows for the profile; null or empty for none.</summary>
    public string? SocialBindToken { get; private set; }

    /// <summary>The next flow has to sign in again.</summary>
    public bool Dirty { get; private set; } = true;

    public bool IsBinding => flow is not null;

    public bool Authenticated => Services.LocalUser is not null;

    public string? LocalSocialToken => Services.LocalUser?.Id;

    public string LocalUserDisplayName => Services.LocalUser?.Name ?? "";

    /// <summary>The profile is safe with the account that is signed in.</summary>
    public bool IsBound => Authenticated && LocalSocialToken == SocialBindToken;

    private IGamesServices Services => Engine.Part<AppConfig>().GamesServices;

    private AccountBindActionClient Client => RemoteManager.RemoteService.GetActionClient<AccountBindActionClient>()!;

    private DeviceIdHelper Device => AppConfig.Instance.Device!;

    /// <param name="finishCallback">Runs at the end, unless the game restarts with another profile.</param>
    /// <param name="forceAuthenticate">The player has asked for it, and may be asked who they are.</param>
    public void StartBindFlow(Action? finishCallback, bool forceAuthenticate)
    {
        if (flow is not null)
        {
            flow.Add(finishCallback);
            return;
        }

        List<Action?> started = flow = [finishCallback];
        StartRoutine(DelayFunc(0, () =>
        {
            if (started == flow)
            {
                Authenticate(forceAuthenticate);
            }
        }));
    }

    public void SignOut()
    {
        Services.SignOut();
        Dirty = true;
    }

    public override void Restart()
    {
        StopRoutines();
        (flow, SocialBindToken, Dirty) = (null, null, true);
    }

    private void Authenticate(bool force)
    {
        if ((!force && !Dirty) || AppConfig.Instance.Offline)
        {
            Finish();
            return;
        }

        Dirty = false;
        Services.Authenticate(force, InFlow<bool>(success =>
        {
            Engine.Log.Info($"SocialPlatform Authenticate result = {success}");
            if (success && Services.LocalUser is { } user)
            {
                Client.QueryBindToken(Platform, InFlow<string?>(bound => CheckBinding(user, bound, force)), InFlow<int>(_ => ShowBindError()));
            }
            else
            {
                Finish();
            }
        }));
    }

    private void CheckBinding(GamesUser user, string? boundAccount, bool mayAsk)
    {
        SocialBindToken = boundAccount;
        if (user.Id == boundAccount)
        {
            Finish();
        }
        else
        {
            Client.BindQueryStatus(Platform, user.Id, user.Name,
                Expect<PlatformBindStatusResponse>(status => UpdateBinding(user, status.BoundProfileId, mayAsk)));
        }
    }

    private void UpdateBinding(GamesUser user, string? profileOfAccount, bool mayAsk)
    {
        switch (string.IsNullOrEmpty(SocialBindToken), string.IsNullOrEmpty(profileOfAccount))
        {
            case (true, true) when mayAsk:
                AskWhetherMistyped(
                    "SOCIAL_BIND_FREE_TITLE", "SOCIAL_BIND_FREE_TEXT", ErrorHandlingUIView.Choose.NO, "SOCIAL_BIND_SAVE",
                    () => RunSocialBindBlank(user, unbindPrevious: false));
                break;
            case (true, true):
                RunSocialBindBlank(user, unbindPrevious: false);
                break;
            case (true, false):
                ShowSelectProfileUI(user, DataManager.ProfileId!, profileOfAccount!);
                break;
            case (false, true) when mayAsk:
                AskWhetherMistyped(
                    "SOCIAL_BIND_NONE_TITLE", "SOCIAL_BIND_NONE_TEXT", ErrorHandlingUIView.Choose.YES, "SOCIAL_BIND_NEW",
                    () => RunSocialBindNewProfile(user));
                break;
            case (false, true):
                Decline(); // the game ended while the question stood there
                break;
            default:
                RunSocialBindExist(user);
                break;
        }
    }

    private void RunSocialBindBlank(GamesUser user, bool unbindPrevious) =>
        Client.BindBlank(Platform, user.Id, user.Credential, Device.GetDeviceId(), unbindPrevious, WhenBound(() =>
        {
            SocialBindToken = user.Id;
            facade.ShowHint("SOCIAL_BIND_DONE");
            Finish();
        }));

    private void RunSocialBindNewProfile(GamesUser user) =>
        Client.BindNewProfile(Platform, user.Id, user.Credential, Device.GetDevicePlatform(), Device.GetDeviceId(),
            WhenBound(() => ShowBindConfirmHint("SOCIAL_BIND_CONFIRM_NEW_TEXT")));

    private void RunSocialBindExist(GamesUser user) =>
        Client.BindExist(Platform, user.Id, user.Credential, Device.GetDevicePlatform(), Device.GetDeviceId(),
            WhenBound(() => ShowBindConfirmHint("SOCIAL_BIND_CONFIRM_TEXT")));

    /// <param name="title">Key of the question's title.</param>
    /// <param name="text">Key of the question.</param>
    /// <param name="retry">The button that asks for name and password again.</param>
    /// <param name="other">Key of the words on the other button.</param>
    /// <param name="goOn">What the other button does.</param>
    private void AskWhetherMistyped(string title, string text, ErrorHandlingUIView.Choose retry, string other, Action goOn)
    {
        bool isYes = retry == ErrorHandlingUIView.Choose.YES;
        Show(PageEnum.BASIC_CONFIRM, new ErrorHandlingUIViewParam(
            LumentaLocalization.TryGet(title),
            LumentaLocalization.TryGet(text),
            InFlow<ErrorHandlingUIView.Choose>(choice =>
            {
                if (choice == retry)
                {
                    SignOut();
                    Authenticate(force: true);
                }
                else
                {
                    goOn();
                }
            }),
            LumentaLocalization.TryGet(isYes ? "SOCIAL_BIND_RETRY" : other),
            LumentaLocalization.TryGet(isYes ? other : "SOCIAL_BIND_RETRY"),
            Decline));
    }

    private void ShowSelectProfileUI(GamesUser user, string localId, string boundId) =>
        Ask<FriendDetailDTO>(new GetFriendDetails { friendIds = [localId, boundId] }, found => Show(
            PageEnum.SOCIAL_BIND_SELECT_PROFILE,
            new SocialBindSelectProfilePanelParam(
                user.Name,
                found.friendDetails.Find(one => one.friendProfileId == localId),
                found.friendDetails.Find(one => one.friendProfileId == boundId),
                InFlow<ErrorHandlingUIView.Choose>(choice =>
                {
                    if (choice == ErrorHandlingUIView.Choose.YES)
                    {
                        RunSocialBindBlank(user, unbindPrevious: true);
                    }
                    else
                    {
                        RunSocialBindExist(user);
                    }
                }),
                Decline)));

    /// <summary>A player who does not want to choose is signed out, so that the question does not come back by itself.</summary>
    private void Decline()
    {
        SignOut();
        Finish();
    }

    private void ShowBindConfirmHint(string text) => Show(PageEnum.SOCIAL_BIND_CONFIRM, new ErrorHandlingUIViewParam(
        null,
        LumentaLocalization.TryGet(text, ("ACCOUNT", TextMarkup.Plain(LocalUserDisplayName))),
        _ => facade.SendAsynMessageCommand(NotiConst.RESTART_GAME)));

    private void ShowBindError()
    {
        Show(PageEnum.BASIC_ERROR_HANDLING,
            new ErrorHandlingUIViewParam(LumentaLocalization.TryGet("GENERAL_ERROR"), LumentaLocalization.TryGet("SOCIAL_BIND_ERROR")));
        Finish();
    }

    private void Show(PageEnum page, ErrorHandlingUIViewParam param) => StartRoutine(ShowInScene(page, param));

    /// <summary>An answer may come while the scene changes: a page that opened then would go with the old scene, and leave the flow waiting.</summary>
    private IEnumerator<Wait?> ShowInScene(PageEnum page, ErrorHandlingUIViewParam param)
    {
        while (SceneSwitchManager.IsSwitching || PageManager is not { Inited: true })
        {
            yield return null;
        }

        PageManager.PopUpPage(PopUpLayer.SYSTEM, page, arg: param);
    }

    private void Finish()
    {
        List<Action?>? waiting = flow;
        flow = null;
        waiting?.ForEach(static callback => callback?.Invoke());
    }

    private void Ask<TAnswer>(BaseAction request, Action<TAnswer> next) => GameActionManager.RunActionEx(request, Expect(next));

    /// <summary>The server also says no inside a good answer, when another device was faster.</summary>
    private NetActionCallback WhenBound(Action next) => Expect<PlatformBindResponse>(response =>
        (response.Result is PlatformBindResult.ESuccess or PlatformBindResult.EAlreadyBoundSameToken ? next : ShowBindError)());

    private NetActionCallback Expect<TAnswer>(Action<TAnswer> next) => InFlow<NetActionCallbackContext>(answer =>
    {
        if (answer is { Success: true, ActionResult: TAnswer result })
        {
            next(result);
        }
        else
        {
            Engine.Log.Warning($"{answer.ActionRequest.GetType().Name} has failed: {answer.ErrorCode}");
            ShowBindError();
        }
    }).Invoke;

    private Action<T> InFlow<T>(Action<T> step)
    {
        List<Action?>? asking = flow;
        return value =>
        {
            if (asking == flow)
            {
                step(value);
            }
        };
    }
}

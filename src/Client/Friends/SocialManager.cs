/*
 * Keeps the ids of the player's friends, a cache of their details and the token for invitations,
 * and talks to the server about all three. Init loads them and listens for opened links; Restart
 * ends the timer and the listening. RequestFriendList replaces the ids and announces changes with
 * FriendsChanged, while FetchFriendDetailsBlockUI fills the cache on demand. A link from another
 * player goes through FollowLink, which asks the server for the friendship. Ask and Read turn
 * failed answers into warnings.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.SocialFriend;
using Dorvane.ClientSDK;
using ZOLT.Client;
using ZOLT.DTO.Friend;
using ZOLT.GameAction;
using ZOLT.GameAction.ClanNext;

namespace ZOLT;

/// <summary>The player's friends, and the invitations that bring new ones.</summary>
[ManagerKey(ManagerName.Social)]
public sealed class SocialManager : Manager
{
    /// <summary>Somebody has come to the list of friends, or gone.</summary>
    public const string FriendsChanged = "FriendsChanged";

    public const string InviterId = "inviter_id";
    public const string Token = "invite_token";
    public const string InviteTime = "invite_time";

    /// <summary>Seconds for which the list and the details count as fresh.</summary>
    private const int Freshness = 600;

    /// <summary>
    /// Details with the device time in seconds at which they were asked for. A friend who leaves
    /// the list is removed here, too.
    /// </summary>
    private readonly Dictionary<string, (FriendDetailDataDTO Detail, long Fetched)> friendDetailData = [];
    private readonly HashSet<string> sentClanInvitation = [];
    private List<string> friendData = [];
    private string? myProfileId;
    /// <summary>
    /// Null until the server has answered; SendSocialInvite then asks again.
    /// </summary>
    private string? inviteToken;

    public IReadOnlyList<string> FriendIds => friendData;

    private IReferralLinks Links => Engine.Part<AppConfig>().ReferralLinks;

    private long DeviceTime => Engine.Platform.Clock.GetUtcNow().ToUnixTimeSeconds();

    public override void Init()
    {
        // What was gathered survives a restart with the same profile, but must not pass to another
        // player.
        if (myProfileId != DataManager.ProfileId)
        {
            myProfileId = DataManager.ProfileId;
            inviteToken = null;
            friendData = [];
            friendDetailData.Clear();
            sentClanInvitation.Clear();
        }

        if (!Engine.Part<AppConfig>().Offline)
        {
            RequestInviteToken(null);
            StartTimer(nameof(RequestFriendList), 0, RequestFriendList, Freshness);
            Links.LinkOpened += AskForReferral;
            AskForReferral();
        }
    }

    public override void Restart()
    {
        StopTimer(nameof(RequestFriendList));
        // Init subscribes each time, so without this a link would be handled twice after the next
        // Init.
        Links.LinkOpened -= AskForReferral;
    }

    public void RequestFriendList() => Ask<FriendDTO>(new GetFriends(), "Request friend list error", list =>
    {
        List<string> ids = list.friends.ConvertAll(static friend => friend.friendProfileId!);
        // Done before the message below, so that its receivers no longer get details of friends
        // who are gone. ToList finishes the walk over the keys before any is removed.
        friendDetailData.Keys.Except(ids).ToList().ForEach(gone => friendDetailData.Remove(gone));
        // Compared as sets: the same friends in another order are no change and send no message.
        if (!ids.ToHashSet().SetEquals(friendData))
        {
            friendData = ids;
            facade.SendMessageCommand(FriendsChanged);
        }
    });

    /// <summary>Delivers what is known of all friends, after asking for what is missing or old.</summary>
    public void FetchFriendDetailsBlockUI(Action<List<FriendDetailDataDTO>> callback)
    {
        long now = DeviceTime;
        // One call asks for no more than MostIds friends; any others are delivered as far as they
        // are known.
        List<string> stale = [.. friendData.Where(id => !IsFresh(id)).Take(GetFriendDetails.MostIds)];
        if (stale.Count == 0)
        {
            Deliver();
            return;
        }

        GameActionManager.RunActionBlockUI<object>(new GetFriendDetails { friendIds = stale }, answer =>
        {
            // After a failed answer nothing is stored, but Deliver still runs, so the caller hears
            // back with the older details.
            Read<FriendDetailDTO>(answer, "Fetch friend details error")?.friendDetails.ForEach(
                detail => friendDetailData[detail.friendProfileId] = (detail, now));
            Deliver();
        });

        // The clock may have been set back: what was fetched in the future is old, too.
        bool IsFresh(string id) => friendDetailData.TryGetValue(id, out var known) && now - known.Fetched is >= 0 and <= Freshness;

        void Deliver() => callback([.. friendDetailData.Values.Select(static known => known.Detail)]);
    }

    public bool IsClanInvitationSent(string friendId) => sentClanInvitation.Contains(friendId);

    /// <param name="sent">Runs when the server has taken the invitation; a refusal is told in a hint.</param>
    public void SendClanInvitation(string friendId, Action sent)
    {
        // A repeated call ends here without running the callback.
        if (IsClanInvitationSent(friendId))
        {
            return;
        }

        GameActionManager.RunActionBlockUI<object>(new InviteFriendJoinClanAction { friendId = friendId }, answer =>
        {
            if (answer.HasError)
            {
                facade.ShowHint("FRIENDS_INVITE_REFUSED");
                return;
            }

            // A computer player joins at once.
            friendDetailData.Remove(friendId);
            // Has to come before the callback: FriendView's button reads IsClanInvitationSent in
            // it.
            sentClanInvitation.Add(friendId);
            sent();
        });
    }

    /// <summary>Lets the player invite somebody.</summary>
    public void SendSocialInvite()
    {
        if (inviteToken is not null)
        {
            CreateInviteView();
        }
        else
        {
            // The view opens only once the token is there. If the request fails, a warning is
            // logged and no view appears.
            RequestInviteToken(CreateInviteView);
        }
    }

    private void RequestInviteToken(Action? then) => Ask<FriendCertificationDTO>(new InviteFriendsFromSocial(), "Create invite token error :", invitation =>
    {
        inviteToken = invitation.certification;
        then?.Invoke();
    });

    private void CreateInviteView()
    {
        // The same value goes into the link and into the tracker; the receiver's tracker sends it
        // back, which lets the two events be matched.
        string time = TimeUtil.ServerTime.ToString();
        Dictionary<string, string> parameters = new() { [InviterId] = DataManager.ProfileId!, [Token] = inviteToken!, [InviteTime] = time };
        bool isShown = Links.ShowInviteView(
            parameters, channel => ClientTracker.Send(new FriendInviteStartTracker { social_network_type = channel, invite_time = time }));
        if (!isShown)
        {
            facade.ShowHint("FRIENDS_INVITE_UNAVAILABLE");
        }
    }

    private void AskForReferral() => Links.GetReferralData(FollowLink, Warn);

    private void FollowLink(ReferralData? link)
    {
        if (link is null || !LoginManager.Logined)
        {
            return;
        }

        string? inviter = link.Parameters.GetValueOrDefault(InviterId);
        // Opening one's own link ends here, before any request is made.
        if (inviter == DataManager.ProfileId)
        {
            Warn("Player can not add self as friend");
            facade.ShowHint("FRIENDS_OWN_LINK");
            return;
        }

        AddFriend request = new()
        {
            invitePlayerId = inviter,
            inviteCertification = link.Parameters.GetValueOrDefault(Token),
            socialPlatform = link.Parameters.GetValueOrDefault(ReferralData.Channel),
        };
        GameActionManager.RunActionEx(request, answer =>
        {
            bool isFriend = Read<AddFriendResponseDTO>(answer, "Add friend error :") is { success: true };
            facade.ShowHint(isFriend ? "FRIENDS_ADDED" : "FRIENDS_LINK_INVALID");
            // Puts the friend on the list without waiting for the next request. The check keeps a
            // link followed twice from adding the same id twice.
            if (isFriend && !friendData.Contains(inviter!))
            {
                friendData.Add(inviter!);
                facade.SendMessageCommand(FriendsChanged);
            }
        });
        // Reported whatever the server says to the request above, but only for a link that is new
        // to this device.
        if (link.IsFirstMatch)
        {
            ClientTracker.Send(new FriendInviteAcceptTracker
            {
                profile_uid_send = inviter,
                is_first_install = link.IsFirstInstall ? 1 : 0,
                is_reinstall = link.IsReinstall ? 1 : 0,
                invite_time = link.Parameters.GetValueOrDefault(InviteTime),
            });
        }
    }

    /// <summary>
    /// Runs the given action only with a usable result; on failure the caller is not told.
    /// </summary>
    private void Ask<TAnswer>(BaseAction request, string failure, Action<TAnswer> use)
        where TAnswer : class => GameActionManager.RunActionEx(request, answer =>
        {
            if (Read<TAnswer>(answer, failure) is { } result)
            {
                use(result);
            }
        });

    private TAnswer? Read<TAnswer>(NetActionCallbackContext answer, string failure)
        where TAnswer : class
    {
        if (answer.HasError)
        {
            Warn($"{failure} {answer.ErrorCode}");
        }

        // Null stands for both a failed answer and a result of another type; the latter leaves no
        // warning.
        return answer.Success ? answer.ActionResult as TAnswer : null;
    }

    private void Warn(string text) => Engine.Log.Warning($"[{nameof(SocialManager)}] {text}");
}

/*
 * Gives the board's rows their common shape: SetData keeps the message and has the subclass draw
 * it through Show. Buttons are wired once in OnCreated and read Message when pressed, so they act
 * on the message set last.
 */
using Vantor;
using ZOLT.Data.ClanNext.Message;
using ZOLT.DTO.ClanNext;

namespace ZOLT;

/// <summary>The row of a request on the clan's board.</summary>
public abstract class ClubMessageItemView : Base
{
    [NotAuthored]
    public ClubMessage Message { get; private set; } = null!;

    /// <summary>
    /// The list calls this again for a row that already shows, so Show has to set everything that
    /// can differ between two calls.
    /// </summary>
    public void SetData(ClubMessage message)
    {
        // Must come before Show, which reads the message from here.
        Message = message;
        Show();
    }

    protected abstract void Show();
}

/// <summary>Somebody wants to join; the master decides.</summary>
public sealed class ClubMessageJoinRequestItemView : ClubMessageItemView
{
    public PressWidget rejectBtn { get; set; } = null!;

    public PressWidget acceptBtn { get; set; } = null!;

    public ClanMemberInfo memberInfo { get; set; } = null!;

    protected override void Show() => memberInfo.SetData(ClanDataConverter.ConvertToMemberData((ClanRequest)Message.data!), donateCount: 0);

    protected override void OnCreated()
    {
        // The row doesn't remove itself; it goes once the answer has taken the message off the
        // board.
        rejectBtn.AddButtonClickEvent(() => ClanActionHelper.HandleJoinRequest(Message.id, acceptOrReject: false));
        acceptBtn.AddButtonClickEvent(() => ClanActionHelper.HandleJoinRequest(Message.id, acceptOrReject: true));
    }
}

public static class ClanDataConverter
{
    /// <summary>A candidate as a member without a role.</summary>
    public static ClanMemberDTO ConvertToMemberData(ClanRequest clanRequest) => new()
    {
        profileId = clanRequest.candidateProfileId,
        name = clanRequest.candidateName,
        arena = clanRequest.candidateArena,
        score = clanRequest.candidateScore,
        level = clanRequest.candidateLevel,
    };
}

using Vantor;
using ZOLT.Client;
using ZOLT.Data.ClanNext.Message;
using ZOLT.DTO.ClanNext;

namespace ZOLT;

/// <summary>The row of a request on the clan's board.</summary>
public abstract class ClubMessageItemView : Base
{
    /// <summary>Marks a request of the player's own.</summary>
    public SceneObject? me { get; set; }

    [NotAuthored]
    public ClubMessage Message { get; private set; } = null!;

    protected bool IsMine => Message.data!.Owner == DataManager.ProfileId;

    public void SetData(ClubMessage message)
    {
        Message = message;
        me?.Active = IsMine;
        Show();
    }

    protected abstract void Show();

    protected void Hint(string key) => facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet(key));

    /// <summary>Lets what the player has earned by helping pop up over a button.</summary>
    protected void ShowReward(IEnumerable<Item?> reward, Widget button) => facade.SendMessageCommand(
        NotiConst.COLLECT_CURRENCY,
        new CurrencyGainData([.. ItemPackService.UnpackItems(reward)], button.Placement.ScreenMiddle, flyingToHud: false, orderinlayer: 1));
}

/// <summary>Somebody wants to join; the master decides.</summary>
public sealed class ClubMessageJoinRequestItemView : ClubMessageItemView
{
    public PressWidget rejectBtn { get; set; } = null!;

    public PressWidget acceptBtn { get; set; } = null!;

    public ClanMemberInfo memberInfo { get; set; } = null!;

    protected override void Show()
    {
        var wish = (ClanRequest)Message.data!;
        memberInfo.SetData(
            new ClanMemberDTO
            {
                profileId = wish.candidateProfileId, name = wish.candidateName, arena = wish.candidateArena, score = wish.candidateScore,
                level = wish.candidateLevel
            },
            donateCount: 0);
    }

    protected override void OnCreated()
    {
        rejectBtn.AddButtonClickEvent(() => ClanActionHelper.HandleJoinRequest(Message.id, acceptOrReject: false));
        acceptBtn.AddButtonClickEvent(() => ClanActionHelper.HandleJoinRequest(Message.id, acceptOrReject: true));
    }
}

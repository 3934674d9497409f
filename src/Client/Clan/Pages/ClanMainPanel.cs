using Vantor;
using static ZOLT.ClanManager;
using static ZOLT.GameplayBusGameplayState_UI;

namespace ZOLT;

/// <summary>The door to clans. It shows the search, the wait for an answer or the player's own clan, and changes when the player's standing does.</summary>
public sealed class ClanMainPanel : UIPanel
{
    private ClanStatus status = ClanStatus.UNKNOWN;
    private SceneObject? page;

    public Template BeforeJoin { get; set; } = null!;

    public Template JoinRequested { get; set; } = null!;

    public Template Entered { get; set; } = null!;

    /// <summary>Where the view goes.</summary>
    public SceneObject Holder { get; set; } = null!;

    /// <summary>Hidden while the player waits for an answer: that view has its own way out.</summary>
    public SceneObject back { get; set; } = null!;

    /// <summary>Opens the page with what is known of the player's standing; it follows what the server says meanwhile.</summary>
    public static void Open()
    {
        ClanActionHelper.PullPlayerClanInfo(blockUI: false);
        FeaturePages.Transfer(PageEnum.CLAN_MAIN);
    }

    public override void OnMessage(IMessage message) => CheckState();

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.CLAN_STATE_REFRESH);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        CheckState();
    }

    private void CheckState()
    {
        if (!IsValid || ClanManager.Status == status)
        {
            return;
        }

        status = ClanManager.Status;
        (Template? view, eUIPageSubState subState) = status switch
        {
            ClanStatus.JOINED => (Entered, eUIPageSubState.CLAN_JOINED),
            ClanStatus.JOIN_REQUESTING => (JoinRequested, eUIPageSubState.CLAN_JOIN_REQUESTING),
            _ => (BeforeJoin, eUIPageSubState.CLAN_BEFORE_JOIN),
        };
        back.Active = status != ClanStatus.JOIN_REQUESTING;
        page?.Destroy();
        page = view!.Copy(Holder);
        TellSubState(subState);
    }
}

using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>After a battle the player turns one of several cards and keeps what it shows. A video pays for another one.</summary>
public sealed class ArenaGachaPanel : PopupUIPanel
{
    private const float TitleTime = 0.6f;

    private ArenaGachaController controller = null!;

    public UIList rewardList { get; set; } = null!;

    public AdsButton bAds { get; set; } = null!;

    public PressWidget bOk { get; set; } = null!;

    /// <summary>Says that a card may be turned.</summary>
    public Label Invitation { get; set; } = null!;

    /// <summary>Seconds between two cards that appear.</summary>
    public float fFadeInInterval { get; set; } = 0.3f;

    private IEnumerable<ArenaGachaRewardView> Cards =>
        Enumerable.Range(0, rewardList.Count).Select(i => rewardList[i].GetScript<ArenaGachaRewardView>()!);

    /// <summary>Shows what can be done now, on every card and below them.</summary>
    public void RefreshStateView()
    {
        bool isDone = controller.State == ArenaGachaController.eState.Claimed;
        Invitation.SceneObject.Active = !isDone;
        bOk.SceneObject.Active = isDone;
        bAds.SceneObject.Active = isDone && AdsButton.IsUnlocked && DataManager.ArenaGacha!.CanWatchAds();
        RefreshStateView(exceptIndex: -1);
    }

    /// <summary>Only the cards follow, but for one that is still turning.</summary>
    public void RefreshStateView(int exceptIndex)
    {
        foreach (ArenaGachaRewardView card in Cards.Where((_, index) => index != exceptIndex))
        {
            card.RefreshGlobalState();
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        controller = new ArenaGachaController(GameActionManager);
        bAds.Initialize(() =>
        {
            controller.WatchAds();
            Invitation.SetLocalization("ARENA_GACHA_CHOOSE_MORE");
            RefreshStateView();
        });
        bOk.AddButtonClickEvent(() =>
        {
            PageManager pages = PageManager!;
            CloseSelf();
            pages.transferToNewPage(PageEnum.ARENA_MAIN_PANEL, PageAnimationType.SHOW_WITHOUT_ANIM);
        });
        bOk.SceneObject.Active = bAds.SceneObject.Active = Invitation.SceneObject.Active = false;
        StartRoutine(PlayRewardsFadeIn());
    }

    protected override void OnDestroyed()
    {
        facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.ARENA_GACHA_ANIMATION, isOn: false);
        base.OnDestroyed();
    }

    private IEnumerator<Wait?> PlayRewardsFadeIn()
    {
        yield return Wait.Seconds(TitleTime);
        List<ArenaGachaReward> rewards = DataManager.ArenaGacha!.GetRewards() ?? [];
        for (int i = 0; i < rewards.Count; i++)
        {
            rewardList.Add(new ArenaGachaRewardViewData(i, rewards[i], controller, this)).AddScript<PopUpMotion>();
            yield return Wait.Seconds(fFadeInInterval);
        }

        controller.LockTouch = false;
        RefreshStateView();
    }
}

/*
 * Presents the rewards of a paid party one at a time and then leads on to the result page. SetArg
 * turns the raised guest, if there is one, and each item into a queue entry; OnStart shows the
 * first, and each press of the button shows the next. The parameter record works out both from the
 * party's rewards, and the same record is passed on to the result page when this panel closes.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT.UI.Party;

/// <param name="PartyData">A party that is paid already.</param>
public sealed record PartyResultPanelParam(PartyData PartyData)
{
    /// <summary>The guest that was raised, as it is now and as it was; null when nobody was.</summary>
    public (FishData Now, FishData Before)? Raised => DataManager.Fishes!.Get(PartyData.rewards.levelUpFishes.FirstOrDefault()) is { } now
        ? (now, new FishData("", now.Name, now.Breed, PartyData.rewards.levelUpFishOriginalLevel[0], null, isNew: false, now.Skin))
        : null;

    public List<Item> Goods => PartyData.rewards.GetClaimedBubbleRewards().ConvertAll(DataManager.ItemGenerator.SpawnItem);
}

/// <summary>Shows what a party has brought, one thing for each tap.</summary>
public sealed class PartyDetailRewardsPanel : PopupUIPanel
{
    /// <summary>
    /// Holds makers, not views, so a reward's view is created, and its animation and sound begin,
    /// only when its turn comes.
    /// </summary>
    private readonly Queue<Func<Script>> rewards = [];
    private PartyResultPanelParam param = null!;
    private Script? rewardView;

    public PressWidget _bNext { get; set; } = null!;

    public Badge _tRemainRewardCount { get; set; } = null!;

    public SceneObject _rewardSpawnAnchor { get; set; } = null!;

    public Template _sharkRewardPrefab { get; set; } = null!;

    public Template _genericRewardPrefab { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        param = Need<PartyResultPanelParam>(argObj);
        // The pattern does not match null, so a party that raised nobody starts with its goods.
        if (param.Raised is var (now, before))
        {
            rewards.Enqueue(() => Make<PartyDetailRewardSharkLevelUpView>(_sharkRewardPrefab, view => view.Init(before, now)));
        }

        param.Goods.ForEach(item => rewards.Enqueue(() => Make<PartyDetaiRewardGenericView>(_genericRewardPrefab, view => view.Init(item))));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            PageManager?.PopUpPage(PageEnum.PARTY_RESULT, PageAnimationType.SHOW_WITHOUT_ANIM, param, single: true);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        _bNext.AddButtonClickEvent(ShowNextReward);
        // Relies on SetArg having filled the queue. With an empty queue the panel leaves at once.
        ShowNextReward();
    }

    private T Make<T>(Template template, Action<T> init)
        where T : Script
    {
        T view = template.Copy(_rewardSpawnAnchor).GetScript<T>()!;
        init(view);
        return view;
    }

    private void ShowNextReward()
    {
        if (!rewards.TryDequeue(out Func<Script>? show))
        {
            Leave();
            return;
        }

        rewardView?.SceneObject.Destroy();
        rewardView = show();
        // Counted after the dequeue, so it tells what is still to come: three rewards give 2, then
        // 1, then a hidden badge.
        _tRemainRewardCount.Text = Amounts.Write(rewards.Count);
        _tRemainRewardCount.SceneObject.Active = rewards.Count > 0;
    }
}

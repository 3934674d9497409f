using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <param name="e">The event, which has gone on to the next boss already.</param>
public sealed record BossFightProgressionRewardsParam(MapEventInstanceBossFightEvent e, List<Item> rewardItems);

/// <summary>A boss sinks, and the chest that it has guarded opens.</summary>
public sealed class BossFightProgressionRewardPanel : PopupUIPanel
{
    private const float DefeatAfter = 0.5f;

    public RewardStage Rewards { get; set; } = null!;

    public PageShark BossView { get; set; } = null!;

    public ChestView Chest { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        var param = Need<BossFightProgressionRewardsParam>(argObj);
        BossView.Show(DataManager.Breeds.Get<BossBreed>(param.e.GetBossConfig(Math.Max(0, param.e.Data.sessionId - 1)).breed).VisualId);
        Rewards.Play(Gifts.Of(param.rewardItems));
        StartRoutine(Show());
    }

    private IEnumerator<Wait?> Show()
    {
        yield return Wait.Until(() => Rewards.Stage.Active);
        yield return Wait.Seconds(DefeatAfter);
        Chest.Open();
        BossView.Perform("Lose");
    }
}

/// <summary>The species that are strong against the bosses, each with what makes it so.</summary>
public sealed class BossFightEventInfo : PopupUIPanel
{
    public UIList _recommendList { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        _recommendList.Clear();
        foreach (BossFightBreedBonusConfigElement row in DataManager.ConfigBossTournament.GetRecommendBreeds())
        {
            SceneObject card = _recommendList.Add(row).Children[0];
            card.GetScript<UIListItem>()!.Init(new SharkCardData(row.breed_id) { AutoClickTrigger = false });
            card.GetScript<BossFightEventRecommendSharkView>()!.SetIsRecommend(row.breed_id);
        }
    }
}

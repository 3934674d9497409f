using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <param name="boss">Species of the beaten boss.</param>
public sealed record BossFightProgressionRewardsParam(string boss, List<Item> rewardItems);

/// <summary>A boss has fallen and leaves its treasure.</summary>
public sealed class BossFightProgressionRewardPanel : PopupUIPanel
{
    private const string Defeat = "Lose";
    private const float DefeatAfter = 0.5f;

    public RewardStage Rewards { get; set; } = null!;

    public PageShark BossView { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        var param = (BossFightProgressionRewardsParam)argObj!;
        BossView.Show(DataManager.Breeds.Get<BossBreed>(param.boss).VisualId);
        Rewards.Play(Gifts.Of(param.rewardItems));
        StartTimer(Defeat, DefeatAfter, () => BossView.SceneObject.GetScriptsInTree<Animator>().FirstOrDefault()?.SetTrigger(Defeat));
    }
}

/// <summary>The species that are strong against the bosses, and what makes them so.</summary>
public sealed class BossFightEventInfo : PopupUIPanel
{
    public UIList _recommendList { get; set; } = null!;

    public ITextWidget _tBonusText { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        List<BossFightBreedBonusConfigElement> strong = DataManager.ConfigBossTournament.GetRecommendBreeds();
        _recommendList.Fill(strong.Select((row, place) => new SharkCardData(row.breed_id) { AutoClickTrigger = false, Callback = _ => Explain(place) }));
        if (strong.Count > 0)
        {
            Explain(0);
        }

        void Explain(int place)
        {
            _tBonusText.SetRawText(SkillDescHelper.GetSkillDescription(strong[place].bonus));
            for (int i = 0; i < strong.Count; i++)
            {
                _recommendList[i].GetScript<SharkCardFace>()!.Chosen = i == place;
            }
        }
    }
}

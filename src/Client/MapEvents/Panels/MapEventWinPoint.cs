using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One battle of an event's row.</summary>
/// <param name="index">Counted from 1.</param>
/// <param name="activeIndex">The battle on which the player works.</param>
/// <param name="currentPointCount">Battles that the row shows as won.</param>
public sealed record MapEventBattlePointParam(MapEventInstanceBattleEvent e, int index, int activeIndex, int currentPointCount)
{
    public int totolPointCount => e.MaxPoint;

    public bool hasPoint => index <= currentPointCount;

    public bool hasReward => reward is not null;

    public bool rewardGot => e.RewardInPointClaimed(index);

    /// <summary>What winning it pays; null for nothing.</summary>
    public ItemDesc? reward => e.GetRewardsInPoint(index)?.FirstOrDefault();
}

/// <summary>A battle in the row of an event: won or not, and what it pays.</summary>
public class MapEventWinPoint : UIListItemView<MapEventBattlePointParam>
{
    /// <summary>What the row may take before it has to scroll. Few battles share all of it.</summary>
    private const float RowWidth = 924;

    /// <summary>The way past the battle, full of water once that is won.</summary>
    public WaterBar? hasPointView { get; set; }

    public Label tPointId { get; set; } = null!;

    /// <summary>The reward, if the battle has one.</summary>
    public SceneObject collectingView { get; set; } = null!;

    public IconView rewardIcon { get; set; } = null!;

    public Label amount { get; set; } = null!;

    /// <summary>Calls for the reward.</summary>
    public SceneObject toClaimView { get; set; } = null!;

    public SceneObject claimedView { get; set; } = null!;

    /// <summary>Where a reward flies from.</summary>
    public Placement flyAnchor { get; set; } = null!;

    /// <summary>Bears the number, in the colour of a battle that is won, next or still far.</summary>
    public Panel? Buoy { get; set; }

    public float LeastWidth { get; set; } = 168;

    /// <summary>Seconds in which the water rises.</summary>
    public float fillDuration { get; set; } = 0.5f;

    public sealed override void SetData(MapEventBattlePointParam item)
    {
        SceneObject.GetScript<Placement>()!.Width = MathF.Max(LeastWidth, RowWidth / item.totolPointCount);
        RefreshCustomView(item);
        RefreshRewardView(item);
    }

    /// <summary>Lets the water of a battle that was just won rise.</summary>
    public IEnumerator<Wait?> PlayFillAnim(Action done)
    {
        yield return Wait.Over(fillDuration, Easing.Linear, share => hasPointView?.Show(share));
        done();
    }

    protected virtual void RefreshCustomView(MapEventBattlePointParam item)
    {
        hasPointView?.Show(item.hasPoint ? 1 : 0);
        tPointId.SetRawText(item.hasPoint ? "[sign-tick]" : $"{item.index}");
        Buoy?.Skin = (item.hasPoint ? Skin.Kelp : item.index == item.activeIndex ? Skin.Coral : Skin.Dune) with { Radius = 42, LipHeight = 6 };
    }

    /// <summary>Only what can be counted has words. A choice of species has the stars of its first one.</summary>
    private static (string Icon, string Words) LookOf(Item reward) => reward switch
    {
        SelectablePackItem pack => ("egg", LumentaLocalization.TryGet("EVENT_PRIZE_STARS", ("NUM", StarsOf(pack)))),
        PackItem => ("item-MapEventChest", ""),
        BreedItem recipe => (SharkPictures.Of(DataManager.Breeds.Get<Breed>(recipe.BreedId)), ""),
        _ => (Gifts.Of(reward).Icon, Gifts.Of(reward).Text),
    };

    private static int StarsOf(PackItem pack) =>
        pack.GetSubItems().OfType<BreedItem>().Select(static one => DataManager.Breeds.Get<Breed>(one.BreedId).Star).FirstOrDefault();

    private void RefreshRewardView(MapEventBattlePointParam item)
    {
        collectingView.Active = item.hasReward;
        toClaimView.Active = item is { hasReward: true, hasPoint: true, rewardGot: false };
        claimedView.Active = item is { hasReward: true, rewardGot: true };
        if (item.reward is not null)
        {
            (rewardIcon.Icon, string words) = LookOf(DataManager.ItemGenerator.SpawnItem(item.reward));
            amount.SceneObject.Active = words.Length > 0;
            amount.SetRawText(words);
        }
    }
}

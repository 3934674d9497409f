using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One battle of an event's row.</summary>
/// <param name="index">Counted from 1.</param>
/// <param name="reward">What winning it pays; null for nothing.</param>
public sealed record MapEventBattlePointParam(int index, int totolPointCount, bool isActive, bool hasPoint, bool rewardGot, ItemDesc? reward);

/// <summary>A battle in the row of an event: won or not, and what it pays.</summary>
public sealed class MapEventWinPoint : UIListItemView<MapEventBattlePointParam>
{
    /// <summary>What the row may take before it has to scroll. Few battles share all of it.</summary>
    private const float RowWidth = 924;

    private const float LeastWidth = 168;

    /// <summary>Full of water when the battle is won.</summary>
    public WaterBar hasPointView { get; set; } = null!;

    public Label tPointId { get; set; } = null!;

    public SceneObject rewardView { get; set; } = null!;

    public IconView rewardIcon { get; set; } = null!;

    public Label amount { get; set; } = null!;

    /// <summary>Calls for the reward.</summary>
    public SceneObject toClaimView { get; set; } = null!;

    public SceneObject claimedView { get; set; } = null!;

    /// <summary>The frame of the battle that comes next.</summary>
    public SceneObject activeView { get; set; } = null!;

    /// <summary>Seconds in which the water rises.</summary>
    public float fillDuration { get; set; } = 0.5f;

    public override void SetData(MapEventBattlePointParam item)
    {
        SceneObject.GetScript<Placement>()!.Width = MathF.Max(LeastWidth, RowWidth / item.totolPointCount);
        hasPointView.Show(item.hasPoint ? 1 : 0);
        tPointId.Text = $"{item.index}";
        activeView.Active = item.isActive;
        rewardView.Active = item.reward is not null;
        toClaimView.Active = item.hasPoint && !item.rewardGot && item.reward is not null;
        claimedView.Active = item.rewardGot && item.reward is not null;
        if (item.reward is not null)
        {
            Item reward = DataManager.ItemGenerator.SpawnItem(item.reward);
            rewardIcon.Icon = Gifts.Of(reward).Icon;
            amount.SetRawText(reward is PackItem or BreedItem ? "" : ItemService.AmountString(reward));
        }
    }

    /// <summary>Lets the water of a battle that was just won rise.</summary>
    public IEnumerator<Wait?> PlayFillAnim(Action done)
    {
        yield return Wait.Over(fillDuration, Easing.Linear, hasPointView.Show);
        done();
    }
}

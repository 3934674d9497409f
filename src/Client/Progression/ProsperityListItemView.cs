/*
 * Fills one cell of the ladder with a step's rewards and keeps its look in line with the step's
 * state. Init builds the cards, scales them to the room and subscribes to the step; subclasses
 * supply the rewards and the number. When the list sets a new state, OnStateChanged plays the
 * effects first and a timer then calls Refresh, which repaints from the state held at that moment.
 */
using System.Numerics;
using Vantor;
using static ZOLT.ProsperityListItemData;

namespace ZOLT;

/// <summary>A step on the ladder, with what it brings. It shines when it is reached, and its rewards leap when they are taken.</summary>
public abstract class ProsperityListItemView : Cell
{
    /// <summary>
    /// Seconds from a change of state to the repaint, during which the ground keeps its old skin
    /// under the effects.
    /// </summary>
    private const float ClaimTime = 0.5f;
    private const float UnlockTime = 0.3f;
    private const float RewardWidth = 282;
    private const float Middle = -3;
    private const float MiddleAboveCaption = -39;

    /// <summary>Amounts keep this size on the screen, however small their cards are.</summary>
    private const float AmountSize = 30;

    /// <summary>Cards smaller than this have room for a number alone.</summary>
    private const float NarrowScale = 0.6f;

    private static readonly Skin Due = Skin.Owned with { Top = Rgba.Hex(0xFFF3B8), Bottom = Rgba.Hex(0xFFD977) };

    private ProsperityListItemData? data;

    public ProsperityListItemNumberMarkView markView { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    public SceneObject Rewards { get; set; } = null!;

    public Template RewardPrefab { get; set; } = null!;

    /// <summary>How large rewards are while the card has room for all.</summary>
    public float RewardScale { get; set; } = 1;

    /// <summary>The width that the rewards share.</summary>
    public float Room { get; set; }

    public SceneObject Shine { get; set; } = null!;

    /// <summary>Names the species and buildings, for which the cards are too small.</summary>
    public Label? Caption { get; set; } = null!;

    private IEnumerable<RewardController> Cards => Rewards.GetScriptsInTree<RewardController>();

    /// <summary>
    /// Delegates are equal when target and method match, so the old step is released only if this
    /// cell is still its listener. Clearing it unchecked would silence a cell that has taken the
    /// step over.
    /// </summary>
    public void Init(ProsperityListItemData step)
    {
        // The step may have moved on to another cell already.
        if (data?.OnStateChanged == OnStateChanged)
        {
            data.OnStateChanged = null;
        }

        data = step;
        step.OnStateChanged = OnStateChanged;
        Shine.Active = false;
        BasicFunc.ClearChildren(Rewards);

        IRewardDisplayable[] rewards = [.. RewardsOf(step)];
        // With Room at 846 and RewardScale at 1, three cards of 282 keep full size and six shrink
        // to 0.5. Counting at least one reward avoids a division by zero.
        float scale = MathF.Min(RewardScale, Room / (Math.Max(1, rewards.Length) * RewardWidth));
        Array.ForEach(rewards, reward => AddCard(reward, scale));
        Caption?.SetRawText(rewards.Length == 0
            ? LumentaLocalization.TryGet("PROSPERITY_FAME")
            : string.Join(" · ", rewards.Where(HasName).Select(NameOf).Distinct()));
        Rewards.Transform.LocalScale = new Vector3(scale);
        // The width is divided by the scale because the scale shrinks it again: 846 at 0.5 becomes
        // 1692 and still covers 846. Without a caption the row moves to the middle.
        Placement place = Rewards.GetScript<Placement>()!;
        (place.Width, place.CentreY) = (Room / scale, string.IsNullOrEmpty(Caption?.Text) ? Middle : MiddleAboveCaption);
        markView.Text = NumberOf(step.prosperity);
        Refresh();
    }

    /// <summary>
    /// Needs a step from Init. Any state but Lock counts as reached.
    /// </summary>
    public override void Refresh()
    {
        markView.IsReached = data!.state != State.Lock;
        Ground.Skin = data.state switch
        {
            State.Lock => Skin.Card,
            State.Claimable => Due,
            _ => Skin.Owned,
        };
        foreach (RewardController card in Cards)
        {
            card.Refresh();
        }
    }

    protected abstract IEnumerable<IRewardDisplayable> RewardsOf(ProsperityListItemData step);

    protected abstract string NumberOf(Prosperity step);

    /// <summary>
    /// Sea animals are items, yet they are named in the caption like species and buildings; other
    /// items show only on their cards.
    /// </summary>
    private static bool HasName(IRewardDisplayable reward) => reward is not IItemRewardDisplayable item || item.GetItem() is SeaAnimalItem;

    private static string NameOf(IRewardDisplayable reward) => Gifts.Of(reward).Text;

    private void AddCard(IRewardDisplayable reward, float scale)
    {
        RewardController card = RewardPrefab.Copy(Rewards).GetScript<RewardController>()!;
        card.Init(reward);
        if (HasName(reward))
        {
            // The caption already carries the name, so the card shows the gift's mark in its place
            // and drops its flags.
            Gift gift = Gifts.Of(reward);
            card.view.Card.SetData(gift with { Text = gift.Mark, IsNew = false, IsOneMore = false, IsToBreed = false });
        }
        else if (scale < NarrowScale)
        {
            card.view.Card.SetData(Gifts.Of(((IItemRewardDisplayable)reward).GetItem()));
        }

        // Undoes the row's scale: at 0.5 the size is set to 60 and appears as 30.
        Label amount = card.view.Card.Text;
        (amount.Size, amount.Wraps) = (AmountSize / scale, false);
    }

    private void OnStateChanged(State old, State now)
    {
        // The state's setter reports each assignment, even of an unchanged value, and a list
        // refresh assigns to all steps. Only these two moves forward may play effects.
        if ((old, now) is not ((State.Claimable, State.Claimed) or (State.Lock, State.Claimable)))
        {
            return;
        }

        // Switching off first makes the shine start again if it is still active from an earlier
        // change.
        Shine.Active = false;
        Shine.Active = true;
        foreach (RewardController card in now == State.Claimed ? Cards : [])
        {
            card.Claim();
        }

        StartTimer(nameof(Refresh), now == State.Claimed ? ClaimTime : UnlockTime, Refresh);
    }
}

/// <summary>A player level.</summary>
public sealed class ProsperityListBigItemView : ProsperityListItemView
{
    protected override IEnumerable<IRewardDisplayable> RewardsOf(ProsperityListItemData step) =>
        RewardListGenerator.RewardsOf((ProsperityListItemDataUnlock)step);

    protected override string NumberOf(Prosperity step) => Amounts.Write(((LevelProsperity)step).GetLevel());
}

/// <summary>A step between two levels.</summary>
public sealed class ProsperityListSmallItemView : ProsperityListItemView
{
    protected override IEnumerable<IRewardDisplayable> RewardsOf(ProsperityListItemData step) =>
        ((ProsperityListItemDataSmall)step).rewards.Select(item => new ProsperityItemRewardDisplayable(step, item));

    /// <summary>
    /// Integer division cuts the rest off: 9,999 stays whole, 12,345 becomes 12k, 9,999,999 becomes
    /// 9999k and 12,500,000 becomes 12m.
    /// </summary>
    protected override string NumberOf(Prosperity step) => step.GetValue() switch
    {
        > 9_999_999 and var value => $"{value / 1_000_000}m",
        > 9_999 and var value => $"{value / 1_000}k",
        var value => $"{value}",
    };
}

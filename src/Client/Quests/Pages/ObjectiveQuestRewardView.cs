/*
 * Lays out the rewards of an objective as cards, with a portrait frame apart from them. Init
 * clears the old cards, shows the first frame among the rewards if there is one, makes room for it
 * and copies a card for each other reward. Claimable and Claim then pass the change on to the
 * cards that Init made. The small classes below tell a card what it shows and take its state from
 * the objective.
 */
using Vantor;
using ZOLT.Client.Quest;

namespace ZOLT;

/// <summary>What an objective brings.</summary>
public sealed class ObjectiveQuestRewardView : Base
{
    private const float CardWidth = 167;
    private const float Gap = 36;

    /// <summary>
    /// The places from the layout, read once in OnCreated. MakeRoom counts from them, so that
    /// repeated calls do not add up.
    /// </summary>
    private float? frameRight;
    private float? barRight;

    public Template itemPrefab { get; set; } = null!;

    /// <summary>A portrait frame comes on top of the reward, and hangs at its corner. The layout has its place beside a single card.</summary>
    public AvatarFrameView? frameView { get; set; }

    /// <summary>Ends before the rewards, in the layout before a single card.</summary>
    public Placement? Bar { get; set; }

    public void Init(Objective objective)
    {
        BasicFunc.ClearChildren(SceneObject);

        AvatarItem? frame = objective.GetRewards().OfType<AvatarItem>().FirstOrDefault();
        frameView?.SceneObject.Active = frame is not null;
        if (frame is not null)
        {
            frameView?.SetOwn();
            frameView?.SetData(frame);
        }

        Item[] others = [.. objective.GetRewards().Where(static reward => reward is not AvatarItem)];
        // The layout already fits one card, so only further ones need room; Max covers a frame
        // that comes alone. A frame with three cards gives 2, which moves the frame by 334 and the
        // bar by 262.
        MakeRoom(frame is null ? 0 : Math.Max(0, others.Length - 1));
        foreach (Item reward in others)
        {
            itemPrefab.Copy(SceneObject).GetScript<RewardController>()!.Init(
                reward is BreedItem recipe
                    ? new ObjectiveQuestRecipeRewardDisplayable(objective, recipe.BreedId)
                    : new ObjectiveQuestItemRewardDisplayable(objective, reward),
                RewardView.VisualGroup.Exaggerated);
        }
    }

    public void Claimable() => ForEach(static reward => reward.Claimable());

    public void Claim() => ForEach(static reward => reward.Claim());

    protected override void OnCreated()
    {
        base.OnCreated();
        (frameRight, barRight) = (frameView?.SceneObject.GetScript<Placement>()!.Right, Bar?.Right);
    }

    /// <summary>A frame hangs left of all cards, where it hides no amount, and the bar ends before it.</summary>
    private void MakeRoom(int furtherCards)
    {
        frameView?.SceneObject.GetScript<Placement>()!.Right = frameRight + (furtherCards * CardWidth);
        Bar?.Right = barRight + (furtherCards * (CardWidth - Gap));
    }

    private void ForEach(Action<RewardController> action)
    {
        foreach (SceneObject child in SceneObject.Children)
        {
            action(child.GetScript<RewardController>()!);
        }
    }
}

public abstract class ObjectiveQuestRewardDisaplayable(Objective objective) : IRewardDisplayable
{
    public bool IsClaimed() => false;

    /// <summary>
    /// Asks the objective each time, so a card that was locked when made becomes claimable without
    /// being replaced.
    /// </summary>
    public bool IsClaimable() => objective.CanClaim;

    public bool IsLocked() => !IsClaimable();
}

public sealed class ObjectiveQuestItemRewardDisplayable(Objective objective, Item item)
    : ObjectiveQuestRewardDisaplayable(objective), IItemRewardDisplayable
{
    public Item GetItem() => item;
}

/// <summary>
/// A recipe counts as owned and breedable here whatever the player has.
/// </summary>
public sealed class ObjectiveQuestRecipeRewardDisplayable(Objective objective, string breedID)
    : ObjectiveQuestRewardDisaplayable(objective), IRecipeRewardDisplayable
{
    public string GetBreedID() => breedID;

    public bool IsOwned() => true;

    public bool IsBreedable() => true;
}

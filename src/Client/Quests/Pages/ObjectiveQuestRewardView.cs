using Vantor;
using ZOLT.Client.Quest;

namespace ZOLT;

/// <summary>What an objective brings.</summary>
public sealed class ObjectiveQuestRewardView : Base
{
    public Template itemPrefab { get; set; } = null!;

    /// <summary>A portrait frame comes on top of the reward, and hangs at its corner.</summary>
    public AvatarFrameView? frameView { get; set; }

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

        foreach (Item reward in objective.GetRewards().Where(static reward => reward is not AvatarItem))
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

    public bool IsClaimable() => objective.CanClaim;

    public bool IsLocked() => !IsClaimable();
}

public sealed class ObjectiveQuestItemRewardDisplayable(Objective objective, Item item)
    : ObjectiveQuestRewardDisaplayable(objective), IItemRewardDisplayable
{
    public Item GetItem() => item;
}

public sealed class ObjectiveQuestRecipeRewardDisplayable(Objective objective, string breedID)
    : ObjectiveQuestRewardDisaplayable(objective), IRecipeRewardDisplayable
{
    public string GetBreedID() => breedID;

    public bool IsOwned() => true;

    public bool IsBreedable() => true;
}

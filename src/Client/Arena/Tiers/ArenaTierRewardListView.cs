using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What the player gets for entering a tier.</summary>
public sealed class ArenaTierRewardListView : Base
{
    /// <summary>Shows only when there is something.</summary>
    public SceneObject? rewardGroup { get; set; }

    /// <summary>Shows only when there is nothing.</summary>
    public SceneObject? EmptyGroup { get; set; }

    /// <summary>One reward, with its state.</summary>
    public Template RewardTemplate { get; set; } = null!;

    public IReadOnlyList<RewardController> Rewards => SceneObject.GetScriptsInTree<RewardController>();

    public void Init(int tier)
    {
        BasicFunc.ClearChildren(SceneObject);
        List<Item> items = ItemPackService.UnpackItems(DataManager.ConfigArena.GetEnterRewards(tier).Select(DataManager.ItemGenerator.SpawnItem));
        foreach (Item item in items)
        {
            RewardController reward = RewardTemplate.Copy(SceneObject).GetScriptsInTree<RewardController>()[0];
            reward.Init(
                item is BreedItem recipe ? new ArenaTierRecipeRewardDisplayable(tier, recipe.BreedId) : new ArenaTierItemRewardDisplayable(tier, item),
                RewardView.VisualGroup.Exaggerated);
        }

        rewardGroup?.Active = items.Count > 0;
        EmptyGroup?.Active = items.Count == 0;
    }
}

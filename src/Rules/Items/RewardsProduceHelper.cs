namespace ZOLT;

/// <summary>Gives rewards and tells what the player really got: for a pack, what was in it.</summary>
public static class RewardsProduceHelper
{
    /// <param name="selectList">What the player chose out of selectable packs.</param>
    /// <exception cref="UnpackItemFailedException">A reward is missing.</exception>
    public static List<Item> ProduceAndReturnSuccessItems(
        ItemActionContext itemActionContext, IEnumerable<Item?> rewards, List<string>? selectList = null)
    {
        ItemActionFactory factory = itemActionContext.GameConfigCollection.GetItemActionFactory();
        List<Item> given = [];
        foreach (Item? reward in rewards)
        {
            if (reward is null)
            {
                throw new UnpackItemFailedException();
            }

            ItemAction action = factory.CreateAction(
                itemActionContext, reward.ItemId, reward.Amount, reward is SelectablePackItem ? selectList : null);
            ((IProducable)action).Produce();
            given.AddRange(PackAction.GetUnpackedRewards(action as IPreProducable, reward));
        }

        return given;
    }

    /// <inheritdoc cref="ProduceAndReturnSuccessItems"/>
    public static List<Item> UnPackRewards(
        ItemActionContext itemActionContext, IEnumerable<ItemDesc> rewardsDesc, List<string>? selectList = null) =>
        ProduceAndReturnSuccessItems(
            itemActionContext,
            [.. rewardsDesc.Select(itemActionContext.GameConfigCollection.GetItemFactory().SpawnItem)],
            selectList);
}

/*
 * Rolls for the entries in table order until max_items have succeeded; entries after that are
 * neither given nor recorded as failed.
 */
namespace ZOLT;

public sealed class PossibilityPackAction(ItemActionContext context, string itemId) : PackAction(context, itemId)
{
    protected override void Draw(ProduceItemNotification notification)
    {
        PossibilityPackItem pack = (PossibilityPackItem)Pack;
        List<int> possibilities = pack.GetPossibilities();
        int produced = 0;
        for (int i = 0; i < possibilities.Count && produced < pack.GetMaxItems(); i++)
        {
            // Rolls run from 0 to 99, so a possibility of 30 succeeds on 0 to 29.
            int roll = Random.Next(0, 100);
            Item entry = pack.GetSubItem(i);
            if (roll < possibilities[i])
            {
                // An entry of no use to the player counts all the same.
                Give(entry, notification);
                produced++;
            }
            else
            {
                Fail(entry, notification);
            }
        }
    }
}

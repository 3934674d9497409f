/*
 * Grants a portrait frame by unlocking its number in the player's avatar data, and reports
 * ownership as an amount of 1 or 0.
 */
namespace ZOLT;

/// <summary>Unlocks a portrait frame.</summary>
public sealed class AvatarAction : ItemAction, IProducable, IQueryable
{
    private readonly AvatarItem avatar;
    private readonly int frameId;

    public AvatarAction(ItemActionContext context, string itemId)
        : base(context)
    {
        avatar = (AvatarItem)Spawn(itemId, 1);
        // Text that is no number throws here, so a bad id fails at creation, before anything is
        // unlocked.
        frameId = int.Parse(avatar.AvatarID);
    }

    public Item Value() => avatar;

    public ProduceItemNotification Produce()
    {
        Context.PlayerData.GetAvatarData().UnlockFrame(frameId);
        return new ProduceItemNotification(true, avatar);
    }

    public bool Enough() => throw new NotSupportedException();

    public bool Overload() => false;

    /// <summary>
    /// Asks the avatar data at each call instead of keeping the answer from construction.
    /// </summary>
    public Item? Own() => Spawn(avatar.ItemId, Context.PlayerData.GetAvatarData().OwnFrame(frameId) ? 1 : 0);

    public Item? Missing() => throw new NotSupportedException();

    public bool Valid() => true;
}

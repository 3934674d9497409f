/*
 * Produces a sea animal as an item: Produce creates the animal, adds it to the player's creatures,
 * then lets it ask for attention. It cannot serve as a price, since Enough and Missing throw.
 */
namespace ZOLT;

/// <summary>Brings one sea animal into the village.</summary>
public sealed class SeaAnimalAction(ItemActionContext context, string itemId) : ItemAction(context), IProducable, IQueryable
{
    /// <summary>
    /// Initializers run before the base constructor, hence the parameter and not Context. An id of
    /// another item type fails here, at the cast.
    /// </summary>
    private readonly SeaAnimalItem seaAnimal =
        (SeaAnimalItem)context.GameConfigCollection.GetItemFactory().SpawnItem(itemId, 1);

    public SeaAnimalItem Value() => seaAnimal;

    public ProduceItemNotification Produce()
    {
        FishDatasProxy creatures = Context.PlayerData.GetFishes();
        SeaAnimalData animal = creatures.SpawnNewSeaAnimal(Context.ProfileId, seaAnimal.BreedId);
        creatures.CollectNewSeaAnimal(animal);
        Context.PlayerData.GetSeaAnimalInteractionProxy().OnAnimalCreated(animal.Id, Context.ActionTime, Context.Tessel);
        return new ProduceItemNotification(true, seaAnimal);
    }

    public bool Enough() => throw new NotSupportedException();

    public bool Overload() => false;

    public Item? Own() => null;

    public Item? Missing() => throw new NotSupportedException();

    public bool Valid() => true;
}

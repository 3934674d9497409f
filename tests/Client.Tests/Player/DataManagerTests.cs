/*
 * Checks the static lookups behind a player's data. Reflection finds properties that are still
 * null, on DataManager after login and on Base in the village, and ItemService judges and classes
 * items by their ids. Each test first starts its own session with Begin or Enter, because
 * DataManager is static and has nothing to show before.
 */
namespace ZOLT.Client.Tests.Player;

public sealed class DataManagerTests : ServedGame
{
    [Fact]
    public void EveryRecordAndTableIsThereForWhoeverIsLoggedIn()
    {
        Begin(OnlyPages);
        Run.RunUntil(() => DataManager.SharkShopConfig is not null);
        // Comparing names with an empty list makes a failure say which properties are null.
        Assert.Equal([], typeof(DataManager).GetProperties().Where(static one => one.GetValue(null) is null).Select(static one => one.Name));
    }

    [Fact]
    public void InTheVillageScriptsReachEveryManager()
    {
        Enter();
        Assert.Equal([], typeof(Base).GetProperties()
            .Where(one => one.PropertyType.IsAssignableTo(typeof(Manager)) && one.GetValue(Pages) is null).Select(static one => one.Name));
    }

    [Fact]
    public void ARecipeThatThePlayerKnowsBringsNothing()
    {
        Begin(OnlyPages);
        // Splits the recipes by whether their breed is unlocked. Both groups must have a member,
        // because First throws on an empty one.
        ILookup<bool, string> recipes = DataManager.ConfigItem.Elements
            .Where(static row => row.id.StartsWith("303") && DataManager.ConfigBreed.Get(row.type_obj) is not null)
            .ToLookup(static row => DataManager.BreedCollections!.IsUnlocked(row.type_obj), static row => row.id);
        Assert.False(ItemService.Valid(recipes[true].First()));
        Assert.True(ItemService.Valid(recipes[false].First()));
    }

    [Fact]
    public void EachFamilyOfItemsHasItsOwnPictures()
    {
        Begin(OnlyPages);
        Assert.Equal(
            ["Currency", "Food", "SeaAnimal"],
            new[] { "101001", "501011", "304001" }.Select(static item => ItemService.GetIconMainType(DataManager.ItemGenerator.SpawnItem(item, 1))));
    }
}

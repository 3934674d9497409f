using ZOLT.Client;

namespace ZOLT;

/// <summary>Leads from anywhere in the game to the breeding of a species.</summary>
public static class GoBreedingHelper
{
    private static AppFacade Facade => AppFacade.Instance;

    /// <summary>The room in which the species is on its way, or null.</summary>
    public static string? GetBreedingRoomID(string breedID) =>
        BreedingHelper.GetBusyBreedingRooms().Find(room => DataManager.BreedingStatuses!.Find(room)!.child_breed == breedID);

    public static bool InBreeding(string breedID) => GetBreedingRoomID(breedID) is not null;

    /// <summary>The player could breed the species now.</summary>
    public static bool CanOpenUI(string breedID) => CreateStrategy(breedID).CanGo();

    /// <summary>Opens a free room with the species' parents chosen, or says why not.</summary>
    /// <param name="breedID">The species.</param>
    /// <param name="from">Where the player comes from, for tracking.</param>
    public static void OpenUI(string breedID, string from) => CreateStrategy(breedID).Go(from);

    /// <summary>Takes the first recipe for which the player has both parents.</summary>
    public static GoBreedingStrategy CreateStrategy(string breedID)
    {
        RecommendedRecipe recipes = new(breedID);
        return recipes.GetAvailableRecipes() is [var first, ..] ? new GoNomarlBreedingStrategy(first) : new DefaultGoBreedingStrategy(recipes.Get());
    }

    /// <summary>Shows the room in which a species is on its way.</summary>
    public static void GoToBreedingRoom(string breedID)
    {
        if (GetBreedingRoomID(breedID) is { } room)
        {
            InVillage(() =>
            {
                GoPlan.ScheduleGoToBuilding(BuildingType.BREEDING_ROOM, room);
                BreedingRoomPages.Open(room);
            });
        }
    }

    /// <summary>Does something in the village, as soon as no page is open there.</summary>
    internal static void InVillage(Action action)
    {
        Facade.SendMessageCommand(
            NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder { ProfileId = "BreedingEntrance", Log = "Breeding Entrance", Action = action });
        SceneSwitchManager scenes = Facade.GetManager<SceneSwitchManager>(ManagerName.SceneSwitch)!;
        if (scenes.GetCurrentScene() != SceneType.VILLAGE)
        {
            scenes.SwitchToScene(SceneType.VILLAGE);
        }
    }
}

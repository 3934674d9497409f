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
    public static bool CanOpenUI(string breedID) => FindObstacle(breedID, out _, out _) is null;

    /// <summary>Opens a free room with the species' parents chosen, or says why not.</summary>
    /// <param name="breedID">The species.</param>
    /// <param name="from">Where the player comes from, for tracking.</param>
    public static void OpenUI(string breedID, string from)
    {
        if (FindObstacle(breedID, out BreedRecipe? recipe, out BuildingData? room) is { } obstacle)
        {
            Facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet(obstacle));
            return;
        }

        InVillage(() => BreedingRoomPages.OpenEntrance(new BreedingEntranceUIDTO(room!.Id!, from, recipe!.Parents)));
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

    /// <summary>The text key of what speaks against breeding a species now, or null.</summary>
    private static string? FindObstacle(string breedID, out BreedRecipe? recipe, out BuildingData? room)
    {
        FishDatasProxy fishes = DataManager.Fishes!;
        recipe = DataManager.BreedRecipes.GetRecipes(breedID, BreedingHelper.GetBreedingEvent())
            .Find(static one => one.Parents.All(DataManager.Fishes!.OwnsBreed));
        List<BuildingData> rooms = [.. BreedingHelper.GetNormalBreedingRooms(), .. BreedingHelper.GetSocialBreedingRooms()];
        rooms.RemoveAll(static one => !one.IsWorking());
        room = rooms.Find(static one => BreedingHelper.GetState(one.Id!) == BreedingState.NULL);
        if (recipe is null)
        {
            return "SHARK_RECIPE_NOSHARK";
        }

        FishData? left = fishes.GetRecipeFish(recipe.Parents[0], null);
        FishData? right = fishes.GetRecipeFish(recipe.Parents[1], left);
        return rooms.Count == 0 ? "BREEDING_ROOM_NOT_BUILT"
            : room is null ? "BREEDING_ROOM_BUSY"
            : left is null || right is null ? "SHARK_RECIPE_NOSHARK"
            : !left.IsAdult || !right.IsAdult ? "SHARK_RECIPE_BABY"
            : null;
    }

    private static void InVillage(Action action)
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

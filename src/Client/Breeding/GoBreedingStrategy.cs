using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The way to the nest with one recipe.</summary>
public abstract class GoBreedingStrategy(BreedRecipe recipe)
{
    private (string Name, object? Value) Parents => NameParents(recipe.Parents);

    /// <summary>The room in which a species is on its way, or null.</summary>
    public static string? GetBreedingRoomID(string breedID) =>
        BreedingHelper.GetBusyBreedingRooms().Find(room => BreedingHelper.GetTarget(room).BreedId == breedID);

    /// <summary>Fills a text that names both parents.</summary>
    public static (string Name, object? Value) NameParents(IEnumerable<string> breedIds) =>
        ("PARENTS", string.Join(" + ", breedIds.Select(static id => SharkNames.Of(DataManager.Breeds.Get<Breed>(id)))));

    public string[] GetRecipeParents() => recipe.Parents;

    public Breed GetLeftBreed() => DataManager.Breeds.Get<Breed>(recipe.Parents[0]);

    public Breed GetRightBreed() => DataManager.Breeds.Get<Breed>(recipe.Parents[1]);

    public virtual FishData? GetLeftFish() => null;

    public virtual FishData? GetRightFish() => null;

    public bool CanGo() => FindObstacle() is null;

    /// <summary>Says why there is no way to the nest now; null when there is one.</summary>
    public string? DescribeObstacle() => FindObstacle() is { } obstacle ? LumentaLocalization.TryGet(obstacle, Parents) : null;

    /// <summary>Opens a free room with the parents chosen, or says why not.</summary>
    /// <param name="from">Where the player comes from, for tracking.</param>
    public abstract void Go(string from);

    /// <summary>Takes the camera to the room in which the child is on its way, and points at it.</summary>
    public void GoToBreedingRoom()
    {
        if (GetBreedingRoomID(recipe.Child) is { } room)
        {
            InVillage(() =>
            {
                if (GameEngine.Current.Objects.FindScript<BuiltView>()?.GetBuildingObject(room, out SceneObject? nest) == true)
                {
                    nest!.GetScript<BreedingHouse>()?.Focus();
                }

                GoPlan.ScheduleGoToBuilding(BuildingType.BREEDING_ROOM, room);
            });
        }
    }

    /// <summary>The text key of what speaks against breeding now, or null. The text may name the parents.</summary>
    protected abstract string? FindObstacle();

    protected void Refuse(string obstacle) => AppFacade.Instance.ShowHint(obstacle, Parents);

    /// <summary>Does something as soon as the player is in the village, and leads there.</summary>
    protected static void InVillage(Action action)
    {
        AppFacade facade = AppFacade.Instance;
        facade.AskBus("BreedingEntrance", "Breeding Entrance", action);
        SceneSwitchManager scenes = facade.RequireManager<SceneSwitchManager>(ManagerName.SceneSwitch);
        if (scenes.GetCurrentScene() != SceneType.VILLAGE)
        {
            scenes.SwitchToScene(SceneType.VILLAGE);
        }
    }
}

/// <summary>For a species whose parents the player lacks.</summary>
public sealed class DefaultGoBreedingStrategy(BreedRecipe recipe) : GoBreedingStrategy(recipe)
{
    public override void Go(string from) => Refuse(FindObstacle());

    protected override string FindObstacle() => GetRecipeParents().Length > 0 ? "SHARK_RECIPE_NOSHARK" : "SHARK_RECIPE_UNKNOWN";
}

/// <summary>For a species that the player can breed with sharks of their own.</summary>
public sealed class GoNomarlBreedingStrategy(BreedRecipe recipe) : GoBreedingStrategy(recipe)
{
    /// <summary>The rooms that are built, those for the player's own sharks first.</summary>
    public static List<BuildingData> GetBreedingRooms() =>
        [.. BreedingHelper.GetNormalBreedingRooms().Concat(BreedingHelper.GetSocialBreedingRooms()).Where(static room => room.IsWorking())];

    public static bool HasBreedingRoom() => GetBreedingRooms().Count > 0;

    public static bool IsBreedingRoomBusy(string roomId) => BreedingHelper.GetState(roomId) != BreedingState.NULL;

    public static bool AreAllBreedingRoomsBusy() => GetBreedingRooms().TrueForAll(static room => IsBreedingRoomBusy(room.Id!));

    public override FishData? GetLeftFish() => DataManager.Fishes!.GetRecipeFish(GetRecipeParents()[0], null);

    public override FishData? GetRightFish() => DataManager.Fishes!.GetRecipeFish(GetRecipeParents()[1], GetLeftFish());

    public bool HasLeftShark() => GetLeftFish() is not null;

    public bool HasRightShark() => GetRightFish() is not null;

    public bool IsSharkAdult() => GetLeftFish()?.IsAdult == true && GetRightFish()?.IsAdult == true;

    public override void Go(string from)
    {
        if (FindObstacle() is { } obstacle)
        {
            Refuse(obstacle);
            return;
        }

        string room = GetBreedingRooms().Find(static one => !IsBreedingRoomBusy(one.Id!))!.Id!;
        InVillage(() =>
        {
            // Whoever was held up by a lesson may have bred there meanwhile.
            if (!IsBreedingRoomBusy(room))
            {
                FeaturePages.PopUp(PageEnum.BREED_ENTRANCE, arg: BreedingEntranceUIDTOConverter.UpdateData(room, from, GetRecipeParents()));
            }
        });
    }

    protected override string? FindObstacle() =>
        !HasBreedingRoom() ? "BREEDING_ROOM_NOT_BUILT"
        : AreAllBreedingRoomsBusy() ? "BREEDING_ROOM_BUSY"
        : !HasLeftShark() || !HasRightShark() ? "SHARK_RECIPE_NOSHARK"
        : !IsSharkAdult() ? "SHARK_RECIPE_BABY"
        : null;
}

using ZOLT.Client;

namespace ZOLT;

/// <summary>The way to the nest with one recipe.</summary>
public abstract class GoBreedingStrategy(BreedRecipe recipe)
{
    public string[] GetRecipeParents() => recipe.Parents;

    public abstract bool CanGo();

    /// <summary>Opens a free room with the parents chosen as soon as no page is in the way, or says why not.</summary>
    /// <param name="from">Where the player comes from, for tracking.</param>
    public abstract void Go(string from);

    protected static void Say(string key) => AppFacade.Instance.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet(key));
}

/// <summary>For a species whose parents the player lacks.</summary>
public sealed class DefaultGoBreedingStrategy(BreedRecipe recipe) : GoBreedingStrategy(recipe)
{
    public override bool CanGo() => false;

    public override void Go(string from) => Say("SHARK_RECIPE_NOSHARK");
}

/// <summary>For a species that the player can breed with sharks of their own.</summary>
public sealed class GoNomarlBreedingStrategy(BreedRecipe recipe) : GoBreedingStrategy(recipe)
{
    public override bool CanGo() => FindObstacle(out _) is null;

    public override void Go(string from)
    {
        if (FindObstacle(out BuildingData? room) is { } obstacle)
        {
            Say(obstacle);
            return;
        }

        GoBreedingHelper.InVillage(() => BreedingRoomPages.OpenEntrance(new BreedingEntranceUIDTO(room!.Id!, from, GetRecipeParents())));
    }

    /// <summary>The text key of what speaks against breeding now, or null.</summary>
    private string? FindObstacle(out BuildingData? room)
    {
        List<BuildingData> rooms = [.. BreedingHelper.GetNormalBreedingRooms(), .. BreedingHelper.GetSocialBreedingRooms()];
        rooms.RemoveAll(static one => !one.IsWorking());
        room = rooms.Find(static one => BreedingHelper.GetState(one.Id!) == BreedingState.NULL);
        FishData? left = DataManager.Fishes!.GetRecipeFish(GetRecipeParents()[0], null);
        FishData? right = DataManager.Fishes.GetRecipeFish(GetRecipeParents()[1], left);
        return rooms.Count == 0 ? "BREEDING_ROOM_NOT_BUILT"
            : room is null ? "BREEDING_ROOM_BUSY"
            : left is null || right is null ? "SHARK_RECIPE_NOSHARK"
            : !left.IsAdult || !right.IsAdult ? "SHARK_RECIPE_BABY"
            : null;
    }
}

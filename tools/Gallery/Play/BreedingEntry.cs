/*
 * Prepares players at different stages of breeding, from the first lesson to a premium nest, and
 * also shows a baby growing up. Most entries settle lessons, areas and nests in Prepare by running
 * game actions. BreedingEntry does so for a plain village and RoyalNestEntry builds on it, adding
 * its own nest and recipes before it calls the base. ParentsOf looks up the sharks that a species
 * needs, so that lists of commands can follow the game's tables.
 */
using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT.Gallery;

public class BreedingEntry : PlayedGame
{
    public override string Name => "play-breeding";

    public override string Summary => "a village with six sharks, a nest to tap, food and diamonds";

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 1500", "food.add 900000", "item.add 101001 500", "item.add 104001 300", "shark.add 300002 1", "shark.add 100003 1",
        "shark.add 200006 1", "shark.add 200010 1", "shark.add 300001 1",
    ];

    /// <summary>
    /// The species is given by its visual id, such as "Bull_Shark". The first normal breed with
    /// that id and the first of its recipes decide; if either is missing, the index [0] throws.
    /// </summary>
    internal static string[] ParentsOf(string species) => DataManager.BreedRecipes.GetRecipes(
        DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(breed => breed.VisualId == species)[0].Id)[0].Parents;

    protected override bool StartsAgain => true;

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        FinishLessons(actions);
        OpenAreas(actions, 6);

        // Finishes each nest, so that it is ready for use instead of waiting to be tapped.
        // RoyalNestEntry relies on this loop for the nest it sends beforehand.
        foreach (BuildingData nest in DataManager.Buildings!.GetWithType(BuildingType.BREEDING_ROOM))
        {
            actions.TryRunAction(new FinishBuilding { buildingId = nest.Id });
        }
    }
}

public sealed class BreedingLessonEntry : PlayedGame
{
    public override string Name => "play-breeding-lesson";

    public override string Summary => "Dotty leads a new player with two sharks to the nest and its wheel";

    /// <summary>
    /// The parents are spliced in as commands, one "shark.add" line at level 3 for each id of the
    /// recipe, so the player has just the pair that the lesson needs.
    /// </summary>
    protected override IEnumerable<string> Preparations =>
        ["exp.add 20", "food.add 3000", .. BreedingEntry.ParentsOf("Black_Dogfish").Select(static id => $"shark.add {id} 3")];

    protected override bool HasLessons => true;

    protected override bool StartsAgain => true;

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        // FirstBreeding stays open, because it is the lesson this entry is there to show.
        FinishLessons(actions, except: "FirstBreeding");
        OpenAreas(actions, 2);
        // Takes the last normal nest, so at least one must exist by now: [^1] throws on an empty
        // list.
        actions.TryRunAction(new FinishBuilding { buildingId = BreedingHelper.GetNormalBreedingRooms()[^1].Id! });
    }
}

public sealed class RoyalNestEntry : BreedingEntry
{
    public override string Name => "play-royal-nest";

    public override string Summary => "a grown player with a premium nest and the parents of the Bull Shark";

    /// <summary>
    /// The lines of the base come first and these add to them, so the player keeps the sharks of
    /// the plain village and gains the Bull Shark's parents at level 120.
    /// </summary>
    protected override IEnumerable<string> Preparations =>
    [
        .. base.Preparations, "exp.add 60000", "food.add 90000000", "item.add 101001 5000", "item.add 104001 9000",
        .. ParentsOf("Bull_Shark").Select(static parent => $"shark.add {parent} 120"),
    ];

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        // Sent before base.Prepare, whose loop then finds this nest among the breeding rooms and
        // finishes it with the others.
        actions.TryRunAction(new SendRewardBuilding { buildingConfigId = "3003", position = new(new GridPos(-6, 0)) });
        // Unlocks the breed of each row in the recipe table, so that no recipe is held back
        // because its breed is still unknown to the player.
        DataManager.ConfigBreedRecipe.Recipes.ForEach(
            row => actions.TryRunAction(new GameAction.Pedia.UnlockBreed { breedId = row.breed_id, fromPedia = true }));
        base.Prepare(facade, actions);
    }
}

public sealed class LockedNestEntry : PlayedGame
{
    public override string Name => "play-nest-locked";

    public override string Summary => "the nest of a player who has a shark of every species that is open, and so is shown a locked one";

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations => ["exp.add 1500"];

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        FinishLessons(actions);
        foreach (NormalBreed breed in DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static breed => BreedingHelper.IsUnlocked(breed.BreedId)))
        {
            // Runs as an action instead of a line in Preparations, because the list of species
            // depends on what is unlocked for this player. The arguments repeat the command's name
            // in first place: breed 200006 gives "shark.add", "200006", "20".
            actions.RunAction(new Cheat { command = "shark.add", args = ["shark.add", breed.BreedId, "20"] });
        }

        OpenAreas(actions, 2);
    }

    /// <summary>
    /// The nest is looked up inside the callback, so the page gets the last normal nest as it is
    /// when the callback runs, not when Show is called.
    /// </summary>
    protected override void Show(AppFacade facade) => ShowAfterDive(facade, static () => FeaturePages.PopUp(
        PageEnum.BREED_ENTRANCE, arg: BreedingEntranceUIDTOConverter.UpdateData(BreedingHelper.GetNormalBreedingRooms()[^1].Id!, "", null)));
}

public sealed class GrowingUpEntry : PlayedGame
{
    public override string Name => "play-growing-up";

    public override string Summary => "the stage on which a baby turns into an adult, and then the word that a nest is missing";

    protected override IEnumerable<string> Preparations => ["tutorial.close", "shark.add 200006 120"];

    protected override void Show(AppFacade facade)
    {
        PageManager pages = facade.GetManager<PageManager>(ManagerName.PageManager)!;
        AssetLibrary assets = pages.Engine.Assets;
        // The stage stands 2000 units to the side, apart from whatever is near the origin.
        SceneObject stage = assets.Load<Template>("stages/Adult")!.Copy(null, new(-2000, 0, 0), System.Numerics.Quaternion.Identity);
        // Depends on Preparations: the shark of breed 200006 that is added there is the one that
        // grows up here.
        stage.GetScript<SharkStageAdult>()!.Toggle(DataManager.Fishes!.GetWithBreedId("200006"));
        // The page about the missing nest is delayed by 6, to leave time for the growing up to be
        // seen first.
        pages.StartRoutine(Base.DelayFunc(6, () => assets.Load<Template>("pages/Breeding/MissingNest")!.Copy(pages.Canvases![PopUpLayer.NORMAL])));
    }
}

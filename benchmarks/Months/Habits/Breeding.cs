/*
 * Moves breeding rooms through their stages by reading the player's state and sending the action
 * that fits it. Follow first records the price and number of species on offer, then visits the
 * rooms. It reads StateOf again before each stage, so a single visit can take a room from empty to
 * finished. Wanted supplies both the figures and the candidates for Choose. NextPrice therefore
 * reflects the state before the rooms were visited.
 */
using System.Text;
using Dorvane.BaseGame.Core.Actions;
using Vantor;
using ZOLT.GameAction.Breeding;

namespace ZOLT.Benchmarks;

/// <summary>Breeds the cheapest species that the player lacks, in every room; in one of them with borrowed parents.</summary>
internal sealed class Breeding(PlayedGame game) : Habit(game)
{
    private const string Discount = "HappyBreedingPromotion";
    /// <summary>
    /// The comparison is strict: at 40 diamonds neither the better chance nor a paid skip is tried,
    /// at 41 both may be.
    /// </summary>
    private const int SpareDiamonds = 40;

    /// <summary>No divisor of the number of names, so that all come before one comes again.</summary>
    private const int NameStep = 97;

    private static readonly string[] Names = ReadNames();

    private int births;

    /// <summary>
    /// Grows to the highest count seen by Follow and falls back to 0 only when TakeMostOffered
    /// hands it out.
    /// </summary>
    private int mostOffered;

    /// <summary>What the next new species costs; null while none can be bred.</summary>
    public long? NextPrice { get; private set; }

    /// <summary>How many new species the player could choose among at best since this was asked last.</summary>
    public int TakeMostOffered()
    {
        int most = mostOffered;
        mostOffered = 0;
        return most;
    }

    public override void Follow()
    {
        List<BreedRecipeConfigItem> offered = Wanted(isFirstBorrowed: false);
        NextPrice = offered.FirstOrDefault() is { } next ? PriceOf(next) : null;
        // Wanted leaves out the species of rooms in CHOOSED, so these rooms are added back: 3
        // species on offer and 1 such room count as 4.
        mostOffered = Math.Max(mostOffered, offered.Count + Rooms.Count(room => StateOf(room) == BreedingState.CHOOSED));
        foreach (string room in Rooms.ToArray())
        {
            if (StateOf(room) is BreedingState.NULL or BreedingState.CHOOSING)
            {
                Choose(room);
            }

            if (StateOf(room) == BreedingState.WAITING_HELP)
            {
                AcceptParent(room);
            }

            if (StateOf(room) == BreedingState.CHOOSED)
            {
                Spin(room);
            }

            if (StateOf(room) == BreedingState.BREEDING)
            {
                Finish(room);
            }
        }
    }

    private IEnumerable<string> Rooms =>
        WorkingBuildings.Where(static building => building.Type == (int)BuildingType.BREEDING_ROOM).Select(static building => building.Id!);

    private BreedingState StateOf(string room) => Player.GetBreedingStatuses().Find(room)?.state ?? BreedingState.NULL;

    private long PriceOf(BreedRecipeConfigItem recipe) => Tables.GetBreedRepository().Get<Breed>(recipe.breed_id).GetBreedingCost().Amount;

    private List<BreedRecipeConfigItem> Wanted(bool isFirstBorrowed)
    {
        // A species under way in a room is not owned yet, so OwnsBreed alone would let a second
        // room start the same one.
        List<string?> expected = [.. Rooms.Where(room => StateOf(room) is not (BreedingState.NULL or BreedingState.CHOOSING))
            .Select(room => Player.GetBreedingStatuses().Get(room).child_breed)];
        return
        [
            .. Tables.GetBreedRecipeConfig().Recipes
                .Where(recipe => !Player.GetFishes().OwnsBreed(recipe.breed_id)
                    && !expected.Contains(recipe.breed_id)
                    && Tables.GetBreedRepository().Find<Breed>(recipe.breed_id) is not null
                    && BreedFacade.IsUnlocked(Tables, Player, recipe.breed_id)
                    && recipe.parents.Skip(isFirstBorrowed ? 1 : 0).All(Player.GetFishes().OwnsBreed))
                .OrderBy(PriceOf),
        ];
    }

    private void Choose(string room)
    {
        bool isSocial = BreedingActionHelper.IsSocialRoom(Player, room);
        // Prices rise along the list, so the first one above Food ends the search: with 100 food
        // and prices 60, 90 and 150, only two are tried. A social room ignores the price. The
        // first start that succeeds fills the room.
        foreach (BreedRecipeConfigItem recipe in Wanted(isSocial).TakeWhile(recipe => isSocial || PriceOf(recipe) <= Food))
        {
            // A parent that somebody is to lend goes by its species.
            List<string> species = [.. recipe.parents];
            // The lookup relies on Wanted having checked that these parents are owned; the one it
            // skips for a social room is not looked up.
            List<string> parents = [.. species.Select((breed, place) => isSocial && place == 0 ? breed : Player.GetFishes().GetRecipeFish(breed, null)!.Id)];
            ReplayAction start = isSocial
                ? new BorrowSharkWorldWide { breedingRoomId = room, parentUids = parents, parentBreedIds = species, forSocial = true, eventID = Discount }
                : new StartBreeding { breedingRoomId = room, parentUids = parents, parentBreedIds = species, eventID = Discount };
            if (Game.Try(start, 15))
            {
                return;
            }
        }
    }

    private void AcceptParent(string room)
    {
        // The session id is read and the parent accepted only once this action has succeeded;
        // otherwise a later Follow tries again.
        if (Game.Try(new TimeoutLentSharkWorldWide { breedingRoomId = room }))
        {
            Game.Try(new AcceptLentSharkWorldWide { breedingRoomId = room, sessionId = Player.GetBreedingStatuses().Get(room).sessionId });
        }
    }

    private void Spin(string room)
    {
        if (Player.GetWallet().GetDiamonds() > SpareDiamonds)
        {
            Game.Try(new IncreaseFoalPossibility { breedingRoomId = room, index = IncreaseFoalPossibilityHelper.ChildIndex });
        }

        // Stops when the room leaves CHOOSED or a spin is refused, so a refusal cannot keep the
        // loop running.
        while (StateOf(room) == BreedingState.CHOOSED && Game.Try(new SpinTheWheel { breedingRoomId = room, eventID = Discount }, 8))
        {
        }
    }

    private void Finish(string room)
    {
        SkipBreedingTime skip = new() { breedingRoomId = room };
        long price = SkipBreedingTimeHelper.Cost(skip, Tables, Player, Game.Now).Amount;
        if (price == 0 || (price <= 2 && Player.GetWallet().GetDiamonds() > SpareDiamonds))
        {
            Game.Try(skip);
        }

        bool isSocial = BreedingActionHelper.IsSocialRoom(Player, room);
        // The counter advances even if the finish is refused. With 100 names the indices would run
        // 0, 97, 94, 91.
        string name = Names[births++ * NameStep % Names.Length];
        Game.Try(new FinishBreeding { breedingRoomId = room, sharkName = name, socialBreeding = isSocial }, 15);
    }

    /// <summary>Those of the game.</summary>
    private static string[] ReadNames()
    {
        string asset = Encoding.UTF8.GetString(ContentFolder.OfGame().Read("settings/SharkNames.asset")!);
        // Takes the text between the first '[' and the first ']', so "[Al, Bo]" gives Al and Bo.
        // Without a ']' the range throws, and the type fails to initialise.
        return asset[(asset.IndexOf('[') + 1)..asset.IndexOf(']')].Split(',', StringSplitOptions.TrimEntries);
    }
}

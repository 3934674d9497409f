/*
 * Checks how species are unlocked in the collection, by hearts, events or a complete family, when
 * an event may lock them again, and which children a pair of sharks can have. The tests act
 * through UnlockBreed, LockBreed and ViewPedia and read the result from the collection of the same
 * player. The player's tables are changed first, so that there is a secret species and one that
 * comes with a level. Sharks are added by Collect, since owning one, or having owned one, changes
 * what can be locked or bred.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Pedia;

namespace ZOLT.Rules.Tests.Sharks;

/// <summary>What the shark book unlocks, and what it takes back.</summary>
public sealed class PediaTests
{
    private const string Bought = "100002";
    private const string Secret = "100001";
    private const int EarnedAt = 20;

    /// <summary>
    /// Row 0 becomes the secret species, by its tag "2", and row 2 one that is unlocked at level
    /// 20. Both keep their family, so the families stay as large as before.
    /// </summary>
    private readonly PlayerData player = TestWorld.Player(TestWorld.Tables(static tables =>
    {
        List<BreedConfigItem> rows = ((BreedConfig)tables["Breed"]!).Elements;
        rows[0] = new BreedConfigItem { breed_id = Secret, family_id = rows[0].family_id, star = 1, star_quality = 1, pedia_tag = "2" };
        rows[2] = new BreedConfigItem
        {
            breed_id = rows[2].breed_id, family_id = rows[2].family_id, star = 1, star_quality = 1, unlock_player_level = EarnedAt,
        };
    }));

    private BreedCollectionProxy Book => player.GetBreedCollections();

    private IBreedGettable Species => player.GameConfigCollection.GetBreedRepository().Get<IBreedGettable>(Bought);

    [Fact]
    public void HeartsUnlockASpecies()
    {
        Item price = Species.GetFastPointUnlockCost()!;
        // One heart less than the price must be refused; the single heart added below then makes
        // the amount exact, so nothing may be left.
        ItemCommandService.Produce(player.Context(), price.ItemId, price.Amount - 1);
        player.Refuses<InsufficientResourcesException>(new UnlockBreed { breedId = Bought });

        ItemCommandService.Produce(player.Context(), price.ItemId, 1);
        player.Run(new UnlockBreed { breedId = Bought, fromPedia = true });
        Assert.Equal((true, BreedUnlockReason.SocialPoint), (Book.IsUnlocked(Bought), Book.GetUnlockedReason(Bought)));
        // Own may give null when nothing is left, which counts as 0.
        Assert.Equal(0, ItemQueryService.Own(player.Context(), price.ItemId)?.Amount ?? 0);
        player.Refuses<ValidationException>(new UnlockBreed { breedId = Bought });
        // A species that was paid for can't be locked again, unlike one that an event lent.
        player.Refuses<ValidationException>(new LockBreed { breedId = Bought });

        Assert.True(Book.IsNew(Bought));
        // The unknown id must not keep the known one from being marked as seen.
        player.Run(new ViewPedia { breedIds = [Bought, "no such species"] });
        Assert.False(Book.IsNew(Bought));
    }

    [Fact]
    public void AnEventTakesBackWhatThePlayerHasNoSharkOfAndCouldNotUnlockOtherwise()
    {
        const string Lent = "100012";
        const string Kept = "200013";
        // The species is looked up by its level and not by a fixed id; the index fails if the
        // changed table holds none.
        string earned = player.GameConfigCollection.GetBreedRepository()
            .GetBreedsWithConditon<NormalBreed>(static breed => breed.ShouldUnlockWithPlayerLevel(EarnedAt))[0].BreedId;
        // All three are unlocked for the same reason, so what differs later comes only from the
        // shark owned and the level reached.
        foreach (string breedId in new[] { Lent, Kept, earned })
        {
            Book.Unlock(breedId, BreedUnlockReason.Event);
        }

        string shark = Collect(Kept).Id;
        player.Rise(EarnedAt);
        player.Run(new LockBreed { breedId = Lent });
        player.Refuses<ValidationException>(new LockBreed { breedId = Kept });
        player.Refuses<ValidationException>(new LockBreed { breedId = earned });
        // Once the only shark of the species is gone, the same lock that was just refused goes
        // through.
        player.GetFishes().Remove(shark);
        player.Run(new LockBreed { breedId = Kept });
        Assert.Equal((false, false, true), (Book.IsUnlocked(Lent), Book.IsUnlocked(Kept), Book.IsUnlocked(earned)));
    }

    /// <summary>Events lent the Great White and the Great Hammerhead before they had species of their own.</summary>
    [Fact]
    public void WhoeverBredASpeciesOfFormerEventsKeepsIt()
    {
        Book.Unlock("200013", BreedUnlockReason.Event);
        Book.Unlock("200022", BreedUnlockReason.Event);
        // The shark is removed at once, so after the reload only the stored collection can tell
        // that the player ever had one.
        player.GetFishes().Remove(Collect("200022").Id);

        // The reason changes on the way through storage: the species that was once collected comes
        // back as OldVersion, and the other stays lockable.
        PlayerData later = player.Reload();
        later.Run(new LockBreed { breedId = "200013" });
        later.Refuses<ValidationException>(new LockBreed { breedId = "200022" });
        Assert.Equal(BreedUnlockReason.OldVersion, later.GetBreedCollections().GetUnlockedReason("200022"));
    }

    [Fact]
    public void ASecretSpeciesNeedsTheRestOfItsFamily()
    {
        int family = player.GameConfigCollection.GetBreedRepository().Get<Breed>(Secret).FamilyID;
        // Unlocking too early raises no error but changes nothing, so the state must be looked at
        // afterwards.
        player.Run(new UnlockBreed { breedId = Secret });
        Assert.False(Book.IsUnlocked(Secret));

        foreach (string breedId in player.GameConfigCollection.GetFishFamilyRepository().GetFamilyBreeds(family).Where(static id => id != Secret))
        {
            Collect(breedId);
        }

        player.Run(new UnlockBreed { breedId = Secret });
        Assert.True(Book.IsUnlocked(Secret));
        // The hint that the secret is ready must be off again once it is revealed.
        Assert.False(player.GetNewHint().Get(NewHintType.SHARK_SHARK_READY_TO_REVEALED));
    }

    /// <summary>Sharks are written as parent and level; those of level 0 are babies.</summary>
    [Theory]
    [InlineData("", false, false, false)]
    [InlineData("a0", false, false, false)]
    [InlineData("a9", false, false, true)]
    [InlineData("a9 a9", false, false, true)]
    [InlineData("a0 b9", false, true, true)]
    [InlineData("a9 b9", true, true, true)]
    public void AChildNeedsBothParentsAndGrownOnes(string owned, bool now, bool ever, bool withHelp)
    {
        // A recipe with two different parents is needed, as "a" and "b" would otherwise mean the
        // same species.
        BreedRecipe recipe = player.GameConfigCollection.GetBreedRecipeRepository().GetRecipes("300004").First(
            static one => one.Parents[0] != one.Parents[1]);
        List<string> sharks = [.. owned.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        // In "b9" the letter less 'a' gives 1, the second parent, and the rest is level 9.
        // ConvertAll collects all the sharks before the first level is set.
        foreach ((FishData collected, string shark) in sharks.ConvertAll(shark => (Collect(recipe.Parents[shark[0] - 'a']), shark)))
        {
            collected.Level = int.Parse(shark[1..]);
        }

        IBreedGettable child = player.GameConfigCollection.GetBreedRepository().Get<IBreedGettable>(recipe.Child);
        // With "a0 b9" both parents are there but one is a baby: not now, but some day, and with
        // help already, for which one grown parent is enough.
        Assert.Equal((now, ever, withHelp), (
            child.CanBeBredNow(player.GameConfigCollection, player, null),
            child.CanBeBred(player.GameConfigCollection, player, null),
            child.CanBeSocialBred(player.GameConfigCollection, player, null)));
    }

    /// <summary>
    /// Spawning makes the shark and collecting enters it for the player; the caller gets the same
    /// object and may change its level or remove it by its id.
    /// </summary>
    private FishData Collect(string breedId)
    {
        FishDatasProxy sharks = player.GetFishes();
        FishData shark = sharks.SpawnNewShark("p1", "Ann", breedId, 1, null);
        sharks.CollectNewShark(shark, player.Context(new GLibcRandR(1)), null, "test", null);
        return shark;
    }
}

/*
 * Checks what collecting sharks reveals in a family and what a shark may be doing at a time. The
 * collection tests add sharks through Collect and read the species' state from the player's
 * proxies. The activity tests write training and breeding records directly and ask the state
 * checker, which works out the present activity from those records and the time given. The last
 * test holds the family tables themselves to their counts and tags.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Sharks;

public sealed class SharkCollectionTests
{
    private const string Secret = "100001";

    /// <summary>
    /// Replaces the first species by one that its tag "2" makes secret, in the same family, so that
    /// family has something to reveal.
    /// </summary>
    private readonly PlayerData player = TestWorld.Player(TestWorld.Tables(tables =>
    {
        List<BreedConfigItem> rows = ((BreedConfig)tables["Breed"]!).Elements;
        rows[0] = new BreedConfigItem { breed_id = Secret, family_id = rows[0].family_id, star = 1, star_quality = 1, pedia_tag = "2" };
    }));

    /// <summary>The last ordinary species of a family reveals the hidden ones and completes what can be completed.</summary>
    [Fact]
    public void FamilyRevealsItsSecret()
    {
        BreedCollectionProxy collection = player.GetBreedCollections();
        int familyId = player.GameConfigCollection.GetBreedRepository().Get<Breed>(Secret).FamilyID;
        List<string> ordinary =
            [.. player.GameConfigCollection.GetFishFamilyRepository().GetFamilyBreeds(familyId).Where(id => id != Secret)];

        // All but the last ordinary species are collected first, to show that an almost complete
        // family reveals nothing yet.
        ordinary.SkipLast(1).ToList().ForEach(Collect);
        Assert.False(collection.IsFound(Secret));
        Collect(ordinary[^1]);
        // The secret species is found by now but not collected, so it must not be counted.
        Assert.Equal(ordinary.Count, collection.GetCollectionWithFishCollected());
        Assert.Equal((true, false), (collection.IsFishCollected(ordinary[0]), collection.IsFishCollected(Secret)));

        // Revealing isn't unlocking: the species shows up as new, and the player still has to
        // unlock it.
        Assert.Equal(
            (true, true, false),
            (collection.IsFound(Secret), collection.IsNew(Secret), collection.IsUnlocked(Secret)));
        Assert.True(player.GetNewHint().Get(NewHintType.SHARK_SHARK_READY_TO_REVEALED));
        // All ordinary species are there, yet the reward state stays NULL as long as the secret
        // one isn't collected.
        Assert.Equal(FishFamilyData.eState.NULL, player.GetFishFamilyDatas().Get(familyId)!.rewardState);
    }

    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void OnlyTheGrownCanBeParents(int levelsPastYouth, bool canBe)
    {
        Breed breed = player.GameConfigCollection.GetBreedRepository().Get<Breed>("100002");
        // The level is set relative to the adult age of the species: one below is too young, and
        // exactly that age is grown.
        FishData shark = new("Shark", "", breed, breed.AdultAge + levelsPastYouth, null, isNew: false, skin: 0);

        Assert.Equal(canBe, FishDataBreedableSpecification.SatisfyBy(shark));
    }

    [Fact]
    public void BreedingComesBeforeTraining()
    {
        const long t = TestWorld.Noon;
        Collect("100002");
        FishData shark = player.GetFishes().GetAll()[0];
        FishStateChecker states = player.GetFishes().FishStateChecker;
        Assert.False(states.IsBusy(shark.Id, t));

        // Training is entered first and stays in place throughout, so breeding has to win over it
        // and not merely replace it.
        player.GetTrainingStatuses().Get("hall").trainData = new FishTrainData { fishId = shark.Id };
        Assert.True(states.IsActivity(shark.Id, FishData.Activity.TRAIN, t));

        BreedingStatusData session = player.GetBreedingStatuses().Get("room");
        // The session needs the shark among its parents, a child, the state and a start time, from
        // which the end is reckoned.
        session.parents_uid = [shark.Id];
        session.child_breed = "300001";
        session.state = BreedingState.BREEDING;
        session.startTime = t;
        const int needed = 270; // five minutes, and a tenth less for everybody
        // Breeding lasts through second 269 and is over at 270, when the training that went on
        // beneath shows again.
        Assert.Equal(FishData.Activity.BREED, states.CurrentActivity(shark.Id, t + needed - 1));
        Assert.Equal(FishData.Activity.TRAIN, states.CurrentActivity(shark.Id, t + needed));
    }

    /// <summary>A shark leaves what it does for something firmer only.</summary>
    [Theory]
    [InlineData(FishData.Activity.SWIM, FishData.Activity.TRAIN, true)]
    [InlineData(FishData.Activity.TRAIN, FishData.Activity.BATTLE, true)]
    [InlineData(FishData.Activity.TRAIN, FishData.Activity.BREED, false)]
    [InlineData(FishData.Activity.LEND, FishData.Activity.MAP_EVENT, false)]
    public void FirmerActivitiesComeFirst(FishData.Activity present, FishData.Activity next, bool canSwitch) =>
        Assert.Equal(canSwitch, FishDataState.Of(present).CanSwitch(FishDataState.Of(next)));

    [Fact]
    public void EverySpeciesBelongsToOneFamilyThatItsTagNames()
    {
        List<List<string>> families = player.GameConfigCollection.GetFishFamilyRepository().GetAll();
        // The sum counts places in families and the distinct count counts species; both being 81
        // means that no species stands in two families.
        Assert.Equal(81, families.Sum(static family => family.Count));
        Assert.Equal(81, families.SelectMany(static family => family).Distinct().Count());

        FamilyChestConfigItem chest = player.GetFishFamilyDatas().GetAllBreedFamily()[^1];
        // Looking a family up by its tag must lead to the same id as the table row.
        Assert.Equal(chest.family_id, player.GetFishFamilyDatas().Get(chest.family_tag)!.familyID);
        Assert.Null(player.GetFishFamilyDatas().Get("no such family"));
    }

    /// <summary>
    /// Spawns a shark of level 1 and enters it for the player; the fixed seed makes each call draw
    /// the same numbers.
    /// </summary>
    private void Collect(string breedId)
    {
        FishDatasProxy sharks = player.GetFishes();
        sharks.CollectNewShark(
            sharks.SpawnNewShark("p1", "Ann", breedId, 1, null), player.Context(new Dorvane.BaseGame.Core.Random.GLibcRandR(1)), null, "test", null);
    }
}

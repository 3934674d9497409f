/*
 * Checks the odds, daily counters and room records that breeding keeps, and the way recipes are
 * found. The tests of records work on a BreedingProgressionProxy that is new for each test case
 * and keeps one record to a room. The tests of recipes ask a repository instead, built either from
 * the usual tables or from tables to which one event recipe was added. No breeding command is run
 * here.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT.Rules.Tests.Breeding;

public sealed class BreedingSessionTests
{
    private readonly BreedingProgressionProxy breeding = TestWorld.Player().GetBreedingStatuses();

    /// <summary>
    /// The child comes last and the other two share the rest: 65 becomes 32 and 33. An increase of
    /// 10 is taken from the second, 33 to 23. At 99 the other two still keep 1 each, so the child
    /// gets 98. The sum stays 100.
    /// </summary>
    [Theory]
    [InlineData(35, 0, new[] { 32, 33, 35 })]
    [InlineData(35, 10, new[] { 32, 23, 45 })]
    [InlineData(99, 0, new[] { 1, 1, 98 })]
    [InlineData(75, 5, new[] { 12, 8, 80 })]
    public void RecipeGivesWholeOdds(int possibility, int increase, int[] expected) =>
        Assert.Equal(expected, BreedRecipeHelper.ComputePossibility(new BreedRecipe(["a", "b"], "c", true, false, possibility), increase));

    /// <summary>
    /// The two others pay half each, and of an odd 7 the first pays 3 and the second 4. Whoever has
    /// too little leaves the rest to the other: of 60, the first can pay only its 10, so the last
    /// pays 50 and falls from 80 to 30. A raise beyond 100 stops there.
    /// </summary>
    [Theory]
    [InlineData(new[] { 30, 30, 40 }, 2, 10, new[] { 25, 25, 50 })]
    [InlineData(new[] { 10, 5, 85 }, 2, 20, new[] { 0, 0, 100 })]
    [InlineData(new[] { 40, 30, 30 }, 0, 7, new[] { 47, 27, 26 })]
    [InlineData(new[] { 10, 10, 80 }, 1, 60, new[] { 0, 70, 30 })]
    public void RaisedOddsAreTakenFromTheOthers(int[] odds, int index, int delta, int[] expected)
    {
        breeding.SetPossibilities("room", [.. odds]);
        breeding.IncreasePossibility("room", index, delta);

        Assert.Equal(expected, breeding.Get("room").possibilities);
        Assert.Equal(1, breeding.Get("room").all_increase_possibility_times[index]);

        // Each raise makes the next one dearer, but not that of the next child.
        breeding.StartNewNormalSession(TestWorld.ProfileId, "room", TestWorld.Noon, null);
        Assert.Equal(0, breeding.Get("room").all_increase_possibility_times[index]);
    }

    [Fact]
    public void AskingForASessionMakesNone()
    {
        Assert.Null(breeding.Find("room"));
        // Get, unlike Find, enters a record for a room that has none. From then on both return the
        // same object.
        Assert.Equal("room", breeding.Get("room").buildingId);
        Assert.Same(breeding.Get("room"), breeding.Find("room"));
    }

    [Fact]
    public void DailyCountersStartAnewAtMidnight()
    {
        const long midnight = TestWorld.Noon + (12 * 3600);
        breeding.AddGiveUpTimes(midnight - 2);
        breeding.AddGiveUpTimes(midnight - 1);

        // The count belongs to the day of the time that is asked about: 2 a second before
        // midnight, 0 at midnight. The next one therefore starts again at 1 and does not make 3.
        Assert.Equal((2, 0), (breeding.GetGiveUpTimes(midnight - 1), breeding.GetGiveUpTimes(midnight)));
        breeding.AddGiveUpTimes(midnight);
        Assert.Equal(1, breeding.GetGiveUpTimes(midnight));
    }

    [Fact]
    public void BothOrdersOfTheParentsHaveOneRecipe()
    {
        BreedRecipeRepository recipes = TestWorld.Configs.GetBreedRecipeRepository();

        Assert.Equal("300001", recipes.GetRecipe(["100003", "300002"], null).Child);
        // The recipe keeps its own order of parents, however they were named. An event without a
        // recipe for the pair falls back on the ordinary one.
        Assert.Equal(["300002", "100003"], recipes.GetRecipe(["100003", "300002"], "some event").Parents);
        Assert.Throws<BreedRecipeNotExistException>(() => recipes.GetRecipe(["100003", "100003"], null));
        // HasRecipe answers false for the pair on which GetRecipe throws.
        Assert.Equal((true, false), (recipes.HasRecipe(["100003", "300002"]), recipes.HasRecipe(["100003", "100003"])));
    }

    /// <summary>While an event runs, its recipes take the place of the ordinary ones.</summary>
    [Fact]
    public void AnEventHasRecipesOfItsOwn()
    {
        string[] tags = [.. TestWorld.Configs.GetBreedConfig().FindAllAvailable().Take(3).Select(static row => row.breeding_tag!)];
        // The recipe is added to the event table only, in a configuration made for this test.
        GameConfigCollection configs = TestWorld.Tables(tables => ((EventBreedRecipeConfig)tables["EventBreedRecipes"]!).Recipes.Add(
            new EventBreedRecipeConfigItem { parent1 = tags[0], parent2 = tags[1], child = tags[2], possibility = 30 }));
        // The event table names parents and child by breeding tag, while the repository is asked
        // by breed id, so each tag is turned into the first species that bears it.
        string[] species = [.. tags.Select(tag => configs.GetBreedConfig().FindConfigWithBreedingTag(tag)[0].breed_id)];
        BreedRecipeRepository recipes = configs.GetBreedRecipeRepository();

        BreedRecipe recipe = recipes.GetRecipesContainingParent(species[1], "event")[0];
        // GetChildren lists both parents first and the child last.
        Assert.Equal(species, BreedRecipeHelper.GetChildren(configs.GetBreedRepository(), recipe).Select(static breed => breed!.BreedId));
        Assert.True(recipe.ForEvent && recipes.HasEventRecipe([species[1], species[0]]) && !recipes.HasEventRecipe([species[1], species[2]]));
        Assert.Equal((true, false), (recipes.HasRecipe([species[1], species[0]], "event"), recipes.HasRecipe([species[1], species[0]])));
        Assert.All(recipes.GetRecipesContainingParent(species[1], null), static ordinary => Assert.False(ordinary.ForEvent));
        // The event's recipe replaces the ordinary ones for its own child only. For species[0],
        // which no event recipe yields, the answer is the same with and without the event.
        Assert.Equal([recipe], recipes.GetRecipes(species[2], "event"));
        Assert.NotEmpty(recipes.GetRecipes(species[2]));
        Assert.Equal(recipes.GetRecipes(species[0]), recipes.GetRecipes(species[0], "event"));
        // Equality looks at the contents of the parent list and not at the possibility. The order
        // of the parents does count, as the next check shows.
        Assert.True(BreedRecipeHelper.IsEqual(recipe, recipe with { Parents = [.. recipe.Parents], Possibility = 1 }));
        Assert.False(BreedRecipeHelper.IsEqual(recipe, recipe with { Parents = [species[1], species[0]] }));
    }

    [Fact]
    public void ASharkIsFoundInItsRooms()
    {
        breeding.Get("one").parents_uid = ["ann", "bob"];
        breeding.Get("two").parents_uid = ["cid", "ann"];

        // Ann is the first parent in one room and the second in the other, so both places have to
        // be searched.
        Assert.Equal(["one", "two"], breeding.GetRoomsWithShark("ann"));
        Assert.Equal(["two"], breeding.GetRoomsWithShark("cid"));
    }
}

/*
 * Checks the built-in tables after the patch from TestWorld has been applied, and the reading of
 * patch lines itself. Sent holds the tables patched without a given level, and ByLevel lays over
 * them what changes at each level, in rising order from level 1, so that tests can compare
 * neighbouring stages. Most tests collect the offending rows as text and expect none, so a failure
 * names the rows to correct. Prizes flattens a set of tables into paths with amounts for the tests
 * that compare rewards. The last tests use small patches written in place.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json.Linq;

namespace ZOLT.Rules.Tests.Config;

public class TablePatchTests
{
    /// <summary>
    /// Within this class the name means this field and not the static class BuiltIn. Every patch
    /// here starts from these same tables, at times in parallel, so Apply must leave them as they
    /// are, or one test would see the changes of another.
    /// </summary>
    private static readonly Dictionary<string, GameConfigBase?> BuiltIn = ConfigGroupScript.Init();

    /// <summary>
    /// Lazy, so that a patch that can't be read fails the tests that use it, and not the whole
    /// class while its static fields are set up.
    /// </summary>
    private static readonly Lazy<Dictionary<string, GameConfigBase>> Sent =
        new(() => TestWorld.ReadPatch().Apply(BuiltIn));

    /// <summary>The tables of each level at which some of them change.</summary>
    private static readonly Lazy<List<(int Level, Dictionary<string, GameConfigBase> Tables)>> ByLevel = new(() =>
    [
        .. from level in TestWorld.ReadPatch().Levels.Prepend(1).AsParallel().AsOrdered()
           let changed = TestWorld.ReadPatch().Apply(BuiltIn, level, onlyGrowing: true)
           select (level, Sent.Value.ToDictionary(static table => table.Key, table => changed.GetValueOrDefault(table.Key, table.Value))),
    ]);

    [Fact]
    public void EveryFarmLevelCanBeFilledWithTheTablesThatAreSent()
    {
        // The species come from the sent tables, the level caps from the built-in ones.
        List<BreedConfigItem> species = ((BreedConfig)Sent.Value["Breed"]).FindAll();
        BreakThroughConfig caps = (BreakThroughConfig)BuiltIn["BreakThrough"]!;

        // A slot can be filled if one species meets all three conditions. An empty breed_type
        // accepts any tag. Star and quality compare as a pair, star first, so star 3 with quality
        // 0 passes for star 2 with quality 5. The species must also be able to reach the level of
        // the slot. Each slot is judged by itself, so the same species may serve several.
        Assert.Empty(((TrialFarmConfig)Sent.Value["TrialFarm"]).FarmFields
            .SelectMany(area => area.levels)
            .Where(level => !level.slots.TrueForAll(slot => species.Exists(breed =>
                (slot.breed_type.Length == 0 || slot.breed_type == breed.tag)
                && (breed.star, breed.star_quality).CompareTo((slot.breed_star, slot.breed_quality)) >= 0
                && caps.GetMaxBreakLevel(breed.star, breed.star_quality) >= slot.breed_level)))
            .Select(level => $"area {level.area_id} level {level.level}"));
    }

    /// <summary>
    /// Each level is paired with the next one of its area, and the yield has to grow, but at most
    /// fourfold: 100 may be followed by 101 to 400. The cast matters, since whole-number division
    /// would turn 450 / 100 into 4 and let it through.
    /// </summary>
    [Fact]
    public void EachDepthOfALandBringsMoreAndNoneLeapsAhead() => Assert.Empty(((TrialFarmConfig)Sent.Value["TrialFarm"]).FarmFields
        .SelectMany(static area => area.levels.Zip(area.levels.Skip(1)))
        .Where(static step => step.Second.amount_per_h / (double)step.First.amount_per_h is <= 1 or > 4)
        .Select(static step => $"area {step.First.area_id}: {step.First.amount_per_h} and then {step.Second.amount_per_h}"));

    /// <remarks>Species and coupons may give way to others; what can be counted out may not.</remarks>
    [Fact]
    public void NoPrizeFallsFromOneLevelToTheNext()
    {
        // For these items a prize that is missing at the next level counts as a fall to 0. For
        // others a vanished entry is taken as replaced, and only a smaller amount at the same
        // place is reported.
        string[] counted =
        [
            ItemTypeConfig.CurrencyFood, ItemTypeConfig.Coin, ItemTypeConfig.SocialPoint, ItemTypeConfig.Diamond, ItemTypeConfig.Exp,
        ];
        // A prize key ends in a space and the item id, so the last part of the split is the item.
        // A missing key reads as 0: food that disappears is reported, a species that does is not.
        // The second query stays within one stage and compares the food of each row with the next,
        // for player levels and for trials, where SkipLast leaves out the last trial of each
        // section.
        string[] falls =
        [
            .. from step in ByLevel.Value.Zip(ByLevel.Value.Skip(1))
               let after = Prizes(step.Second.Tables)
               from prize in Prizes(step.First.Tables)
               let next = after.GetValueOrDefault(prize.Key)
               where next < prize.Value && (after.ContainsKey(prize.Key) || counted.Contains(prize.Key.Split(' ')[^1]))
               select $"{prize.Key} at level {step.Second.Level}: {prize.Value} and then {next}",

            // A long sitting keeps the tables of its login. The last trial of a section pays for all.
            .. from stage in ByLevel.Value
               let levels = ((PlayerLevelConfig)stage.Tables["PlayerLevel"]).Elements.Select(static row => row.rewards)
               let trials = ((TrialConfig)stage.Tables["PvE"]).GetAll().SelectMany(static section => section.levels.SkipLast(1))
               from rows in new[] { ("level", levels), ("trial", trials.Select(static row => row.rewards)) }
               let food = rows.Item2.Select(static prize => prize.Where(static item => item.id == ItemTypeConfig.CurrencyFood).Sum(static item => item.amount))
               from step in food.Zip(food.Skip(1)).Index()
               where step.Item.Second < step.Item.First
               select $"{rows.Item1} {step.Index + 2} at level {stage.Level}: {step.Item.First} and then {step.Item.Second}",
        ];
        // In the lines for levels and trials the number is that of the later row, counted from
        // one: index 0 compares rows 1 and 2 and is shown as 2. Trials are counted through all
        // sections, without the last one of each.
        Assert.True(falls.Length == 0, string.Join('\n', falls));
    }

    /// <summary>
    /// Takes the largest amount of item 501061 below each path and expects the five to rise
    /// strictly. Distinct drops equal neighbours, so 10, 20, 20 shrinks to 10, 20 and no longer
    /// matches. Max throws on an empty selection, so a path that has moved fails the test instead
    /// of passing unseen. Sections are named by their position from zero, the story by its id, as
    /// Prizes writes them.
    /// </summary>
    [Fact]
    public void AnErrandPaysLessThanADuelADuelLessThanATrialAndATrialLessThanACup() => Assert.Empty(
        from stage in ByLevel.Value
        let prizes = Prizes(stage.Tables)
        let kinds = new[]
        {
            "Pack.normal_packs.20216", "Pack.normal_packs.20210", "PvE.sections[3]", "PvE.sections[5]", "MapEvent.stories[story_id=705]",
        }
        let rising = kinds.Select(kind => prizes
            .Where(prize => prize.Key.StartsWith(kind, StringComparison.Ordinal) && prize.Key.EndsWith(" 501061", StringComparison.Ordinal))
            .Max(static prize => prize.Value)).ToArray()
        where !rising.SequenceEqual(rising.Distinct().Order())
        select $"level {stage.Level}: {string.Join(' ', rising)}");

    /// <remarks>Whoever had won one would find it in no book: there its family alone reveals it.</remarks>
    [Fact]
    public void NobodyChoosesASecretSpecies() => Assert.Empty(
        from stage in ByLevel.Value
        let tables = TestWorld.Tables(builtIn => stage.Tables.ToList().ForEach(table => builtIn[table.Key] = table.Value))
        from offered in tables.GetPackConfig().SelectablePacks.SelectMany(static pack => pack.items)
        where tables.GetItemFactory().SpawnItem(offered) is BreedItem item && BreedFacade.IsHidenType(tables, item.BreedId)
        select $"{offered.id} at level {stage.Level}");

    /// <remarks>A newcomer has hardly any shark of two stars, so that a species with two such parents is out of reach for days.</remarks>
    [Fact]
    public void WhoeverWinsTheFirstCupCanBreedOneOfItsPrizesSoon()
    {
        GameConfigCollection tables = TestWorld.Patched(TablePatch.Read(TestWorld.PatchFolder));
        // The lookup by parent below throws if a recipe names a species without a row here.
        Dictionary<string, int> stars = ((BreedConfig)Sent.Value["Breed"]).FindAll().ToDictionary(static row => row.breed_id, static row => row.star);

        // Only the first selectable pack is looked at, and prizes that are no species drop out.
        // One prize with a fitting recipe is enough. A limit of 3 admits parents of 1 and 1 or 1
        // and 2 stars, but not of 2 and 2.
        Assert.Contains(
            tables.GetPackConfig().SelectablePacks[0].items.Select(tables.GetItemFactory().SpawnItem).OfType<BreedItem>(),
            prize => tables.GetBreedRecipeConfig().Recipes.Exists(recipe => recipe.breed_id == prize.BreedId && recipe.parents.Sum(id => stars[id]) <= 3));
    }

    /// <remarks>From level 44 on the levels alone bring the species, each of which is a parent of the next.</remarks>
    [Fact]
    public void HeartsBuyNoSpeciesBeforeItsParentsCanBeBred()
    {
        GameConfigCollection tables = TestWorld.Patched(TablePatch.Read(TestWorld.PatchFolder));
        // Covers levels 44 to 60 and maps each species to the level that gives it.
        // ValueTuple.Create pairs the level with the gift, and ToDictionary throws if two levels
        // give the same species.
        Dictionary<string, int> levels = Enumerable.Range(44, 17)
            .SelectMany(
                level => tables.GetPlayerLevelConfig().GetRewards(level).Select(tables.GetItemFactory().SpawnItem).OfType<BreedItem>(), ValueTuple.Create)
            .ToDictionary(static gift => gift.Item2.BreedId, static gift => gift.Item1);

        // Rows with an unlock level of 0 are passed over. A parent that no level gives reads as 0
        // and so passes; one given at level 50 allows a child from level 50 on, but not at 49.
        Assert.All(
            tables.GetBreedConfig().FindAll().Where(static row => row.social_point_unlock_required_player_level > 0),
            row => Assert.All(
                tables.GetBreedRecipeConfig().Recipes.Where(recipe => recipe.breed_id == row.breed_id).SelectMany(static recipe => recipe.parents),
                parent => Assert.True(levels.GetValueOrDefault(parent) <= row.social_point_unlock_required_player_level, row.breed_name)));
    }

    [Fact]
    public void EverySpeciesOfAFamilyExists()
    {
        // Asks for available species only, so a land in the sent tables can't list one that is
        // merely announced.
        List<BreedConfigItemAvailable> species = ((BreedConfig)Sent.Value["Breed"]).FindAllAvailable();

        Assert.All(
            ((FamilyFarmConfig)Sent.Value["FamilyFarm"]).FarmFields.SelectMany(static land => land.breeds),
            breed => Assert.Contains(species, row => row.breed_id == breed));
    }

    /// <remarks>Whoever has one that doesn't is sent to win trials that don't exist, and feeds a shark that brings nothing.</remarks>
    [Fact]
    public void EverySpeciesWorksOnAFarmThatATrialOpens()
    {
        // Goes from each trial section through its area to the farm field of that area and gathers
        // the species allowed there. A section whose area has no field adds none. A species on a
        // field that no section leads to therefore shows up as left over.
        GameConfigCollection tables = TestWorld.SentConfigs;
        List<string> workers = [.. tables.GetTrialConfig().GetAll()
            .SelectMany(section => tables.GetFamilyFarmConfig().GetFarmField($"{section.area_id}")?.breeds ?? [])];

        Assert.Empty(tables.GetBreedConfig().FindAllAvailable().Select(static row => row.breed_id).Except(workers));
    }

    /// <remarks>A family that got one of them would no longer be complete, and its land would make less.</remarks>
    [Fact]
    public void TheSpeciesOfEventsAreAFamilyOfTheirOwnWhosePairsHaveNoOtherChild()
    {
        GameConfigCollection tables = TestWorld.SentConfigs;
        BreedRecipeRepository recipes = tables.GetBreedRecipeRepository();
        // The family is looked up through the first species, so at least one event species has to
        // exist.
        string[] species = [.. tables.GetBreedConfig().FindAllEvent().Select(static row => row.breed_id)];

        // Compares the order too: the family must list exactly these species in the order of their
        // rows.
        Assert.Equal(species, tables.GetFishFamilyRepository().GetFamilyBreeds(tables.GetBreedConfig().GetEvent(species[0])!.family_id));
        Assert.All(species, breed =>
        {
            // Three things hold for each species: one recipe under the event, none without it, and
            // no recipe outside the event for the same pair. Otherwise the pair would have two
            // possible children.
            BreedRecipe recipe = Assert.Single(recipes.GetRecipes(breed, "event"));
            Assert.Empty(recipes.GetRecipes(breed));
            Assert.False(recipes.HasRecipe(recipe.Parents));
        });
    }

    /// <summary>The Great Hammerhead was bred at weekends once.</summary>
    [Fact]
    public void APairOfAFormerEventStillHasItsRecipe() =>
        Assert.Equal("200022", TestWorld.SentConfigs.GetBreedRecipeRepository().GetRecipe(["300002", "200010"], "event").Child);

    /// <remarks>The price is also what a cup pays in place of a species, and high for that.</remarks>
    [Fact]
    public void NobodyLivesFromBreedingSharksForSale() => Assert.Empty(
        from stage in ByLevel.Value
        from row in ((BreedConfig)stage.Tables["Breed"]).FindAll()
        where row.unlock_replace_rewards is [{ id: ItemTypeConfig.CurrencyFood } price] && price.amount > row.breeding_cost.amount
        select $"{row.breed_name} at level {stage.Level}");

    /// <summary>The last objectives, which come one after the other, take hearts; some fights have to be won.</summary>
    [Fact]
    public void SkippingAQuestCostsWhatItIsWorthAtItsLevel()
    {
        ObjectiveQuestConfig sent = (ObjectiveQuestConfig)Sent.Value["ObjectiveQuest"];

        // A quest can belong to several objectives, so it is priced by the lowest level that asks
        // for it. The price is twice the level up to 12, and half the level rounded up once that
        // is more: level 3 costs 6, levels 6 to 24 cost 12, level 25 costs 13 and level 30 costs
        // 15. Only the first cost counts, and quests without one or with another currency are left
        // out.
        Assert.Empty(sent.GetAllObjectives()
            .Where(static objective => !objective.disabled)
            .SelectMany(objective => sent.GetEnabledQuests(objective.objective_id), static (objective, quest) => (objective.require_player_level, quest))
            .GroupBy(static row => row.quest, static row => row.require_player_level)
            .Select(quest => (Id: quest.Key, Level: quest.Min(), Price: sent.GetSkipCosts(quest.Key)!.FirstOrDefault()))
            .Where(static quest => quest.Price?.id == ItemTypeConfig.Diamond)
            .Where(static quest => quest.Price!.amount != Math.Max(Math.Min(2 * quest.Level, 12), (quest.Level + 1) / 2))
            .Select(static quest => $"quest {quest.Id} of level {quest.Level}: {quest.Price!.amount}"));
    }

    /// <summary>The client signs what it has stored; a difference would make the table travel again at each login.</summary>
    [Fact]
    public void ATableThatWasSentIsSignedAlikeOnBothSides() => Assert.All(Sent.Value.Values, table =>
    {
        // Despite its name the call reads JSON into an object of the table's own type. A field
        // that is lost or altered on the way through JSON would change the signature.
        SerializableDataLibrary.Instance.SerializeFromJsonString(table.ToJson(), table.GetType(), out SerializableDataBase? stored);
        Assert.Equal(table.GetSignature(), ((GameConfigBase)stored!).GetSignature());
    });

    [Fact]
    public void AreasThatOpenLaterNeverAskForALowerLevel()
    {
        List<int> levels = ((AreaConfig)Sent.Value["Area"]).Elements.ConvertAll(area => area.playerLevel);

        // Equal levels in a row are allowed, since sorting leaves them where they are.
        Assert.Equal(levels.Order(), levels);
    }

    /// <summary>
    /// Each pair is a faulty line and the message it must give. Between them they cover the table,
    /// the row, the field, the value, the operator, the number of values and the unit.
    /// </summary>
    [Theory]
    [InlineData("Areas[areaId=9].playerLevel = 9", "Areas[areaId=9].playerLevel: there is no such table")]
    [InlineData("Area[areaId=29].playerLevel = 9", "Area[areaId=29].playerLevel: there is no row 29")]
    [InlineData("Area[areaId=9].player_level = 9", "Area[areaId=9].player_level: there is no field player_level")]
    [InlineData("Area[id=9].playerLevel = 9", "Area[id=9].playerLevel: there is no field id")]
    [InlineData("Area[areaId=9].playerLevel = nine", "Area[areaId=9].playerLevel: nine is no value for this field")]
    [InlineData("Area[areaId=9].playerLevel = 9999999999", "Area[areaId=9].playerLevel: the rows do not hold this value")]
    [InlineData("Area[areaId=9].cost = 100", "Area[areaId=9].cost: = does not go with a field of this kind")]
    [InlineData("Area[areaId=9].playerLevel 9", "a line reads: path = value")]
    [InlineData("Area[areaId=9..11].playerLevel = 9, 10", "Area[areaId=9..11].playerLevel: there are 2 values for 3 fields")]
    [InlineData("Area[areaId=9].cost.amount = 3 hours", "Area[areaId=9].cost.amount: there is no unit hours")]
    [InlineData("EventBreedRecipes.recipes += {\"id\": \"1\", \"parent\": \"TB1\"}", "EventBreedRecipes.recipes: the rows do not hold this value")]
    public void ALineThatDoesNotFitIsNamed(string line, string fault)
    {
        // The remark and the valid line before it put the faulty line third, which shows that
        // remarks count as lines.
        StringReader text = new($"# a remark\nArea[areaId=10].playerLevel = 10\n{line}");

        // Reading and applying both stand inside the call, so the fault may surface in either
        // step.
        TablePatchException thrown = Assert.Throws<TablePatchException>(
            () => TablePatch.Read(text, "test.patch").Apply(BuiltIn, level: 5));

        Assert.Equal($"test.patch(3): {fault}", thrown.Message);
    }

    [Fact]
    public void AWorthFollowsTheLevelAndEachRowGetsItsOwn()
    {
        StringReader text = new(
            """
            Area[areaId=9..11].cost.amount = 10 min, 20 min, 7
            from level 25: Area[areaId=9].cost.amount *= 1.2
            """);
        // The last argument sets what a minute is worth: 100 from level 1 and 1000 from level 20.
        TablePatch patch = TablePatch.Read(text, "test.patch", "level min\n1 100\n20 1000");

        // The stages are the level where the worth changes and the one where a line begins to
        // apply. Level 1 is not among them, which is why ByLevel puts it in front.
        Assert.Equal([20, 25], patch.Levels);
        // Level 19 still uses the worth of level 1, so 10 minutes make 1000. At 20 they make
        // 10000, and from 25 on the factor 1.2 raises the first area to 12000. The bare 7 has no
        // unit and stays the same.
        Assert.Equal([1000, 2000, 7], Costs(19));
        Assert.Equal([10000, 20000, 7], Costs(20));
        Assert.Equal([12000, 20000, 7], Costs(60));

        // Skips eight rows to reach areas 9 to 11, so it relies on the areas standing in the order
        // of their ids.
        IEnumerable<long> Costs(int level) =>
            ((AreaConfig)patch.Apply(BuiltIn, level)["Area"]).Elements.Skip(8).Take(3).Select(static area => area.cost.amount);
    }

    /// <summary>Whatever a player is given, by its place and item, and all other whole numbers. Prices and how far rivals lag behind are none.</summary>
    private static Dictionary<string, long> Prizes(Dictionary<string, GameConfigBase> tables)
    {
        Dictionary<string, long> prizes = [];
        foreach ((string key, GameConfigBase table) in tables)
        {
            Collect(table.ToJObject(), key);
        }

        return prizes;

        void Collect(JToken at, string path)
        {
            // An object of two or three members with a plain id and amount is an item, and its key
            // is the path, a space and the id. If a key comes up twice, the larger amount stays.
            if (at is JObject { Count: 2 or 3 } item && (item["id"], item["amount"]) is (JValue id, JValue amount))
            {
                prizes[$"{path} {id}"] = Math.Max(prizes.GetValueOrDefault($"{path} {id}"), (long)amount);
            }
            else if (at.Type == JTokenType.Integer)
            {
                // Other whole numbers are kept under their bare path; text and fractions are not
                // collected.
                prizes[path] = (long)at;
            }

            foreach ((int index, JToken next) in at.Children().Index())
            {
                if (next is not JProperty property)
                {
                    // A story is named by its id and not its position, so that it is still
                    // compared with itself when others are put in before it. Other array entries
                    // go by their index.
                    Collect(next, path + ((next as JObject)?["story_id"] is { } story ? $"[story_id={story}]" : $"[{index}]"));
                }
                else if (!property.Name.Contains("cost", StringComparison.OrdinalIgnoreCase)
                    && property.Name is not ("price" or "level_difference" or "amount"))
                {
                    // A member whose name contains cost, in any case, is left out with all that
                    // lies below it, as are price and level_difference, because a lower one is no
                    // loss to the player. An amount is already counted with its item.
                    Collect(property.Value, $"{path}.{property.Name}");
                }
            }
        }
    }
}

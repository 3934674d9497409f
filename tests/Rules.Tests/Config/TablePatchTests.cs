using System.Text.RegularExpressions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Rules.Tests.Config;

public class TablePatchTests
{
    private static readonly Dictionary<string, GameConfigBase?> BuiltIn = ConfigGroupScript.Init();

    private static readonly Lazy<Dictionary<string, GameConfigBase>> Sent =
        new(() => TestWorld.ReadPatch().Apply(BuiltIn));

    [Fact]
    public void EveryFarmLevelCanBeFilledWithTheTablesThatAreSent()
    {
        List<BreedConfigItem> species = ((BreedConfig)Sent.Value["Breed"]).FindAll();
        BreakThroughConfig caps = (BreakThroughConfig)BuiltIn["BreakThrough"]!;

        Assert.Empty(((TrialFarmConfig)Sent.Value["TrialFarm"]).FarmFields
            .SelectMany(area => area.levels)
            .Where(level => !level.slots.TrueForAll(slot => species.Exists(breed =>
                (slot.breed_type.Length == 0 || slot.breed_type == breed.tag)
                && (breed.star, breed.star_quality).CompareTo((slot.breed_star, slot.breed_quality)) >= 0
                && caps.GetMaxBreakLevel(breed.star, breed.star_quality) >= slot.breed_level)))
            .Select(level => $"area {level.area_id} level {level.level}"));
    }

    [Fact]
    public void EachDepthOfALandBringsMoreAndNoneLeapsAhead() => Assert.Empty(((TrialFarmConfig)Sent.Value["TrialFarm"]).FarmFields
        .SelectMany(static area => area.levels.Zip(area.levels.Skip(1)))
        .Where(static step => step.Second.amount_per_h / (double)step.First.amount_per_h is <= 1 or > 4)
        .Select(static step => $"area {step.First.area_id}: {step.First.amount_per_h} and then {step.Second.amount_per_h}"));

    /// <remarks>A server reads them only when a player of that level comes.</remarks>
    [Fact]
    public void TheChangesForEachLevelFitTheTables() => Assert.All(
        Directory.GetFiles(Path.Combine(TestWorld.PatchFolder, "levels")),
        static file => TablePatch.Read(TestWorld.PatchFolder, file).Apply(BuiltIn));

    /// <remarks>Each file stands alone: what the next one forgot would fall back to its value in the first week.</remarks>
    [Fact]
    public void WhatChangesWithTheLevelDoesSoUpToTheLast()
    {
        HashSet<string>[] changed =
        [
            .. from file in Directory.GetFiles(Path.Combine(TestWorld.PatchFolder, "levels"))
               orderby int.Parse(Path.GetFileNameWithoutExtension(file))
               select File.ReadLines(file).Where(static line => line.Length > 0 && line[0] != '#')
                   .Select(static line => Regex.Replace(line.Split(' ')[0], @"\[.*?\]", "")).ToHashSet(),
        ];
        Assert.Empty(changed.Zip(changed.Skip(1)).SelectMany(static pair => pair.First.Except(pair.Second)));
    }

    /// <remarks>Whoever had won one would find it in no book: there its family alone reveals it.</remarks>
    [Fact]
    public void NobodyChoosesASecretSpecies() => Assert.Empty(
        from file in Directory.GetFiles(Path.Combine(TestWorld.PatchFolder, "levels"))
        let tables = TestWorld.Patched(TablePatch.Read(TestWorld.PatchFolder, file))
        from offered in tables.GetPackConfig().SelectablePacks.SelectMany(static pack => pack.items)
        where tables.GetItemFactory().SpawnItem(offered) is BreedItem item && BreedFacade.IsHidenType(tables, item.BreedId)
        select $"{offered.id} in {Path.GetFileName(file)}");

    /// <remarks>A newcomer has hardly any shark of two stars, so that a species with two such parents is out of reach for days.</remarks>
    [Fact]
    public void WhoeverWinsTheFirstCupCanBreedOneOfItsPrizesSoon()
    {
        GameConfigCollection tables = TestWorld.Patched(TablePatch.Read(TestWorld.PatchFolder));
        Dictionary<string, int> stars = ((BreedConfig)Sent.Value["Breed"]).FindAll().ToDictionary(static row => row.breed_id, static row => row.star);

        Assert.Contains(
            tables.GetPackConfig().SelectablePacks[0].items.Select(tables.GetItemFactory().SpawnItem).OfType<BreedItem>(),
            prize => tables.GetBreedRecipeConfig().Recipes.Exists(recipe => recipe.breed_id == prize.BreedId && recipe.parents.Sum(id => stars[id]) <= 3));
    }

    /// <remarks>From level 44 on the levels alone bring the species, each of which is a parent of the next.</remarks>
    [Fact]
    public void HeartsBuyNoSpeciesBeforeItsParentsCanBeBred()
    {
        GameConfigCollection tables = TestWorld.Patched(TablePatch.Read(TestWorld.PatchFolder));
        Dictionary<string, int> levels = Enumerable.Range(44, 17)
            .SelectMany(
                level => tables.GetPlayerLevelConfig().GetRewards(level).Select(tables.GetItemFactory().SpawnItem).OfType<BreedItem>(), ValueTuple.Create)
            .ToDictionary(static gift => gift.Item2.BreedId, static gift => gift.Item1);

        Assert.All(
            tables.GetBreedConfig().FindAll().Where(static row => row.social_point_unlock_required_player_level > 0),
            row => Assert.All(
                tables.GetBreedRecipeConfig().Recipes.Where(recipe => recipe.breed_id == row.breed_id).SelectMany(static recipe => recipe.parents),
                parent => Assert.True(levels.GetValueOrDefault(parent) <= row.social_point_unlock_required_player_level, row.breed_name)));
    }

    [Fact]
    public void EverySpeciesOfAFamilyExists()
    {
        List<BreedConfigItem> species = ((BreedConfig)Sent.Value["Breed"]).FindAll();

        Assert.All(
            ((FamilyFarmConfig)Sent.Value["FamilyFarm"]).FarmFields.SelectMany(static land => land.breeds),
            breed => Assert.Contains(species, row => row.breed_id == breed));
    }

    /// <remarks>Whoever has one that doesn't is sent to win trials that don't exist, and feeds a shark that brings nothing.</remarks>
    [Fact]
    public void EverySpeciesWorksOnAFarmThatATrialOpens()
    {
        GameConfigCollection tables = TestWorld.SentConfigs;
        List<string> workers = [.. tables.GetTrialConfig().GetAll()
            .SelectMany(section => tables.GetFamilyFarmConfig().GetFarmField($"{section.area_id}")?.breeds ?? [])];

        Assert.Empty(tables.GetBreedConfig().FindAll().Select(static row => row.breed_id).Except(workers));
    }

    /// <remarks>The price is also what a cup pays in place of a species, and high for that.</remarks>
    [Fact]
    public void NobodyLivesFromBreedingSharksForSale() => Assert.All(
        Directory.GetFiles(Path.Combine(TestWorld.PatchFolder, "levels"), "*.patch"),
        level => Assert.Empty(((BreedConfig)TablePatch.Read(TestWorld.PatchFolder, level).Apply(BuiltIn)["Breed"]).FindAll()
            .Where(static row => row.unlock_replace_rewards is [{ id: ItemTypeConfig.CurrencyFood } price] && price.amount > row.breeding_cost.amount)
            .Select(static row => row.breed_name)));

    /// <summary>The last objectives, which come one after the other, take hearts; some fights have to be won.</summary>
    [Fact]
    public void SkippingAQuestCostsWhatItIsWorthAtItsLevel()
    {
        ObjectiveQuestConfig sent = (ObjectiveQuestConfig)Sent.Value["ObjectiveQuest"];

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
        SerializableDataLibrary.Instance.SerializeFromJsonString(table.ToJson(), table.GetType(), out SerializableDataBase? stored);
        Assert.Equal(table.GetSignature(), ((GameConfigBase)stored!).GetSignature());
    });

    [Fact]
    public void AreasThatOpenLaterNeverAskForALowerLevel()
    {
        List<int> levels = ((AreaConfig)Sent.Value["Area"]).Elements.ConvertAll(area => area.playerLevel);

        Assert.Equal(levels.Order(), levels);
    }

    [Theory]
    [InlineData("Areas[areaId=9].playerLevel = 9", "Areas[areaId=9].playerLevel: there is no such table")]
    [InlineData("Area[areaId=29].playerLevel = 9", "Area[areaId=29].playerLevel: there is no row 29")]
    [InlineData("Area[areaId=9].player_level = 9", "Area[areaId=9].player_level: there is no field player_level")]
    [InlineData("Area[id=9].playerLevel = 9", "Area[id=9].playerLevel: there is no field id")]
    [InlineData("Area[areaId=9].playerLevel = nine", "Area[areaId=9].playerLevel: nine is no value for this field")]
    [InlineData("Area[areaId=9].playerLevel = 9999999999", "Area[areaId=9].playerLevel: the rows do not hold this value")]
    [InlineData("Area[areaId=9].cost = 100", "Area[areaId=9].cost: = does not go with a field of this kind")]
    [InlineData("Area[areaId=9].playerLevel 9", "a line reads: path = value")]
    [InlineData("EventBreedRecipes.recipes += {\"id\": \"1\", \"parent\": \"TB1\"}", "EventBreedRecipes.recipes: the rows do not hold this value")]
    public void ALineThatDoesNotFitIsNamed(string line, string fault)
    {
        StringReader text = new($"# a remark\nArea[areaId=10].playerLevel = 10\n{line}");

        TablePatchException thrown = Assert.Throws<TablePatchException>(
            () => TablePatch.Read(text, "test.patch").Apply(BuiltIn));

        Assert.Equal($"test.patch(3): {fault}", thrown.Message);
    }
}

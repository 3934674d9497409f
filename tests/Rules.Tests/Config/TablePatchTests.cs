using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json.Linq;

namespace ZOLT.Rules.Tests.Config;

public class TablePatchTests
{
    private static readonly Dictionary<string, GameConfigBase?> BuiltIn = ConfigGroupScript.Init();

    private static readonly Lazy<Dictionary<string, GameConfigBase>> Sent =
        new(() => TestWorld.ReadPatch().Apply(BuiltIn));

    /// <summary>Rows that are added to a list of more rows than these are counted, and don't hide changes of the others.</summary>
    private const int LongList = 20;

    /// <summary>What the local server changes, with the number of places. Anything else would be a slip.</summary>
    private const string Changes = """
        FeatureUnlock.level_constraints.BattleMap.min_player_level 1
        FeatureUnlock.level_constraints.BreedCollectionHint.min_player_level 1
        FeatureUnlock.level_constraints.DailyQuest.min_player_level 1
        FeatureUnlock.level_constraints.DailyQuest2.min_player_level 1
        FeatureUnlock.level_constraints.DailyQuest3.min_player_level 1
        FeatureUnlock.level_constraints.DailyEvent.min_player_level 1
        FeatureUnlock.level_constraints.Clan.min_player_level 1
        FeatureUnlock.level_constraints.LandmarkExploration.min_player_level 1
        FeatureUnlock.level_constraints.EventIcon.min_player_level 1
        FeatureUnlock.level_constraints.GiantFood.min_player_level 1
        FeatureUnlock.level_constraints.SharkRecycle.min_player_level 1
        FeatureUnlock.level_constraints.FoodFactory.min_player_level 1
        FeatureUnlock.level_constraints.PartyBoat.min_player_level 1
        FeatureUnlock.level_constraints.ClickShark.min_player_level 1
        FeatureUnlock.level_constraints.SharkUpgrade.min_player_level 1
        FeatureUnlock.level_constraints.Subscription.min_player_level 1
        FeatureUnlock.level_constraints.AutoAssign.min_player_level 1
        Building.foodFactoryAmount.amount 60
        Building.foodFactoryAmount.amount_sub_bonus 42
        Building.elements.levels.unlock_level 37
        Building.elements.levels.display_order 17
        Building.elements.levels.construct_time 32
        Building.elements.levels.enable 60
        Building.elements.levels.unlock_rewards 5
        Building.elements.levels.cost.id 45
        Building.elements.levels.cost.amount 45
        Building.elements.cap_level 8
        Building.elements+ 6
        InitData.buildings.pos_x 6
        InitData.buildings.pos_y 5
        Area.elements.cost.amount 22
        Area.elements.playerLevel 20
        Area.elements.forceCost.amount 4
        Produce.elements.generate_rate 50
        Produce.elements.ads_extra_amount 50
        Produce.elements+ 12
        Food.elements.exp 5
        GlobalSettings.settings.ads_feed_reward_per_time 1
        Breed.elements.hc_level_up_level 81
        Breed.elements.hc_level_up_cost 81
        Breed.elements.recruit_rewards 8
        Breed.elements.food 41
        Breed.elements.breeding_cost.amount 66
        Breed.elements.breeding_rewards.amount 66
        Breed.elements.unlock_replace_rewards.amount 4
        Breed.elements.unlock_replace_rewards.id 3
        Breed.elements.unlock_player_level 3
        BreedFightPara.elements.exp_para 7
        DailyQuest.slots.quests 8
        DailyQuest.quests.min_player_level 6
        DailyQuest.quests.max_player_level 1
        DailyQuest.quests.quest_type 3
        DailyQuest.quests.name_loc 3
        DailyQuest.quests.hint_loc 3
        DailyQuest.quests.quest_parameter1 3
        MapEvent.stories.condition_player_level 42
        MapEvent.stories.condition_player_level_max 2
        MapEvent.stories.trial_event_list.progression_rewards 1
        MapEvent.stories.trial_event_list.opponent_decks.deck 122
        MapEvent.battle_event_tiers.shark_level 15
        MapEvent.shark_pools.breeds 30
        Arena.elements.map_event_point 2
        Arena.elements.skill_trigger_timer 5
        BattleArea.pools.bubbles.weight 150
        BattleArea.bubbles.fallback_bubble_id 2
        BattleArea.bubbles.limit_per_day 1
        Party.party_list.shark_level_reward 7
        Party.party_list.animal_rewards.id 7
        Party.party_list.animal_rewards.amount 7
        EventBreedRecipes.recipes 1
        TrialFarm.farm_fields.levels.amount_per_h 47
        TrialFarm.food_rush.food_rush_reward_factor 1
        TrialFarm.food_rush.ads_reward_factor 1
        TrialFarm.farm_fields.levels.slots.breed_quality 7
        TrialFarm.farm_fields.levels.slots.breed_star 26
        TrialFarm.farm_fields.levels.slots.breed_type 5
        TrialFarm.farm_fields.levels.unlock_cost.amount 21
        TrialFarm.farm_fields.levels.hunting_rewared.amount 17
        PlayerLevel.elements.rewards.amount 53
        PlayerLevel.elements.rewards.id 2
        LoginReward.rewards.rewards.id 40
        LoginReward.rewards_sp 1
        Pack.normal_packs.items 5
        Pack.normal_packs.items.amount 80
        Pack.normal_packs.items.id 12
        Pack.selectable_packs.items.id 2
        Pack.selectable_packs.items 4
        Pack.weight_pack_list.items.id 12
        Pack.weight_pack_list.items.amount 42
        PvE.sections.levels.rewards.amount 96
        LandmarkChest.areas 15
        BossTournament.boss_table.level 50
        BossTournament.progression_rewards2.rewards.id 5
        BossTournament.progression_rewards2.rewards.amount 10
        ShopPackRule.level.player_level 2
        BlackListArenaReward.elements 1
        LoginRewardBonus.elements.items 1
        LoginRewardBonus.elements.daily_item 1
        ObjectiveQuest.objectives.display_breed 6
        ObjectiveQuest.objectives.rewards 12
        ObjectiveQuest.objectives.rewards.amount 48
        ObjectiveQuest.objectives.next_objectives 51
        ObjectiveQuest.objectives.disabled 68
        ObjectiveQuest.objectives.require_player_level 60
        ObjectiveQuest.objectives.quests 58
        ObjectiveQuest.objectives.rewards.id 24
        ObjectiveQuest.quests.rewards.amount 115
        ObjectiveQuest.quests.quest_parameter1 145
        ObjectiveQuest.quests.skip_costs.amount 236
        ObjectiveQuest.quests.skip_costs 14
        ObjectiveQuest.quests.quest_parameter2 46
        ObjectiveQuest.quests.disabled 157
        ObjectiveQuest.quests.quest_icon 13
        ObjectiveQuest.quests.quest_type_id 11
        ObjectiveQuest.quests.name_loc 11
        ObjectiveQuest.quests.hint_loc 11
        ObjectiveQuest.quests+ 29
        FamilyFarm.farm_fields.breeds 4
        Item.elements+ 3
        Item.elements.price.amount 5
        """;

    [Fact]
    public void TheLocalServerChangesTheseFieldsAndNoOther()
    {
        string[] listed = Changes.Split('\n');
        string[] changes = [.. Sent.Value
            .SelectMany(table => Differences(Tree(BuiltIn[table.Key]!), Tree(table.Value), table.Key))
            .GroupBy(path => path)
            .Select(path => $"{path.Key} {path.Count()}")];

        string[] slips = [.. changes.Except(listed).Select(line => $"not listed: {line}"), .. listed.Except(changes).Select(line => $"not changed: {line}")];
        Assert.True(slips.Length == 0, string.Join('\n', slips));
    }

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

    [Fact]
    public void EverySpeciesOfAFamilyExists()
    {
        List<BreedConfigItem> species = ((BreedConfig)Sent.Value["Breed"]).FindAll();

        Assert.All(
            ((FamilyFarmConfig)Sent.Value["FamilyFarm"]).FarmFields.SelectMany(static land => land.breeds),
            breed => Assert.Contains(species, row => row.breed_id == breed));
    }

    /// <summary>The last objectives, which come one after the other, take hearts; some fights have to be won.</summary>
    [Fact]
    public void SkippingAQuestCostsTwoDiamondsForEachLevelThatItWaitsFor()
    {
        ObjectiveQuestConfig sent = (ObjectiveQuestConfig)Sent.Value["ObjectiveQuest"];

        Assert.Empty(sent.GetAllObjectives()
            .Where(static objective => !objective.disabled)
            .SelectMany(objective => sent.GetEnabledQuests(objective.objective_id), static (objective, quest) => (objective.require_player_level, quest))
            .GroupBy(static row => row.quest, static row => row.require_player_level)
            .Select(quest => (Id: quest.Key, Level: quest.Min(), Price: sent.GetSkipCosts(quest.Key)!.FirstOrDefault()))
            .Where(static quest => quest.Price?.id == ItemTypeConfig.Diamond && quest.Price.amount != 2 * quest.Level)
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

    /// <summary>The paths of all values that differ, without positions and keys.</summary>
    private static IEnumerable<string> Differences(JToken from, JToken to, string path) => (from, to) switch
    {
        (JObject a, JObject b) when Names(a).SequenceEqual(Names(b)) => Names(a).SelectMany(name =>
            Differences(a[name]!, b[name]!, int.TryParse(name, out _) ? path : $"{path}.{name}")),
        (JArray a, JArray b) when a.Count == b.Count => a.Zip(b).SelectMany(x => Differences(x.First, x.Second, path)),
        (JArray { Count: > LongList } a, JArray b) when a.Count < b.Count =>
            a.Zip(b).SelectMany(x => Differences(x.First, x.Second, path)).Concat(Enumerable.Repeat($"{path}+", b.Count - a.Count)),
        _ => JToken.DeepEquals(from, to) ? [] : [path],
    };

    private static IEnumerable<string> Names(JObject record) => record.Properties().Select(member => member.Name);

    private static JObject Tree(GameConfigBase table) => JObject.Parse(table.ToJson());
}

/*
 * Turns each built-in table into JSON and checks that the ids in it lead to existing rows.
 * References says which member names point to which rows; from it the test builds one set of valid
 * ids per member. It then walks through all tables, gives each plain value the name of its member
 * and looks the value up in the set for that name. What is left over must match the list of known
 * gaps exactly. A new member that holds ids is checked only once References mentions it.
 */
using Newtonsoft.Json.Linq;

namespace ZOLT.Rules.Tests.Config;

/// <summary>Follows every id from the enabled rows of all built-in tables to the row that it names.</summary>
public class ReferenceTests
{
    /// <summary>
    /// Each of these is a table key, one space and a JSONPath to the ids. Ids splits at the space,
    /// so the path itself must not contain one.
    /// </summary>
    private const string Items = "Item $.elements[*].id";
    private const string Species = "Breed $.elements[*].breed_id";
    /// <summary>
    /// Only the breeds of FamilyFarm may also name a species from this list; elsewhere an announced
    /// species without a row of its own counts as missing.
    /// </summary>
    private const string Announced = "Breed $.coming_soon[*].breed_id";
    private const string SeaAnimals = "SeaAnimals $.animals[*].animal_id";
    private const string Buildings = "Building $.elements[*].id";
    /// <summary>
    /// Both tables call their key areaId, yet a member belongs to one or the other. That is why
    /// area_id is listed table by table and not once for all.
    /// </summary>
    private const string Globe = "Exploration $.elements[*].areaId";
    private const string Reef = "Area $.elements[*].areaId";

    /// <summary>Members that name rows, and where those rows stand.</summary>
    /// <remarks>
    /// A member counts in all tables, or in one when that stands before it. The meaning of some hangs on the type of
    /// their row, which then follows a colon.
    /// </remarks>
    private static readonly (string Members, string[] Rows)[] References =
    [
        ("ItemDesc item_id reward_id win_gacha_reward_id hourly_chest_id chest_id food training_food product base_item_id", [Items]),
        ("reward_for_star1 reward_for_star2 reward_for_star3 reward_for_star4 reward_for_star5", [Items]),
        ("sell_fish_reward_item_id retry_cost_type LoginRewardBonus/id Food/id", [Items]),
        ("type_obj:202", ["Pack $.normal_packs.*.id"]),
        ("type_obj:203", ["Pack $.weight_pack_list.*.id"]),
        ("type_obj:204", ["Pack $.possibility_pack_list.*.id"]),
        ("type_obj:208", ["Pack $.selectable_packs[*].id"]),
        ("type_obj:207 building_id", [Buildings]),
        ("type_obj:209", ["PortraitFrame $.elements[*].id"]),
        ("type_obj:216", ["LoginRewardBonus $.elements[*].id"]),
        ("type_obj:304 Party/breed_ids", [SeaAnimals]),
        ("type_obj:301 type_obj:303 parents opponents teammates breeds display_breed banned_breed unlock_breed_id", [Species]),
        ("BreedRecipe/breed_id RecommendBreed/breed_id BreedFightPara/breed_id FeaturePack/breed_id", [Species]),
        ("SpecialBreedingPossibility/breed_id BossTournament/breed_id TrialFarm/breed_id", [Species]),
        ("quest_parameter1:68 quest_parameter2:66", [Species]),
        ("FamilyFarm/breeds", [Species, Announced]),
        ("BossTournament/breed", ["BossBreed $.breed_list[*].breed_id"]),
        ("para_tag", ["BreedPara2 $.parameters.*.breed_id"]),
        ("family_id advantage_family", ["FamilyChest $.elements[*].family_id"]),
        ("skill_power_level", ["SkillPower $.elements[*].level"]),
        ("building_level_id", ["Building $.elements[*].levels[*].id"]),
        ("unlock_area_id reef_area_id", [Reef]),
        ("relations map_area_id MapEvent/area_id BossTournament/area_id LandmarkChest/area_id BattleArea/area_id", [Globe]),
        ("PvE/area_id FamilyFarm/area_id", ["TrialFarm $.farm_fields[*].area_id"]),
        ("quest_parameter1:76", ["PvE $.sections[*].section_id"]),
        ("opening_bubbles_pool_id combat_bubbles_pool_id", ["BattleArea $.pools.*.pool_id"]),
        ("BattleArea/id fallback_bubble_id", ["BattleArea $.bubbles.*.bubble_id"]),
        ("shark_pool shark_slot1_pool shark_slot2_pool shark_slot3_pool banned_shark_pool", ["MapEvent $.shark_pools[*].pool_id"]),
        ("start_event precondition_event_id", ["MapEvent $.stories[*].event_list[*].event_id"]),
        ("MapEvent/event_id",
            ["MapEvent $.stories[*]['idle_event_list','trial_event_list','nstar_event_list','endless_event_list','boss_event_list'][*].event_id"]),
        ("ObjectiveQuest/quests", ["ObjectiveQuest $.quests[*].quest_id"]),
        ("DailyQuest/quests", ["DailyQuest $.quests.*.quest_id"]),
        ("next_objectives", ["ObjectiveQuest $.objectives[*].objective_id"]),
    ];

    /// <summary>Ids without a row. Nothing that a player can reach uses them; a newer table may fill them in.</summary>
    private static readonly string[] Open =
    [
        "Item type_obj:204: 204145",
        "Item type_obj:301: 100013 100024 100026 100029 100032 100034 100035 100036 100037 200019 200026 200027 200032 200038 "
            + "200039 300021 300025 300026 300028 300030 300032 300033 300036",
        "Item type_obj:303: 100013 100024 100026 100029 100032 100034 100035 100036 100037 200019 200026 200027 200032 200038 "
            + "200039 300021 300024 300025 300026 300028 300030 300032 300033 300036",
        "MapEvent breeds: 200040",
        "Pack ItemDesc: 203308 203309 203360 204260 204405 204406 204407 204408 204409 204460",
    ];

    /// <summary>
    /// Built from what ToJson writes, so member names in References have to be the serialized ones.
    /// </summary>
    private static readonly Dictionary<string, JObject> Tables =
        ConfigGroupScript.Init().ToDictionary(table => table.Key, table => JObject.Parse(table.Value!.ToJson()));

    [Fact]
    public void EveryIdThatAnEnabledRowNamesHasARow()
    {
        // Keys are either a member name or table/member; the members of one entry share one set.
        Dictionary<string, HashSet<string>> idsOf = [];
        foreach ((string members, string[] rows) in References)
        {
            HashSet<string> ids = [.. rows.SelectMany(Ids)];
            // A path that no longer fits the tables would leave the set empty; failing here points
            // to the entry itself and not to every id that uses it.
            Assert.NotEmpty(ids);
            foreach (string member in members.Split(' '))
            {
                // Add throws on a key that is already there, so a member can stand in one entry
                // only. A general breeds and a FamilyFarm/breeds are different keys and may
                // coexist.
                idsOf.Add(member, ids);
            }
        }

        // These ids are put together from two values, which no single path can select, so they are
        // added by hand. Level 5 of section 3 becomes 3_5.
        idsOf.Add("quest_parameter2:76", TrialLevels());

        // Empty, 0 and -1 stand for no reference and are skipped. The key with the table is tried
        // first, so a special rule replaces the general one; a member with neither key is not
        // checked. The rest is grouped into one line per table and member, each id once and in
        // ordinal order, such as "MapEvent breeds: 200040".
        string[] missing =
        [
            .. from named in Tables.SelectMany(table => Named(table.Key, table.Value))
               where named.Id is not ("" or "0" or "-1")
               let ids = idsOf.GetValueOrDefault($"{named.Table}/{named.Member}") ?? idsOf.GetValueOrDefault(named.Member)
               where ids != null && !ids.Contains(named.Id)
               group named.Id by $"{named.Table} {named.Member}" into member
               orderby member.Key
               select $"{member.Key}: {string.Join(' ', member.Distinct().Order(StringComparer.Ordinal))}",
        ];

        // The comparison goes by content and order. An id that gains its row therefore fails the
        // test too, until it is taken out of Open, and new entries in Open have to follow the
        // sorting above.
        Assert.True(missing.SequenceEqual(Open), "Without a row:\n" + string.Join('\n', missing));
    }

    private static IEnumerable<string> Ids(string rows)
    {
        // A table key that doesn't exist throws here. The ids become text because some tables may
        // write as a number what others write as a string.
        string[] parts = rows.Split(' ');
        return Tables[parts[0]].SelectTokens(parts[1]).Select(id => id.ToString());
    }

    /// <summary>Quests name a trial level by its section and its number in it.</summary>
    private static HashSet<string> TrialLevels() =>
    [
        .. from section in Tables["PvE"]["sections"]!
           from level in section["levels"]!
           select $"{section["section_id"]}_{level["section_level"]}",
    ];

    /// <summary>Every plain value below a token with the name of its member; disabled rows are passed over.</summary>
    private static IEnumerable<(string Table, string Member, string Id)> Named(string table, JToken token, string member = "") => token switch
    {
        JObject row when row.Value<bool?>("disabled") == true || row["enable"]?.Value<int>() == 0 => [],
        JObject row => row.Properties().SelectMany(part => Named(table, part.Value, MemberOf(row, part.Name))),
        JArray list => list.SelectMany(part => Named(table, part, member)),
        _ => [(table, member, token.ToString())],
    };

    /// <summary>
    /// Gives a value the name under which References looks it up. An id beside an amount is an
    /// item, whatever the list around it is called. A type_obj in a row with type_id 202 becomes
    /// type_obj:202, and a quest_parameter1 with quest_type_id 68 becomes quest_parameter1:68.
    /// Without a quest_type_id the parameter keeps its plain name, which no entry has, so it goes
    /// unchecked. Values in an array carry the name of the array.
    /// </summary>
    private static string MemberOf(JObject row, string name) => name switch
    {
        "id" when row.ContainsKey("amount") => "ItemDesc",
        "type_obj" => $"{name}:{row["type_id"]}",
        "quest_parameter1" or "quest_parameter2" when row.ContainsKey("quest_type_id") => $"{name}:{row["quest_type_id"]}",
        _ => name,
    };
}

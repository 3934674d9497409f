/*
 * Maps a kind of quest to the names its sentence contains, each with a function that makes the
 * words from the quest's two parameters. QuestTextHelper calls Of and then runs these functions.
 * Daily kinds are cast to the milestone enum, so both enums must agree on the numbers they share.
 * A kind without a case gets the number alone, and a parameter's place depends on the kind: the
 * count is mostly first, but second for HAVE_SHARK_OF_BREED.
 */
using ZOLT.Client;
using static ZOLT.MilestoneQuestConfig.Type;
using Type = ZOLT.MilestoneQuestConfig.Type;

namespace ZOLT;

/// <summary>A name that stands in the sentences of a kind of quest.</summary>
/// <param name="Find">Makes its words out of the quest's two parameters.</param>
public sealed record QuestTextName(string Name, Func<string, string, string> Find);

/// <summary>Knows what the parameters of each kind of quest mean in its sentence. Daily and milestone quests share the kinds.</summary>
public static class QuestTextNames
{
    /// <summary>
    /// These fields hold only a name and a function. Configs and texts are looked up when a
    /// sentence is filled, so creating the fields needs no loaded data.
    /// </summary>
    private static readonly QuestTextName Number = First("NUM");
    private static readonly QuestTextName Star = Second("STAR");
    /// <summary>
    /// For kinds that carry the breed second; those that carry it first build their own entry in
    /// Of.
    /// </summary>
    private static readonly QuestTextName Species = new("BREEDNAME", static (_, breed) => BreedName(breed));
    /// <summary>
    /// An empty item means any food and gets a general text instead of a config lookup.
    /// </summary>
    private static readonly QuestTextName Food = new("FOODNAME", static (_, item) => item.Length == 0 ? Text("QUEST_FOODNAME_0") : ItemName(item));
    private static readonly QuestTextName Event = new("EVENTNAME", static (_, type) => Known("STORY_EVENT_TYPE_", type, "QUEST_EVENTNAME_0"));
    private static readonly QuestTextName Party = new("PARTYTYPE", static (_, type) => Known("PARTY_TYPE_", type, "QUEST_PARTY_0"));
    /// <summary>
    /// Shares the name BUILDING with Fishery below; they differ only in the words used when no
    /// building is given.
    /// </summary>
    private static readonly QuestTextName Building = new("BUILDING", static (_, id) => BuildingName(id, "QUEST_BUILDING_0"));
    private static readonly QuestTextName Fishery = new("BUILDING", static (_, id) => BuildingName(id, "QUEST_FISHERY_0"));

    /// <summary>The names in the sentence of a kind; none when it stands as it is.</summary>
    public static IReadOnlyList<QuestTextName> Of(int questType) => (Type)questType switch
    {
        HAVE_SHARK_TYPES or JOIN_CLAN or UNLOCK_LANDMARK => [],
        COLLECT_ITEM or COLLECT_ITEM_TIMES => [Number, new("ITEM", static (_, item) => item.Length == 0 ? "Item" : ItemName(item))],
        FEED_SHARK => [Number, new("BREEDNAME", static (_, _) => BreedName(""))],
        TRAIN_SHARK or SHARK_TRAINING or SHARK_FEEDING or LEVEL_UP_SHARK or BREED_TIMES or BREED_NEW_SHARK or SOCIAL_BREED_TIMES
            or (Type)DailyQuestConfig.Type.SOCIAL_BREED_NEW_SHARK or LEND_SHARK or USE_SHARK_IN_BATTLE => [Number, Species],
        FEED_TO_LEVEL or TRAIN_SKILL_TO_LEVEL or HAVE_BREED_OF_LEVEL => [First("LEVEL"), Species],
        HAVE_SHARK_OF_BREED => [new("BREEDNAME", static (breed, _) => BreedName(breed)), Second("NUM")],
        UNLOCK_FROM_PEDIA => [new("BREEDNAME", static (breed, _) => BreedName(breed))],
        COMPLETE_PEDIA_FAMILY or UNLOCK_MYSTERY_BREED => [new("FAMILY", static (family, _) => FamilyName(family))],
        BREED_SHARK_OF_STAR or HAVE_SHARK_OF_STAR or HAVE_ADULT_SHARK_OF_STAR or USE_SHARK_OF_STAR_IN_BATTLE => [Number, Star],
        JOIN_BATTLE_ALL_SAME_STAR => [First("STAR")],
        HAVE_FISHERY_OF_LEVEL or HAVE_SHARK_OF_LEVEL => [Number, Second("LEVEL")],
        LEVEL_UP_BUILDING or BUILD_FISHERY or HAVE_BUILDING => [Number, Building],
        UPGRADE_FISHERY => [Number, Fishery],
        UPGRADE_FISHERY_TO_LEVEL => [First("LEVEL"), Fishery],
        REQUEST_FOOD or DONATE_FOOD or EXCHANGE_FOOD => [Number, Food],
        JOIN_MAP_EVENT or COMPLETE_MAP_EVENT => [Number, Event],
        PREPARE_PARTY or START_PARTY => [Number, Party],
        JOIN_BATTLE => [Number, new("ARENATIER", static (_, _) => "")],
        (Type)DailyQuestConfig.Type.COMPLETE_EVENT => [Number, new("EVENTNAME", static (_, _) => Text("QUEST_EVENTNAME_0"))],
        (Type)DailyQuestConfig.Type.COMPLETE_QUEST => [Number, new("QUESTNAME", static (_, _) => Text("QUEST_QUESTNAME_0"))],
        USE_SKILL_IN_BATTLE =>
            [Number, new("SKILLNAME", static (_, skill) => skill.Length == 0 ? Text("QUEST_SKILLNAME") : SkillDescHelper.GetSkillName(skill))],
        USE_SHARK_TYPE_IN_BATTLE => [Number, new("SHARKTYPE", static (_, type) => SharkType(type))],
        TRAIN_SHARK_OF_TYPE => [new("SHARKTYPE", static (type, _) => SharkType(type)), Second("NUM")],
        COMPLETE_TRIAL_LEVEL =>
        [
            new("SECTION", static (section, _) => Text($"{section.ToUpperInvariant()}_TITLE")),
            new("LEVEL", static (_, level) => level[(level.LastIndexOf('_') + 1)..]),
        ],
        TRIAL_EXPLORATION =>
            [new("SECTION", static (area, _) => LandName(area)), new("LEVEL", static (_, level) => Text("LANDMARK_LEVEL" + level.ToUpperInvariant()))],
        _ => [Number],
    };

    /// <summary>
    /// Hands the parameter on as raw text: "5" stays "5", with no parsing or formatting.
    /// </summary>
    private static QuestTextName First(string name) => new(name, static (first, _) => first);

    private static QuestTextName Second(string name) => new(name, static (_, second) => second);

    private static string Text(string key) => LumentaLocalization.TryGet(key);

    /// <summary>
    /// Type "X" with prefix "PARTY_TYPE_" looks up "PARTY_TYPE_X"; an empty type looks up the key
    /// in any, which must therefore be a whole key.
    /// </summary>
    private static string Known(string prefix, string type, string any) => Text(type.Length == 0 ? any : prefix + type);

    private static string BreedName(string breedId)
    {
        // No breed means any breed. FEED_SHARK passes "" on purpose, so its sentence always gets
        // these words.
        if (breedId.Length == 0)
        {
            return Text("QUEST_BREEDNAME_0");
        }

        string name = SharkNames.Of(DataManager.Breeds.Get<Breed>(breedId));
        // Picks the phrase by the first letter, compared as a capital: "Epaulette" takes the AN
        // key, "Mako" the A key. The finished phrase, not the bare name, then fills BREEDNAME in
        // the quest's sentence, so the name must have at least one character.
        return LumentaLocalization.TryGet(name[0] is 'A' or 'E' or 'I' or 'O' or 'U' ? "QUEST_BREEDNAME_AN" : "QUEST_BREEDNAME_A", ("BREEDNAME", name));
    }

    /// <summary>
    /// The id must be in the config; callers deal with an empty one first. The name is returned as
    /// it is, without the lookup through Text that buildings need.
    /// </summary>
    private static string ItemName(string itemId) => DataManager.ConfigItem.Get(itemId)!.name;

    /// <summary>
    /// The key comes from the building's shop item, not from the building itself; any is used when
    /// no id is given.
    /// </summary>
    private static string BuildingName(string id, string any) =>
        Text(id.Length == 0 ? any : DataManager.ConfigBuilding.Get(id)!.GetShopItem().loc_name);

    /// <summary>
    /// The invariant upper case keeps the key the same whatever the device's language: "tank" gives
    /// "SHARKLIST_TANK_SHARKS".
    /// </summary>
    private static string SharkType(string type) => Text($"SHARKLIST_{type.ToUpperInvariant()}_SHARKS");

    /// <summary>
    /// The parameter is a whole number written as text, and int.Parse throws on anything else. It
    /// leads to the config entry, whose tag in upper case completes the key.
    /// </summary>
    private static string FamilyName(string family) =>
        Text("FAMILYNAME_" + DataManager.ConfigFamilyChest.Get(int.Parse(family))!.family_tag.ToUpperInvariant());

    /// <summary>
    /// Takes two steps, from the area's number to its section and from there to the name, so
    /// TrialFarm must exist by the time a sentence is filled.
    /// </summary>
    private static string LandName(string area) => FarmLand.NameOf(DataManager.TrialFarm!.GetSectionIDWithAreaID(int.Parse(area)));
}

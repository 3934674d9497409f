using ZOLT.Client;

namespace ZOLT;

/// <summary>A name that stands in the sentences of a kind of quest.</summary>
/// <param name="Find">Makes its words out of the quest's two parameters.</param>
public sealed record QuestTextName(string Name, Func<string, string, string> Find);

/// <summary>Knows what the parameters of each kind of quest mean in its sentence. Daily and milestone quests share the kinds.</summary>
public static class QuestTextNames
{
    private static readonly QuestTextName Number = First("NUM");
    private static readonly QuestTextName Star = Second("STAR");
    private static readonly QuestTextName Species = new("BREEDNAME", static (_, breed) => BreedName(breed));
    private static readonly QuestTextName Food = new("FOODNAME", static (_, item) => item.Length == 0 ? Text("QUEST_FOODNAME_0") : ItemName(item));
    private static readonly QuestTextName Event = new("EVENTNAME", static (_, type) => Known("STORY_EVENT_TYPE_", type, "QUEST_EVENTNAME_0"));
    private static readonly QuestTextName Party = new("PARTYTYPE", static (_, type) => Known("PARTY_TYPE_", type, "QUEST_PARTY_0"));
    private static readonly QuestTextName Building = new("BUILDING", static (_, id) => BuildingName(id, "QUEST_BUILDING_0"));
    private static readonly QuestTextName Fishery = new("BUILDING", static (_, id) => BuildingName(id, "QUEST_FISHERY_0"));

    private static readonly Dictionary<int, QuestTextName[]> ByType = new()
    {
        [1] = [Number, new("ITEM", static (_, item) => item.Length == 0 ? "Item" : ItemName(item))],
        [2] = [Number, new("ITEM", static (_, item) => item.Length == 0 ? "Item" : ItemName(item))],
        [3] = [Number, new("BREEDNAME", static (_, _) => BreedName(""))],
        [4] = [Number, Species],
        [5] = [Number, Building],
        [6] = [Number, new("ARENATIER", static (_, _) => "")],
        [7] = [Number, new("EVENTNAME", static (_, _) => Text("QUEST_EVENTNAME_0"))],
        [8] = [Number, new("QUESTNAME", static (_, _) => Text("QUEST_QUESTNAME_0"))],
        [10] = [Number, Species],
        [11] = [Number, Species],
        [12] = [Number, Species],
        [13] = [Number, Species],
        [14] = [Number, Species],
        [15] = [Number, Species],
        [16] = [Number, Food],
        [17] = [Number, Food],
        [18] = [Number, Species],
        [19] = [Number, Fishery],
        [20] = [Number, Star],
        [21] = [Number, Star],
        [23] = [Number, Building],
        [24] = [Number],
        [26] = [Number, Event],
        [29] = [Number],
        [30] = [Number],
        [31] = [Number, Second("LEVEL")],
        [32] = [Number, Second("LEVEL")],
        [33] = [Number],
        [34] = [Number, Building],
        [36] = [Number],
        [37] = [Number],
        [38] = [Number],
        [39] = [Number],
        [40] = [Number, new("SKILLNAME", static (_, skill) => skill.Length == 0 ? Text("QUEST_SKILLNAME") : SkillDescHelper.GetSkillName(skill))],
        [41] = [Number, new("SHARKTYPE", static (_, type) => SharkType(type))],
        [42] = [Number, Food],
        [43] = [First("LEVEL"), Fishery],
        [44] = [Number, Star],
        [45] = [Number],
        [46] = [Number],
        [47] = [Number, Event],
        [48] = [Number, Star],
        [49] = [Number],
        [50] = [Number],
        [51] = [Number],
        [52] = [Number, Species],
        [53] = [Number],
        [54] = [Number],
        [56] = [First("LEVEL"), Species],
        [57] = [Number, Species],
        [58] = [Number],
        [59] = [Number],
        [60] = [new("BREEDNAME", static (breed, _) => BreedName(breed))],
        [61] = [new("FAMILY", static (family, _) => FamilyName(family))],
        [62] = [Number],
        [63] = [First("LEVEL"), Species],
        [64] = [Number],
        [66] = [First("LEVEL"), Species],
        [67] = [First("STAR")],
        [68] = [new("BREEDNAME", static (breed, _) => BreedName(breed)), Second("NUM")],
        [69] = [Number, Party],
        [70] = [Number, Party],
        [71] = [new("SHARKTYPE", static (type, _) => SharkType(type)), Second("NUM")],
        [72] = [Number],
        [73] = [new("FAMILY", static (family, _) => FamilyName(family))],
        [74] = [Number],
        [75] = [Number],
        [76] = [new("SECTION", static (section, _) => Text($"{section.ToUpperInvariant()}_TITLE")),
            new("LEVEL", static (_, level) => level[(level.LastIndexOf('_') + 1)..])],
        [77] = [new("SECTION", static (area, _) => LandName(area)), new("LEVEL", static (_, level) => Text("LANDMARK_LEVEL" + level.ToUpperInvariant()))],
        [80] = [Number],
    };

    /// <summary>The names in the sentence of a kind; none when it stands as it is.</summary>
    public static IReadOnlyList<QuestTextName> Of(int questType) => ByType.GetValueOrDefault(questType, []);

    private static QuestTextName First(string name) => new(name, static (first, _) => first);

    private static QuestTextName Second(string name) => new(name, static (_, second) => second);

    private static string Text(string key) => LumentaLocalization.TryGet(key);

    private static string Known(string prefix, string type, string any) => Text(type.Length == 0 ? any : prefix + type);

    private static string BreedName(string breedId)
    {
        if (breedId.Length == 0)
        {
            return Text("QUEST_BREEDNAME_0");
        }

        string name = Text(LocalizeKeyEncoder.BreedName(DataManager.Breeds.Get<Breed>(breedId)));
        return LumentaLocalization.TryGet(name[0] is 'A' or 'E' or 'I' or 'O' or 'U' ? "QUEST_BREEDNAME_AN" : "QUEST_BREEDNAME_A", ("BREEDNAME", name));
    }

    private static string ItemName(string itemId) => DataManager.ConfigItem.Get(itemId)!.name;

    private static string BuildingName(string id, string any) =>
        Text(id.Length == 0 ? any : DataManager.ConfigBuilding.Get(id)!.GetShopItem().loc_name);

    private static string SharkType(string type) => Text($"SHARKLIST_{type.ToUpperInvariant()}_SHARKS");

    private static string FamilyName(string family) => Text(
        "FAMILYNAME_"
            + DataManager.ConfigFamilyChest.Get(int.Parse(family))!.family_tag.ToUpperInvariant());

    private static string LandName(string area) => Text(
        $"{DataManager.TrialFarm!.GetSectionIDWithAreaID(int.Parse(area)).ToUpperInvariant()}_LANDMARK");
}

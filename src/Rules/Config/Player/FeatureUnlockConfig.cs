/*
 * Finds the unlock row for a feature by the name of its enum member. Get tries the table first,
 * then a built-in level 1 row for three features, and throws for the rest.
 * FeatureUnlockSpecification calls it to compare the row's level with the player's, so a feature
 * missing from the table makes that check throw instead of answering false.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The player level at which each feature opens.</summary>
[GameConfig("FeatureUnlock")]
public class FeatureUnlockConfig : GameConfigBase
{
    /// <summary>
    /// Keyed by eFeature member name; Get goes by this key and never looks at the row's own
    /// feature_key.
    /// </summary>
    [GameConfigItem("level_constraints")]
    protected Dictionary<string, FeatureUnlockConfigItem> level_constraints = [];

    /// <summary>Rules the features that are open when the table has no row for them.</summary>
    public FeatureUnlockConfigItem DefaultUnlockConfigItem { get; } =
        new() { feature_key = nameof(FeatureUnlockConfigItem.eFeature.Null), min_player_level = 1 };

    public IReadOnlyDictionary<string, FeatureUnlockConfigItem> LevelConstraints => level_constraints;

    /// <exception cref="FeatureUnlockException">The feature has neither a row nor the default.</exception>
    public FeatureUnlockConfigItem Get(FeatureUnlockConfigItem.eFeature feature)
    {
        // GetName gives null for a number without a member, which skips the lookup, since a null
        // key would throw.
        if (Enum.GetName(feature) is { } name && level_constraints.TryGetValue(name, out FeatureUnlockConfigItem? row))
        {
            return row;
        }

        // Reached only without a row, so a row for EventIcon at level 5 wins over the default of
        // 1.
        return feature is FeatureUnlockConfigItem.eFeature.Null
            or FeatureUnlockConfigItem.eFeature.EventIcon
            or FeatureUnlockConfigItem.eFeature.FamilyFarm
            ? DefaultUnlockConfigItem
            : throw new FeatureUnlockException(feature.ToString());
    }
}

[SerializableDataClass]
public sealed class FeatureUnlockConfigItem : SerializableDataBase
{
    /// <summary>The name of an <see cref="eFeature"/>.</summary>
    [SerializableDataField("feature_key")]
    public string feature_key { get; init; } = "";

    /// <summary>
    /// Compared with &gt;=, so a player exactly at this level is let in.
    /// </summary>
    [SerializableDataField("min_player_level")]
    public int min_player_level { get; init; }

    /// <summary>
    /// Renaming a member detaches it from its table row, because the lookup uses the name and not
    /// the number.
    /// </summary>
    public enum eFeature
    {
        Null = 0,
        BattleMap = 1,
        SharkPedia = 2,
        DailyQuest = 3,
        DailyEvent = 4,
        Prosperity = 5,
        Clan = 6,
        FoodFactory = 7,
        EatHuman = 8,
        RedPoint = 9,
        FoodExchange = 10,
        LandmarkExploration = 11,
        Broadcasting = 12,
        Ads = 13,
        BattleLeadSkillUI = 14,
        IAP = 15,
        Friends = 16,
        Subscription = 17,
        EventIcon = 18,
        GiantFood = 19,
        FoodFactoryUnlockPopup = 20,
        QuestHUD = 21,
        QuestRecommendation = 22,
        DailyQuest2 = 23,
        DailyQuest3 = 24,
        DailyLoginReward = 25,
        SharkRecycle = 26,
        SharkInteraction = 27,
        SeaAnimalInteraction = 28,
        PartyBoat = 29,
        ClickShark = 30,
        SocialPoint = 31,
        MondayLuckyChest = 32,
        PVE = 33,
        BreedCollectionHint = 34,
        EditPvETeam = 35,
        QuestBubble = 36,
        SharkUpgrade = 37,
        FoodRush = 38,
        AutoAssign = 39,
        LandmarkOccupiedPoP = 40,
        FamilyFarm = 41,
    }
}

/*
 * Chooses picture names for quests and objectives. Milestone quests are judged by kind, parameters
 * and configured icon, daily quests by kind alone. An objective is shown by its breed, age and
 * skin, either as a still picture or as a swimming shark, and both ways get the skin from SkinOf.
 */
using ZOLT.Client;
using Type = ZOLT.MilestoneQuestConfig.Type;

namespace ZOLT;

/// <summary>The pictures of quests. A quest about one species shows its face.</summary>
public static class QuestIcons
{
    /// <summary>
    /// The breed sits in the second parameter for HAVE_BREED_OF_LEVEL but in the first for
    /// HAVE_SHARK_OF_BREED. If it is empty, the guard fails and the last case answers: quest_icon
    /// "egg" gives "quest-egg", no icon gives "quest".
    /// </summary>
    public static string Of(MilestoneQuestConfigElement quest) => (Type)quest.quest_type_id switch
    {
        Type.HAVE_BREED_OF_LEVEL when !string.IsNullOrEmpty(quest.quest_parameter2) => OfBreed(quest.quest_parameter2),
        Type.HAVE_SHARK_OF_BREED when !string.IsNullOrEmpty(quest.quest_parameter1) => OfBreed(quest.quest_parameter1),
        _ => string.IsNullOrEmpty(quest.quest_icon) ? "quest" : "quest-" + quest.quest_icon,
    };

    /// <summary>
    /// A kind that is not listed gets "food" silently, so a new kind with another picture needs a
    /// case here.
    /// </summary>
    public static string Of(DailyQuestConfig.Type type) => type switch
    {
        DailyQuestConfig.Type.BREED_TIMES or DailyQuestConfig.Type.BREED_NEW_SHARK or DailyQuestConfig.Type.INCREASE_BREED_POSSIBILITY => "egg",
        DailyQuestConfig.Type.SOCIAL_BREED_TIMES or DailyQuestConfig.Type.SOCIAL_BREED_NEW_SHARK or DailyQuestConfig.Type.START_SOCIAL_BREED_TIMES
            or DailyQuestConfig.Type.LEND_SHARK => "friends",
        DailyQuestConfig.Type.JOIN_BATTLE or DailyQuestConfig.Type.WIN_BATTLE or DailyQuestConfig.Type.USE_SKILL_IN_BATTLE
            or DailyQuestConfig.Type.USE_FISH_SKILL_IN_BATTLE or DailyQuestConfig.Type.USE_SHARK_TYPE_IN_BATTLE
            or DailyQuestConfig.Type.USE_SHARK_OF_STAR_IN_BATTLE => "duel",
        DailyQuestConfig.Type.JOIN_MAP_EVENT or DailyQuestConfig.Type.COMPLETE_EVENT => "map",
        DailyQuestConfig.Type.LEVEL_UP_SHARK => "star",
        DailyQuestConfig.Type.COMPLETE_DAILY_QUEST or DailyQuestConfig.Type.COMPLETE_QUEST or DailyQuestConfig.Type.OPEN_BATTLE_CHEST => "chest",
        DailyQuestConfig.Type.LEVEL_UP_BUILDING => "hammer",
        _ => "food",
    };

    /// <summary>The shark that stands for an objective.</summary>
    public static string Of(MilestoneObjectiveConfigElement objective) =>
        SharkPictures.Of(DataManager.Breeds.Get<Breed>(objective.display_breed), !objective.display_is_baby, SkinOf(objective));

    /// <summary>Lets the shark that stands for an objective swim.</summary>
    public static void Show(this PageShark view, MilestoneObjectiveConfigElement objective)
    {
        // Show takes the baby flag as it stands, while the still picture takes its opposite;
        // copying the argument from one to the other would turn the age round.
        view.Skin = SkinOf(objective);
        view.Show(DataManager.Breeds.Get<Breed>(objective.display_breed), objective.display_is_baby);
    }

    private static string SkinOf(MilestoneObjectiveConfigElement objective) => SharkSkinID.GetWithCode(objective.display_skin_id).Visual;

    /// <summary>
    /// Needs an id that is not empty, which the guards of the milestone switch ensure.
    /// </summary>
    private static string OfBreed(string breedId) => ItemIcons.OfShark(DataManager.Breeds.Get<Breed>(breedId));
}

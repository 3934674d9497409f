/*
 * Makes one family chest row for each tag by rule, with the tag's one-based place serving as id,
 * index and display order alike.
 */
namespace ZOLT;

public sealed class StaticFamilyChestConfig : FamilyChestConfig, IBuiltInTable
{
    /// <summary>
    /// A tag's place decides its id and reward, so a new one belongs at the end: the third gets
    /// family 3 and reward 202003.
    /// </summary>
    private static readonly string[] Tags =
    [
        "Naughty_Kids", "Upset_Harpless", "Ignorant_Explorer", "Greedy_Adviser", "Forgetful_Scientists",
        "Innocent_Dreamer", "Selfish_Loner", "Conservative_Rulers", "Awkward_Vanguard", "Dishornest_Traders",
        "Rude_Barbarian", "Alien_Orphan", "Hot_as_Fire", "Green_Life", "Cold_as_Ice", "Dynamic_Lightening",
    ];

    public StaticFamilyChestConfig()
    {
        elements = [];
        for (int family = 1; family <= Tags.Length; family++)
        {
            elements.Add(new()
            {
                family_id = family,
                family_index = family,
                display_order = family,
                family_tag = Tags[family - 1],
                rewards = [new($"2020{family:00}", 1)],
            });
        }

        configKey = nameof(GameConfigKey.FamilyChest);
    }
}

/*
 * Takes the parties from the built-in rows named Party and sets the values that hold for the whole
 * table, such as durations, popups and the minimum of animals, here.
 */
namespace ZOLT;

/// <remarks>Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticPartyConfig : PartyConfig, IBuiltInTable
{
    public StaticPartyConfig()
    {
        party_list = BuiltInRows.Read<PartyConfigElement>("Party");
        settings = new()
        {
            duration = 30,
            popup_max = 5,
            popup_duration = 10,
            popup_interval = 3,
            popup_bonus = 50,
            minimum_animal = 6,
        };
        configKey = nameof(GameConfigKey.Party);
    }
}

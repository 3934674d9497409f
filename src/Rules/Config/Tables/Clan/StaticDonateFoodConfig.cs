/*
 * Makes one donation row for each player level from 1 to 60 and then indexes the rows by their
 * key.
 */
namespace ZOLT;

public sealed class StaticDonateFoodConfig : DonateFoodConfig, IBuiltInTable
{
    private const int TopPlayerLevel = 60;

    public StaticDonateFoodConfig()
    {
        for (int level = 1; level <= TopPlayerLevel; level++)
        {
            // Rounds up in whole numbers: level 4 has 5 portions, so (675 + 3) / 4 gives 169, and
            // a tenth of that, rounded up again, makes fulfill_amount 17.
            int request = ((135 * Portions(level)) + 3) / 4;
            rules.Add(new()
            {
                player_level = level,
                request_amount = request,
                request_cooldown = 180,
                fulfill_amount = (request + 9) / 10,
                fulfill_max_time = 4,
                rewards = [new($"2024{level:00}", 1)],
            });
        }

        // Comes after the loop, because rules added later would be missing from the dictionary; a
        // repeated key throws.
        ruleDict = rules.ToDictionary(row => row.GetConfigItemKey());
        configKey = nameof(GameConfigKey.DonateFood);
    }

    /// <summary>How many portions of 33.75 units a player asks for.</summary>
    private static int Portions(int playerLevel) => playerLevel switch
    {
        <= 3 => 1,
        4 => 5,
        <= 7 => 2 * playerLevel,
        <= 9 => 16,
        <= 14 => 20,
        _ => Math.Min(40, 24 + (2 * ((playerLevel - 15) / 5))),
    };
}

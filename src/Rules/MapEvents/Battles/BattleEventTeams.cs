using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Utils;

namespace ZOLT;

/// <summary>The teams of battle events: sharks that exist for one battle and belong to nobody.</summary>
public static class BattleEventTeams
{
    /// <summary>In the place of a pool: the player brings a shark of their own.</summary>
    private const int NoPool = 0;

    /// <summary>In the place of a pool: every species that a player can own.</summary>
    private const int AllBreeds = -1;

    private const int SkillSlots = 3;

    /// <summary>Nobody knows so much: skills end at their own highest level.</summary>
    private const int HighestSkillLevel = int.MaxValue;

    /// <summary>The species from which each place of the player's team is drawn; null for a place left to the player.</summary>
    public static List<List<string>?> GetTeaseChoices(GameConfigCollection configs, MapEventConfigTeaseEvent row)
    {
        List<string> banned = row.banned_shark_pool > 0
            ? configs.GetMapEventConfig().GetSharkPoolByPoolId(row.banned_shark_pool)
            : [];
        return
        [
            .. new[] { row.shark_slot1_pool, row.shark_slot2_pool, row.shark_slot3_pool }.Select(pool => pool switch
            {
                NoPool => null,
                AllBreeds => Without(banned, configs.GetBreedRepository().GetBreedIDsWithConditon<IBreedGettable>(_ => true)),
                _ => Without(banned, configs.GetMapEventConfig().GetSharkPoolByPoolId(pool)),
            }),
        ];
    }

    /// <summary>The sharks that the event lends the player, by place.</summary>
    public static List<FishData?> Lend(HandlerContext context, MapEventInstanceBattleEvent battles)
    {
        GameConfigCollection configs = context.GameConfigCollection;
        BreedRepository breeds = configs.GetBreedRepository();
        int tier = context.PlayerData.GetArena().Tier;
        return battles.Config switch
        {
            MapEventConfigTeaseEvent row =>
            [
                .. GetTeaseChoices(configs, row).Select((choice, place) => choice is null
                    ? null
                    : CreateShark(configs, tier, breeds.Get<Breed>(choice[context.Random.Next(0, choice.Count)]), place)),
            ],
            MapEventConfigNStarEvent row =>
            [
                .. configs.GetMapEventConfig().GetSharkPoolByPoolId(row.shark_pool).Select(breeds.Get<Breed>)
                    .Select((breed, place) => CreateShark(configs, tier, breed, place, breed.MaxLevel, HighestSkillLevel)),
            ],
            _ => [],
        };
    }

    /// <summary>The decks that the player has not beaten yet.</summary>
    public static List<MapEventConfigBattleEventOpponentDeck> GetDecksLeft(MapEventInstanceBattleEvent battles) =>
        battles.Config.opponent_decks?.FindAll(deck => !battles.OpponentHistory.Contains(deck.deck_id)) ?? [];

    /// <summary>A deck's sharks, each some levels from the player's shark of the same place.</summary>
    /// <param name="playerTeam">At least as many as the deck holds.</param>
    public static List<FishData> CreateOpponents(
        GameConfigCollection configs,
        MapEventInstanceBattleEvent battles,
        MapEventConfigBattleEventOpponentDeck deck,
        List<FishData> playerTeam)
    {
        List<MapEventBattleOpponentSharkLevelConfig> settings = configs.GetMapEventConfig().GetOpponentSharkLevelSetting();
        MapEventBattleOpponentSharkLevelConfig setting =
            settings.Find(row => row.battle_number == battles.OpponentHistory.Count + 1) ?? settings[0];
        return
        [
            .. deck.deck.Select(configs.GetBreedRepository().Get<Breed>).Select((breed, place) => new FishData(
                $"BattleEventOpponent_{place}",
                Base64Util.Encode(breed.BreedName),
                breed,
                Math.Clamp(playerTeam[place].Level + setting.level_difference, 1, breed.MaxLevel),
                Pad(playerTeam[place].GetSkillLevel().Select(level => level + setting.skill_difference)),
                isNew: false,
                skin: 0)),
        ];
    }

    private static List<string> Without(List<string> banned, IEnumerable<string> breedIds) =>
        [.. breedIds.Distinct().Where(breedId => !banned.Contains(breedId))];

    private static FishData CreateShark(
        GameConfigCollection configs, int tier, Breed breed, int place, int? level = null, int? skillLevel = null)
    {
        MapEventBattlePlayerSharkLevelConfig? row = configs.GetMapEventConfig().GetPlayerSharkLevelConfig(tier);
        return new FishData(
            $"BattleEvent_{place}",
            Base64Util.Encode(breed.BreedName),
            breed,
            Math.Min(breed.MaxLevel, level ?? row!.shark_level),
            [.. Enumerable.Repeat(skillLevel ?? row!.shark_skill_level, SkillSlots)],
            isNew: false,
            skin: 0);
    }

    private static List<int> Pad(IEnumerable<int> skillLevels)
    {
        List<int> padded = [.. skillLevels];
        while (padded.Count < SkillSlots)
        {
            padded.Add(1);
        }

        return padded;
    }
}

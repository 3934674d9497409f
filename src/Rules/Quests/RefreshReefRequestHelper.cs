/*
 * Builds new request records from the player's sharks, the config tables and the action's random
 * generator, and leaves storing them to the caller. GenerateRequests picks sharks without
 * repetition and chooses food or video by weight. The two other methods then copy the shared base
 * record into their own kind and fill in the details. The order and number of random draws and new
 * ids are part of the result, so moving or skipping one changes what follows.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.ReefRequest;

/// <summary>Draws what the player's sharks ask for.</summary>
public static class RefreshReefRequestHelper
{
    /// <summary>At most one request for each shark, and one video in all.</summary>
    /// <remarks>A shark that can ask for nothing uses its turn, and its id, up: client and server count both.</remarks>
    public static List<ReefRequestData> GenerateRequests(HandlerContext context)
    {
        GameConfigCollection configs = context.GameConfigCollection;
        PlayerData player = context.PlayerData;
        ReefRequestGlobalSetting settings = configs.GetReefRequestConfig().Settings;
        // A new list, so that RemoveAt below takes sharks out of the draw and not away from the
        // player.
        List<FishData> sharks = [.. player.GetFishes().GetAll()];
        // The amounts come in two rows. With a threshold of 5, four sharks use row 0 and five use
        // row 1.
        int row = sharks.Count >= settings.threshold ? 1 : 0;
        // Next leaves out its upper bound, so the + 1 makes the maximum reachable: 1 and 3 give 1,
        // 2 or 3.
        int drawn = context.Random.Next(settings.refresh_min_amounts[row], settings.refresh_max_amounts[row] + 1);
        List<ReefRequestData> requests = [];
        bool hasVideo = false;
        for (int turns = Math.Min(sharks.Count, drawn); turns > 0; turns--)
        {
            int position = context.Random.Next(0, sharks.Count);
            FishData shark = sharks[position];
            sharks.RemoveAt(position);
            ReefRequestData request = new()
            {
                instanceId = player.GetUidCounter().GenerateNewUid(context.PlayerID, GameDataType.ReefRequest),
                startTime = context.ActionTime,
                duration = settings.refresh_interval,
                fishId = shark.Id,
            };
            // A shark at level 1 or at its maximum gets no food request; a weight of 0 rules the
            // kind out.
            int levelUpWeight = shark.IsMaxLevel || shark.Level == 1 ? 0 : settings.type1_weight;
            int videoWeight = hasVideo ? 0 : settings.type2_weight;
            if (levelUpWeight + videoWeight == 0)
            {
                // Skips the weighted draw, so this shark has used one random number, for its
                // position.
                continue;
            }

            // With weights 30 and 70, rolls 0 to 29 mean food and 30 to 99 a video. A weight of 0
            // on one side leaves only the other.
            if (context.Random.Next(0, levelUpWeight + videoWeight) < levelUpWeight)
            {
                requests.Add(GenerateLevelUpRequest(configs, shark, request));
            }
            else if (GenerateWatchAdsRequest(player, configs, context.Random, request) is { } video)
            {
                requests.Add(video);
                // Set only when a chest was found; otherwise later sharks may still draw the
                // video.
                hasVideo = true;
            }
        }

        return requests;
    }

    /// <summary>The shark asks for a part of the food that its next level needs.</summary>
    public static ReefRequestDataLevelUp GenerateLevelUpRequest(
        GameConfigCollection gameConfigCollection, FishData fish, ReefRequestData baseData)
    {
        string food = fish.Breed.Food;
        float needed = fish.MissingExp
            / (float)(gameConfigCollection.GetFoodConfig().Get(food)?.exp ?? throw new ValidationException($"{food} is no food"));
        // The discount is the percentage still to be paid. With 250 exp missing and 100 exp per
        // food, needed is 2.5; at 50 that makes 1.25, rounded up to 2.
        return new ReefRequestDataLevelUp(baseData)
        {
            foodId = food,
            foodAmount = (long)MathF.Ceiling(needed * gameConfigCollection.GetReefRequestConfig().Settings.type1_discount / 100f),
            targetLevel = fish.Level + 1,
        };
    }

    /// <summary>Null when the tables have no chest for the player's level.</summary>
    public static ReefRequestDataWatchAds? GenerateWatchAdsRequest(
        PlayerData playerData, GameConfigCollection gameConfigCollection, IRandom random, ReefRequestData baseData)
    {
        int level = playerData.GetPlayerStatus().Level;
        // Both ends of the level range count: a row for 5 to 10 fits levels 5 and 10.
        List<ReefRequestConfigElement> chests = gameConfigCollection.GetReefRequestConfig().Quests.FindAll(row =>
            row.quest_type_id == (int)MilestoneQuestConfig.Type.WATCH_ADS
            && row.require_player_level <= level
            && level <= row.max_player_level);
        // No random number is used when there is no chest to choose.
        return chests.Count == 0
            ? null
            : new ReefRequestDataWatchAds(baseData) { questId = chests[random.Next(0, chests.Count)].quest_id };
    }
}

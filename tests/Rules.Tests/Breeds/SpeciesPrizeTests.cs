/*
 * Gives the same prize to two players, one of whom already knows the species, and compares them
 * afterwards. Winner prepares a player, hands out the prize by mail, trial, league or level, and
 * returns the player. Both must know the species in the end and hold equal food and social points,
 * so a species won twice is not paid out in another form.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.GameAction;
using ZOLT.GameAction.Trial;

namespace ZOLT.Rules.Tests.Breeds;

/// <summary>The Oceanic Whitetip is won in a trial, the Zebra Shark in a league, the Sharpnose Shark with a level; all may come by mail.</summary>
public sealed class SpeciesPrizeTests
{
    [Theory]
    [InlineData("mail", "200010")]
    [InlineData("trial", "200010")]
    [InlineData("league", "300009")]
    [InlineData("level", "200004")]
    public void WhoKnowsASpeciesGetsNothingElseForIt(string from, string breed)
    {
        PlayerData[] players = [Winner(isKnown: false), Winner(isKnown: true)];

        Assert.All(players, player => Assert.True(player.GetBreedCollections().IsUnlocked(breed)));
        // One distinct holding per item means that both players ended up with the same amount.
        Assert.All(
            [ItemTypeConfig.CurrencyFood, ItemTypeConfig.SocialPoint],
            item => Assert.Single(players.Select(player => ItemQueryService.Holding(player.Context(), item)).Distinct()));

        PlayerData Winner(bool isKnown)
        {
            PlayerData player = TestWorld.NewPlayer(configs: TestWorld.SentConfigs).Rise(from == "level" ? 18 : 8);
            if (isKnown)
            {
                player.GetBreedCollections().Unlock(breed, BreedUnlockReason.Chest);
            }

            // Guards the comparison: if the preparation itself unlocked the species, the two
            // players would no longer differ.
            Assert.Equal(isKnown, player.GetBreedCollections().IsUnlocked(breed));
            // The trial level and the score are what the trial and league claims build on; they
            // are set for every source.
            player.GetTrial().FinishTrial("PvE_02", "PvE_02_3");
            player.GetArena().SetScore(75, TestWorld.Noon);
            if (from == "level")
            {
                // A full bar of experience brings the level up, and the fixed seed gives both
                // players the same draws.
                ItemCommandService.Produce(player.Context(new GLibcRandR(1)), ItemTypeConfig.Exp, player.GetPlayerStatus().GetCurrentExpMax());
            }
            else
            {
                player.Run((ReplayAction)(from switch
                {
                    "mail" => new ProcessMessageAction { messageItems = [new() { ItemId = 303210, Amount = 1 }] },
                    "trial" => new ClaimTrialLevelBreedReward { section = "PvE_02", level = "PvE_02_3" },
                    _ => new EnterArenaTier { tier = 2 },
                }));
            }

            return player;
        }
    }
}

/*
 * Checks the duels of the lowest arena tiers, whose opponents are prepared in the client, and how
 * a duel from the server is read. The tests look into the configuration in
 * ArenaLocalMatchMaking.SO, ask it for a match, or start one through Arena and look at the running
 * battle. Some change SO first; such a change has to come before the match is made.
 */
using ZOLT.DTO.MatchMaking;
using ZOLT.GameAction.Battle;

namespace ZOLT.Client.Tests.Arena;

public sealed class LocalMatchTests : ServedGame
{
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(NoVillage);
        Cheat("tutorial.close", "shark.star 3 250");
        Battles.VirtualMatch.MuteVisual = true;
    }

    [Fact]
    public void EveryScoreOfTheFirstTiersHasOneMatchAndOpponentsNeverGetWeaker()
    {
        // Covers the tiers of every test group and the common ones for players outside them.
        foreach (List<ArenaLocalMatchMakingTierConfig> tiers in ArenaLocalMatchMaking.SO.TierABTestGroup.Select(static group => group.Tier)
            .Append(ArenaLocalMatchMaking.SO.Tier))
        {
            // The scores run from 0 to just below that of the first tier without prepared matches:
            // two tiers, 0 and 1, end where tier 2 begins. Assert.Single fails on a gap as well as
            // on two matches that hold the same score.
            List<int> powers =
            [
                .. from score in Enumerable.Range(0, DataManager.ConfigArena.Get(tiers.Count)!.score)
                let matches = tiers[DataManager.ConfigArena.GetTierByScore(score)].MatchMakingTeamList
                select Assert.Single(matches, match => match.Holds(score)).Team.OpponentTeam
                    .Sum(shark => DataManager.Breeds.Get<Breed>(shark.BreedId).ComputePower(shark.SharkLevel)),
            ];
            // The list has to equal its sorted copy, so powers may stay level from one score to
            // the next but never drop.
            Assert.Equal(powers.Order(), powers);
        }

        Assert.Equal(
            "Invalid Local StartBattle tier 2", Assert.Throws<ArgumentException>(() => ArenaLocalMatchMaking.GetLocalStartBattle(2, [], out _)).Message);
    }

    [Fact]
    public void TheFirstDuelIsFoughtByItsOwnRules()
    {
        Assert.True(Arena.StartLocalMatchMakingBattle());

        BattleMatch.Rule rule = Battles.CurrentMatch!.GetRule();
        Assert.Equal((1.5f, 0.8f, true), (rule.SkillChargeFactor, rule.BiteDamageFactor, rule.blockUIAvatarVFX));
        // A prepared opponent bears the player's own profile id, so the id can't tell the two
        // sides apart.
        Assert.Equal(DataManager.ProfileId, Battles.CurrentMatch.Opponent.Id);
    }

    /// <summary>However well the player's sharks are fed: feeding is what wins.</summary>
    [Fact]
    public void PreparedOpponentsStandAtTheirLevelsAndBearADrawnName()
    {
        // The out parameter hands over the configuration that the opponent was made from, to
        // compare levels with.
        ArenaPlayer rival = (ArenaPlayer)ArenaLocalMatchMaking.GetLocalStartBattle(
            0, DataManager.Fishes!.GetAll(), out ArenaLocalMatchMakingTierConfigTeam match).opponent!;

        Assert.Contains(rival.Name, ArenaLocalMatchMaking.SO.OpponentPlayerNames);
        Assert.Equal(
            match.Team.OpponentTeam.Select(static shark => (shark.BreedId, shark.SharkLevel)),
            rival.sharkData!.battleFishes.Select(static shark => (shark.BreedId, shark.Level)));
    }

    [Fact]
    public void AGroupOfTheServerFightsOneAgainstOneWithALentShark()
    {
        // A player whom the server has put into no group counts as being in group 0.
        ArenaLocalMatchMaking.SO.TierABTestGroup[0].ABTestCondition!.GoupId = 0;
        Assert.Equal((1, 3), (ArenaLocalMatchMaking.GetCurrentTierMemberCount(0), ArenaLocalMatchMaking.GetCurrentTierMemberCount(2)));

        Assert.True(Arena.StartLocalMatchMakingBattle());

        // The lent shark fights alone; none of the player's own are in the team.
        Assert.Equal("Virtual_PLAYER_0", Assert.Single(DataManager.BattleStatus!.LastBattleGame!.Player!.GetTeamMembers()).Id);
        Assert.False(Battles.CurrentMatch!.GetRule().isAIAvailable);
        Battles.SetTimeScale(5);
        Run.RunUntil(() => !Battles.InBattle, frames: 20000);
        Assert.Equal(1, DataManager.Arena!.WinCount);
    }

    [Fact]
    public void TheServersAnswerKeepsItsPlayerAndGetsTheNamesThatItLacks()
    {
        // With no names left to draw from, a fixed one has to step in.
        ArenaLocalMatchMaking.SO.OpponentPlayerNames.Clear();
        List<FishData> own = DataManager.Fishes!.GetAll();
        StartBattle duel = Meet("");

        // The weight comes from the server's entry for the player, which lists no sharks; those
        // are added from the list passed to ReadDuel.
        Assert.Equal((77, own.Count), (((ArenaPlayer)duel.player!).weight_score, duel.player.GetTeamMembers().Count));
        Assert.Equal("Templar", duel.opponent!.Name);
        Assert.NotEmpty(duel.opponent.GetTeamMembers()[0].Name);
        // Even a name sent by the server gives way for an opponent of this type.
        Assert.Equal("Templar", Meet("Granny Galley").opponent!.Name);

        StartBattle Meet(string name)
        {
            ArenaPlayer rival = new("rival", name)
            {
                type = ArenaPlayer.Type.ENPC,
                sharkData = new(new List<FishData> { new("nameless", "", own[0].Breed, 5, null, isNew: false, skin: 0) }),
            };
            // The rival is listed first, so ReadDuel can't simply take the first participant for
            // the player.
            return ArenaMatchmaking.ReadDuel(
                new ArenaStateInfoDTO { participants = [rival, new(DataManager.ProfileId!, "me") { weight_score = 77 }] }, own)!;
        }
    }
}

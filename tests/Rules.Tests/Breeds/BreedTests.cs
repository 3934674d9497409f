/*
 * Checks how species figures, level caps, chest unlocking and repository lookups follow from
 * config rows. Stat growth is tested on a bare row; the other tests read a config collection, the
 * built-in one or one whose rows were changed through TestWorld.Tables. With swaps in a species
 * row by id and returns the species the repository builds from it, so what the row leaves out
 * still comes from the built-in tables.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT.Rules.Tests.Breeds;

public sealed class BreedTests
{
    /// <summary>Three anchor rows, ten levels apart, and what lies between them.</summary>
    [Theory]
    [InlineData(1, 189, 2927, 1800)]
    [InlineData(2, 190, 2954, 1830)]
    [InlineData(10, 200, 3177, 2071)]
    [InlineData(11, 202, 3205, 2102)]
    [InlineData(12, 204, 3235, 2151)]
    public void StatsGrowEvenlyBetweenTheRows(int level, int attack, int life, int power)
    {
        // The rows stand for levels 1, 11 and 21; between them a tenth of the gap is added per
        // level and the fraction dropped. Level 10 attack is 189 + 13 × 9 / 10 = 200.7, so 200;
        // level 12 life is 3205 + 307 / 10 = 3235.7, so 3235.
        BreedParaConfigItem row = new()
        {
            parameters =
            [
                new BreedParaConfigItemLevel { attack = 189, life = 2927, power = 1800 },
                new BreedParaConfigItemLevel { attack = 202, life = 3205, power = 2102 },
                new BreedParaConfigItemLevel { attack = 227, life = 3512, power = 2592 },
            ],
        };

        Assert.Equal((attack, life, power), (row.GetAttack(level), row.GetLife(level), row.GetPower(level)));
    }

    [Fact]
    public void SpeciesReckonsWithItsTables()
    {
        Breed breed = With(
            new BreedConfigItem
            {
                breed_id = "100001",
                star = 3,
                star_quality = 1,
                breeding_time = 90,
                unlock_player_level = 5,
                pedia_tag = "1",
                skill = new BreedSkillConfigItem
                {
                    slots = [Slot(3), Slot(0), Slot(1)],
                },
            },
            new BreedFightParaConfigElement { breed_id = "100001", hit_speed = 12, dodge_rate = 30, exp_para = 1001 });

        // The row holds no top level: 300 comes from the built-in caps for its star and quality.
        Assert.Equal(300, breed.MaxLevel);
        // A cap counts from the level that reaches it, so 299 still gives 0.
        Assert.Equal((0, 300), (breed.GetLastBreakLevel(299), breed.GetLastBreakLevel(300)));
        // Breeding time goes from 90 to 5400, a factor of 60; hit speed is ten times the row's 12,
        // and a dodge rate of 30 comes out as 0.
        Assert.Equal((5400, 120, 0), (breed.BreedTimeS, breed.HitSpeed, breed.DodgeRate));
        // The highest level of a slot is the number of its skills.
        Assert.Equal([3, 0, 1], breed.GetMaxSkillLevel());
        // A slot with skills starts at 1, an empty one stays at 0.
        Assert.Equal([1, 0, 1], breed.GetMinSkillLevel());

        // A skill without a power level counts like the lowest one.
        int lowest = TestWorld.Configs.GetSkillPowerConfig().Get(1)!.power;
        // The two slots at level 0 add nothing, so the sum is that of one skill.
        Assert.Equal(lowest, breed.ComputeSkillPower([1, 0, 0]));

        // 300 × 1001 / 1000 = 300.3
        Assert.Equal(300, breed.GetMaxExpOflevel(1));
    }

    [Theory]
    [InlineData(199, 1)]
    [InlineData(200, 1.5f)]
    [InlineData(300, 1.8f)]
    public void EachCapThatIsPassedMakesStronger(int level, float factor)
    {
        // Factors are percentages and multiply: 1.5 at level 200, then 1.5 × 1.2 = 1.8 at 300. The
        // quality 2 row would make it five times stronger if quality were ignored.
        BreakThroughConfig caps = (BreakThroughConfig)TestWorld.Tables(static tables => ((BreakThroughConfig)tables["BreakThrough"]!).Elements.AddRange(
        [
            new() { star = 9, quality = 1, top_level = 200, factor = 150 },
            new() { star = 9, quality = 1, top_level = 300, factor = 120 },
            new() { star = 9, quality = 2, top_level = 100, factor = 500 },
        ])).GetBreakThroughConfig();

        Assert.Equal(factor, caps.ComputeFactor(9, 1, level), 0.001f);
    }

    [Fact]
    public void ChestsUnlockOnlyWhatLevelsWould()
    {
        (int PlayerLevel, int Exploration, string PediaTag)[] cases = [(5, 0, "1"), (5, 0, "2"), (5, 3, "1"), (0, 0, "1")];
        GameConfigCollection configs = TestWorld.Tables(tables =>
        {
            List<BreedConfigItem> rows = ((BreedConfig)tables["Breed"]!).Elements;
            for (int i = 0; i < cases.Length; i++)
            {
                // The id is kept so that the species can still be found under it.
                rows[i] = new BreedConfigItem
                {
                    breed_id = rows[i].breed_id,
                    star = 1,
                    star_quality = 1,
                    unlock_player_level = cases[i].PlayerLevel,
                    unlock_exploration_id = cases[i].Exploration,
                    pedia_tag = cases[i].PediaTag,
                };
            }
        });

        // A chest may give a species only with a player level above 0, no exploration and pedia
        // tag "1"; the last three cases each miss one of these. Take(4) relies on the repository
        // keeping the order of the table.
        Assert.Equal(
            [(true, 5), (false, 5), (false, 5), (false, 0)],
            configs.GetBreedRepository().GetBreedsWithConditon<Breed>(_ => true).Take(4)
                .Select(breed => (breed.CanUnlockFromChest(), BreedFacade.GetUnlockPlayerLevel(configs, breed.BreedId))));
    }

    [Fact]
    public void RepositoryTellsKindsApart()
    {
        BreedRepository breeds = TestWorld.Configs.GetBreedRepository();
        string boss = TestWorld.Configs.GetBossBreedConfig().FindAll()[0].breed_id;
        string comingSoon = TestWorld.Configs.GetBreedConfig().FindAllComingSoon()[0].breed_id;

        // This count is tied to the built-in tables and must change when they gain or lose a
        // species.
        Assert.Equal(81, breeds.GetBreedsWithConditon<Breed>(_ => true).Count);
        Assert.NotNull(breeds.GetBreedIdentifiable(boss));
        // The id is known, but asking for it as the wrong kind fails just as a missing one does.
        Assert.Throws<BreedNotExistException>(() => breeds.Get<Breed>(boss));
        Assert.Equal((true, false), (BreedFacade.IsType<BossBreed>(TestWorld.Configs, boss), BreedFacade.IsType<Breed>(TestWorld.Configs, boss)));
        // A boss answers these with 0 instead of an exception.
        Assert.Equal((0, 0), (BreedFacade.GetStarQuality(TestWorld.Configs, boss), BreedFacade.GetMaxLevel(TestWorld.Configs, boss)));
        Assert.Throws<BreedNotExistException>(() => breeds.Get<IBreedFightable>(comingSoon));
        Assert.Null(breeds.Find<Breed>(null)); // a record from outside may name none
        Assert.Equal("[0x100019]", new BreedNotExistException("x").ToString()[..10]);
    }

    /// <summary>
    /// Only the number of skills matters here; the definitions stay blank and so have no power
    /// level.
    /// </summary>
    private static BreedSkillSlotConfigItem Slot(int skills) =>
        new() { skills = [.. Enumerable.Range(0, skills).Select(_ => new BreedSkillDefinition())] };

    /// <summary>The built-in species of the same id with other rows.</summary>
    private static Breed With(BreedConfigItem row, BreedFightParaConfigElement? fight = null)
    {
        GameConfigCollection configs = TestWorld.Tables(tables =>
        {
            Replace(((BreedConfig)tables["Breed"]!).Elements, row, other => other.breed_id == row.breed_id);
            if (fight is not null)
            {
                Replace(((BreedFightParaConfig)tables["BreedFightPara"]!).Elements, fight, other => other.breed_id == row.breed_id);
            }
        });
        return configs.GetBreedRepository().Get<Breed>(row.breed_id);
    }

    /// <summary>
    /// Replaces the first match only. Without a match FindIndex gives -1 and the assignment throws,
    /// so the id must already be in the table.
    /// </summary>
    private static void Replace<TRow>(List<TRow> rows, TRow row, Predicate<TRow> which) => rows[rows.FindIndex(which)] = row;
}

/*
 * Fires or wakes each skill in a battle of its own and compares what happens with the numbers that
 * its description shows. Report runs a check over the skill ids that fit a filter and gathers the
 * faults, so one run names them all instead of stopping at the first. CheckFired deals with skills
 * that the player fires and CheckPassive with those that wait for an event. Both read their
 * starting values before the effect, let the battle move on and allow a small tolerance for
 * rounding and whole frames.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Vantor;

namespace ZOLT.Tests.Battles;

/// <summary>Every level of every skill does what the numbers of its description say.</summary>
public sealed class SkillTests
{
    /// <summary>
    /// Breeds share skills, so each id is kept once.
    /// </summary>
    private static readonly IReadOnlyList<string> All =
    [
        .. BattleGround.Sources.Configs.GetBreedConfig().FindAll()
            .SelectMany(breed => breed.skill.slots)
            .SelectMany(slot => slot.skills)
            .Select(skill => skill.skill_id)
            .Distinct(),
    ];

    /// <summary>
    /// Report appends these to the ids found on breeds, while the count of 285 is taken without
    /// them.
    /// </summary>
    private static readonly string[] AgainstBosses = ["PASSIVE_BOSSFIGHT_ATKUP_20PERCENT", "PASSIVE_BOSSFIGHT_ATKUP_50PERCENT"];

    [Fact]
    public void FiredSkillsHitPayHealChargeAndBindAsTheySay()
    {
        Report(id => !id.StartsWith("PASSIVE_", StringComparison.Ordinal), CheckFired);
        // A fixed count keeps the checks from passing on a list that has shrunk or is empty.
        Assert.Equal(285, All.Count);
    }

    [Fact]
    public void PassiveSkillsWakeAtTheirEventAndDoWhatTheySay() =>
        Report(id => id.StartsWith("PASSIVE_", StringComparison.Ordinal), CheckPassive);

    [Fact]
    public void EverySkillAndItsBuffsHaveTextsWhoseNumbersAreKnown()
    {
        using HeadlessGame game = new();
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        string file = game.Engine.Assets.Load<TextAsset>("texts/English.txt")!.Text;
        Dictionary<string, string> texts = JObject.Parse(file)["keys"]!.ToDictionary(entry => (string)entry["k"]!, entry => (string)entry["v"]!);
        Report(_ => true, (id, faults) =>
        {
            BattleSharkSkillData skill = BattleGround.Sources.Assets.GetSkillData(id);
            IEnumerable<string> buffs = skill.ActionDataList.OfType<BattleAttachBuffActionData>()
                .SelectMany(action => action.BuffList)
                .SelectMany(buff => new[] { buff.ShortDesLoc, buff.FullDesLoc })
                .Where(key => key.Length > 0);
            // Buff texts are optional and were dropped above when their key is empty, but the
            // three keys of the skill itself must be there.
            foreach (string key in new[] { skill.LocalizationKey, skill.DescLocKey, skill.TipLocKey }.Concat(buffs))
            {
                if (!texts.TryGetValue(key, out string? text))
                {
                    faults.Add($"{id}: there is no text {key}");
                    // Without a text there are no placeholders to look at.
                    continue;
                }

                // A placeholder is a word in braces: {DAMAGE} in a text needs a number with the
                // key DAMAGE, or else the player would see a gap.
                faults.AddRange(Regex.Matches(text, @"\{(\w+)\}").Select(match => match.Groups[1].Value)
                    .Where(name => !skill.LocParamSetting.Exists(number => number.Key == name))
                    .Select(name => $"{id}: {key} asks for {name}"));
            }
        });
    }

    [Theory]
    [InlineData("TANK_HUNTER", BattleSharkData.eSharkClass.Tank)]
    [InlineData("ASSASSIN_HUNTER", BattleSharkData.eSharkClass.Assassin)]
    public void AHunterHitsItsPreyAsHardAsItSays(string skill, BattleSharkData.eSharkClass prey)
    {
        SkillLab lab = new SkillLab(All.First(id => id.StartsWith(skill, StringComparison.Ordinal)), prey).Fire();
        // Fire stops one frame early, so this is the life before the hit.
        int life = lab.Foe.Life;
        lab.Frames(1);
        // A PREY_DAMAGE of 300 with an Attack of 1000 should cost the foe 3000 life, give or take
        // 2.5 percent of the life it had.
        Assert.Equal(lab.Number("PREY_DAMAGE") / 100 * lab.Owner.Attack, life - lab.Foe.Life, 0.025f * life);
    }

    /// <summary>Bosses take shares of life, so that strong teams fear them too.</summary>
    [Theory]
    [InlineData("BOSS_SQUEEZE", 1)]
    [InlineData("BOSS_STORM", 3)]
    public void BossesTakeSharesOfLife(string id, int victims)
    {
        SkillLab lab = new SkillLab(id).Fire();
        lab.Frames(1);
        List<BattleSharkData> hurt = [.. lab.Foes.Where(foe => foe.Life < foe.MaxLife)];
        Assert.Equal(victims, hurt.Count);
        // A foe left with 750 of 1000 life has lost 25 percent, which must match DAMAGE whatever
        // the Attack of the owner.
        Assert.All(hurt, foe => Assert.Equal(lab.Number("DAMAGE"), 100 - (100f * foe.Life / foe.MaxLife), 0.1f));
    }

    [Fact]
    public void ASharkTellsTheKindOfEachSkillThatItHas()
    {
        // One that the player fires, then one that leads.
        Breed species = BattleGround.Sources.Configs.GetBreedRepository().GetBreedsWithConditon<Breed>(static breed => breed is IBreedFightable
            && BattleGround.Sources.Assets.GetSkillDataList(breed.VisualId).SkillDataList is [[var first, ..], [var second, ..]]
            && first.IsPositiveSkill() && second.IsLeaderSkill(checkCondition: true))[0];
        FishData shark = new("", "", species, species.AdultAge, skillLevel: null, isNew: false, skin: 0);
        // The order counts: the fired skill comes first and the leading one second, as the species
        // was chosen.
        Assert.Equal(
            [(false, true), (true, false)],
            SkillDescriptionService.GetDescriptions(shark, BattleGround.Sources.Assets).Select(static skill => (skill.IsLeaderSkill, skill.IsPositiveSkill)));
    }

    private static void Report(Func<string, bool> choice, Action<string, List<string>> check)
    {
        List<string> faults = [];
        // Each check builds a new SkillLab, so no skill leaves buffs or wounds to the next one.
        foreach (string id in All.Concat(AgainstBosses).Where(choice))
        {
            check(id, faults);
        }

        Assert.True(faults.Count == 0, $"{faults.Count} faults:\n{string.Join('\n', faults)}");
    }

    private static void CheckFired(string id, List<string> faults)
    {
        SkillLab lab = new SkillLab(id).Fire();
        int foeLife = lab.Foe.Life, attack = lab.Owner.Attack;
        float[] charges = Charges(lab);
        // Half the life leaves room for healing to show, and it is set in the frame before the
        // skill works.
        lab.Owner.Life = lab.Owner.MaxLife / 2;
        int ownLife = lab.Owner.Life;
        lab.Frames(1);

        // These skills pay their healing and charge for a won round, so the hit itself should
        // bring neither.
        bool isAfterWin = id.StartsWith("DAMAGE_ROUNDWIN", StringComparison.Ordinal);
        float change = 0;
        change -= lab.Says("COST") ? lab.Number("COST") : 0;
        change += lab.Says("HEAL") && !isAfterWin ? lab.Number("HEAL") : 0;
        // Cost and healing fall in the same frame and are judged as one sum: a COST of 10 and a
        // HEAL of 30 must show as 20.
        Expect("own life %", change, 100f * (lab.Owner.Life - ownLife) / lab.Owner.MaxLife, 0.2f);
        if (lab.Says("CHARGE") && !isAfterWin)
        {
            Expect("allies' charge %", lab.Number("CHARGE"), 100 * (Charges(lab)[0] - charges[0]), 1);
        }

        Dictionary<BattleBuffTag.eTag, int> states = [];
        for (int frame = 1; frame <= 110; frame++)
        {
            // Each look overwrites the last frame in which a tag was seen. A state of 3 s is seen
            // in frames 1 to 30 and ends up as 30.
            foreach (BattleBuffTag.eTag tag in lab.Foe.Buffs.Info.SelectMany(buff => buff.SO.Tags).Distinct())
            {
                states[tag] = frame;
            }

            lab.Frames(1);
        }

        // The lab's foes are Fighters unless told otherwise, so a hunter of Fighters strikes with
        // its higher number.
        float hit = !lab.Says("DAMAGE") ? 0 : lab.Number(id.StartsWith("FIGHTER_HUNTER", StringComparison.Ordinal) ? "PREY_DAMAGE" : "DAMAGE");
        float seconds = lab.Says("SECONDS") ? lab.Number("SECONDS") : 0;
        // LOSS is a share of full life for each second. With 2 percent over 5 s and 10000 life
        // that makes 1000. Without SECONDS the poison lasts through the 110 frames watched, which
        // are 11 s.
        float poison = lab.Says("LOSS") ? lab.Number("LOSS") / 100 * (seconds > 0 ? seconds : 11) * lab.Foe.MaxLife : 0;
        // The loss is measured from before the hit to the end of the watch, so it holds both the
        // blow and the poison.
        Expect("foe's loss", (hit / 100 * attack) + poison, foeLife - lab.Foe.Life, Math.Max(3, 0.025f * (foeLife - lab.Foe.Life)));

        // The word in the id decides which tag to look for; several words lead to the same loss of
        // control.
        foreach ((string word, BattleBuffTag.eTag tag) in new[]
        {
            ("STUN", BattleBuffTag.eTag.LOST_CTRL), ("CHARM", BattleBuffTag.eTag.LOST_CTRL), ("ELECTRIC", BattleBuffTag.eTag.LOST_CTRL),
            ("FREEZE", BattleBuffTag.eTag.FROZEN_NOMOVE), ("FROZEN", BattleBuffTag.eTag.FROZEN_NOMOVE),
            ("BLIND", BattleBuffTag.eTag.BLIND), ("POISON", BattleBuffTag.eTag.POISON), ("SEAR", BattleBuffTag.eTag.SEAR),
        })
        {
            if (id.Contains(word, StringComparison.Ordinal) && seconds > 0)
            {
                float expected = lab.Says("PREY_SECONDS") && id.StartsWith("CHARM_FIGHTER", StringComparison.Ordinal) ? lab.Number("PREY_SECONDS") : seconds;
                // A tag that was never seen counts as 0 s and so is reported as a fault.
                Expect($"seconds of {tag}", expected, states.GetValueOrDefault(tag) / 10f, 0.15f);
            }
        }

        void Expect(string what, float expected, float seen, float tolerance)
        {
            if (MathF.Abs(expected - seen) > tolerance)
            {
                faults.Add($"{id}: {what} should be {expected:0.##}, is {seen:0.##}");
            }
        }
    }

    private static void CheckPassive(string id, List<string> faults)
    {
        string[] words = id.Split('_');
        // The class may be the last word of the id or the one before it. The lab gives the whole
        // team that breed, so the ally that is judged below belongs to the class too.
        SkillLab lab = words switch
        {
            [.., "ASSASSIN", _] or [.., "ASSASSIN"] => new SkillLab(id),
            [.., "FIGHTER", _] or [.., "FIGHTER"] => new SkillLab(id, owner: "200013"),
            [.., "TANK", _] or [.., "TANK"] => new SkillLab(id, owner: "300013"),
            _ => new SkillLab(id),
        };
        // The second word is the event. Winning, an ally's death and a boss fight are judged on
        // the owner, the others on the first ally.
        BattleSharkData ally = lab.Team[1], judged = words[1] is "WINNER" or "ALLYDEATH" or "BOSSFIGHT" ? lab.Owner : ally;
        // Read before the fight begins, so that a rise that comes with its start is measured too.
        int attack = judged.Attack, critical = judged.CriticalRate;
        lab.UntilFight();
        // Gives the skills that purge something to remove, and must be there before the event.
        ally.AttachBuff(new BattleStunBuffData { Name = "Bad", Tags = [BattleBuffTag.eTag.DEBUFF] }, lab.Battle, lab.Foe);
        foreach (BattleSharkData shark in lab.Team)
        {
            shark.Life = shark.MaxLife / 2;
        }

        int life = judged.Life;
        float charge = Charges(lab)[0];
        switch (words[1])
        {
            case "SWITCH":
                // The ally comes in by the same command that a switch in battle uses.
                lab.Battle.SendServiceCommand(new BattleServiceCommand_ROUND_SWITCH_SHARK(ally));
                break;
            case "WINNER":
                lab.Foe.Life = 0;
                lab.Until(BattleRoundState.eState.SUMMARY);
                break;
            case "ALLYDEATH":
                lab.Team[2].Life = 0;
                lab.Frames(2);
                break;
            case "BOSSFIGHT":
                lab.Frames(40);
                break;
            case "CDUP":
                lab.Frames(50);
                // With a CHARGE of 20 the ally should gain 5 * 1.2 / 14, about 0.43, in 50 frames,
                // against 0.36 without the skill. The general charge check below expects a gain at
                // one stroke, so this case returns here.
                Expect("charge after 5 s", 5 * (1 + (lab.Number("CHARGE") / 100)) / 14, Charges(lab)[0] - charge, 0.012f);
                return;
        }

        if (lab.Says("HEAL"))
        {
            Expect("heal %", lab.Number("HEAL"), 100f * (judged.Life - life) / judged.MaxLife, 0.2f);
        }

        if (lab.Says("SHARE"))
        {
            // An Attack that goes from 1000 to 1200 shows as 120, which is 100 and a SHARE of 20.
            Expect("Attack %", 100 + lab.Number("SHARE"), 100f * judged.Attack / attack, 0.5f);
        }

        if (lab.Says("POINTS"))
        {
            Expect("critical points", (int)(critical + lab.Number("POINTS")), judged.CriticalRate, 1);
        }

        // Charges reads the allies' skills, so its first value says nothing when the owner is
        // judged.
        if (lab.Says("CHARGE") && judged == ally)
        {
            Expect("charge %", lab.Number("CHARGE"), 100 * (Charges(lab)[0] - charge), 1.5f);
        }

        if (words[^1] == "PURGE")
        {
            Expect("bad buffs", 0, ally.GetBuffsByTag(BattleBuffTag.eTag.DEBUFF).Count, 0);
        }

        void Expect(string what, float expected, float seen, float tolerance)
        {
            // Written as a negation so that a value that is not a number counts as a fault; a
            // plain greater-than would let it through.
            if (!(MathF.Abs(expected - seen) <= tolerance))
            {
                faults.Add($"{id}: {what} should be {expected:0.###}, is {seen:0.###}");
            }
        }
    }

    /// <summary>
    /// The owner is left out, since its own skill is the one under test.
    /// </summary>
    private static float[] Charges(SkillLab lab) => [lab.Team[1].Skills[0].CoolDownProgress, lab.Team[2].Skills[0].CoolDownProgress];
}

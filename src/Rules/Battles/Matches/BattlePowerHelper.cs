namespace ZOLT;

/// <summary>What a team is worth in a battle.</summary>
public static class BattlePowerHelper
{
    private const int PowerUnit = 10;
    private const int Rounding = 100;

    /// <summary>Lets a team prepare for a battle, because leaders make their team stronger, and adds up its power.</summary>
    /// <param name="patches">What the battle changes about each of these sharks.</param>
    public static int TeamPower(IEnumerable<FishData?> fishes, BattleServiceConfigSourceCollection sources, List<BattleSharkPatchData?>? patches = null)
    {
        List<FishData> team = [.. fishes.OfType<FishData>()];
        if (team.Count == 0)
        {
            return 0;
        }

        FishData dummy = new("BattleChooseBasePanel_Power_Count", "Power_Count_Opponent", team[0].Breed, team[0].Level, [], isNew: false, 0);
        ArenaPlayer opponent = new("trial_id", "Trail Name") { sharkData = new BattleFishList(new List<FishData> { dummy }) };
        BattleMatch match = new(
            new BattleGame { BattleSession = "" },
            new BattleMatch.Rule { isBubbleAvailable = false },
            new ArenaPlayer("", "") { sharkData = new BattleFishList(team) },
            opponent)
        {
            PlayerSharkPatches = patches,
        };
        BattleService battle = new(
            BattleServiceMode.RECORD,
            match.CreateLog("", "", battleFieldId: 0, []),
            sources,
            BattleService.eVirtualMode.POWER_CHECK,
            BattleService.eGameplayMode.DUEL_SWITCH);
        float begin = battle.Settings.PreparePassiveSkillTriggerTimeStamp;
        for (int frame = 0; frame <= (begin / BattleService.FrameTime) + 4; frame++)
        {
            battle.Update();
        }

        return PowerOf(battle.Data.Members.Players);
    }

    /// <summary>What sharks of a battle are worth now, with all that strengthens them.</summary>
    public static int PowerOf(IEnumerable<IBattleSharkDataInfo> sharks) =>
        sharks.Sum(static shark => (int)MathF.Round((shark.Power + shark.SkillPower) / PowerUnit));

    /// <summary>What a player may know of rivals who don't show their cards: they have at least this much.</summary>
    public static int Approximate(int power) => power / Rounding * Rounding;

    /// <summary>The short form of an amount, but with one decimal for millions too: 999, 1.0K, 1.3M.</summary>
    public static string FormatPower(int power) =>
        power > 999_999 ? $"{power / 1e6f:f1}M" : Amounts.Short(power);

    /// <summary>How to write a power beside one that it falls short of: in full where the short forms would read the same.</summary>
    public static Func<int, string> FormatBeside(int power, int wanted) =>
        power < wanted && FormatPower(power) == FormatPower(wanted) ? static power => Amounts.Write(power) : FormatPower;
}

using System.Globalization;
using Microsoft.VisualBasic.FileIO;
using Vantor;

namespace ZOLT;

/// <summary>Battles that testers write down in two tables of the player's data folder.</summary>
/// <remarks>
/// <c>Editor/AutoTest/shark.csv</c> names sharks: id, species, level, skill levels such as 1/1/0. <c>virtual.csv</c> lets them
/// fight: both teams as lists of ids, stage, kind of battle, skill charge. The first line of each names the columns.
/// </remarks>
internal static class BattleTestTables
{
    /// <returns>Null, with the reason in the log, when there is no such battle.</returns>
    public static Test? Read(GameEngine engine, int index)
    {
        List<string[]> battles = ReadRows(engine, "virtual.csv");
        if (index < 0 || index >= battles.Count)
        {
            engine.Log.Error($"BattleVirtualMatch.ERROR : Can not find csv virtual config. {index}");
            return null;
        }

        List<string[]> sharks = ReadRows(engine, "shark.csv");
        try
        {
            string[] battle = battles[index];
            return new Test(
                new BattleVirtualData
                {
                    PlayerTeam = Team(battle[0]),
                    OpponentTeam = Team(battle[1]),
                    LevelId = battle[2].Length == 0 ? 0 : int.Parse(battle[2], CultureInfo.InvariantCulture),
                },
                battle[3] switch
                {
                    "RAID" => BattleService.eGameplayMode.RAID,
                    "DUEL_SOLO" => BattleService.eGameplayMode.DUEL_SOLO,
                    _ => BattleService.eGameplayMode.DUEL_SWITCH,
                },
                float.Parse(battle[4], CultureInfo.InvariantCulture));
        }
        catch (Exception fault) when (fault is FormatException or IndexOutOfRangeException)
        {
            engine.Log.Error($"Row {index} of the test battles cannot be used: {fault.Message}");
            return null;
        }

        List<BattleVirtualSharkConfig> Team(string ids) => [.. ids.Split(',').Select(id =>
        {
            string[] shark = sharks.Find(row => row[0] == id) ?? throw new FormatException($"there is no shark \"{id}\"");
            return new BattleVirtualSharkConfig
            {
                BreedId = shark[1],
                SharkLevel = int.Parse(shark[2], CultureInfo.InvariantCulture),
                SkillLevel = [.. shark[3].Split('/').Select(static level => int.Parse(level, CultureInfo.InvariantCulture))],
            };
        })];
    }

    private static List<string[]> ReadRows(GameEngine engine, string name)
    {
        string path = Path.Combine(engine.Platform.Directories.Persistent, "Editor", "AutoTest", name);
        List<string[]> rows = [];
        if (File.Exists(path))
        {
            using TextFieldParser parser = new(path) { Delimiters = [","], HasFieldsEnclosedInQuotes = true };
            while (parser.ReadFields() is { } row)
            {
                rows.Add(row);
            }
        }

        return rows.Count > 0 ? rows[1..] : rows;
    }

    public sealed record Test(BattleVirtualData Teams, BattleService.eGameplayMode Gameplay, float SkillChargeFactor);
}

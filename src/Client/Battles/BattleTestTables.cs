using Vantor;

namespace ZOLT;

/// <summary>Battles that testers write down in two tables of the player's data folder.</summary>
/// <remarks>
/// <c>Editor/AutoTest/shark.csv</c> names sharks: id, species, level, skill levels such as 1/1/0. <c>virtual.csv</c> lets them
/// fight: both teams as lists of ids, stage, kind of battle, skill charge. The first line of each names the columns.
/// </remarks>
internal static class BattleTestTables
{
    private const string Folder = "Editor/AutoTest/";

    private static readonly Dictionary<int, string> SharkColumns = new() { [0] = "SharkId", [1] = "BreedId", [2] = "SharkLevel", [3] = "SkillLevel" };

    private static readonly Dictionary<int, string> BattleColumns = new()
    {
        [0] = "PlayerTeam", [1] = "OpponentTeam", [2] = "LevelId", [3] = "Gameplay", [4] = "SkillChargeFactor",
    };

    /// <returns>Null, with the reason in the log, when there is no such battle.</returns>
    public static Test? Read(GameEngine engine, int index)
    {
        List<Dictionary<string, string>> battles = [];
        CSVLoader.LoadCsv(Folder + "virtual.csv", BattleColumns, battles.Add);
        if (index < 0 || index >= battles.Count)
        {
            engine.Log.Error($"BattleVirtualMatch.ERROR : Can not find csv virtual config. {index}");
            return null;
        }

        List<Dictionary<string, string>> sharks = [];
        CSVLoader.LoadCsv(Folder + "shark.csv", SharkColumns, sharks.Add);
        try
        {
            Dictionary<string, string> battle = battles[index];
            return new Test(
                new BattleVirtualData
                {
                    PlayerTeam = Team(battle["PlayerTeam"]),
                    OpponentTeam = Team(battle["OpponentTeam"]),
                    LevelId = CSVLoader.ParseInt(battle["LevelId"]),
                },
                battle["Gameplay"] switch
                {
                    "RAID" => BattleService.eGameplayMode.RAID,
                    "DUEL_SOLO" => BattleService.eGameplayMode.DUEL_SOLO,
                    _ => BattleService.eGameplayMode.DUEL_SWITCH,
                },
                CSVLoader.ParseFloat(battle["SkillChargeFactor"]));
        }
        catch (FormatException fault)
        {
            engine.Log.Error($"Row {index} of the test battles cannot be used: {fault.Message}");
            return null;
        }

        List<BattleVirtualSharkConfig> Team(string ids) => [.. ids.Split(',').Select(id =>
        {
            Dictionary<string, string> shark = sharks.Find(row => row["SharkId"] == id) ?? throw new FormatException($"there is no shark \"{id}\"");
            return new BattleVirtualSharkConfig
            {
                BreedId = shark["BreedId"],
                SharkLevel = CSVLoader.ParseInt(shark["SharkLevel"]),
                SkillLevel = [.. shark["SkillLevel"].Split('/').Select(CSVLoader.ParseInt)],
            };
        })];
    }

    public sealed record Test(BattleVirtualData Teams, BattleService.eGameplayMode Gameplay, float SkillChargeFactor);
}

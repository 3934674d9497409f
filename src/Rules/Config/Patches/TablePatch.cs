using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json.Linq;

namespace ZOLT;

/// <summary>What a server changes in the built-in tables before it sends them.</summary>
/// <remarks>
/// <para>Each line of a patch file changes one field in one or more rows:</para>
/// <code>
/// # clans from the second day on
/// FeatureUnlock.level_constraints[Clan].min_player_level = 13
/// Building[id=1001..1005].levels[building_level=2].cost[0].amount = 500
/// Area[areaId=9..11].playerLevel = 9, 10, 12
/// Pack.normal_packs[202100..202114,202500].items[id=501061].amount *= 100
/// EventBreedRecipes.recipes += {"id": "1", "parent1": "TB1", "parent2": "FC7", "child": "FD9", "possibility": 50}
/// </code>
/// <para>
/// A path leads from a table's key through the fields as its JSON names them; <c>elements</c> is left out. Brackets
/// choose rows of a list by the value of a field or by position, entries of a map by key, and all of them with
/// <c>*</c>; a <c>?</c> stands for any digit. One value goes to all that is chosen; of several, each gets its own. What is listed
/// must be there, so that a slip is found and not passed over; only <c>:=</c> sets a field that the built-in rows leave out.
/// </para>
/// <para>Tables may differ by the player's level. What a unit is worth never falls, and a test names every prize that does:</para>
/// <code>
/// Pack.normal_packs[202100..202114].items[id=501061].amount = 25 min
/// from level 25: Pack.normal_packs[202100..202114].items[id=501061].amount *= 1.2
/// </code>
/// <para>A unit, like <c>min</c> for what the farms make in a minute, is a column of <see cref="PlayerGrowth"/>.</para>
/// </remarks>
public sealed class TablePatch
{
    private readonly List<TablePatchLine> lines;
    private readonly PlayerGrowth growth;

    private TablePatch(IEnumerable<TablePatchLine> lines, PlayerGrowth growth) => (this.lines, this.growth) = ([.. lines], growth);

    /// <summary>Reads all patch files of a folder, in the order of their names, and what grows with the player.</summary>
    /// <exception cref="TablePatchException">A line is none.</exception>
    public static TablePatch Read(string folder)
    {
        string growth = Path.Combine(folder, PlayerGrowth.FileName);
        return new(
            Directory.GetFiles(folder, "*.patch").Order(StringComparer.Ordinal).SelectMany(file => Parse(File.ReadLines(file), Path.GetFileName(file))),
            new(File.Exists(growth) ? File.ReadLines(growth) : []));
    }

    /// <inheritdoc cref="Read(string)"/>
    public static TablePatch Read(TextReader text, string fileName, string growth = "") => new(Parse(Lines(text), fileName), new(growth.Split('\n')));

    /// <summary>The levels from which on some table is another than before, the lowest first.</summary>
    public List<int> Levels => [.. growth.Levels.Concat(lines.Select(static line => line.FirstLevel)).Where(static level => level > 1).Distinct().Order()];

    /// <summary>What a unit of the lines is worth at a level.</summary>
    public decimal GetUnit(string unit, int level) => growth.Get(unit, level) ?? throw new TablePatchException($"there is no unit {unit}");

    /// <summary>The tables that the lines are about. Those that differ from the built-in ones are fresh objects of their schema classes.</summary>
    /// <param name="level">The player's.</param>
    /// <param name="onlyGrowing">Leaves out those that are the same at each level.</param>
    /// <exception cref="TablePatchException">A line does not fit its table.</exception>
    public Dictionary<string, GameConfigBase> Apply(IReadOnlyDictionary<string, GameConfigBase?> tables, int level = 1, bool onlyGrowing = false)
    {
        List<(string Key, Task<GameConfigBase> Changed)> work = lines.GroupBy(line => line.Table)
            .Where(table => !onlyGrowing || table.Any(static line => line.Grows))
            .Select(table =>
            {
                GameConfigBase builtIn = tables.GetValueOrDefault(table.Key) ?? throw table.First().Fault("there is no such table");
                return (table.Key, Task.Run(() => Apply([.. table], builtIn, level)));
            }).ToList();
        return work.ToDictionary(static table => table.Key, static table => table.Changed.GetAwaiter().GetResult());
    }

    private GameConfigBase Apply(List<TablePatchLine> lines, GameConfigBase builtIn, int level)
    {
        lines = lines.FindAll(line => line.Counts(level, growth));
        if (lines.Count == 0)
        {
            return builtIn;
        }

        JObject tree = Tree(builtIn);
        lines.ForEach(line => line.Apply(tree, level, growth));
        if (Record(tree, builtIn) is { } table)
        {
            return table;
        }

        tree = Tree(builtIn);
        throw lines.First(line =>
        {
            line.Apply(tree, level, growth);
            return Record(tree, builtIn) is null;
        }).Fault("the rows do not hold this value");
    }

    /// <summary>The table that a tree describes; none when the table's class would lose a part of it.</summary>
    private static GameConfigBase? Record(JObject tree, GameConfigBase builtIn)
    {
        Type schema = GameConfigRegistry.Instance.Tables[builtIn.ConfigKey!];
        try
        {
            SerializableDataLibrary.Instance.SerializeFromJsonObject(tree, schema, out SerializableDataBase? record);
            GameConfigBase table = (GameConfigBase)record!;
            return JToken.DeepEquals(tree, Tree(table)) ? table : null;
        }
        catch (SerializableDataException)
        {
            return null;
        }
    }

    private static JObject Tree(GameConfigBase table)
    {
        SerializableDataLibrary.Instance.SerializeToJsonObject(table, out JObject? tree);
        return tree!;
    }

    private static IEnumerable<TablePatchLine> Parse(IEnumerable<string> text, string fileName) => text
        .Select((line, index) => (Text: line.Trim(), Place: $"{fileName}({index + 1})"))
        .Where(line => line.Text.Length > 0 && line.Text[0] != '#')
        .Select(line => new TablePatchLine(line.Text, line.Place));

    private static IEnumerable<string> Lines(TextReader text)
    {
        while (text.ReadLine() is { } line)
        {
            yield return line;
        }
    }
}

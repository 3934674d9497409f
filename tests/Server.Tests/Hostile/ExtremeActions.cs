/*
 * Builds the JSON of game actions from the class descriptions in SerializableDataLibrary, with
 * random values. Study must come first, as it collects the ids that ordinary texts are drawn from.
 * Next then picks how extreme an action shall be and lets Record and Value call each other down
 * through its fields, while Spoil changes a finished action instead. All choices come from the
 * dice that the caller passes in, so the same seed and the same records lead to the same draws.
 */
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json.Linq;

namespace ZOLT.Server.Tests.Hostile;

/// <summary>Writes any action, with parameters that are partly what a player owns and partly as extreme as their kinds allow.</summary>
/// <remarks>The first get past the checks, so that the second arrive where they can do harm.</remarks>
internal sealed class ExtremeActions(Random dice)
{
    /// <summary>
    /// Ends the recursion for types that contain each other: the action has depth 0, and a record
    /// at depth 4 gets null for its own record fields.
    /// </summary>
    private const int DeepestRecord = 4;

    private static readonly string?[] Texts =
    [
        null, "", " ", "\0", "-1", "2147483648", "9223372036854775807", "../../etc", "' OR 1=1 --", "{0}", "鲨鱼🦈", "week-9223372036854775807", "week-0",
        "00000000-0000-4000-a000-002147483647", "clan-1", "{", "[]", "null", """{"PlayerTeam":[null],"Input":[null]}""",
        """{"PlayerTeam":[{"uid":null,"breedId":"?"}],"Input":[{"InputType":"SKILL_TRIGGER","Parameter":[null,"-1"]}]}""",
        new('x', 4000), new('x', 5000),
    ];

    private static readonly long[] Numbers = [0, -1, 9999, int.MaxValue, int.MinValue, 1L << 31, 1L << 62, long.MaxValue, long.MinValue];

    private static readonly double[] Fractions = [0, -1, 1e38, -1e38, 1e-38];

    private static readonly string[] CommonIds = ["101001", "102001", "501061", "1001", "3002", "PvE_02", "PvE_02_1", "701", "stories-every-day"];

    /// <summary>
    /// Holds the names that are the keys of idsByName, not the ids themselves. It is empty until
    /// Study has run, and Text would then fail in Any.
    /// </summary>
    private List<string> ids = [];
    private ILookup<string, string> idsByName = Array.Empty<string>().ToLookup(static id => id);

    /// <summary>Of a hundred values of the action that is being written.</summary>
    private int extremes;

    /// <summary>Takes the ids out of a player's records.</summary>
    public void Study(List<string> records)
    {
        // An id is filed under the first part of its path and its property name: a value at
        // fishes[0].uid goes under "fishesuid", which Text asks for. A bare array entry has no
        // property name and goes under the first part alone.
        List<(string Name, string Id)> found =
        [
            .. from value in records.SelectMany(static text => JObject.Parse(text).Descendants()).OfType<JValue>()
               let name = (value.Parent as JProperty)?.Name ?? ""
               where value.Value is string { Length: > 0 and < 100 } && name != SerializableDataLibrary.JsonReservedClassTypeKey
               select (value.Path.Split('[', '.')[0] + name, (string)value.Value!),
        ];
        idsByName = found.ToLookup(static one => one.Name, static one => one.Id);
        // Drawing a name first and then an id gives rare names the same chance as those with
        // hundreds of ids.
        ids = [.. idsByName.Select(static group => group.Key)];
    }

    public JObject Next(Type action)
    {
        // Drawn once per action, so some actions are wholly ordinary but for their fractions, and
        // in others four of five rolls are extreme.
        extremes = Any([0, 15, 30, 80]);
        return Record(action, depth: 0);
    }

    /// <summary>Makes one value of an action extreme, every other time.</summary>
    public JObject Spoil(JObject action)
    {
        // The whole path is compared, so the two names are spared at the top of the action but not
        // inside nested records.
        List<JValue> values = [.. action.Descendants().OfType<JValue>().Where(static value => value.Path is not ("s_t" or "protocol_version"))];
        if (values.Count > 0 && dice.Next(2) == 0)
        {
            JValue value = Any(values);
            // Integers and booleans keep their kind, and a boolean may come out unchanged. All
            // else, nulls and fractions included, becomes a text or null. The action is changed in
            // place.
            value.Value = value.Type == JTokenType.Integer ? Any(Numbers) : value.Type == JTokenType.Boolean ? dice.Next(2) == 0 : Any(Texts);
        }

        return action;
    }

    /// <summary>
    /// Rolls anew at each reading, so two checks for the same field are independent.
    /// </summary>
    private bool IsExtreme => dice.Next(100) < extremes;

    private JObject Record(Type type, int depth)
    {
        GameDataClassHierarchy declared = SerializableDataLibrary.Instance.GetDataClassHierarchyByType(type)!;
        JObject record = new() { [SerializableDataLibrary.JsonReservedClassTypeKey] = declared.ClassName };
        foreach ((string key, GameDataClassField field) in declared.ClassFields)
        {
            // Written about once in fifty times, since a random version would mostly hide what the
            // other fields do.
            if (key == "protocol_version" && dice.Next(50) > 0)
            {
                continue;
            }

            // Nothing is built until an array or object takes the entries, so a single field costs
            // no extra values. Deeper lists stop at 7, because 300 at each level would multiply.
            IEnumerable<JToken> entries = Enumerable.Range(0, IsExtreme ? Any([0, depth == 0 ? 300 : 7]) : dice.Next(1, 4)).Select(_ => Value(field, depth));
            // JObject refuses a second property of the same name, hence DistinctBy; a null key is
            // written as an empty one.
            record[key] = field.CollectionType switch
            {
                SerializableDataFieldCollectionType.Single => Value(field, depth),
                _ when IsExtreme && dice.Next(3) == 0 => null,
                SerializableDataFieldCollectionType.Array => new JArray(entries),
                _ => new JObject(entries.Select(entry => new JProperty(Text() ?? "", entry)).DistinctBy(static entry => entry.Name)),
            };
        }

        return record;
    }

    /// <summary>
    /// The first matching arm wins. An extreme int is clamped, so 1L &lt;&lt; 62 becomes
    /// int.MaxValue and still fits its field. A record becomes null when it is too deep, when the
    /// roll is extreme or when no kind fits.
    /// </summary>
    private JToken Value(GameDataClassField field, int depth) => field.FieldSingleType switch
    {
        var type when type == typeof(string) => Text(),
        var type when type == typeof(bool) => dice.Next(2) == 0,
        var type when type == typeof(int) => IsExtreme ? (int)Math.Clamp(Any(Numbers), int.MinValue, int.MaxValue) : dice.Next(Any([3, 12])),
        var type when type == typeof(long) => IsExtreme ? Any(Numbers) : dice.Next(1000),
        var type when type == typeof(float) || type == typeof(double) => Any(Fractions),
        { IsEnum: true } type => IsExtreme ? Any([-1, 9999]) : Convert.ToInt32(Any([.. Enum.GetValues(type).Cast<object>()]), null),
        var type when depth < DeepestRecord && !IsExtreme && KindsOf(type) is [_, ..] kinds => Record(Any(kinds), depth + 1),
        _ => JValue.CreateNull(),
    };

    /// <summary>
    /// An abstract type offers its concrete registered subclasses from one assembly. A concrete
    /// type offers only itself, and object offers nothing.
    /// </summary>
    private static List<Type> KindsOf(Type type) => type.IsAbstract
        ? [.. typeof(ItemDesc).Assembly.GetTypes().Where(kind => kind.IsSubclassOf(type) && !kind.IsAbstract && IsRecord(kind))]
        : type != typeof(object) && IsRecord(type) ? [type] : [];

    private static bool IsRecord(Type type) => SerializableDataLibrary.Instance.GetDataClassHierarchyByType(type)?.ClassAttribute is not null;

    /// <summary>
    /// A player may own no fish or building, hence the default for those ids. The last arm needs
    /// none, as each name in ids has at least one id.
    /// </summary>
    private string? Text() => IsExtreme ? Any(Texts) : dice.Next(5) switch
    {
        0 => Any(CommonIds),
        1 => $"{dice.Next(1, 24)}",
        2 => Any([.. idsByName[Any(["fishesuid", "buildingsuid"])].DefaultIfEmpty("")]),
        _ => Any([.. idsByName[Any(ids)]]),
    };

    /// <summary>
    /// The list must not be empty: Next(0) gives 0, and that index would throw.
    /// </summary>
    private T Any<T>(IReadOnlyList<T> some) => some[dice.Next(some.Count)];
}

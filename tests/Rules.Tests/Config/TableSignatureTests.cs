/*
 * Creates the concrete table classes found in the game assemblies and compares the JSON text of
 * each with its text after two round trips. One trip goes through a JObject, the other through
 * SerializableDataLibrary. FindFaults yields a line for each trip that changes the text, and the
 * test joins the lines, so one run names all the tables that differ.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZOLT.Rules.Tests.Config;

public class TableSignatureTests
{
    /// <summary>
    /// A table has the same text, and so the same signature, whether it is built in, stored as a record or packaged
    /// field by field.
    /// </summary>
    [Fact]
    public void EveryTableIsTheSameOnEveryRoad()
    {
        string faults = string.Join('\n', GameAssemblies.All.SelectMany(GameAssemblies.ClassesOf)
            .Where(type => type.IsDefined(typeof(GameConfigAttribute), inherit: true) && !type.IsAbstract)
            .Select(type => (GameConfigBase)Activator.CreateInstance(type)!)
            .SelectMany(FindFaults));

        Assert.True(faults.Length == 0, faults);
    }

    private static IEnumerable<string> FindFaults(GameConfigBase table)
    {
        // Both trips rebuild the class that carries the attribute itself, which may be a base of
        // the table's class. The test's filter lets in only types that have or inherit the
        // attribute, so the climb ends before BaseType is null.
        Type schema = table.GetType();
        while (!schema.IsDefined(typeof(GameConfigAttribute), inherit: false))
        {
            schema = schema.BaseType!;
        }

        string text = table.ToJson();
        GameConfigBase packaged = (GameConfigBase)Activator.CreateInstance(schema)!;
        // A new instance of the base class need not have the key of the derived table, so the key
        // is carried over.
        packaged.ConfigKey = table.ConfigKey;
        packaged.FromJObject(JsonConvert.DeserializeObject<JObject>(
            JsonConvert.SerializeObject(table.ToJObject()), GameConfigCollectionDoc.DocSerializerSettings)!);
        SerializableDataLibrary.Instance.SerializeFromJsonString(text, schema, out SerializableDataBase? stored);
        if (packaged.ToJson() != text)
        {
            yield return $"{table.GetType().Name} changes when it is packaged";
        }

        if (((GameConfigBase)stored!).ToJson() != text)
        {
            yield return $"{table.GetType().Name} changes when it is stored";
        }
    }
}

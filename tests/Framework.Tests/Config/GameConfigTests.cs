/*
 * Checks a single table: its text and signature, reading from JSON, the choice of record classes
 * by type name, and the lookups. The sample tables supply values that are easily changed on the
 * way, so equal signatures mean that nothing was lost.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.Tests.Config;

public class GameConfigTests
{
    [Fact]
    public void ATableIsSignedTheSameOnEveryRoad()
    {
        StaticSampleTable table = new();
        string text = JsonConvert.SerializeObject(table.ToJObject(), GameConfigCollectionDoc.DocSerializerSettings);
        // The key is part of the signed text, so this copy needs the same one to reach the same
        // signature.
        SampleTable packaged = new() { ConfigKey = "SampleRows" };
        packaged.FromJObject(JsonConvert.DeserializeObject<JObject>(text, GameConfigCollectionDoc.DocSerializerSettings)!);
        SampleTable stored = SerializableDataLibrary.Instance.SerializeFromJsonString<SampleTable>(table.ToJson())!;

        Assert.Equal(table.ToJson(), packaged.ToJson());
        Assert.Equal(table.GetSignature(), packaged.GetSignature());
        Assert.Equal(table.GetSignature(), stored.GetSignature());
        // The signature is made from exactly the text of ToJson, so any change in that text
        // changes it.
        Assert.Equal(Md5Signature.GenerateSignature(table.ToJson()), table.GetSignature());
        Assert.EndsWith("\"config_key\":\"SampleRows\"}", table.ToJson());
    }

    [Fact]
    public void ReadingFieldByFieldReplacesEverything()
    {
        StaticSampleTable table = new();

        table.FromJObject(JObject.Parse(
            """{"title":"t","elements":[{"key":"c","areaId":7},{"key":"d","cost":[{"id":"x"}]}]}"""));

        Assert.Equal("t", table.Title);
        // The JSON does not mention this list, so the built-in entry must be gone and not left
        // over.
        Assert.Empty(table.Banned);
        Assert.Equal(7, table.Elements[0].AreaId);
        // A row without a cost keeps the default of its class.
        Assert.Equal("101001", Assert.Single(table.Elements[0].Cost).Id);
        // A cost that is given replaces the default; Json.NET would by default add to a list that
        // is already filled, giving two.
        Assert.Equal("x", Assert.Single(table.Elements[1].Cost).Id);
    }

    [Fact]
    public void TypeNamesChooseAmongRecordsThatFitOnly()
    {
        Assert.ThrowsAny<JsonException>(() => Read("System.IO.FileInfo, System.Private.CoreLib"));
        // SampleRow is a record of ours but no SampleCost, so it does not fit the list either.
        Assert.ThrowsAny<JsonException>(() => Read(typeof(SampleRow).FullName!));
        Assert.IsType<SampleWeightedCost>(Read(typeof(SampleWeightedCost).FullName!));

        static SampleCost Read(string typeName)
        {
            SampleTable table = new();
            table.FromJObject(JObject.Parse($$"""{"elements":[{"cost":[{"$type":"{{typeName}}","id":"1"}]}]}"""));
            return table.Elements[0].Cost[0];
        }
    }

    [Fact]
    public void LookupsAreRebuiltFromTheRows()
    {
        StaticSampleTable table = new();
        table.UpdateAutoCacheFields();

        Assert.Same(table.Elements[1], table.GetElement("b"));
        Assert.Null(table.GetElement("z"));
        // No item is called "absent", so this lookup has no source and keeps the entry it started
        // with.
        Assert.Equal(1, table.OrphanCount);

        table.Elements.Add(new SampleRow { Key = "b" });
        // The second row with key "b" makes the rebuild throw instead of hiding one of the two.
        Assert.ThrowsAny<ArgumentException>(table.UpdateAutoCacheFields);
    }
}

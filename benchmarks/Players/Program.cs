/*
 * Measures how long a stored player takes to come back to life, split into reading the JSON
 * records and loading the player from them. StorePlayer builds one player and yields its records
 * as text; LogIn repeats the whole way back from these texts. The first login is printed apart
 * because it also pays for work that the runtime does once, such as compiling methods.
 */
using System.Diagnostics;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;
using ZOLT;

// Logs a player with many sharks in, first as a game that has just started, then again and again. Run it in Release.
const int Sharks = 500;
const int Rounds = 200;
const long Now = 1577534400;
const string ProfileId = "p1";

GameConfigCollection tables = new();
// Loaded once and shared by all logins, so the tables' own loading is in none of the times.
tables.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
(string Key, Type Class, string Text)[] stored = [.. StorePlayer()];

List<(double Read, double Load)> times = [.. Enumerable.Range(0, Rounds).Select(_ => LogIn())];
// Counts characters in thousands, not encoded bytes.
Console.WriteLine($"{Sharks} sharks, {stored.Sum(record => record.Text.Length) / 1000} KB of records");
Console.WriteLine($"first login: {times[0].Read:0.0} ms to read the records, {times[0].Load:0.0} ms to load the player");
Console.WriteLine($"median: {Median(times.Select(time => time.Read)):0.0} ms and {Median(times.Select(time => time.Load)):0.0} ms");

IEnumerable<(string Key, Type Class, string Text)> StorePlayer()
{
    PlayerData player = new(tables, new ZOLTPlayerDataFactory());
    player.OnNewPlayer(ProfileId, new GLibcRandR(1), Now, null);
    List<string> breeds = tables.GetBreedRepository().GetBreedIDsWithConditon<Breed>(_ => true);
    for (int i = 0; i < Sharks; i++)
    {
        FishDatasProxy sharks = player.GetFishes();
        // Breeds repeat in turn and levels run from 1 to 10: the shark at i = 9 has level 10, the
        // next one level 1 again.
        sharks.GetAll().Add(sharks.SpawnNewShark(ProfileId, "Shark", breeds[i % breeds.Count], 1 + (i % 10), null));
    }

    foreach ((string key, DataProxy proxy) in player.DataProxies)
    {
        GameData record = proxy.GetGameData()!;
        SerializableDataLibrary.Instance.SerializeToJsonString(record, out string? text);
        // The runtime class travels with the text, since LogIn must name it to read the record
        // back.
        yield return (key, record.GetType(), text!);
    }
}

(double Read, double Load) LogIn()
{
    long start = Stopwatch.GetTimestamp();
    Dictionary<string, GameData> records = [];
    foreach ((string key, Type recordClass, string text) in stored)
    {
        SerializableDataLibrary.Instance.SerializeFromJsonString(text, recordClass, out SerializableDataBase? record);
        records.Add(key, (GameData)record!);
    }

    double read = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    // Restarts the clock so that loading does not include reading.
    start = Stopwatch.GetTimestamp();
    new PlayerData(tables, new ZOLTPlayerDataFactory()).Load(records, ProfileId, null, null);
    return (read, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
}

// With 200 values this takes the 101st in order, the upper of the middle two.
static double Median(IEnumerable<double> values) => values.Order().ElementAt(Rounds / 2);

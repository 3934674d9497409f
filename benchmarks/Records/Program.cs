/*
 * Writes and reads the same sample objects with SerializableDataLibrary and with Newtonsoft.Json,
 * and prints ratios of time and allocated memory. Compare prepares the texts and hands pairs of
 * actions to Report, which warms both up, measures them in turns through Measure and prints the
 * median ratios. One further pair sets the library's reading against a bare pass of
 * Utf8JsonReader.
 */
using System.Diagnostics;
using System.Text;
using System.Text.Json;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;
using ZOLT.Benchmarks;

// Compares the records' JSON with the JSON package's own serializer on the same objects. Only the ratios count: both
// sides run in turns within one process, so a busy machine slows both.
const int Rounds = 100;
const double WarmUpSeconds = 2;
// Takes the types of this assembly, among them the sample classes.
SerializableDataLibrary library = new(typeof(Batch).Assembly.GetTypes());
// Auto adds a type name where an object's class differs from the declared one. Without it the
// package could not create the abstract Step and Data when reading.
JsonSerializerSettings settings = new() { TypeNameHandling = TypeNameHandling.Auto };

Console.WriteLine("                       time of the package   allocations");
Compare("a batch of 50 actions", SampleData.NewBatch());
Compare("a full player", SampleData.NewPlayer());

void Compare<T>(string name, T record)
    where T : SerializableDataBase
{
    // Each side later reads the text that it wrote itself.
    library.SerializeToJsonString(record, out string? own);
    string package = JsonConvert.SerializeObject(record, settings);
    Report($"write {name}", () => library.SerializeToJsonString(record, out _), () => JsonConvert.SerializeObject(record, settings));
    Report($"read {name}", () => library.SerializeFromJsonString<T>(own), () => JsonConvert.DeserializeObject<T>(package, settings));
    // Here the walk stands in the package's place, so a time below 1 means that the walk is
    // faster.
    Report("  beside a mere walk", () => library.SerializeFromJsonString<T>(own), () => WalkWithPlatformReader(own!));
}

// What the platform's reader needs for the values alone, without any record to put them into.
static void WalkWithPlatformReader(string text)
{
    Utf8JsonReader reader = new(Encoding.UTF8.GetBytes(text));
    while (reader.Read())
    {
        // Strings and numbers are really decoded, not just skipped.
        _ = reader.TokenType switch
        {
            JsonTokenType.PropertyName or JsonTokenType.String => reader.GetString()!.Length,
            JsonTokenType.Number => reader.GetDouble(),
            _ => 0,
        };
    }
}

static void Report(string name, Action own, Action package)
{
    List<(double Time, double Bytes)> ratios = [];
    // The time is checked only after both sides have run, so the warm-up can last somewhat longer.
    for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < WarmUpSeconds;)
    {
        Measure(own);
        Measure(package);
    }

    for (int round = 0; round < Rounds; round++)
    {
        (double ownTime, double ownBytes) = Measure(own);
        (double packageTime, double packageBytes) = Measure(package);
        // The two ratios run in opposite directions: 10 ms against the package's 25 ms gives 2.5,
        // and 400 bytes against its 1,000 gives 40%.
        ratios.Add((packageTime / ownTime, ownBytes / packageBytes));
    }

    Console.WriteLine($"{name,-28} {Median(ratios.Select(one => one.Time)),8:0.0} x {Median(ratios.Select(one => one.Bytes)),12:0%}");
}

static (double Time, double Bytes) Measure(Action action)
{
    const int Runs = 30;
    // Covers this thread alone, so the action must do its work synchronously. The results are
    // totals of all runs, which cancels out in the ratios.
    long bytes = GC.GetAllocatedBytesForCurrentThread();
    long start = Stopwatch.GetTimestamp();
    for (int run = 0; run < Runs; run++)
    {
        action();
    }

    return (Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - bytes);
}

static double Median(IEnumerable<double> values) => values.Order().ElementAt(Rounds / 2);

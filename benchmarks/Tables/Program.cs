/*
 * Measures what the built-in configuration tables cost: first the time and memory of a single
 * ConfigGroupScript.Init, then the bytes that a look-up by id allocates. Init has to stay the
 * first use of the tables, because earlier use would leave compiled code behind and make the build
 * look cheaper. The tables it returns are then picked out by key name and handed to Report as
 * look-ups.
 */
using System.Diagnostics;
using Dorvane.BaseGame.Core.Config;
using ZOLT;

// Builds the whole built-in set once, as a starting game does: nothing is compiled yet, and one core does it all.
// Then counts what look-ups by id allocate. Run it in Release, more than once on a busy machine.
const int Lookups = 1000;
Process process = Process.GetCurrentProcess();
// The affinity can be set on these two systems only; the mask 1 has just its lowest bit set, which
// means the first core.
if (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())
{
    process.ProcessorAffinity = 1;
}

TimeSpan processor = process.TotalProcessorTime;
long allocated = GC.GetAllocatedBytesForCurrentThread();
long start = Stopwatch.GetTimestamp();
Dictionary<string, GameConfigBase?> tables = ConfigGroupScript.Init();
TimeSpan elapsed = Stopwatch.GetElapsedTime(start);
// Drops values that the Process object may have cached, so that the processor time printed next is
// current.
process.Refresh();
Console.WriteLine(
    $"{tables.Count} tables built in {elapsed.TotalMilliseconds:0} ms ({(process.TotalProcessorTime - processor).TotalMilliseconds:0} ms of processor time)");
// The first number covers this thread only, the second the whole managed heap after a full
// collection. The tables survive that collection because the look-ups below still use them.
Console.WriteLine($"{Megabytes(GC.GetAllocatedBytesForCurrentThread() - allocated)} allocated, {Megabytes(GC.GetTotalMemory(forceFullCollection: true))} kept");

// The detour through object lets the compiler accept a cast to an unconstrained T. A missing key
// or a table of another type throws here.
T Table<T>(GameConfigKey key) => (T)(object)tables[key.ToString()]!;
ItemConfig items = Table<ItemConfig>(GameConfigKey.Item);
PackConfig packs = Table<PackConfig>(GameConfigKey.Pack);
BreedConfig breeds = Table<BreedConfig>(GameConfigKey.Breed);
BreedParaConfig values = Table<BreedParaConfig>(GameConfigKey.BreedPara2);
FeatureUnlockConfig features = Table<FeatureUnlockConfig>(GameConfigKey.FeatureUnlock);
ObjectiveQuestConfig quests = Table<ObjectiveQuestConfig>(GameConfigKey.ObjectiveQuest);
Report("item", () => items.Get("501061"));
Report("pack", () => packs.GetPack(PackConfig.Type.NORMAL, "202001"));
Report("species", () => breeds.Get("300001"));
Report("values of a shark", () => values.Get("300001").GetParameter(77));
Report("feature", () => features.Get(FeatureUnlockConfigItem.eFeature.FamilyFarm));
Report("quest", () => quests.GetQuestConfig(3393));

static void Report(string name, Func<object?> lookup)
{
    // One look-up goes uncounted, so that first-call work, such as filling a cache, stays out of
    // the average.
    lookup();
    long before = GC.GetAllocatedBytesForCurrentThread();
    for (int i = 0; i < Lookups; i++)
    {
        lookup();
    }

    // Dividing as double keeps fractions: 24,500 bytes over 1000 look-ups print as 24.5. A result
    // of a value type is boxed to fit Func<object?>, and that box counts too.
    Console.WriteLine($"{name}: {(GC.GetAllocatedBytesForCurrentThread() - before) / (double)Lookups:0.##} bytes a look-up");
}

static string Megabytes(long bytes) => $"{bytes / 1e6:0.0} MB";

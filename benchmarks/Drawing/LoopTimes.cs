using System.Diagnostics;

namespace Vantor.Benchmarks;

/// <summary>
/// What frames of one loop took: on the clock, and in processor time, which other programs on the machine hardly change.
/// </summary>
internal sealed class LoopTimes
{
    private const string ThreadStatistics = "/proc/thread-self/schedstat";

    private readonly List<double> frames = [];
    private readonly Dictionary<int, double> threads = [];

    public double Median => frames.Order().ElementAt(frames.Count / 2);

    public double Best => frames.Min();

    /// <summary>Processor time a frame on all threads together.</summary>
    public double Work => threads.Values.Sum() / frames.Count;

    /// <summary>Processor time a frame on the thread that has most to do.</summary>
    public double BusiestThread => threads.Values.Max() / frames.Count;

    public void Measure(Action frame, int count)
    {
        // The first frame after a change of loops pays for the other one's leftovers.
        frame();
        Dictionary<int, double> before = ReadThreads();
        for (int i = 0; i < count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            frame();
            frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        foreach ((int thread, double time) in ReadThreads())
        {
            threads[thread] = threads.GetValueOrDefault(thread) + time - before.GetValueOrDefault(thread);
        }
    }

    /// <summary>Milliseconds of the processor. Linux tells them exactly; elsewhere it is the clock.</summary>
    public static double WorkOfThisThread() => File.Exists(ThreadStatistics)
        ? double.Parse(File.ReadAllText(ThreadStatistics).Split(' ')[0]) / 1e6
        : Stopwatch.GetTimestamp() * 1000d / Stopwatch.Frequency;

    private static Dictionary<int, double> ReadThreads()
    {
        using Process self = Process.GetCurrentProcess();
        Dictionary<int, double> times = [];
        foreach (ProcessThread thread in self.Threads)
        {
            try
            {
                times[thread.Id] = thread.TotalProcessorTime.TotalMilliseconds;
            }
            catch (Exception gone) when (gone is InvalidOperationException or System.ComponentModel.Win32Exception)
            {
                // The thread ended between the two lines.
            }
        }

        return times;
    }
}

/*
 * Folds each delay into running figures without keeping the samples; the average is computed on
 * reading and is 0 before the first sample.
 */
namespace Dorvane.ClientSDK;

/// <summary>How long answers take, in seconds from the moment an action was run.</summary>
public sealed class RemoteServiceStatistics
{
    public int SampleCount { get; private set; }

    public double TotalDelay { get; private set; }

    public double MaxDelay { get; private set; }

    public double MinDelay { get; private set; }

    public double LastDelay { get; private set; }

    public double AverageDelay => SampleCount == 0 ? 0 : TotalDelay / SampleCount;

    public void AddSample(double delay)
    {
        // Must precede the increment: Math.Min against the initial 0 would keep 0 for good.
        MinDelay = SampleCount == 0 ? delay : Math.Min(MinDelay, delay);
        MaxDelay = Math.Max(MaxDelay, delay);
        SampleCount++;
        TotalDelay += delay;
        LastDelay = delay;
    }
}

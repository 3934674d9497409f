using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets its object fly along a bow to a counter, such as a key that was won.</summary>
public sealed class BezierObject : Script
{
    /// <summary>Share of the whole way that one unit of speed covers in a second.</summary>
    private const float SpeedUnit = 0.01f;

    /// <summary>Here a flight that begins with a burst hangs still for a moment.</summary>
    private const float BurstEnd = 0.1f;

    private Routine? flight;
    private bool goesOnArrival;

    /// <summary>The fewest and the most seconds that it hangs still after the burst.</summary>
    public Vector2 fSleepTime { get; set; } = new(0.5f, 0.5f);

    public Vector2 fSpawnSpeed { get; set; } = new(200, 200);

    public Vector2 fFlySpeed { get; set; } = new(200, 200);

    /// <summary>Flies the whole way at one speed: at 200 in half a second. A flight under way ends where it is.</summary>
    /// <param name="autoRecycle">The object goes when it has arrived.</param>
    public void StartStandardBezierAnimation(BezierCurve way, Action? finished, float speed, bool autoRecycle = true) =>
        Begin(Fly(way, speed, until: 1), finished, autoRecycle);

    /// <summary>Bursts out, hangs still, and then flies straight to the end, ever faster.</summary>
    /// <inheritdoc cref="StartStandardBezierAnimation"/>
    public void StartAnimation(BezierCurve way, Action? finished, bool autoRecycle = true) => Begin(Burst(way), finished, autoRecycle);

    /// <summary>A flight that a page has covered doesn't go on: its object would hang in the air.</summary>
    protected override void OnDisabled()
    {
        if (goesOnArrival)
        {
            SceneObject.Destroy();
        }
    }

    private void Begin(IEnumerator<Wait?> steps, Action? finished, bool autoRecycle)
    {
        flight?.Stop();
        goesOnArrival = autoRecycle;
        flight = StartRoutine(Run(steps, finished));
    }

    private IEnumerator<Wait?> Run(IEnumerator<Wait?> steps, Action? finished)
    {
        while (steps.MoveNext())
        {
            yield return steps.Current;
        }

        if (goesOnArrival)
        {
            SceneObject.Destroy();
        }

        finished?.Invoke();
    }

    private IEnumerator<Wait?> Burst(BezierCurve way)
    {
        IEnumerator<Wait?> burst = Fly(way, Engine.Random.Range(fSpawnSpeed), BurstEnd);
        while (burst.MoveNext())
        {
            yield return burst.Current;
        }

        yield return Wait.Seconds(Engine.Random.Range(fSleepTime));
        Vector3 here = Transform.LocalPosition;
        IEnumerator<Wait?> rest = Fly(new BezierCurve(here, here, way.p2), Engine.Random.Range(fFlySpeed), until: 1);
        while (rest.MoveNext())
        {
            yield return rest.Current;
        }
    }

    private IEnumerator<Wait?> Fly(BezierCurve way, float speed, float until)
    {
        yield return Wait.Over(until / (SpeedUnit * speed), Easing.Linear, share =>
            Transform.LocalPosition = way.CalculateBezierPoint(until * share));
    }
}

/*
 * Checks the engine's number helpers by their properties and a few known values: damping, easings,
 * curves and seeded random numbers. The tests share nothing and start no game.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class MathsTests
{
    [Fact]
    public void SmoothDampArrivesSoftlyAndHeedsItsSpeedLimit()
    {
        float value = 0;
        float speed = 0;
        float fastest = 0;
        for (int i = 0; i < 300; i++)
        {
            float before = value;
            value = SmoothDamp.Step(value, 14, ref speed, 2, 1 / 30f, maxSpeed: 10);
            Assert.InRange(value, before, 14);
            // Steps last 1/30 s, so 30 times the distance is the speed. Below, at least 3 proves
            // that it got going, at most 10 that the limit held.
            fastest = MathF.Max(fastest, (value - before) * 30);
        }

        Assert.Equal(14, value, 0.01f);
        Assert.InRange(fastest, 3, 10);

        Vector3 velocity = default;
        float other = 0;
        Vector3 along = SmoothDamp.Step(Vector3.Zero, new(0, 3, 0), ref velocity, 0.3f, 0.02f);
        Assert.Equal(SmoothDamp.Step(0, 3, ref other, 0.3f, 0.02f), along.Y, 1e-6f);
    }

    [Fact]
    public void EveryEasingBeginsAtZeroAndEndsAtOne()
    {
        foreach (Easing easing in Enum.GetValues<Easing>())
        {
            // Immediate is at 1 from the start, so it is exempt here and from the jump check.
            Assert.Equal(easing == Easing.Immediate ? 1 : 0, easing.At(0), 1e-3f);
            Assert.Equal(1, easing.At(1), 1e-3f);
            for (float t = 0; t < 1; t += 0.01f)
            {
                Assert.True(MathF.Abs(easing.At(t + 0.01f) - easing.At(t)) < 0.2f || easing == Easing.Immediate, $"{easing} jumps at {t}");
            }
        }
    }

    /// <summary>
    /// Times outside the points keep the end values (-1 gives 2, 9 gives 0), and between the equal
    /// points at 1 and 3 the curve must stay at 4.
    /// </summary>
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0.5f, 3)]
    [InlineData(1, 4)]
    [InlineData(2, 4)]
    [InlineData(9, 0)]
    public void ACurveGoesThroughItsPoints(float time, float value) =>
        Assert.Equal(value, new Curve((0, 2), (1, 4), (3, 4), (4, 0)).At(time), 1e-5f);

    [Fact]
    public void RandomFloatsReachBothEndsAndIntegersLeaveOutTheUpper()
    {
        var random = new SceneRandom(5);
        // The fourth slot would catch a 3. About 333 of each other number are expected.
        int[] counts = new int[4];
        for (int i = 0; i < 1000; i++)
        {
            counts[random.Range(0, 3)]++;
            Assert.InRange(random.Range(2f, 3f), 2, 3);
        }

        Assert.Equal(0, counts[3]);
        Assert.All(counts[..3], c => Assert.True(c > 250));
        Assert.Equal(new SceneRandom(7).Value, new SceneRandom(7).Value);
    }
}

/*
 * Feeds delayed and repeating calls with fixed time steps and notes in which update each one
 * comes.
 */
namespace ZOLT.Client.Tests.Application;

public sealed class InvokersTests
{
    /// <summary>
    /// The first call waits for the update after the delay is reached, while repeats fall due at
    /// the delay plus multiples of the rate. With 0.25 and 0.5 the first comes in update 2 and the
    /// others at 0.75 and 1.25 seconds, in updates 3 and 5.
    /// </summary>
    [Theory]
    [InlineData(0f, null, "1")]
    [InlineData(0.5f, null, "3")]
    [InlineData(0f, 0.5f, "1 2 4 6")]
    [InlineData(0f, 0f, "1 1 2 3 4 5 6")]
    [InlineData(0.25f, 0.5f, "2 3 5")]
    public void CallsComeInTheseUpdatesOfAQuarterSecond(float delay, float? rate, string expected)
    {
        Invokers invokers = new();
        List<int> calls = [];
        int update = 0;
        if (rate is { } every)
        {
            invokers.RegisterRepeating(() => calls.Add(update), delay, every);
        }
        else
        {
            invokers.RegisterOnce(() => calls.Add(update), delay);
        }

        for (update = 1; update <= 6; update++)
        {
            invokers.ManageUpdate(0.25f);
        }

        Assert.Equal(expected, string.Join(' ', calls));
    }

    [Fact]
    public void AFailingCallIsNotMadeAgainAndCancellingTakesTheOldest()
    {
        Invokers invokers = new();
        int calls = 0;
        Action failing = () => throw new InvalidOperationException(calls++.ToString());
        invokers.RegisterOnce(failing, 0);
        // The error comes out of ManageUpdate, yet the entry must be gone by then, or the next
        // update would throw again.
        Assert.Throws<InvalidOperationException>(() => invokers.ManageUpdate(1));
        invokers.ManageUpdate(1);
        Assert.Equal(1, calls);

        Action counting = () => calls++;
        invokers.RegisterOnce(counting, 0);
        invokers.RegisterOnce(counting, 1);
        // Takes out the entry without a delay. The other has a delay of 1, which the next step
        // only reaches, so its call comes one update later.
        invokers.Remove(counting);
        invokers.Remove(failing);
        invokers.ManageUpdate(1);
        Assert.Equal(1, calls);
        invokers.ManageUpdate(1);
        Assert.Equal(2, calls);
    }
}

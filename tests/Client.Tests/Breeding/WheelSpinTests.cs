namespace ZOLT.Client.Tests.Breeding;

public sealed class WheelSpinTests
{
    /// <summary>The middle of the drawn field stands under the pointer, however many pictures the machine manages.</summary>
    [Theory]
    [InlineData(0, 5319)]
    [InlineData(1, 5175)]
    [InlineData(2, 5076)]
    public void TheWheelStopsWhereTheDrawSays(int outcome, float degrees)
    {
        foreach (float framesPerSecond in (ReadOnlySpan<float>)[20, 30, 60, 240, 1000])
        {
            WheelSpin spin = new([.45f, .35f, .2f], outcome);
            float turned = 0;
            for (int frames = 0; !spin.HasEnded; frames++)
            {
                Assert.True(frames < 10 * framesPerSecond, "The wheel never stops.");
                turned += spin.Advance(1 / framesPerSecond);
            }

            Assert.Equal(degrees, turned, tolerance: 0.1f);
        }
    }
}

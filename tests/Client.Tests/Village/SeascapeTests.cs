/*
 * Holds the day at a chosen slot and follows the sun's colour above the sea while it blends, over
 * 2 seconds, from one hour's tint to the next.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Village;

public sealed class SeascapeTests
{
    [Theory]
    [InlineData(DaySlot.MORNING, 1, 1, 1)]
    [InlineData(DaySlot.TOMORNING, 4, 2.5f, 1)]
    [InlineData(DaySlot.TONIGHT, 3, 3.5f, 4)]
    public void TheColoursAboveTheSeaBecomeThoseOfTheComingHour(DaySlot slot, float first, float halfWay, float last)
    {
        using VillageStage stage = new(dives: true);
        DayCycle day = new() { m_transationLength = 2 };
        // Each part's tint is its own number, so the sun's X names the mixture: TOMORNING goes
        // from 4 to 1 and is at 2.5 after 1 of the 2 seconds.
        day.m_DaySlotMap.AddRange(Enumerable.Range(1, 4).Select(static part =>
            new DaySlotInfo { TimePointHour = part * 5, m_DaySlotData = new() { SunTint = new Vector3(part) } }));
        new SceneObject().AddScript<DayAndNightManager>(sky => (sky.Day, sky.m_DebugMode, sky.m_DayTime) = (day, true, slot));
        SceneObject sea = new();
        sea.Transform.Position = new Vector3(0, -50, 0);
        sea.AddScript<SeascapeClass>(look => (look.Viewer, look.DayLook) = (stage.Camera, new LightSetting { Sun = Vector3.One }));

        float Sun() => stage.Game.Engine.Part<VillageLighting>().Above!.Sun.X;
        Assert.Equal(first, Sun());
        stage.Game.Run(1);
        Assert.Equal(halfWay, Sun(), tolerance: 0.15f);
        stage.Game.Run(1.2);
        Assert.Equal(last, Sun());
    }
}

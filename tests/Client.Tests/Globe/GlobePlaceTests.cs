/*
 * Checks the arithmetic of the globe without starting a game: angles from a point, targets from a
 * name, and free places for markers. The marker test uses one MarkerRoom throughout, so a place
 * once taken narrows what later calls can get.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Globe;

public sealed class GlobePlaceTests
{
    /// <summary>
    /// Longitude is 0 towards negative z, 90 towards positive x and runs on to 315 instead of
    /// turning negative. The length of the vector does not matter, as (2, 0, 0) shows.
    /// </summary>
    [Theory]
    [InlineData(1, 0, -1, 45, 0)]
    [InlineData(1, 0, 1, 135, 0)]
    [InlineData(-1, 0, 1, 225, 0)]
    [InlineData(-1, 0, -1, 315, 0)]
    [InlineData(0, -1, -1, 0, -45)]
    [InlineData(2, 0, 0, 90, 0)]
    public void APlaceHasItsLongitudeAndLatitude(float x, float y, float z, float longitude, float latitude) =>
        Assert.InRange(Vector2.Distance(new Vector2(longitude, latitude), OnEarthObjectView.GetGPSFromEarthObject(new Vector3(x, y, z))), 0, 0.1f);

    /// <summary>
    /// A letter after the number gives the slot, B being 1 and no letter 0. A bare number is a
    /// level.
    /// </summary>
    [Theory]
    [InlineData("EventPoint3B", ArenaWorldFocusData.Type.Event, 3, 1)]
    [InlineData("EventPoint12A", ArenaWorldFocusData.Type.Event, 12, 0)]
    [InlineData("5", ArenaWorldFocusData.Type.ArenaLevel, 5, 0)]
    public void ANameTellsItsTarget(string name, ArenaWorldFocusData.Type type, int area, int slot) =>
        Assert.Equal(new ArenaWorldFocusData(type, area, slot), ArenaEarthObjectTraffic.TargetOf(name));

    [Fact]
    public void AMarkerMakesWayButLeavesRatherThanGoFar()
    {
        MarkerRoom room = new();
        room.Clear(new Area(0, 0, 1080, 1920));
        room.Cover(new Area(0, 1000, 1080, 920));
        Vector2 wish = new(500, 500);

        // With 60 kept free around a middle, the second marker at the same wish moves at least
        // 120, and one at y 1020 rises to 940 or less. From y 1400 the way out would be 460, so it
        // gets no place.
        Assert.Equal(wish, Take(wish));
        Assert.InRange(Vector2.Distance(wish, Take(wish)!.Value), 120, 180);
        Assert.InRange(Take(new Vector2(500, 1020))!.Value.Y, 900, 940);
        Assert.InRange(Take(new Vector2(-20, 200))!.Value.X, 60, 100);
        Assert.Null(Take(new Vector2(500, 1400)));

        // Straight up the pointer would run under the button and come out below it.
        room.Cover(new Area(800, 300, 120, 120));
        Assert.Null(room.Take(new Vector2(860, 440), new Vector2(860, 200), 60));

        Vector2? Take(Vector2 place) => room.Take(place, place, 60);
    }
}

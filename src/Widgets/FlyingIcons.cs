/*
 * Keeps a list of flights whose whole picture follows from the time since their start. Fly adds
 * them, OnUpdate reports arrivals and drops finished flights, and Paint works out icon and bubbles
 * anew each time without storing positions. A flight outlives its arrival by BubbleTime, so that
 * its trail can fade.
 */
using System.Numerics;

namespace Vantor;

/// <summary>Lets things that were gained fly to their counter, along a curve, leaving bubbles. Fills the page and lies above all else.</summary>
public sealed class FlyingIcons : Widget
{
    private const double Distance = .07;
    private const double FlightTime = .75;
    private const double BubbleTime = .7;
    private const int BubblesEach = 9;
    private const float StartSize = 96;
    private const float EndSize = 66;

    private readonly List<Flight> flights = [];
    private int seed;

    private sealed record Flight(string Icon, Vector2 From, Vector2 To, double Start, float Bend, Action? Arrived)
    {
        public bool HasArrived { get; set; }
    }

    /// <param name="from">Pixels of the screen from the lower left, as <paramref name="to"/>.</param>
    /// <param name="arrived">Called for each icon when it arrives.</param>
    public void Fly(string icon, Vector2 from, Vector2 to, int count, Action? arrived = null)
    {
        // Starts are staggered: three icons leave at 0, .07 and .14 seconds from now. A count of 0
        // adds nothing, and the callback is then never called.
        for (int i = 0; i < count; i++)
        {
            // A small swing to either side keeps the icons from sliding along one rail.
            float bend = .28f + (.05f * MathF.Sin(seed++ * 2.4f));
            flights.Add(new Flight(icon, from, to, Now + (i * Distance), bend, arrived));
        }
    }

    protected override void OnUpdate()
    {
        double now = Now;
        // Counts by index because a callback may call Fly and lengthen the list, which would break
        // a foreach.
        for (int i = 0; i < flights.Count; i++)
        {
            Flight flight = flights[i];
            if (!flight.HasArrived && now >= flight.Start + FlightTime)
            {
                // Set before the call, so that a callback that throws is not called again in the
                // next frame.
                flight.HasArrived = true;
                flight.Arrived?.Invoke();
            }
        }

        for (int i = flights.Count - 1; i >= 0; i--)
        {
            if (now > flights[i].Start + FlightTime + BubbleTime)
            {
                flights.RemoveAt(i);
            }
        }
    }

    protected override void Paint(Painter painter)
    {
        CanvasSystem canvases = Engine.Part<CanvasSystem>();
        foreach (Flight flight in flights)
        {
            Vector2 from = canvases.ToWidget(Placement, flight.From);
            Vector2 to = canvases.ToWidget(Placement, flight.To);
            float flown = (float)((painter.Now - flight.Start) / FlightTime);
            if (flown < 0)
            {
                continue;
            }

            for (int i = 0; i < BubblesEach; i++)
            {
                float left = (i + .5f) / BubblesEach;
                // The icon covers the square of its flight time, so it passes a share of the way
                // at the root of that share: the middle bubble, at .5, appears after .75 * .71 =
                // .53 seconds. The last one is gone after about 1.43 seconds, just before the
                // flight is removed at 1.45.
                double age = painter.Now - flight.Start - (FlightTime * Math.Sqrt(left));
                if (age > 0 && age < BubbleTime)
                {
                    Vector2 drift = new(MathF.Sin((i * 7.3f) + flight.Bend * 40) * 16, (MathF.Cos(i * 5.1f) * 12) - ((float)age * 40));
                    painter.Icon("bubble", On(flight, from, to, left) + drift, 12 + (i * 7 % 5 * 5), .8f * (1 - (float)(age / BubbleTime)));
                }
            }

            if (flown < 1)
            {
                float way = flown * flown;
                Vector2 place = On(flight, from, to, way);
                // A point slightly further along gives the heading for the icon's turn; it may lie
                // past the end, where the curve's formula still holds.
                Vector2 ahead = On(flight, from, to, way + .02f) - place;
                painter.Glow(place, 84, Rgba.Hex(0xFFC890, .42f));
                float size = float.Lerp(StartSize, EndSize, way);
                painter.Icon(
                    flight.Icon, place, StartSize, new IconTweak(1, Turn: MathF.Atan2(ahead.Y, ahead.X) * 180 / MathF.PI, Zoom: size / StartSize));
            }
        }
    }

    /// <summary>A point of the curve: it leaves to one side and comes in from below.</summary>
    private static Vector2 On(Flight flight, Vector2 from, Vector2 to, float way)
    {
        Vector2 line = to - from;
        Vector2 side = new(line.Y, -line.X);
        // The side vector is as long as the line, so the bend scales with the distance. The sign
        // of line.X makes flights to the left and right bulge the same way: lines (100, 0) and
        // (-100, 0) with bend .28 both shift this point by -28 in y.
        Vector2 first = from + (line * .35f) + (side * flight.Bend * MathF.CopySign(1, line.X));
        Vector2 second = from + (line * .75f) + (side * flight.Bend * .25f * MathF.CopySign(1, line.X));
        float rest = 1 - way;
        return (from * rest * rest * rest) + (first * 3 * rest * rest * way) + (second * 3 * rest * way * way) + (to * way * way * way);
    }
}

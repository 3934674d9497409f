/*
 * Finds a free spot for each new hint by trying a grid of middles over the room. Settle works out
 * the area the hint will sweep, FindPlace picks the free middle nearest to the wanted one, and
 * IsFree tests it against the hints still standing. The hint is then shifted by the difference
 * between found and wanted.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The room between the display's bands. It moves each new number to the nearest place where it is whole and covers no other.</summary>
public sealed class BattleHintRoom : Script
{
    private const float Step = 30;

    /// <summary>Numbers stand above or below their shark, so they rather step aside than towards it.</summary>
    private static readonly Vector2 Reluctance = new(1, 3);

    private readonly List<(SceneObject Hint, Vector2 Middle, Vector2 Size)> standing = [];

    /// <summary>In a room that is full, the oldest hints go.</summary>
    public void Settle(SceneObject hint)
    {
        Placement room = SceneObject.GetScript<Placement>()!;
        Placement place = hint.GetScript<Placement>()!;
        BattleHintMotion? motion = hint.GetScript<BattleHintMotion>();
        // The motion counts y upwards and the room downwards, hence the changed sign.
        Vector2 drift = new(motion?.To.X ?? 0, -motion?.To.Y ?? 0);
        // The area covers the whole path: a rise of 60 makes it 60 taller, and its middle lies 30
        // higher than the hint's.
        Vector2 size = (place.Size * (motion?.Spring ?? 1)) + Vector2.Abs(drift);
        Vector2 wanted = Engine.Part<CanvasSystem>().ToWidget(room, place.ScreenMiddle) + (drift / 2);

        standing.RemoveAll(static entry => entry.Hint.IsDead);
        Vector2? found;
        // This ends at the latest when nothing is left standing, as an empty room has a free
        // place. New hints are added at the end, so index 0 is the oldest.
        while ((found = FindPlace(wanted, size, room.Size)) is null)
        {
            standing[0].Hint.Destroy();
            standing.RemoveAt(0);
        }

        standing.Add((hint, found.Value, size));
        (place.CentreX, place.CentreY) = ((place.CentreX ?? 0) + found.Value.X - wanted.X, (place.CentreY ?? 0) + found.Value.Y - wanted.Y);
    }

    private Vector2? FindPlace(Vector2 wanted, Vector2 size, Vector2 room)
    {
        // A hint larger than the room is cut to the room's size here, which leaves at least one
        // middle to try.
        Vector2 first = Vector2.Min(size, room) / 2;
        Vector2 last = room - first;
        Vector2? best = null;
        for (float y = first.Y; y <= last.Y; y += Step)
        {
            for (float x = first.X; x <= last.X; x += Step)
            {
                Vector2 middle = new(x, y);
                if ((best is not { } known || Detour(middle) < Detour(known)) && IsFree(middle, size))
                {
                    best = middle;
                }
            }
        }

        return best;

        float Detour(Vector2 place) => ((place - wanted) * Reluctance).LengthSquared();
    }

    private bool IsFree(Vector2 middle, Vector2 size)
    {
        foreach ((SceneObject hint, Vector2 taken, Vector2 whole) in standing)
        {
            // Twice the distance is held against the sum of both full sizes: widths of 100 and 60
            // overlap while the middles are less than 80 apart.
            Vector2 apart = Vector2.Abs(taken - middle) * 2;
            // A hint that has shrunk frees room. The scale is capped at 1 because the stored size
            // already includes the spring.
            Vector2 needed = (whole * MathF.Min(1, hint.Transform.LocalScale.X)) + size;
            if (apart.X < needed.X && apart.Y < needed.Y)
            {
                return false;
            }
        }

        return true;
    }
}

using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Puts the fin and the words of a lesson where they leave everything in sight.</summary>
/// <remarks>They wait until the page and their target rest, and then stay until that has gone far: words that jump about can't be read.</remarks>
/// <param name="page">Fills the screen.</param>
public sealed class LessonGuide(Placement page, Placement? words, Placement? fin)
{
    private const float Far = 300;
    private const float Drift = 6;
    private const double RestSeconds = .5;
    private const double LongestWait = 2;

    private const float Edge = 24;
    private const float Step = 12;

    /// <summary>Words that point at nothing stand above the village's menu, where they hide least.</summary>
    private const float MenuHeight = 264;

    /// <summary>The light round the target needs room, too.</summary>
    private const float LightsReach = 54;

    /// <summary>So does the arrow below words that point at nothing.</summary>
    private const float ArrowsReach = 84;

    private const float FinSize = 90;
    private const float FinGap = 24;
    private const float FinNods = 24;

    /// <summary>From the fin's middle to its tip while it points down.</summary>
    private static readonly Vector2 Tip = new(-39, 45);

    private Vector2? chosenFor;
    private (float Share, float Turn)? finsSide;
    private Vector2? seen;
    private double restsSince;
    private double awaitedSince;

    /// <param name="target">What the player is to touch; null for words alone.</param>
    /// <param name="shown">What the words are about besides.</param>
    /// <param name="isSilent">For the moment there is nothing to say.</param>
    public void Follow(Area? target, Area? shown, bool isSilent)
    {
        Vector2 aim = target?.Centre ?? (page.Size / 2);
        if (!isSilent && (chosenFor is not { } last || Vector2.Distance(last, aim) > Far))
        {
            chosenFor = null;
            if (Rests(aim))
            {
                (chosenFor, seen) = (aim, null);
                Choose(target, shown);
            }
        }

        bool isThere = !isSilent && chosenFor is not null;
        words?.SceneObject.Active = isThere;
        fin?.SceneObject.Active = isThere && finsSide is not null;
        if (fin is not null && target is { } spot && finsSide is { } side)
        {
            // A shark that turns its flank fills more of the picture than when the place was chosen.
            Vector2 corner = FinPlace(spot, side.Share, side.Turn).Centre - (fin.Size / 2);
            (fin.Left, fin.Top) = (corner.X, corner.Y);
        }
    }

    private bool Rests(Vector2 aim)
    {
        double now = page.Engine.Time.RealNow;
        awaitedSince = seen is null ? now : awaitedSince;
        restsSince = seen is { } before && Vector2.Distance(before, aim) < Drift ? restsSince : now;
        seen = aim;
        return now - restsSince > RestSeconds || now - awaitedSince > LongestWait;
    }

    private void Choose(Area? target, Area? shown)
    {
        words?.SceneObject.Active = true;
        LessonRoom room = new(page);
        if (shown is { } thing)
        {
            room.KeepPicture(thing);
        }

        Area[] forWords = [.. WordPlaces(words?.Size ?? Vector2.Zero, target)];
        Area chosen = default;
        finsSide = null;
        if (target is { } spot)
        {
            room.Keep(spot);
            (Area Area, float Share, float Turn)[] forFin = [.. FinPlaces(spot).Where(place => room.IsFree(place.Area))];
            room.Keep(spot.Inset(-LightsReach));

            // The fin goes where it leaves the words the best place. Where it finds no room, the light round the target says it alone.
            if (fin is not null && forFin.Length > 0)
            {
                ((_, float share, float turn), chosen) = forFin.Select(one => (one, room.Best(forWords.Where(area => !IsNear(area, one.Area)))))
                    .MinBy(both => room.Harm(both.Item2));
                finsSide = (share, turn);
                fin.Transform.LocalRotation = Angles.ToRotation(0, 0, -turn);
            }
        }

        if (words is not null)
        {
            chosen = finsSide is null ? room.Best(forWords) : chosen;
            (words.CentreX, words.Top) = (chosen.Centre.X - (page.Size.X / 2), chosen.Top);
        }

        static bool IsNear(Area area, Area fin) => area.Overlap(fin.Inset(-FinNods)) is { Width: > 0, Height: > 0 };
    }

    /// <summary>From above, from below and from both sides, at the middle of the target or at an end.</summary>
    private IEnumerable<(Area Area, float Share, float Turn)> FinPlaces(Area target)
    {
        Area screen = new(0, 0, page.Size.X, page.Size.Y);
        return
            from share in new[] { 0, .7f, -.7f }
            from turn in new[] { 0, 180, 90, -90 }
            let place = FinPlace(target, share, turn)
            where place.Overlap(screen) == place
            select (place, share, (float)turn);
    }

    private static Area FinPlace(Area target, float share, float turn)
    {
        Vector2 half = new Vector2(target.Width, target.Height) / 2;
        Vector2 tip = target.Centre + (half * Turned(new(share, -1), turn)) + Turned(new(0, -FinGap), turn);
        return Area.Around(tip - Turned(Tip, turn), FinSize, FinSize);
    }

    private static Vector2 Turned(Vector2 way, float degrees) => Vector2.Transform(way, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));

    /// <summary>Every height and three sides, the nearest to the target and to the middle first.</summary>
    private IEnumerable<Area> WordPlaces(Vector2 size, Area? target)
    {
        Vector2 whole = target is null ? size with { Y = size.Y + ArrowsReach } : size;
        float lowest = page.Size.Y - whole.Y - Edge;
        float side = MathF.Max(0, ((Canvas.DesignSize.X - whole.X) / 2) - Edge);
        float home = target is { } spot ? spot.Centre.Y - (whole.Y / 2) : page.Size.Y - MenuHeight - size.Y;
        return
            from top in Enumerable.Range(0, (int)((lowest - Edge) / Step) + 1).Select(static step => Edge + (step * Step))
            from way in new[] { 0, -side, side }
            orderby MathF.Abs(top - home) + MathF.Abs(way)
            select new Area(((page.Size.X - whole.X) / 2) + way, top, whole.X, whole.Y);
    }
}

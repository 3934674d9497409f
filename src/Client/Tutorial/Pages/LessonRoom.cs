using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Finds places where a lesson covers no text, no button and no card of the open page, nor what it is about.</summary>
public sealed class LessonRoom
{
    private const float Gap = 12;

    // What it costs to cover one of these.
    private const float CardsWorth = 1;
    private const float WordsWorth = 4;
    private const float TitlesWorth = 12;
    private const float ButtonsWorth = 30;
    private const float SharksWorth = 40;
    private const float PicturesWorth = 80;
    private const float SubjectsWorth = 200;

    private readonly Placement lesson;

    /// <summary>Touching one of these spoils it, covering it is worse.</summary>
    private readonly List<(Area Area, float Worth)> things;

    /// <summary>Pictures may lose a little at their edges.</summary>
    private readonly List<(Area Area, float Worth)> pictures;

    /// <param name="lesson">Fills the screen. What belongs to its own page is no obstacle.</param>
    public LessonRoom(Placement lesson)
    {
        this.lesson = lesson;
        float height = lesson.Engine.Platform.Window.Height;
        UIBase? own = lesson.SceneObject.GetScriptInParents<UIBase>();
        CanvasSurvey survey = lesson.Engine.Part<CanvasSystem>().Survey();
        List<CanvasMark> marks = survey
            .FindInFront(widget => widget is not VillageSigns && FrontPageSurvey.PageOf(widget) != own, out UIBase? open);
        things =
        [
            .. from mark in marks
               let area = OnPage(new(mark.Shown.Left, height - mark.Shown.Top), new(mark.Shown.Right, height - mark.Shown.Bottom))
               where area.Height < FrontPageSurvey.TallestThing
               select (area, WorthOf(mark)),
            .. from icon in survey.Icons.Select(static icon => icon.Widget).Distinct()
               where open is not null && FrontPageSurvey.PageOf(icon) == open && icon.Placement.Size.Y < FrontPageSurvey.TallestThing
               select (OnPage(icon.Placement.ScreenPoint(Vector2.Zero), icon.Placement.ScreenPoint(Vector2.One)), CardsWorth),
        ];
        pictures = [.. open?.SceneObject.GetScriptsInTree<Renderer>()
            .Select(model => (OnPage(Flat(model.WorldBounds.Min), Flat(model.WorldBounds.Max)), SharksWorth)) ?? []];

        static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
    }

    /// <summary>Nothing may touch what the player is to see before all else.</summary>
    public void Keep(Area subject) => things.Add((subject, SubjectsWorth));

    /// <summary>Leaves as much as possible of a picture in sight.</summary>
    public void KeepPicture(Area picture) => pictures.Add((picture, PicturesWorth));

    /// <summary>The first place that covers nothing; where there is none, the one that covers the least.</summary>
    public Area Best(IEnumerable<Area> places) => places.MinBy(Harm);

    public bool IsFree(Area place) => Harm(place) == 0;

    /// <summary>Nothing for a place that covers nothing.</summary>
    public float Harm(Area place)
    {
        Area wide = place.Inset(-Gap);
        float harm = pictures.Sum(picture => picture.Worth * Share(wide, picture.Area));
        foreach ((Area area, float worth) in things)
        {
            harm += Share(wide, area) is > 0 and var share ? worth * (1 + share) : 0;
        }

        return harm;
    }

    private static float WorthOf(CanvasMark mark) => mark.Widget switch
    {
        PressWidget => ButtonsWorth,
        PageHeader => TitlesWorth,
        _ => mark.Text is not null ? WordsWorth : CardsWorth,
    };

    /// <summary>The share of the second area that the first one covers.</summary>
    private static float Share(Area cover, Area thing) =>
        cover.Overlap(thing) is { Width: > 0, Height: > 0 } shared ? shared.Width * shared.Height / (thing.Width * thing.Height) : 0;

    /// <summary>In units of the lesson's page, from pixels counted from the lower left.</summary>
    private Area OnPage(Vector2 one, Vector2 other)
    {
        CanvasSystem canvases = lesson.Engine.Part<CanvasSystem>();
        (Vector2 a, Vector2 b) = (canvases.ToWidget(lesson, one), canvases.ToWidget(lesson, other));
        (Vector2 low, Vector2 high) = (Vector2.Min(a, b), Vector2.Max(a, b));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}

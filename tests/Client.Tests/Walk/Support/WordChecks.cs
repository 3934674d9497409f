using System.Text.RegularExpressions;
using Vantor;

namespace ZOLT.Client.Tests.Walk;

/// <summary>Finds what was never meant for a player's eyes, on whichever page it stands.</summary>
internal static partial class WordChecks
{
    public static IEnumerable<PageFault> Of(CanvasSurvey survey, Func<Widget, bool> counts)
    {
        foreach (CanvasMark mark in survey.Marks.Where(mark => mark.Text is not null && mark.Alpha > 0 && counts(mark.Widget)))
        {
            if (RawWords().IsMatch(mark.Text!.Words))
            {
                yield return new($"raw text at {PlaceOf(mark.Widget)}", $"\"{mark.Text.Words}\"");
            }
        }

        foreach ((Widget widget, string name) in survey.Icons.Where(icon => icon.Name.Length > 0 && !IconLibrary.Has(icon.Name) && counts(icon.Widget)))
        {
            yield return new($"no icon at {PlaceOf(widget)}", name);
        }
    }

    private static string PlaceOf(Widget widget) => PageFault.PathOf(widget.SceneObject);

    /// <summary>The mark of a missing text, a gap that nobody filled, a tag that nobody understood, a bare key, or the name of a class.</summary>
    [GeneratedRegex(@"\?\?!|\{\w+\}|</?(color|size|b|i)\b|\b[A-Z]{2,}(_[A-Z0-9]+)+\b|\b(System|ZOLT)\.[A-Z]")]
    private static partial Regex RawWords();
}

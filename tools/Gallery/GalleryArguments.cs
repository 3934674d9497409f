/*
 * Turns the command line into a record that doesn't change. Parse starts from defaults and
 * replaces one value for each option it meets, so a repeated option or name overrides the earlier
 * one.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>What was typed after the program's name.</summary>
/// <param name="Entry">Null asks for the list.</param>
/// <param name="Shot">File for a picture, after which the program ends.</param>
/// <param name="After">Seconds until that picture.</param>
internal sealed record GalleryArguments(string? Entry, string? Shot, double After, int Width, int Height, DrawingQuality Quality)
{
    public const string Usage = """
        gallery                          lists everything that can be opened
        gallery NAME                     opens it
          --shot FILE.png --after 3      saves a picture after so many seconds and ends
          --size 720x1280                size of the window
          --quality full                 or medium, or low
        """;

    /// <exception cref="FormatException">An option is unknown or lacks its value.</exception>
    public static GalleryArguments Parse(string[] args)
    {
        GalleryArguments result = new(null, null, 3, 720, 1280, DrawingQuality.Full);
        for (int i = 0; i < args.Length; i++)
        {
            // The order of the cases matters: known options come before the pattern for any
            // leading dash, and what is left is taken as the entry's name.
            result = args[i] switch
            {
                "--shot" => result with { Shot = Next() },
                "--after" => result with { After = double.Parse(Next()) },
                "--size" => Next().Split('x') is [var width, var height]
                    ? result with { Width = int.Parse(width), Height = int.Parse(height) }
                    : throw new FormatException("--size needs a width and a height, such as 720x1280."),
                "--quality" => result with { Quality = QualityOf(Next()) },
                ['-', ..] => throw new FormatException($"There is no option {args[i]}."),
                _ => result with { Entry = args[i] },
            };

            // Moves the loop's own index, so the value isn't read again as an option. After the
            // step, args[i - 1] is the option that lacks its value.
            string Next() => ++i < args.Length ? args[i] : throw new FormatException($"{args[i - 1]} needs a value.");
        }

        return result;
    }

    /// <summary>
    /// Names must match exactly, in lower case; others throw.
    /// </summary>
    private static DrawingQuality QualityOf(string name) => name switch
    {
        "full" => DrawingQuality.Full,
        "medium" => DrawingQuality.Medium,
        "low" => DrawingQuality.Low,
        _ => throw new FormatException($"There is no quality \"{name}\": it is full, medium or low."),
    };
}

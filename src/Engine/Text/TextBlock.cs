namespace Vantor;

/// <summary>What a text has to fit into.</summary>
/// <param name="Width">Lines end here; 0 for no limit.</param>
/// <param name="Wraps">Whether a line that is too long goes on below; otherwise it ends in an ellipsis.</param>
/// <param name="Lines">At most so many lines; 0 for no limit.</param>
/// <param name="Align">0 left, 0.5 centred, 1 right.</param>
public readonly record struct TextLimits(float Width = 0, bool Wraps = false, int Lines = 0, float Align = 0);

/// <summary>A text whose letters have found their places. Lengths are canvas units; the first baseline is at 0.</summary>
public sealed class TextBlock
{
    private const float LineHeight = 1.3f;
    private const float IconWidth = 1.32f;
    private const string Ellipsis = "…";

    private readonly List<Placed> letters = [];

    public TextBlock(string text, TextLook look, in TextLimits limits = default)
    {
        Text = text;
        Look = look;
        List<TextItem> items = TextMarkup.Read(text, look);
        var lines = new List<(int From, int To)>();
        IsCut = Break(items, lines, limits);

        float widest = 0;
        var widths = new float[lines.Count];
        for (int i = 0; i < lines.Count; i++)
        {
            widths[i] = PlaceLine(items, lines[i].From, lines[i].To, i, IsCut && i == lines.Count - 1 ? limits.Width : 0);
            widest = MathF.Max(widest, widths[i]);
            LineCount++;
        }

        Width = widest;
        float room = limits.Width > 0 ? limits.Width : widest;
        for (int i = 0; i < letters.Count; i++)
        {
            letters[i] = letters[i] with { X = letters[i].X + ((room - widths[letters[i].Line]) * limits.Align) };
        }
    }

    /// <summary>A letter or picture in its place: the start of its baseline.</summary>
    internal readonly record struct Placed(
        int Letter, string? Icon, Rgba? Color, float Size, float X, float Y, float Advance, int Line, int Source, int SourceLength);

    public string Text { get; }

    public TextLook Look { get; }

    public int LineCount { get; private set; }

    public float Width { get; }

    /// <summary>From the top of the first line's capitals to the last baseline.</summary>
    public float Height => (Look.Size * TypeFace.CapitalHeight) + (Math.Max(0, LineCount - 1) * Look.Size * LineHeight);

    /// <summary>Whether a part of the text found no room.</summary>
    public bool IsCut { get; }

    /// <summary>Whether a line ends within a word.</summary>
    public bool BreaksWord { get; private set; }

    /// <summary>The letters as they are read, without tags and pictures.</summary>
    public string Words => string.Concat(letters.Select(static letter => letter.Icon is null ? char.ConvertFromUtf32(letter.Letter) : ""));

    /// <summary>What the lines cover, from the top of the capitals to the last baseline.</summary>
    internal Area Ink => new(letters.Count == 0 ? 0 : letters.Min(static letter => letter.X), -Look.Size * TypeFace.CapitalHeight, Width, Height);

    internal List<Placed> Letters => letters;

    /// <summary>
    /// The rectangle that a character of the source takes, with y from the first baseline downwards; null for what is not
    /// shown. All characters of a tag share the rectangle of its picture.
    /// </summary>
    public Area? AreaOf(int sourceIndex)
    {
        foreach (Placed letter in letters)
        {
            if (sourceIndex >= letter.Source && sourceIndex < letter.Source + letter.SourceLength)
            {
                return new Area(letter.X, letter.Y - (letter.Size * .969f), letter.Advance, letter.Size * 1.21f);
            }
        }

        return null;
    }

    /// <summary>The boundary between two characters that lies nearest to a point; for cursors.</summary>
    public int SourceAt(float x)
    {
        foreach (Placed letter in letters)
        {
            if (x < letter.X + (letter.Advance / 2))
            {
                return letter.Source;
            }
        }

        return Text.Length;
    }

    /// <summary>Finds where lines end. Answers whether the last one has to end in an ellipsis.</summary>
    private bool Break(List<TextItem> items, List<(int From, int To)> lines, in TextLimits limits)
    {
        int start = 0;
        int space = -1;
        float x = 0;
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i].Letter == '\n')
            {
                lines.Add((start, i));
                start = i + 1;
                space = -1;
                x = 0;
                if (limits.Lines > 0 && lines.Count == limits.Lines)
                {
                    return i + 1 < items.Count;
                }

                continue;
            }

            if (items[i].Letter == ' ')
            {
                space = i;
            }

            x += Advance(items, i, i == start);
            if (limits.Width <= 0 || x <= limits.Width + .01f || items[i].Letter == ' ')
            {
                continue;
            }

            bool last = !limits.Wraps || (limits.Lines > 0 && lines.Count == limits.Lines - 1);
            if (last)
            {
                int end = items.FindIndex(i, item => item.Letter == '\n');
                lines.Add((start, end < 0 ? items.Count : end));
                return true;
            }

            // A word longer than a line is broken where the line ends.
            int to = space > start ? space : Math.Max(i, start + 1);
            BreaksWord |= space <= start;
            lines.Add((start, to));
            start = space > start ? space + 1 : to;
            (space, x) = (-1, 0);
            i = start - 1;
        }

        lines.Add((start, items.Count));
        return false;
    }

    private float PlaceLine(List<TextItem> items, int from, int to, int line, float cutAt)
    {
        float y = line * Look.Size * LineHeight;
        float x = 0;
        int first = letters.Count;
        for (int i = from; i < to; i++)
        {
            TextItem item = items[i];
            float advance = Advance(items, i, i == from);
            float own = OwnWidth(item);
            letters.Add(new Placed(
                item.Letter, item.Icon, item.Color, item.Size, x + advance - own, y, own, line, item.Source, item.SourceLength));
            x += advance;
        }

        if (cutAt <= 0 || x <= cutAt)
        {
            return x;
        }

        float dots = Look.Face.Get(Ellipsis[0]).Width * Look.Size;
        while (letters.Count > first && (letters[^1].X + letters[^1].Advance + dots > cutAt || letters[^1].Letter == ' '))
        {
            letters.RemoveAt(letters.Count - 1);
        }

        x = letters.Count > first ? letters[^1].X + letters[^1].Advance : 0;
        letters.Add(new Placed(Ellipsis[0], null, null, Look.Size, x, y, dots, line, Text.Length, 0));
        return x + dots;
    }

    /// <summary>How far a letter moves the end of its line: its width, and how near it stands to the letter before.</summary>
    private float Advance(List<TextItem> items, int i, bool first)
    {
        TextItem item = items[i];
        float width = OwnWidth(item);
        if (first)
        {
            return width;
        }

        TextItem before = items[i - 1];
        float gap = Look.Spacing * item.Size;
        return item.Icon is null && before.Icon is null && !Look.EvenDigits
            ? width + gap + (Look.Face.Kerning(before.Letter, item.Letter) * item.Size)
            : width + gap;
    }

    private float OwnWidth(TextItem item) =>
        item.Size * (item.Icon is not null ? IconWidth : Look.Face.Width(item.Letter, Look.EvenDigits));
}

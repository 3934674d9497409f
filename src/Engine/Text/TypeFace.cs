using System.Collections.Concurrent;
using System.Numerics;

namespace Vantor;

/// <summary>The letters of one weight: their widths, and their shapes as distance fields. Lengths are in em.</summary>
/// <remarks>
/// A distance field tells every pixel how far it lies from the edge of the letter. One small field serves all sizes, and
/// outlines and shadows are the same letter with its edge moved outwards.
/// </remarks>
public sealed class TypeFace
{
    /// <summary>Height of the capitals: texts are centred by it.</summary>
    public const float CapitalHeight = .727f;

    /// <summary>Pixels of a field for one em.</summary>
    public const int FieldSize = 64;

    /// <summary>Pixels beyond the letter that its field still knows: the farthest an outline can go.</summary>
    public const int FieldReach = 9;

    private static readonly Lazy<TypeFace> LazyBold = new(() => Load("Inter-Bold.ttf"));
    private static readonly Lazy<TypeFace> LazySemiBold = new(() => Load("Inter-SemiBold.ttf"));

    private readonly FontFile file;
    private readonly ConcurrentDictionary<int, Letter> letters = [];
    private readonly ConcurrentDictionary<int, Lazy<Field>> fields = [];
    private readonly float digitWidth;

    private TypeFace(FontFile file)
    {
        this.file = file;
        digitWidth = Get('0').Width;
    }

    public static TypeFace Bold => LazyBold.Value;

    public static TypeFace SemiBold => LazySemiBold.Value;

    /// <summary>Number of the shape, and how far it moves the next letter.</summary>
    public readonly record struct Letter(int Glyph, float Width);

    /// <summary>A letter's distance field, and where its upper left corner lies from the start of the baseline (y down).</summary>
    public sealed record Field(Picture? Picture, Vector2 Corner, Vector2 Size);

    /// <summary>The letter of a character; a box when the font has none.</summary>
    public Letter Get(int character) => letters.GetOrAdd(
        character,
        static (character, file) =>
        {
            int glyph = file.Glyph(character);
            return new Letter(glyph, file.Advance(glyph));
        },
        file);

    public bool Has(int character) => Get(character).Glyph != 0;

    /// <summary>Digits that change all take the width of 0, so that the number stands still.</summary>
    public float Width(int character, bool evenDigits) =>
        evenDigits && character is >= '0' and <= '9' ? digitWidth : Get(character).Width;

    public float Kerning(int left, int right) => file.Kerning(Get(left).Glyph, Get(right).Glyph);

    /// <summary>Draws the usual letters on another thread, so that the first page finds them ready.</summary>
    public static Task Prepare() => PatientThreads.Awaited.StartNew(() =>
    {
        foreach (TypeFace face in (TypeFace[])[Bold, SemiBold])
        {
            for (char letter = ' '; letter <= '~'; letter++)
            {
                face.Draw(face.Get(letter).Glyph);
            }
        }
    });

    /// <summary>The distance field of a shape; drawn once for the process.</summary>
    public Field Draw(int glyph) => fields.GetOrAdd(glyph, g => new Lazy<Field>(() => Paint(g))).Value;

    private static TypeFace Load(string font)
    {
        using Stream file = typeof(TypeFace).Assembly.GetManifestResourceStream(font)
            ?? throw new InvalidOperationException($"The engine was built without {font}.");
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return new TypeFace(new FontFile(bytes));
    }

    private Field Paint(int glyph)
    {
        List<List<Vector2>> outline = file.Outline(glyph);
        foreach (List<Vector2> line in outline)
        {
            for (int i = 0; i < line.Count; i++)
            {
                line[i] *= new Vector2(FieldSize, -FieldSize);
            }
        }

        if (outline.Count == 0)
        {
            return new Field(null, Vector2.Zero, Vector2.Zero);
        }

        var sides = new OutlineSides(outline, merges: true);
        int left = (int)MathF.Floor(sides.Low.X) - FieldReach;
        int top = (int)MathF.Floor(sides.Low.Y) - FieldReach;
        int width = (int)MathF.Ceiling(sides.High.X) + FieldReach - left;
        int height = (int)MathF.Ceiling(sides.High.Y) + FieldReach - top;
        var picture = new Picture(width, height);
        Parallel.For(0, height, PatientThreads.Shared, y =>
        {
            for (int x = 0; x < width; x++)
            {
                float distance = sides.Distance(left + x + .5f, top + y + .5f);
                byte value = (byte)Math.Clamp(128.5f - (distance * 127 / FieldReach), 0, 255);
                picture[x, y] = new(value, value, value, value);
            }
        });
        return new Field(picture, new Vector2(left, top) / FieldSize, new Vector2(width, height) / FieldSize);
    }
}

using System.Buffers.Binary;
using System.Numerics;

namespace Vantor;

/// <summary>
/// Reads letters out of a TrueType file: which shape a character has, how wide it is, and how near two may stand.
/// All results are in em, with y upwards from the baseline.
/// </summary>
public sealed class FontFile
{
    private const int CurveSteps = 8;

    private readonly byte[] data;
    private readonly Dictionary<string, int> tables = [];
    private readonly int glyphCount;
    private readonly int advanceCount;
    private readonly bool longOffsets;
    private readonly float em;
    private readonly int characterMap;
    private readonly FontKerning? kerning;

    public FontFile(byte[] data)
    {
        this.data = data;
        int count = U16(4);
        for (int i = 0; i < count; i++)
        {
            int entry = 12 + (16 * i);
            tables[System.Text.Encoding.ASCII.GetString(data, entry, 4)] = (int)U32(entry + 8);
        }

        em = 1f / U16(tables["head"] + 18);
        longOffsets = U16(tables["head"] + 50) == 1;
        glyphCount = U16(tables["maxp"] + 4);
        advanceCount = U16(tables["hhea"] + 34);
        characterMap = FindCharacterMap();
        kerning = tables.TryGetValue("GPOS", out int positions) ? new FontKerning(data, positions) : null;
    }

    /// <summary>The shape's number in the file; 0 when the font lacks the character.</summary>
    public int Glyph(int character)
    {
        int map = characterMap;
        if (U16(map) == 12)
        {
            int groups = (int)U32(map + 12);
            for (int i = 0; i < groups; i++)
            {
                int group = map + 16 + (12 * i);
                if (character >= U32(group) && character <= U32(group + 4))
                {
                    return (int)(U32(group + 8) + character - U32(group));
                }
            }

            return 0;
        }

        int segments = U16(map + 6) / 2;
        int ends = map + 14;
        int starts = ends + (2 * segments) + 2;
        for (int i = 0; i < segments; i++)
        {
            if (character > U16(ends + (2 * i)))
            {
                continue;
            }

            int start = U16(starts + (2 * i));
            if (character < start)
            {
                return 0;
            }

            int delta = U16(starts + (2 * (segments + i)));
            int rangeAt = starts + (2 * ((2 * segments) + i));
            int range = U16(rangeAt);
            int glyph = range == 0 ? character : U16(rangeAt + range + (2 * (character - start)));
            return glyph == 0 ? 0 : (glyph + delta) & 0xFFFF;
        }

        return 0;
    }

    public float Advance(int glyph) => U16(tables["hmtx"] + (4 * Math.Min(glyph, advanceCount - 1))) * em;

    /// <summary>How much nearer (negative) or farther the right letter stands than its width says.</summary>
    public float Kerning(int left, int right) => (kerning?.Between(left, right) ?? 0) * em;

    /// <summary>The closed outlines of a letter, curves already cut into short lines.</summary>
    public List<List<Vector2>> Outline(int glyph)
    {
        var contours = new List<List<Vector2>>();
        AddOutline(glyph, Matrix3x2.CreateScale(em), contours, 0);
        return contours;
    }

    private void AddOutline(int glyph, Matrix3x2 place, List<List<Vector2>> contours, int depth)
    {
        if (glyph < 0 || glyph >= glyphCount || depth > 5)
        {
            return;
        }

        int index = tables["loca"];
        int from = longOffsets ? (int)U32(index + (4 * glyph)) : 2 * U16(index + (2 * glyph));
        int to = longOffsets ? (int)U32(index + (4 * glyph) + 4) : 2 * U16(index + (2 * glyph) + 2);
        if (from == to)
        {
            return;
        }

        int at = tables["glyf"] + from;
        int count = I16(at);
        if (count >= 0)
        {
            AddSimple(at + 10, count, place, contours);
        }
        else
        {
            AddComposite(at + 10, place, contours, depth);
        }
    }

    private void AddComposite(int at, Matrix3x2 place, List<List<Vector2>> contours, int depth)
    {
        const int words = 1, offsets = 2, oneScale = 8, more = 32, twoScales = 64, matrix = 128;
        int flags;
        do
        {
            flags = U16(at);
            int part = U16(at + 2);
            at += 4;
            var move = Vector2.Zero;
            if ((flags & offsets) != 0)
            {
                move = (flags & words) != 0 ? new(I16(at), I16(at + 2)) : new((sbyte)data[at], (sbyte)data[at + 1]);
            }

            at += (flags & words) != 0 ? 4 : 2;
            var own = Matrix3x2.Identity;
            if ((flags & oneScale) != 0)
            {
                own.M11 = own.M22 = Fraction(at);
                at += 2;
            }
            else if ((flags & twoScales) != 0)
            {
                (own.M11, own.M22) = (Fraction(at), Fraction(at + 2));
                at += 4;
            }
            else if ((flags & matrix) != 0)
            {
                own.M11 = Fraction(at);
                own.M12 = Fraction(at + 2);
                own.M21 = Fraction(at + 4);
                own.M22 = Fraction(at + 6);
                at += 8;
            }

            own.Translation = move;
            AddOutline(part, own * place, contours, depth + 1);
        }
        while ((flags & more) != 0);
    }

    private void AddSimple(int at, int contourCount, Matrix3x2 place, List<List<Vector2>> contours)
    {
        if (contourCount == 0)
        {
            return;
        }

        int ends = at;
        int points = U16(ends + (2 * (contourCount - 1))) + 1;
        at += 2 * contourCount;
        at += 2 + U16(at);

        var flags = new byte[points];
        for (int i = 0; i < points; i++)
        {
            byte flag = data[at++];
            flags[i] = flag;
            if ((flag & 8) != 0)
            {
                for (int repeat = data[at++]; repeat > 0; repeat--)
                {
                    flags[++i] = flag;
                }
            }
        }

        float[] x = Coordinates(flags, 2, 16, ref at);
        float[] y = Coordinates(flags, 4, 32, ref at);
        int first = 0;
        for (int c = 0; c < contourCount; c++)
        {
            int last = U16(ends + (2 * c));
            AddContour(flags, x, y, first, last, place, contours);
            first = last + 1;
        }
    }

    private float[] Coordinates(byte[] flags, int shortBit, int sameBit, ref int at)
    {
        var result = new float[flags.Length];
        int value = 0;
        for (int i = 0; i < flags.Length; i++)
        {
            bool same = (flags[i] & sameBit) != 0;
            if ((flags[i] & shortBit) != 0)
            {
                value += same ? data[at] : -data[at];
                at++;
            }
            else if (!same)
            {
                value += I16(at);
                at += 2;
            }

            result[i] = value;
        }

        return result;
    }

    private static void AddContour(
        byte[] flags, float[] x, float[] y, int first, int last, Matrix3x2 place, List<List<Vector2>> contours)
    {
        int count = last - first + 1;
        if (count < 2)
        {
            return;
        }

        Vector2 Point(int i) => Vector2.Transform(new(x[first + (i % count)], y[first + (i % count)]), place);
        bool OnCurve(int i) => (flags[first + (i % count)] & 1) != 0;

        int begin = 0;
        while (begin < count && !OnCurve(begin))
        {
            begin++;
        }

        // A contour without a point on the curve starts half-way between two control points.
        bool floating = begin == count;
        begin = floating ? 0 : begin;
        Vector2 current = floating ? (Point(count - 1) + Point(0)) / 2 : Point(begin);
        var line = new List<Vector2> { current };
        for (int step = floating ? 0 : 1; step <= count - (floating ? 1 : 0); step++)
        {
            int i = begin + step;
            if (OnCurve(i))
            {
                current = Point(i);
                line.Add(current);
                continue;
            }

            Vector2 control = Point(i);
            bool nextOn = OnCurve(i + 1);
            Vector2 end = nextOn ? Point(i + 1) : (control + Point(i + 1)) / 2;
            for (int n = 1; n <= CurveSteps; n++)
            {
                float t = n / (float)CurveSteps;
                line.Add(Vector2.Lerp(Vector2.Lerp(current, control, t), Vector2.Lerp(control, end, t), t));
            }

            current = end;
            step += nextOn ? 1 : 0;
        }

        contours.Add(line);
    }

    private int FindCharacterMap()
    {
        int map = tables["cmap"];
        int best = -1;
        for (int i = 0; i < U16(map + 2); i++)
        {
            int at = map + (int)U32(map + 4 + (8 * i) + 4);
            int format = U16(at);
            if (format == 12 || (format == 4 && best < 0))
            {
                best = at;
            }
        }

        return best >= 0 ? best : throw new InvalidDataException("The font has no readable character map.");
    }

    private int U16(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));

    private int I16(int at) => BinaryPrimitives.ReadInt16BigEndian(data.AsSpan(at));

    private uint U32(int at) => BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(at));

    private float Fraction(int at) => I16(at) / 16384f;
}

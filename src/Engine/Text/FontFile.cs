using System.Numerics;
using static StbTrueTypeSharp.StbTrueType;

namespace Vantor;

/// <summary>
/// Reads letters out of a TrueType file: which shape a character has, how wide it is, and how near two may stand.
/// All results are in em, with y upwards from the baseline.
/// </summary>
public sealed unsafe class FontFile
{
    private const int CurveSteps = 8;

    private readonly stbtt_fontinfo font;
    private readonly float em;

    public FontFile(byte[] data)
    {
        font = CreateFont(data, 0) ?? throw new InvalidDataException("The font can't be read.");
        em = stbtt_ScaleForMappingEmToPixels(font, 1);
    }

    /// <summary>The shape's number in the file; 0 when the font lacks the character.</summary>
    public int Glyph(int character) => stbtt_FindGlyphIndex(font, character);

    public float Advance(int glyph)
    {
        int advance, bearing;
        stbtt_GetGlyphHMetrics(font, glyph, &advance, &bearing);
        return advance * em;
    }

    /// <summary>How much nearer (negative) or farther the right letter stands than its width says.</summary>
    public float Kerning(int left, int right) => stbtt_GetGlyphKernAdvance(font, left, right) * em;

    /// <summary>The closed outlines of a letter, curves already cut into short lines.</summary>
    public List<List<Vector2>> Outline(int glyph)
    {
        List<List<Vector2>> contours = [];
        stbtt_vertex* corners;
        int count = stbtt_GetGlyphShape(font, glyph, &corners);
        for (int i = 0; i < count; i++)
        {
            stbtt_vertex corner = corners[i];
            Vector2 end = new Vector2(corner.x, corner.y) * em;
            switch (corner.type)
            {
                case STBTT_vmove:
                    contours.Add([end]);
                    break;
                case STBTT_vline:
                    contours[^1].Add(end);
                    break;
                default:
                    Vector2 start = contours[^1][^1], control = new Vector2(corner.cx, corner.cy) * em;
                    for (int n = 1; n <= CurveSteps; n++)
                    {
                        float t = n / (float)CurveSteps;
                        contours[^1].Add(Vector2.Lerp(Vector2.Lerp(start, control, t), Vector2.Lerp(control, end, t), t));
                    }

                    break;
            }
        }

        stbtt_FreeShape(font, corners);
        return contours;
    }
}

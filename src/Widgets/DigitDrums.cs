/*
 * Paints a number from its right end leftwards, the fraction of the value setting how far the last
 * digit has turned towards the next. Width counts digits and thousands gaps by the same rules as
 * Paint, so the two must change together. Both treat negative values as 0.
 */
using System.Numerics;

namespace Vantor;

/// <summary>A number whose digits turn like drums. A drum that passes from 9 to 0 takes its left neighbour along.</summary>
public static class DigitDrums
{
    private const float ThousandsGap = .22f;
    private const float DrumStep = 1.15f;

    public static float Width(double value, float size)
    {
        int digits = ((long)Math.Max(0, value)).ToString().Length;
        return ((TypeFace.Bold.Width('0', true) * digits) + (ThousandsGap * ((digits - 1) / 3))) * size;
    }

    /// <param name="end">Right end and middle of the number.</param>
    /// <param name="window">Digits vanish at its upper and lower edge.</param>
    public static void Paint(Painter painter, double value, Vector2 end, float size, Area window)
    {
        var look = new TextLook
        {
            Size = size, Color = Rgba.White, Outline = .095f, Drop = .07f, Fat = .014f, EvenDigits = true,
        };
        value = Math.Max(0, value);
        double whole = Math.Floor(value);
        float turn = (float)(value - whole);
        string digits = ((long)whole).ToString();
        CanvasClip clip = painter.Clip;
        if (turn > .001f)
        {
            PixelArea pixels = painter.Pixels(window);
            // Clips to the overlap of the window and the caller's clip, only during a turn; the
            // caller's clip is put back after the last digit.
            painter.Clip = clip with { Window = clip.Window?.Overlap(pixels) ?? pixels };
        }

        float width = TypeFace.Bold.Width('0', true) * size;
        float x = end.X;
        bool carries = true;
        for (int i = 0; i < digits.Length; i++)
        {
            int digit = digits[^(i + 1)] - '0';
            x -= width + (i > 0 && i % 3 == 0 ? size * ThousandsGap : 0);
            float moved = carries ? turn : 0;
            // The turn passes left only through an unbroken run of nines: at 1299.25 both nines
            // and the 2 move by a quarter, while the 1 rests.
            carries &= digit == 9;
            if (moved > .001f)
            {
                Digit(digit, -moved, 1 - (moved * .5f));
                Digit(digit + 1, 1 - moved, .5f + (moved * .5f));
            }
            else
            {
                Digit(digit, 0, 1);
            }
        }

        painter.Clip = clip;

        // Reads x from the loop, so x must be moved first. A turning 9 asks for digit 10, which
        // the remainder shows as 0.
        void Digit(int digit, float step, float alpha) => painter.Text(
            ((char)('0' + (digit % 10))).ToString(), new(x, end.Y + (step * size * DrumStep)), look, 0, alpha);
    }
}

/*
 * Checks the layout of tagged text and the distance fields from which letters are drawn. The
 * layout tests build a TextBlock and compare its width, its line count and the areas of single
 * characters with sums taken from the font. The field tests draw letters of TypeFace.Bold and
 * measure their pixels, and the last one follows a label through the canvas to the vertices that
 * draw it.
 */
namespace Vantor.Tests;

public sealed class TextTests
{
    private readonly TextLook look = TextLook.Page(100);

    /// <summary>
    /// Each name looks like markup, so a tag that were obeyed would take letters away and make the
    /// text narrower than the sum.
    /// </summary>
    [Theory]
    [InlineData("<size=90>Bob")]
    [InlineData("</color>[sign-plus]\u00BD<quad name=sign-plus size=30/>")]
    [InlineData("<EMOJI=x/><STYLE=1>a</STYLE>")]
    public void ThePlayersNameStandsLetterForLetterInATaggedText(string name)
    {
        var text = new TextBlock($"<color=yellow>{TextMarkup.Plain(name)}</color>", look);
        // Widths and kerning are fractions of the text size, which is 100 in this look.
        float width = name.Sum(letter => TypeFace.Bold.Get(letter).Width * 100);
        // Kerning belongs to a pair, so the loop starts at the second letter and looks back.
        for (int i = 1; i < name.Length; i++)
        {
            width += TypeFace.Bold.Kerning(name[i - 1], name[i]) * 100;
        }

        Assert.Equal(width, text.Width, .1f);
        // Places are counted in the source text with its tags, so the name begins at 14, the
        // length of the opening tag.
        Assert.All(Enumerable.Range(0, name.Length), i => Assert.NotNull(text.AreaOf("<color=yellow>".Length + i)));
    }

    [Theory]
    [InlineData("<color=faint>a</color>", "a")]
    [InlineData("<color='lightblue'>a</color>", "a")]
    [InlineData("<size=200>a</size>", "aa")]
    [InlineData("[sign-plus]", "\u00BC")]
    [InlineData("[cion]", "[cion]")]
    [InlineData("a < b", "a < b")]
    public void TagsTakeNoRoomAndUnknownOnesShow(string text, string asWideAs)
    {
        // Texts that must show as they stand are measured as one plain block, the others letter by
        // letter. Size 200 therefore has to be as wide as two single letters of size 100.
        float expected = asWideAs.Contains("cion") || asWideAs.Contains('<')
            ? new TextBlock(TextMarkup.Plain(asWideAs), look).Width
            : asWideAs.Sum(c => new TextBlock(c.ToString(), look).Width);
        Assert.Equal(expected, new TextBlock(text, look).Width, .1f);
    }

    [Theory]
    [InlineData("one two three", 0, 1)]
    [InlineData("one two three", 400, 2)]
    [InlineData("one\ntwo", 0, 2)]
    [InlineData("Donaudampfschiff", 300, 4)]
    public void LinesBreakAtBlanksAndLongWordsWhereTheyMust(string text, float width, int lines)
    {
        // A width of 0 sets no limit: then only a line feed starts a new line.
        var block = new TextBlock(text, look, new TextLimits(width, Wraps: true));
        Assert.Equal(lines, block.LineCount);
        Assert.True(width == 0 || block.Width <= width);
        // Every letter must still have an area, so none is lost where a long word is cut. Blanks
        // and line feeds are left out.
        Assert.All(text.Select((c, i) => (c, i)).Where(l => l.c is not (' ' or '\n')), l => Assert.NotNull(block.AreaOf(l.i)));
    }

    [Fact]
    public void ATextThatIsTooLongEndsInAnEllipsisWithinItsWidth()
    {
        var block = new TextBlock("Everything must go", look, new TextLimits(400));
        // The lower bound catches a text that is cut much earlier than its width demands.
        Assert.InRange(block.Width, 250, 400);
        Assert.NotNull(block.AreaOf(0));
        // 17 is the last letter of the text, which has to give way to the ellipsis.
        Assert.Null(block.AreaOf(17));
    }

    [Fact]
    public void PairsOfLettersStandAsTheFontWants()
    {
        // As fractions of the size, these bounds draw the pair 6 to 10 pixels closer at size 100.
        Assert.InRange(TypeFace.Bold.Kerning('T', 'o'), -.1f, -.06f);
        Assert.InRange(TypeFace.Bold.Kerning('A', 'V'), -.11f, -.07f);
        Assert.Equal(0, TypeFace.Bold.Kerning('n', 'n'));
        Assert.Equal(TypeFace.Bold.Width('0', true), TypeFace.Bold.Width('1', true));
    }

    /// <summary>Strokes that cross within a letter must leave no edge in its distance field, or outlines show cracks.</summary>
    [Theory]
    [InlineData('4')]
    [InlineData('Q')]
    [InlineData('&')]
    [InlineData('i')]
    [InlineData('ε')]
    public void FieldsTellTheDistanceToTheOutside(char letter)
    {
        Picture field = TypeFace.Bold.Draw(TypeFace.Bold.Get(letter).Glyph).Picture!;
        // Alpha 128 marks the edge and 255 lies FieldReach pixels inside, so this is the change of
        // alpha for one pixel.
        const float step = 127f / TypeFace.FieldReach;
        var inside = new List<(int X, int Y)>();
        var outside = new List<(int X, int Y)>();
        for (int y = 0; y < field.Height; y++)
        {
            for (int x = 0; x < field.Width; x++)
            {
                (field[x, y].A >= 128 ? inside : outside).Add((x, y));
            }
        }

        Assert.NotEmpty(inside);
        foreach ((int x, int y) in inside)
        {
            // Measures by brute force how far the nearest outside pixel is, as a reference for
            // what the field tells.
            double away = outside.Min(o => Math.Sqrt(((o.X - x) * (o.X - x)) + ((o.Y - y) * (o.Y - y))));
            double told = (field[x, y].A - 128) / step;

            // Sharp notches are thinner than a pixel: there the outside is nearer than the next pixel that shows it.
            Assert.InRange(told, Math.Min(away, TypeFace.FieldReach) - 1.8, away + .2);
        }
    }

    /// <summary>An outline that reaches the border of a letter's field shows as a box around the letter.</summary>
    [Fact]
    public void TheOutlineOfSmallLettersInALargeTextFollowsTheirShape()
    {
        using var game = new HeadlessGame();
        var page = new SceneObject("Page");
        page.AddScript<Canvas>();
        page.AddScript<Label>(label => (label.Style, label.Size, label.Text) = (TextStyle.Scene, 60, "100<size=30>XP</size>"));
        game.Frame();
        CanvasSystem canvases = game.Engine.Part<CanvasSystem>();
        canvases.Pictures.Waits = true;
        SpriteVertex[] letters = [.. canvases.Draw().Sprites.ToArray().Where(static corner => corner.IsLetter == 1)];

        Picture field = TypeFace.Bold.Draw(TypeFace.Bold.Get('X').Glyph).Picture!;
        // The strongest alpha in the top row of the X, brought to the range from 0 to 1.
        float border = Enumerable.Range(0, field.Width).Max(x => field[x, 0].A) / 255f;
        Assert.NotEmpty(letters);
        // The formula gives how solid the outline is at the border. With border 0.2, threshold 0.3
        // and slope 10 it yields -0.5, which shows nothing; above 0.01 the box would appear.
        Assert.All(letters, corner => Assert.True(((border - corner.Threshold) * corner.Slope) + .5f <= .01f, $"ends at {corner.Threshold}"));
    }
}

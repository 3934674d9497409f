/*
 * Tests the checks that the page walks rely on, by giving them small layouts written as text. Each
 * case puts its children into a box on a page, loads the page as a template, draws it in a game
 * without a window and surveys it. Word and layout checks then run over the survey, and their
 * findings must match the expected text exactly. An empty text stands for a layout that has to
 * pass.
 */
using Vantor;

namespace ZOLT.Client.Tests.Walk;

/// <summary>A walk that finds nothing must mean something: each check has a layout that sets it off, and near misses that don't.</summary>
public sealed class ChecksTests
{
    /// <summary>
    /// The button reaches from 20 to 220, so a neighbour that starts at 190 covers its last 30.
    /// </summary>
    private const string Yes = "{ name: A, scripts: { Placement: { Left: 20, Width: 200, Height: 100 }, Button: { Text: Yes } } }";

    /// <summary>
    /// Faults and near misses come in pairs. Two labels without a placement lie on each other and
    /// are reported, but not with a panel between them; two buttons that share 30 units are
    /// reported, but not when the upper one carries LiesOver.
    /// </summary>
    [Theory]
    [InlineData("raw text at Page/Box/A", "{ name: A, scripts: { Label: { Text: '??!A chest' } } }")]
    [InlineData("raw text at Page/Box/A", "{ name: A, scripts: { Label: { Text: 'Claim {NUM} quests' } } }")]
    [InlineData("raw text at Page/Box/A", "{ name: A, scripts: { Button: { Text: GENERAL_OK } } }")]
    [InlineData("no icon at Page/Box/A", "{ name: A, scripts: { IconView: { Icon: nothing-of-the-kind } } }")]
    [InlineData("cut text at Page/Box/A", "{ name: A, scripts: { Placement: { Width: 200 }, Label: { Text: Great Hammerhead, Smallest: 1 } } }")]
    [InlineData("broken word at Page/Box/A", "{ name: A, scripts: { Placement: { Width: 150 }, Label: { Text: Hammerhead, Wraps: true } } }")]
    [InlineData("small text at Page/Box/A", "{ name: A, scripts: { Placement: { Width: 200 }, Label: { Text: Great Hammerhead, Smallest: 0.3 } } }")]
    [InlineData("text wider than Page/Box/A", "{ name: A, scripts: { Placement: { Width: 150, Height: 100 }, Button: { Text: Hammerhead } } }")]
    [InlineData("off the screen at Page/Box/A", "{ name: A, scripts: { Placement: { Left: -400, Width: 400 }, Label: { Text: Hammerhead } } }")]
    [InlineData("outside its panel at Page/Box/A", "{ name: A, scripts: { Label: { Text: \"1\\n2\\n3\\n4\\n5\\n6\\n7\\n8\", Wraps: true } } }")]
    [InlineData("outside its panel at Page/Box/Row/A",
        "{ name: Row, scripts: { Placement: , Row: }, children: [ { name: A, scripts: { Placement: { Width: 700, Height: 400 }, Button: } } ] }")]
    [InlineData("overlap of Page/Box/A and Page/Box/B", "{ name: A, scripts: { Label: { Text: Tiger } } }, { name: B, scripts: { Label: { Text: Bull } } }")]
    [InlineData("overlap of Page/Box/A and Page/Box/B", Yes + ", { name: B, scripts: { Placement: { Left: 190, Width: 200, Height: 100 }, Button: } }")]
    [InlineData("overlap of Page/Box/B and Page/Box/A", Yes + ", { name: B, scripts: { Placement: { Left: 190 }, Label: { Text: Tiger } } }")]
    [InlineData("", Yes + ", { name: B, scripts: { Placement: { Left: 190, Width: 200, Height: 100 }, Button: , LiesOver: } }")]
    [InlineData("", "{ name: Badge, scripts: { Placement: { Right: -30, Top: -30, Width: 90, Height: 90 }, Button: } }")]
    [InlineData("", "{ name: A, scripts: { Label: { Text: Tiger } } }, { name: Lid, scripts: { Panel: } }, { name: B, scripts: { Label: { Text: Bull } } }")]
    public void ALayoutShowsItsFault(string fault, string children)
    {
        using HeadlessGame game = new();
        MemoryContent files = new();
        // With two dollar signs only the doubled braces insert the children, and the single ones
        // stay as part of the layout's own syntax.
        files["Page.prefab"] = $$"""
            name: Page
            scripts: { Canvas: }
            children: [ { name: Box, scripts: { Placement: { Width: 600, Height: 300 }, Panel: }, children: [ {{children}} ] } ]
            """;
        // The layout names its scripts by type, so the assembly that holds them must be known
        // before the page is loaded.
        game.Engine.Assets.Types.Add(typeof(Panel).Assembly);
        game.Engine.Assets.AddSource(files);
        game.Engine.Assets.Load<Template>("Page")!.Copy(new SceneObject("Top"));
        // The copy needs frames to start its scripts and lay itself out before it can be surveyed.
        game.Frames(2);

        CanvasSurvey survey = game.Engine.Part<CanvasSystem>().Survey();
        // Word faults come before layout faults, and the screen is taken as 1080 × 1920. The
        // filter lets each text through to the word checks.
        IEnumerable<PageFault> found = WordChecks.Of(survey, static _ => true).Concat(new LayoutChecks(survey.Marks, new(0, 0, 1080, 1920)).All());

        // The findings are joined into one text, so a second, unexpected fault fails a case just
        // as a missing one does.
        Assert.Equal(fault, string.Join(", ", found.Select(static one => one.What)));
    }
}

/*
 * Checks the set of page layouts as a whole, beside the walks that visit pages one at a time. One
 * test compares the layouts with the rows of the walk classes, the other loads each layout and
 * looks for words or buttons under a fixed area at the top. Both take their pages from HasLayout
 * less NeverOpened, and both call Begin before they touch the register or the assets.
 */
using Vantor;

namespace ZOLT.Client.Tests.Walk;

public sealed class EveryPageTests : ServedGame
{
    /// <summary>Layouts that have a page's name and are only shown as a part of another one.</summary>
    private static readonly PageEnum[] NeverOpened = [PageEnum.NOTIFICATION_COLLECT_RESROUCE];

    [Fact]
    public void EveryPageWithALayoutHasARowAndEveryKnownFaultToo()
    {
        Begin(OnlyPages);
        // Walks are found by reflection, so a new concrete subclass in this assembly counts
        // without being registered. It needs a public constructor without parameters, or
        // CreateInstance throws.
        PageWalk[] features = [.. typeof(PageWalk).Assembly.GetTypes().Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(PageWalk)))
            .Select(static type => (PageWalk)Activator.CreateInstance(type)!)];

        PageEnum[] without = [.. Enum.GetValues<PageEnum>().Where(HasLayout).Except(NeverOpened)
            .Except(features.SelectMany(static feature => feature.Rows).Select(static row => row.Page))];
        Assert.True(without.Length == 0, $"These pages need a row in tests/Client.Tests/Walk: {string.Join(", ", without)}");
        // A known fault must begin with the name of a row in its own walk, followed by a colon and
        // a space. Renaming or removing a row therefore fails here until its known faults follow.
        Assert.Empty(features.SelectMany(static feature => feature.Known.Where(
            fault => !feature.Rows.Any(row => fault.StartsWith($"{row.Name}: ", StringComparison.Ordinal)))));
    }

    /// <summary>They come over all pages.</summary>
    [Fact]
    public void NoPageHasWordsOrButtonsWhereTheCountersOfAGainAppear()
    {
        Begin(OnlyPages);
        Area counters = new(180, 0, 720, 52);
        SceneObject front = new("Front");
        front.AddScript<Canvas>(static canvas => canvas.Order = 5000);
        List<string> covered = [];
        foreach (PageEnum page in Enum.GetValues<PageEnum>().Where(HasLayout).Except(NeverOpened))
        {
            SceneObject layout = UIPageRegister.GetInstance()!.GetPageInfo(page)!.Load()!.Copy(front);
            Run.Frame();
            // A mark counts only if it belongs to this layout and shares a real area with the
            // counters; touching along an edge gives a width or height of zero and passes.
            covered.AddRange(Run.Engine.Part<CanvasSystem>().Survey().Marks
                .Where(mark => (mark.Text is not null || mark.Widget is PressWidget or HoldButton) && mark.Widget.SceneObject.IsWithin(layout)
                    && mark.Shown.Overlap(counters) is { Width: > 0, Height: > 0 })
                .Select(mark => $"{page}: {PageFault.PathOf(mark.Widget.SceneObject)}"));
            // Removed before the next copy, so layouts do not pile up under Front.
            layout.Destroy();
        }

        Assert.Empty(covered);
    }

    /// <summary>
    /// A page needs both an entry in the register and an existing template asset; a missing
    /// register or entry gives false.
    /// </summary>
    private bool HasLayout(PageEnum page) =>
        UIPageRegister.GetInstance()?.GetPageInfo(page) is { } info && Run.Engine.Assets.Exists(info.prefab + AssetPaths.Template);
}

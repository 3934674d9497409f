/*
 * Shows page patterns filled with sample content. PatternEntry makes the entry's name from the
 * pattern, registers the pattern's path under BASIC_INFO and pops that page up; once it is made,
 * its first child goes to Fill. The subclasses find their widgets by path, so those paths must
 * match the names in the pattern files.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Opens a pattern as if it were a page of its own, with something on it.</summary>
public abstract class PatternEntry(string pattern, string summary) : PageEntry
{
    /// <summary>
    /// Gift becomes pattern-gift; the invariant form gives the same name under any language
    /// setting.
    /// </summary>
    public sealed override string Name => $"pattern-{pattern.ToLowerInvariant()}";

    public sealed override string Summary => summary;

    protected sealed override void Open(PageManager pages)
    {
        // Has to come before the popup, which finds the pattern's file through this page value.
        UIPageRegister.GetInstance()!.RegisterPage(PageEnum.BASIC_INFO, $"pages/Patterns/{pattern}");
        // Fill waits for the callback, since the objects it looks up are there once the page is
        // made.
        pages.PopUpPage(PageEnum.BASIC_INFO, callback: page => Fill(page.UIRootObject!.Children[0]));
    }

    protected abstract void Fill(SceneObject page);
}

public sealed class PricePattern() : PatternEntry("Price", "what something costs, and the way to get it")
{
    protected override void Fill(SceneObject page)
    {
        page.FindChild("Window/Head/Title")!.GetScript<ITextWidget>().SetRawText("Almost there!");
        page.FindChild("Window/Body/Content")!.GetScript<ITextWidget>().SetRawText("The new hatchery still needs");
        // One need has equal amounts and two fall short, so met and open needs can be seen side by
        // side.
        page.FindChild("Window/Body/Slot/Needs")!.GetScript<UIList>()!.Fill<Need>([new("coin", 5000, 5000), new("food", 320, 500), new("egg", 1, 3)]);
        Button button = page.FindChild("Window/Body/Buttons/Yes")!.GetScript<Button>()!;
        button.SetRawText("Get the rest");
        button.Detail = "[diamond]45";
    }
}

public sealed class GiftPattern() : PatternEntry("Gift", "a chest opens and throws out its treasures")
{
    protected override void Fill(SceneObject page)
    {
        page.FindChild("Stage/Reason")!.GetScript<ITextWidget>().SetRawText("First win of the day");
        // The egg alone is marked as new, which shows the mark beside plain gifts.
        page.FindChild("Stage/Gifts")!.GetScript<GiftFan>()!.Show(
            [new Gift("coin", "2\u2009400", Skin.Sun), new Gift("egg", "Mako egg", Skin.Violet, IsNew: true), new Gift("diamond", "25", Skin.Lagoon)]);
    }
}

public sealed class BubblePattern() : PatternEntry("Bubble", "explains what a button means")
{
    protected override void Fill(SceneObject page)
    {
        page.FindChild("Bubble/Title")!.GetScript<ITextWidget>().SetRawText("The clan");
        page.FindChild("Bubble/Content")!.GetScript<ITextWidget>().SetRawText("Its members send each other food. Ask for yours every day.");
        IWindow window = page.Engine.Platform.Window;
        // Measured in the window and not in the page's own units: in a window of 1000 by 2000 the
        // bubble points at (910, 1120), near the right edge.
        page.FindChild("Bubble")!.GetScript<InfoBubble>()!.PointAt(new Vector2(window.Width * .91f, window.Height * .56f));
    }
}

public sealed class ResultPattern() : PatternEntry("Result", "how a duel ended, and what it brought")
{
    protected override void Fill(SceneObject page)
    {
        page.FindChild("Stage/Title")!.GetScript<ITextWidget>().SetRawText("Victory!");
        page.FindChild("Stage/Window/Content")!.GetScript<ITextWidget>().SetRawText("Three rounds against Marlo's team");
        page.FindChild("Stage/Window/Rows")!.GetScript<UIList>()!.Fill<Outcome>(
            [new("trophy", "Trophies", "+28"), new("coin", "Coins", "+1\u2009200"), new("star", "Experience", "+340")]);
    }
}

public sealed class ListPattern() : PatternEntry("List", "a whole page with tabs, many cards and a foot")
{
    protected override void Fill(SceneObject page)
    {
        page.FindChild("Page/Head/Title")!.GetScript<ITextWidget>().SetRawText("Treasures");
        page.FindChild("Page/Head/Back")!.Active = true;
        TabBar tabs = page.FindChild("Page/Tabs/Bar")!.GetScript<TabBar>()!;
        tabs.Tabs.AddRange(["All", "Mine", "New", "Missing"]);
        // Tabs and foot are switched on together, after the tab bar has got its names.
        page.FindChild("Page/Tabs")!.Active = page.FindChild("Page/Foot")!.Active = true;
        page.FindChild("Page/Foot/Action")!.GetScript<ITextWidget>().SetRawText("Choose");
        CellList list = page.FindChild("Page/Rows/List")!.GetScript<CellList>()!;
        // Set before Show fills the list, so that the cells are laid out in three columns from the
        // start.
        list.Columns = 3;
        // Leaves out icons with a hyphen in their name: coin stays, shark-reef goes.
        AllIconsSheet.Show(list, static icon => !icon.Contains('-'));
    }
}

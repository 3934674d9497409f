/*
 * Narrows the icon sheet to names that begin with one of four prefixes, and prepares the game's
 * content and art before the base class fills the page.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>What design tables name: items, buildings, quests, stories, frames.</summary>
public sealed class TableIconSheet : AllIconsSheet
{
    private static readonly string[] Families = ["item-", "building-", "quest-", "story-"];

    public override string Name => "icons-tables";

    public override string Summary => "the icons of items, buildings, quests and stories";

    protected override void Fill(SceneObject page)
    {
        // Source and types come before the art part is asked for, and all three before the base,
        // which reads the icon names once.
        page.Engine.Assets.AddSource(ContentFolder.OfGame());
        page.Engine.Assets.Types.Add(typeof(GameArt).Assembly);
        page.Engine.Part<GameArt>();
        base.Fill(page);
    }

    protected override bool Shows(string icon) => Array.Exists(Families, family => icon.StartsWith(family, StringComparison.Ordinal));
}

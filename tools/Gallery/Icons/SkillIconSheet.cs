/*
 * Narrows the icon sheet to names that begin with "skill-" or "buff-", and prepares the game's art
 * before the base class fills the page.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>What battles name: skills and buffs.</summary>
public sealed class SkillIconSheet : AllIconsSheet
{
    private static readonly string[] Families = ["skill-", "buff-"];

    public override string Name => "icons-skills";

    public override string Summary => "the icons of skills and buffs";

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.AddSource(ContentFolder.OfGame());
        page.Engine.Assets.Types.Add(typeof(GameArt).Assembly);
        // The base reads the library's names once while filling, so whatever adds names has to
        // come before it.
        page.Engine.Part<GameArt>();
        base.Fill(page);
    }

    protected override bool Shows(string icon) => Array.Exists(Families, family => icon.StartsWith(family, StringComparison.Ordinal));
}

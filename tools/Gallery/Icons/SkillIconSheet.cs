using Vantor;
using ZOLT.Art;
using ZOLT.Art.Icons;
using ZOLT.Art.Sharks;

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
        page.Engine.Assets.AddMaker(new VillageArtMaker());
        IconLibrary.Add(new TableIcons(page.Engine, new SharkModels(page.Engine).Species.Select(static species => species.Name)));
        IconLibrary.Add(new SkillIcons());
        base.Fill(page);
    }

    protected override bool Shows(string icon) => Array.Exists(Families, family => icon.StartsWith(family, StringComparison.Ordinal));
}

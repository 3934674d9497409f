using Vantor;

namespace ZOLT;

/// <summary>A family's emblem, on a medal in its colour.</summary>
public sealed class SharkFamilyIconView : Widget
{
    private FamilyWaters? family;

    /// <summary>The medal has a golden rim: the player has the whole family.</summary>
    [NotAuthored]
    public bool IsGilded { get; set; }

    public void Init(int familyID) => family = FamilyWaters.Of(Engine, familyID);

    protected override void Paint(Painter painter)
    {
        if (family is null)
        {
            return;
        }

        Area area = Bounds;
        float radius = area.Height / 2;
        painter.Disc(area.Centre, radius, (IsGilded ? Skin.Sun : Skin.Pearl) with { LipHeight = 0, Gloss = 0 });
        painter.Disc(area.Centre, radius * 0.8f, Skin.DeepWell with { Top = family.Color.Darker(0.25f), Bottom = family.Color.Lighter(0.15f), WellDepth = 6 });
        painter.Icon(family.Emblem, area.Centre, radius * 1.3f);
    }
}

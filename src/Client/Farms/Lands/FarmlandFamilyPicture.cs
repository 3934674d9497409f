using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A family in the water of its land; those that the player lacks are shadows. Painted, since a list shows many at once.</summary>
public sealed class FarmlandFamilyPicture : Widget
{
    /// <summary>From one to the next in a row, in lengths of a shark.</summary>
    private const float Apart = 1.08f;

    private static readonly IconTweak Shadow = new(0.42f, Tint: Rgba.Hex(0x061A40));

    private List<(string Icon, bool IsOwned)> members = [];
    private Rgba shallow;
    private Rgba deep;

    /// <summary>Knows the colours of each land's water.</summary>
    public TrialFarmSharkWanderSceneConfig Waters { get; set; } = null!;

    /// <summary>Room at the left that belongs to the land's island.</summary>
    public float IslandRoom { get; set; } = 300;

    public void Show(string area)
    {
        int family = DataManager.FamilyFarm!.GetFamilyID(area);
        members =
        [
            .. DataManager.FamilyFarm.GetBreedsInArea(area).Select(DataManager.Breeds.Find<Breed>).OfType<Breed>()
                .Where(breed => breed.FamilyID == family && !SharkPediaHelper.IsSecret(breed.Id))
                .Select(static breed => (SharkPictures.Of(breed), DataManager.Fishes!.OwnsBreed(breed.Id))),
        ];
        if (Waters.Sections.Find(land => FarmLand.AreaOf(land.SectionId) == area) is { Levels: [var water, ..] })
        {
            (shallow, deep) = (ColorOf(water.BackgroundColor), ColorOf(water.FogColor));
        }
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        painter.Panel(area, new Skin
        {
            Top = shallow, Bottom = deep, Outline = Rgba.Hex(0x0A1C3B, .55f), OutlineWidth = 3, Radius = 26, Rim = Rgba.Hex(0x04183A, .25f), WellDepth = 12,
        });
        painter.Glow(new Vector2(IslandRoom / 2, area.Centre.Y), area.Height / 2, Rgba.Hex(0xFFFFFF, .45f));

        // Two staggered rows, as fish swim in a school.
        int columns = (members.Count + 1) / 2;
        float room = area.Width - IslandRoom - 30;
        float size = MathF.Min(204, room / (1 + (Apart * (columns - 0.5f))));
        float step = (room - size) / MathF.Max(1, columns - 0.5f);
        for (int i = 0; i < members.Count; i++)
        {
            float bob = members[i].IsOwned ? 4 * MathF.Sin(((float)(painter.Now % 1000) * 1.6f) + (i * 2)) : 0;
            Vector2 place = new(IslandRoom + (size / 2) + (i * step / 2), (area.Height * (i % 2 == 0 ? 0.33f : 0.71f)) + bob);
            painter.Icon(members[i].Icon, place, size, members[i].IsOwned ? new IconTweak(1) : Shadow);
        }
    }

    private static Rgba ColorOf(Vector3 color) => new(color.X, color.Y, color.Z, 1);
}

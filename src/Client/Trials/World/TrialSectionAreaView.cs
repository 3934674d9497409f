/*
 * Draws one section's island, water and clouds from the state of the TrialSectionView that owns
 * it. Register must come before Refresh and before a click, since both read the owner. Island and
 * water are made at the first Refresh that finds the section open; later ones only recolour the
 * water.
 */
using Vantor;
using ZOLT.Art;
using static ZOLT.TrialSectionView;

namespace ZOLT;

/// <summary>The island of a section in its sea, whose colours tell how far the player is there. Clouds lie there before that.</summary>
public sealed class TrialSectionAreaView : View
{
    private TrialSectionView section = null!;
    private GlobeSea? sea;
    private bool isFresh = true;

    public CloudBank Clouds { get; set; } = null!;

    public void Register(TrialSectionView owner) => (section, Clouds.Seed) = (owner, owner.SectionData!.SectionIndex);

    public void Refresh()
    {
        SectionVisualState state = section.SectionState;
        // The first refresh sets the clouds outright, so a section already open starts without
        // them. Only a later refresh of an open section parts them.
        if (state == SectionVisualState.LOCK || isFresh)
        {
            Clouds.Set(isClosed: state == SectionVisualState.LOCK);
        }
        else
        {
            Clouds.Part();
        }

        isFresh = false;
        if (state != SectionVisualState.LOCK)
        {
            ArenaAreaColorSetting colors = Engine.Assets.Load<ArenaAreaColorSetting>(ArenaAreaColorSetting.Path)!;
            sea ??= MakeIsland(section.Section!.Island);
            sea.Look = state == SectionVisualState.CURRENT ? colors.Battle : colors.LeftBehind;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The owner is read at the click, not here, so Register may follow creation.
        SceneObject.AddScript<TouchEventListener>(listener => listener.onClick += _ => section.OnClick());
    }

    private GlobeSea MakeIsland(IslandSight sight)
    {
        new SceneObject("Island", SceneObject).AddScript<GlobeIsland>(island => (island.Sight, island.Part) = (sight, IslandPart.Ground));
        return new SceneObject("Water", SceneObject).AddScript<GlobeSea>(water => water.Sight = sight);
    }
}

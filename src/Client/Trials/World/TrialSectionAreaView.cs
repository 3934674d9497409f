using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>The sea around a section's island. Its colours tell how far the player is there; clouds hide it before that.</summary>
public sealed class TrialSectionAreaView : View
{
    private const float ShadowSize = 4.2f;

    /// <summary>Above and before the clouds, as the camera sees them.</summary>
    private static readonly Vector3 ShadowPlace = new(0, 1.6f, -3);

    private TrialSectionView? section;
    private TrialSectionView.SectionVisualState? shown;
    private SceneObject? shadow;

    public ShallowRings Sea { get; set; } = null!;

    public MistBank Clouds { get; set; } = null!;

    public void Register(TrialSectionView owner) => section = owner;

    public void Refresh()
    {
        ShowShadow();
        TrialSectionView.SectionVisualState state = section!.SectionState;
        if (state == shown)
        {
            return;
        }

        bool isLocked = state == TrialSectionView.SectionVisualState.LOCK;
        Sea.SceneObject.Active = !isLocked;
        if (shown == TrialSectionView.SectionVisualState.LOCK)
        {
            Clouds.Part();
        }
        else
        {
            Clouds.SceneObject.Active = isLocked;
        }

        shown = state;
        ArenaAreaColorSetting colors = ResourceManager.LoadResource<ArenaAreaColorSetting>(ArenaAreaColorSetting.Path)!;
        Sea.Paint(state switch
        {
            TrialSectionView.SectionVisualState.CURRENT => colors.Battle,
            TrialSectionView.SectionVisualState.UNLOCKED => colors.Unlocked,
            _ => colors.Lock,
        });
    }

    /// <summary>Over the clouds of the next section moves the shadow of its master.</summary>
    private void ShowShadow()
    {
        if (section!.IsNext == shadow.Alive())
        {
            return;
        }

        if (shadow.Alive())
        {
            shadow.Destroy();
            shadow = null;
        }
        else if (section.Section!.Levels[^1].VirtualData.OpponentTeam is [var master, ..])
        {
            shadow = new SceneObject("Shadow", SceneObject);
            shadow.Transform.LocalPosition = ShadowPlace;
            shadow.AddScript<WorldIcon>(icon => (icon.Icon, icon.Size, icon.Bob) =
                ($"{SharkPictures.Of(DataManager.Breeds.GetBreedIdentifiable(master.BreedId))}-ghost", ShadowSize, 0.25f));
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.AddScript<TouchEventListener>(listener => listener.onClick += data => section?.OnClick(data));
    }
}

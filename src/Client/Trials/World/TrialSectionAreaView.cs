using Vantor;
using ZOLT.Art;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>The sea around a section's island. Its colours tell how far the player is there; clouds hide it before that.</summary>
public sealed class TrialSectionAreaView : View
{
    private TrialSectionView? section;
    private TrialSectionView.SectionVisualState? shown;

    public ShallowRings Sea { get; set; } = null!;

    public MistBank Clouds { get; set; } = null!;

    public void Register(TrialSectionView owner) => section = owner;

    public void Refresh()
    {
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

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.AddScript<TouchEventListener>(listener => listener.onClick += data => section?.OnClick(data));
    }
}

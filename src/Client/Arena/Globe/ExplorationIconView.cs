using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The sign beside an island: where the player fights, what is explored, what can be opened, what is locked.</summary>
public sealed class ExplorationIconView : Base
{
    private const float SelectedSize = 1.5f;

    private ExplorationView context = null!;

    /// <summary>Carries the markers that grow while the globe rests on the area.</summary>
    public SceneObject content { get; set; } = null!;

    public SceneObject unlocked { get; set; } = null!;

    public GlobeMarker current { get; set; } = null!;

    public SceneObject isLock { get; set; } = null!;

    public GlobeMarker toUnlockNext { get; set; } = null!;

    public ExplorationLandMarkView landmarkView { get; set; } = null!;

    public void Register(ExplorationView view)
    {
        context = view;
        landmarkView.Register(view);
        current.Clicked = toUnlockNext.Clicked = landmarkView.Marker.Clicked = OnClick;
    }

    public void OnClick() => context.OnClick();

    public void Refresh()
    {
        bool isExploring = context.GroupState == ExplorationGroupState.EXPLORING;
        bool isOffered = isExploring && context is { SelectState: ExplorationSelectState.SELECTING, State: ArenaProxy.AreaState.ToUnlockNext };
        SceneObject.Active = !isExploring || isOffered;
        toUnlockNext.SceneObject.Active = isOffered;
        toUnlockNext.Beat = context.SelectData.areaId == context.AreaId ? 0.08f : 0;
        unlocked.Active = context.State == ArenaProxy.AreaState.Unlocked;
        current.SceneObject.Active = context.State == ArenaProxy.AreaState.Current;
        isLock.Active = !isOffered && context.State is ArenaProxy.AreaState.ToUnlockNext or ArenaProxy.AreaState.ToUnlock;
        landmarkView.Tick();
        if (isExploring)
        {
            content.Transform.LocalScale = Vector3.One;
        }
    }

    /// <summary>The globe rests on the area: its page opens.</summary>
    public void Highlight(bool selected)
    {
        bool isExploring = context.GroupState == ExplorationGroupState.EXPLORING;
        content.Transform.LocalScale = new Vector3(selected && !isExploring ? SelectedSize : 1);
        if (!selected)
        {
            return;
        }

        AudioManager.Play("ZOLTUIBattleSharkSelectOs");
        if (context.CanFocus())
        {
            PageEnum page = isExploring ? PageEnum.ARENA_EXPLORE_CONTROL
                : context.State == ArenaProxy.AreaState.Unlocked ? PageEnum.LMEXPLORE_CONTROL_PANEL
                : PageEnum.ARENA_BATTLE_CONTROL;
            GlobeSheets.Open(this, page, new ArenaBattleControlPanelData(context));
        }
    }
}

/// <summary>What the pages of an area are about.</summary>
public sealed record ArenaBattleControlPanelData(ExplorationView explorationView);

using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The sign beside an island: where the player fights, what is explored, what can be opened, what is locked.</summary>
public sealed class ExplorationIconView : Base
{
    private const float SelectedSize = 1.5f;

    private ExplorationView context = null!;

    public ExplorationLandMarkView unlocked { get; set; } = null!;

    public SceneObject current { get; set; } = null!;

    public SceneObject isLock { get; set; } = null!;

    public GlobeSign toUnlockNext { get; set; } = null!;

    public void Register(ExplorationView view)
    {
        context = view;
        SceneObject.GetScript<ClickableView>()!.OnClick = view.OnClick;
    }

    public void Refresh()
    {
        ExplorationGroup group = context.Context;
        bool isExploring = group.GroupState == ExplorationGroupState.EXPLORING;
        bool isNext = context.State == ArenaProxy.AreaState.ToUnlockNext;
        bool isOffered = isExploring && group.SelectState == ExplorationSelectState.SELECTING && isNext;
        SceneObject.Active = !isExploring || isOffered;
        toUnlockNext.SceneObject.Active = isOffered;
        toUnlockNext.Beat = group.SelectedArea == context.AreaId ? 0.18f : 0.05f;
        unlocked.Refresh(context);
        current.Active = context.State == ArenaProxy.AreaState.Current;
        isLock.Active = !isOffered && context.State is ArenaProxy.AreaState.ToUnlockNext or ArenaProxy.AreaState.ToUnlock;
    }

    /// <summary>The globe rests on the area: its page opens.</summary>
    public void Highlight(bool selected)
    {
        bool isExploring = context.Context.GroupState == ExplorationGroupState.EXPLORING;
        Transform.LocalScale = new Vector3(selected && !isExploring ? SelectedSize : 1);
        if (!selected)
        {
            return;
        }

        AudioManager?.Play("ZOLTUIBattleSharkSelectOs");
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

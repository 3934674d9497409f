using Vantor;
using ZOLT.Art;
using static ZOLT.ArenaProxy;

namespace ZOLT;

/// <summary>The island of an area and the sea around it. Clouds lie there instead until the player may go there.</summary>
public sealed class ExplorationAreaView : Base
{
    private ExplorationView? context;
    private GlobeIsland? island;
    private bool isFresh = true;

    public CloudBank Clouds { get; set; } = null!;

    /// <summary>Shows the states below instead of the player's, and follows them as they are changed.</summary>
    public bool DebugMode { get; set; }

    /// <summary>Takes the place of the game's colours.</summary>
    public ArenaAreaColorSetting? DebugColorSetting { get; set; }

    public AreaState DebugAreaState { get; set; } = AreaState.ToUnlock;

    public ExplorationGroupState DebugExplorationGroupState { get; set; } = ExplorationGroupState.IDLE;

    public ExplorationSelectState DebugSelectState { get; set; } = ExplorationSelectState.SELECTING;

    public bool DebugHighlightArea { get; set; }

    /// <summary>Made with the island, when both are first seen.</summary>
    public GlobeSea? Sea { get; private set; }

    public bool IsReady => Sea is null || (Sea.IsReady && island!.IsReady);

    private ArenaAreaColorSetting ColorSettings => DebugColorSetting ?? Engine.Assets.Load<ArenaAreaColorSetting>(ArenaAreaColorSetting.Path)!;

    public void Register(ExplorationView view)
    {
        context = view;
        Clouds.Seed = view.AreaId;
        SceneObject.GetScript<ClickableView>()!.OnClick = view.OnClick;
    }

    public void Refresh()
    {
        if (DebugMode)
        {
            Show(DebugAreaState, DebugExplorationGroupState, DebugSelectState, DebugHighlightArea);
        }
        else if (context is not null)
        {
            Show(context.State, context.GroupState, context.SelectState, context.ForceHighlightArea || context.SelectData.areaId == context.AreaId);
        }
    }

    protected override void OnUpdate()
    {
        if (DebugMode)
        {
            Refresh();
        }
    }

    private void Show(AreaState state, ExplorationGroupState group, ExplorationSelectState selecting, bool isHighlighted)
    {
        bool isOffered = (state, group, selecting) is (AreaState.ToUnlockNext, ExplorationGroupState.EXPLORING, ExplorationSelectState.SELECTING);
        Uncover(isOffered || state is AreaState.Unlocked or AreaState.Current);
        if (Sea is null)
        {
            return;
        }

        ArenaAreaColorSetting colors = ColorSettings;
        Sea.Twinkles = isOffered && isHighlighted;
        Sea.Look = (state, group) switch
        {
            (AreaState.Unlocked, _) => colors.LeftBehind,
            (AreaState.Current, ExplorationGroupState.EXPLORING) => colors.Unlocked,
            (AreaState.Current, ExplorationGroupState.IDLE) => colors.Battle,
            (AreaState.Current, _) => Sea.Look,
            _ => colors.Lock,
        };
    }

    /// <summary>Clouds part before the player's eyes, unless they were gone before he came.</summary>
    private void Uncover(bool isSeen)
    {
        if (isSeen && Sea is null)
        {
            IslandSight sight = context?.Sight ?? default;
            Sea = new SceneObject("Sea", SceneObject).AddScript<GlobeSea>(sea => sea.Sight = sight);
            island = new SceneObject("Island", Sea.SceneObject).AddScript<GlobeIsland>(land => land.Sight = sight);
        }

        Sea?.SceneObject.Active = isSeen;
        if (isSeen && !isFresh)
        {
            Clouds.Part();
        }
        else
        {
            Clouds.Set(isClosed: !isSeen);
        }

        isFresh = false;
    }
}

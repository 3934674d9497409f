using System.Numerics;
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Art;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>The island of an area and the sea around it. Clouds lie over areas that are out of reach.</summary>
public sealed class ExplorationAreaView : Base
{
    private const float TwinklePace = 5;

    private static readonly Color32 Distance = new(38, 66, 140, 120);

    private ExplorationView context = null!;
    private GlobeIsland island = null!;
    private ShallowRings sea = null!;
    private MistBank? mist;
    private GlobeAreaLook? shown;
    private bool twinkles;

    public bool IsReady => !island.SceneObject.IsActive || island.IsReady;

    public void Register(ExplorationView view, IslandSight sight)
    {
        context = view;
        sea = new SceneObject("Sea", SceneObject).AddScript<ShallowRings>(static rings => rings.Width = 2.85f);
        island = new SceneObject("Island", SceneObject).AddScript<GlobeIsland>(script => script.Sight = sight);
        SceneObject.GetScript<ClickableView>()!.OnClick = view.OnClick;
    }

    public void Refresh()
    {
        bool isExploring = context.Context.GroupState == ExplorationGroupState.EXPLORING;
        bool isSelecting = isExploring && context.Context.SelectState == ExplorationSelectState.SELECTING;
        bool isOpen = context.State is ArenaProxy.AreaState.Unlocked or ArenaProxy.AreaState.Current;
        bool isNext = context.State == ArenaProxy.AreaState.ToUnlockNext;
        ArenaAreaColorSetting looks = ResourceManager.LoadResource<ArenaAreaColorSetting>(ArenaAreaColorSetting.Path)!;
        Paint(context.State switch
        {
            ArenaProxy.AreaState.Current when !isExploring => looks.Battle,
            ArenaProxy.AreaState.Current or ArenaProxy.AreaState.Unlocked => looks.Unlocked,
            ArenaProxy.AreaState.ToUnlockNext => looks.Next,
            _ => looks.Lock,
        });

        twinkles = isNext && isSelecting && (context.Context.ForceHighlightArea || context.Context.SelectedArea == context.AreaId);
        island.Veil(Distance with { A = (byte)(isOpen || isSelecting && isNext ? 0 : Distance.A) }, isOpen || isSelecting ? 0 : 0.35f);
        island.HasBorder = isOpen && (isExploring || context.State != ArenaProxy.AreaState.Current);
        island.SceneObject.Active = isOpen || isNext;
        Cover(!isOpen && !isNext);
    }

    protected override void OnUpdate()
    {
        if (twinkles)
        {
            float strength = 0.5f + (0.5f * MathF.Sin((float)Engine.Time.Now * TwinklePace));
            island.Veil(new Color32(255, 240, 170, (byte)(110 * strength)), 0);
        }
    }

    private void Paint(GlobeAreaLook look)
    {
        if (shown != look)
        {
            shown = look;
            sea.Paint(look);
        }
    }

    /// <summary>Clouds are there from the beginning or never: they only leave.</summary>
    private void Cover(bool isHidden)
    {
        if (!isHidden)
        {
            mist?.Part();
            mist = null;
        }
        else if (mist is null)
        {
            mist = new SceneObject("Clouds", SceneObject).AddScript<MistBank>();
            mist.Transform.LocalPosition = new Vector3(0, 0, 0.1f);
            mist.Transform.LocalScale = new Vector3(0.86f);
        }
    }
}

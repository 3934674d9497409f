using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One page of a list of living sharks: the model at the size that its species and level give it, and its tags.</summary>
public abstract class ThreeDSharkItemView : Script
{
    private const float Pull = 9;

    private float aside;
    private float size;

    /// <summary>Turns the model towards the player and makes units of the page out of its own.</summary>
    public SceneObject breedTarget { get; set; } = null!;

    /// <summary>Moves with the shark, and holds its effects.</summary>
    public Placement Swimmer { get; set; } = null!;

    /// <summary>Room above the model's middle, below the name, in units of the page: a species with taller fins is shown smaller.</summary>
    public float Headroom { get; set; } = float.PositiveInfinity;

    public SceneObject newLabel { get; set; } = null!;

    public SceneObject lockedVfx { get; set; } = null!;

    public InfoSharkVisual sharkVisual { get; private set; } = null!;

    protected IUnitDisplayable data { get; private set; } = null!;

    private ThreeDSharkInfoView info { get; set; } = null!;

    private float FittingSize => sharkVisual.SharkGO?.GetScript<SharkMotion>()?.Recipe is { } recipe
        ? MathF.Min(data.Scale, Headroom / (recipe.Above * sharkVisual.SharkGO.Transform.LocalScale.Y * breedTarget.Transform.LocalScale.Y))
        : data.Scale;

    public virtual void Init(IUnitDisplayable unit, InfoSharkVisualFactory factory, ThreeDSharkInfoView beside)
    {
        data = unit;
        info = beside;
        sharkVisual = factory.GetInfoSharkVisual(unit.BreedId, !unit.IsAdult(), sync: true, SharkSkinID.GetWithCode(unit.Fightable.Skin).Visual);
        sharkVisual.Effects = Swimmer.SceneObject;
        sharkVisual.SceneObject.Parent = breedTarget;
        (sharkVisual.Transform.LocalPosition, sharkVisual.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        size = FittingSize;
        sharkVisual.Transform.LocalScale = new Vector3(size);
    }

    /// <summary>The shark or the player's collection may have changed.</summary>
    public abstract void RefreshCellView();

    /// <summary>Cheers as soon as the shark has done what it is at.</summary>
    public void Celebrate() => StartRoutine(Cheer());

    /// <summary>Lets the shark come from the side, in units of the page.</summary>
    public void SwimIn(float from) => Swimmer.CentreX = aside = from;

    protected void InitInfo(bool visible, bool isNew)
    {
        info.Refresh(data);
        info.SetVisible(visible);
        newLabel.Active = visible && isNew;
    }

    protected override void OnUpdate()
    {
        float share = 1 - MathF.Exp(-Pull * Engine.Time.RealFrameTime);
        if (aside != 0)
        {
            Swimmer.CentreX = aside = MathF.Abs(aside) < 1 ? 0 : float.Lerp(aside, 0, share);
        }

        size = float.Lerp(size, FittingSize, share);
        sharkVisual.Transform.LocalScale = new Vector3(size);
    }

    private IEnumerator<Wait?> Cheer()
    {
        yield return Wait.Until(() => sharkVisual.GameplayState is not (InfoSharkVisual.eGameplayState.SHOW_ANIMATION
            or InfoSharkVisual.eGameplayState.IDLE_ANIMATION));
        sharkVisual.LevelUp();
    }
}

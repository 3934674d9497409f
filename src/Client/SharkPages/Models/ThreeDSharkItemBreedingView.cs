using ZOLT.Client;

namespace ZOLT;

/// <summary>The child that a pair may have, alive, as an entry of a list. It brings its own name and stars.</summary>
public sealed class ThreeDSharkItemBreedingView : UIListItemView<BreedingCandidate>
{
    public ThreeDSharkItemBreedInfoView Child { get; set; } = null!;

    public InfoSharkVisualFactory sharkVisualFactory { get; set; } = null!;

    public ThreeDSharkInfoView info { get; set; } = null!;

    public ClickArea Water { get; set; } = null!;

    public override void SetData(BreedingCandidate item)
    {
        sharkVisualFactory.VisualList.ForEach(static visual => visual.Recycle());
        Child.Init(new BreedDisplayWrapper(item.GetTarget()), sharkVisualFactory, info);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Water.Clicked += () => Child.sharkVisual.IdelPose();
    }
}

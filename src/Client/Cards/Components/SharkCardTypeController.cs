namespace ZOLT;

/// <summary>The sign of the shark's class.</summary>
public sealed class SharkCardTypeController : SharkCardComponentController
{
    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        Show();
    }

    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Show();
    }

    private void Show() => Face.ClassIcon = Breed is { } breed ? SharkPictures.ClassIcon(breed.SharkClass) : "";
}

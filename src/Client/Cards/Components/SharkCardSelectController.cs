namespace ZOLT;

/// <summary>A golden frame round the chosen card.</summary>
public sealed class SharkCardSelectController : SharkCardComponentController
{
    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        Unselect();
    }

    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        Unselect();
    }

    public override void Select() => Face.Chosen = true;

    public override void Unselect() => Face.Chosen = false;
}

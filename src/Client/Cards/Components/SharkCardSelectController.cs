namespace ZOLT;

/// <summary>A golden frame round the chosen card.</summary>
public sealed class SharkCardSelectController : SharkCardComponentController
{
    public override void Select() => Face.Chosen = true;

    public override void Unselect() => Face.Chosen = false;

    protected override void OnInit() => Unselect();
}

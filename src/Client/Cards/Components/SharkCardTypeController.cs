namespace ZOLT;

/// <summary>The sign of the shark's class.</summary>
public sealed class SharkCardTypeController : SharkCardComponentController
{
    protected override void OnInit() => Face.ClassIcon = Breed is { } breed ? SharkPictures.ClassIcon(breed.SharkClass) : "";
}

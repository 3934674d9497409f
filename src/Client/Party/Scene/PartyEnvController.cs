using ZOLT.Art;

namespace ZOLT.Party;

/// <summary>Hangs the picture of the player's own reef behind the stage.</summary>
public sealed class PartyEnvController : View
{
    public PartyBackdrop _bg { get; set; } = null!;

    protected override void OnStart()
    {
        if (PartyManager.GetPartySrcShot() is { } reef)
        {
            _bg.Show(reef);
        }
    }
}

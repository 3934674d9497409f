namespace ZOLT;

/// <summary>Says why a card cannot be taken, when it is tapped.</summary>
public sealed class SharkCardFarmerBlockHintSender : Base
{
    public ClickArea Button { get; set; } = null!;

    /// <summary>The key of the hint.</summary>
    public string HintLocalization { get; set; } = "";

    protected override void OnStart() => Button.Clicked += () => facade.ShowHint(HintLocalization);
}

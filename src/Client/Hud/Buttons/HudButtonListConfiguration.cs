namespace ZOLT;

/// <summary>When the village's button lists show, and when single buttons shine.</summary>
public sealed class HudButtonListConfiguration : DataAsset
{
    /// <summary>A button; its scene object bears the same name.</summary>
    public enum eButtonType
    {
        BREED = 0,
        REEF = 1,
        WORLD = 2,
        SHARK = 3,
        IAP = 4,
    }

    /// <summary>The lists may show only while one of these holds.</summary>
    public List<GameplayBusConditionData> ButtonListActiveConditions { get; set; } = [];

    /// <summary>They hide while one of these holds.</summary>
    public List<GameplayBusConditionData> ButtonListDeactiveConditions { get; set; } = [];

    public List<HudButtonHighlightStateProfile> ButtonHighlightProfiles { get; set; } = [];

    /// <summary>A button shines while all of its conditions hold.</summary>
    [Authored]
    public sealed class HudButtonHighlightStateProfile
    {
        public eButtonType Button { get; set; }

        public List<GameplayBusConditionData> HighlightConditions { get; set; } = [];
    }
}

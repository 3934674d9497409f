using Vantor;

namespace ZOLT;

/// <summary>What battles know of a species or a boss beside its model. Each bears the name of its model.</summary>
public sealed class BattleSharkVisualData : DataAsset
{
    private const string Folder = "battle/visuals/";

    /// <summary>Its cry over a beaten foe; empty keeps silent.</summary>
    public string DieSFX { get; set; } = "";

    /// <summary>Of bosses: where all stand in a fight with it. The first set counts.</summary>
    public List<RaidBossPhaseVisualSet> RaidBossPhaseVisualSets { get; } = [];

    public static BattleSharkVisualData Of(GameEngine engine, string visualId) =>
        engine.Assets.Load<BattleSharkVisualData>(Folder + visualId) ?? throw new FileNotFoundException("Battles do not know this model.", visualId);
}

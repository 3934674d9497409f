using Vantor;

namespace ZOLT;

/// <summary>What a movement shows on a joint when its clip asks for it by name: more, the higher the shark's level.</summary>
public sealed class BattleSharkFightAnimationVFXData : DataAsset
{
    private const string Folder = "battle/moves/";

    public eJoint Joint { get; set; }

    public List<BattleSharkFightVFXConfig> VFXConfigList { get; } = [];

    public static string PathOf(string configName) => Folder + configName;

    /// <summary>Null when no effect bears the name.</summary>
    public static BattleSharkFightAnimationVFXData? Find(GameEngine engine, string configName) =>
        engine.Assets.Exists(PathOf(configName)) ? engine.Assets.Load<BattleSharkFightAnimationVFXData>(PathOf(configName)) : null;

    /// <summary>Of several whose levels fit, the last one counts.</summary>
    public BattleSharkFightVFXConfig? At(int level) => VFXConfigList.FindLast(config => config.MinLevel <= level && level <= config.MaxLevel);
}

/// <summary>The effect of a movement for sharks of some levels.</summary>
[Authored]
public sealed class BattleSharkFightVFXConfig
{
    public int MinLevel { get; set; }

    public int MaxLevel { get; set; } = int.MaxValue;

    /// <summary>For a side that has none of its own.</summary>
    public Template? VFX { get; set; }

    public Template? VFXOpponent { get; set; }

    public Template? VFXPlayer { get; set; }

    public float LifeTime { get; set; } = 3;

    /// <summary>The effect stays where it began while the shark swims on.</summary>
    public bool GenerateInWorld { get; set; }

    public Template? For(Battle.BattleGroup side) => (side == Battle.BattleGroup.PLAYER ? VFXPlayer : VFXOpponent) ?? VFX;
}

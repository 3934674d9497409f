using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>How a shark looks while it has a buff. A buff names its look, or takes the one that bears the name of its picture.</summary>
public sealed class BattleBuffLook : DataAsset
{
    private const string Folder = "battle/looks/";

    public Template? VFX { get; set; }

    /// <summary>Where on the shark the effect sits.</summary>
    public eJoint VFXSkeletonNode { get; set; } = eJoint.BODY;

    /// <summary>What the shark wears meanwhile in place of its skin.</summary>
    public SharkCoat? Material { get; set; }

    /// <summary>The shape that it has meanwhile.</summary>
    public SharkCrust? Mesh { get; set; }

    /// <summary>What the portrait on the shark's card shows meanwhile.</summary>
    public BattleBuffAura? AvatarUIVFX { get; set; }

    /// <summary>Null for buffs that nobody sees.</summary>
    public static BattleBuffLook? Of(GameEngine engine, BattleBuffData buff)
    {
        string path = $"{(buff.VFX.Length > 0 ? buff.VFX : Folder + buff.BuffIcon)}.asset";
        return engine.Assets.Exists(path) ? engine.Assets.Load<BattleBuffLook>(path) : null;
    }
}

/// <summary>A shine with motes in it. They rise unless they sink.</summary>
[Authored]
public sealed record BattleBuffAura(Rgba Color, bool Sinks = false);

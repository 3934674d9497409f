using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How a shark looks while it has a buff. Buffs with one picture share their look, and bear its name.</summary>
public sealed class BattleBuffLook : DataAsset
{
    private const string Folder = "battle/looks/";

    public Template? VFX { get; set; }

    /// <summary>Where on the shark the effect sits.</summary>
    public BattleSharkVisualHelper.eJoint VFXSkeletonNode { get; set; } = BattleSharkVisualHelper.eJoint.BODY;

    /// <summary>Multiplies the colours of the skin.</summary>
    public Vector3 Tint { get; set; } = Vector3.One;

    /// <summary>What the portrait on the shark's card shows meanwhile.</summary>
    public BattleBuffAura? AvatarUIVFX { get; set; }

    /// <summary>Null for buffs that nobody sees.</summary>
    public static BattleBuffLook? Of(GameEngine engine, BattleBuffData buff) =>
        buff.BuffIcon.Length > 0 && engine.Assets.Exists(PathOf(buff)) ? engine.Assets.Load<BattleBuffLook>(PathOf(buff)) : null;

    private static string PathOf(BattleBuffData buff) => $"{Folder}{buff.BuffIcon}.asset";
}

/// <summary>A shine with motes in it. They rise unless they sink.</summary>
[Authored]
public sealed record BattleBuffAura(Rgba Color, bool Sinks = false);

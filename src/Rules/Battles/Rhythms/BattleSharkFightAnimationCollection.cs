using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>All rhythms of duels.</summary>
public sealed class BattleSharkFightAnimationCollection : DataAsset
{
    public List<BattleSharkFightAnimationConfrontation> confrontation = [];
}

/// <summary>The rhythms of two classes that meet. Each fight draws one of the groups.</summary>
[Authored]
public sealed class BattleSharkFightAnimationConfrontation
{
    /// <summary>The two classes, in any order.</summary>
    public BattleSharkData.eSharkClass[] Members = [];
    public List<BattleSharkFightAnimationGroup> AnimationGroup = [];
}

/// <summary>Rhythms that fit together: one for each shark of a fight.</summary>
[Authored]
public sealed class BattleSharkFightAnimationGroup
{
    public List<BattleSharkFightAnimationData> Animations = [];
}

/// <summary>The rhythms of one boss and of the sharks that fight it.</summary>
public sealed class RaidBossFightAnimationCollection : DataAsset
{
    /// <summary>The boss's loops, played one after the other.</summary>
    public List<BattleSharkFightAnimationGroup> raidBossFightAnimationGroup = [];

    /// <summary>For each class a group with a rhythm for each place in the team.</summary>
    public List<BattleSharkFightAnimationConfrontation> raidSharkFightAnimationGroup = [];
}

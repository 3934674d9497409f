using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>The player looks at the arena: what waits for that begins.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class JoinArena : ReplayAction;

/// <summary>Takes what reaching a tier brings.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class EnterArenaTier : ReplayAction
{
    [ActionParameter("tier")]
    public int tier;
}

/// <summary>Concludes a tier's last area. It changes nothing.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class OccupyArenaTier : ReplayAction;

[Action(ActionChannel.OrderPlayer)]
public sealed class SetArenaTeam : ReplayAction
{
    /// <summary>Shark uids by slot; an empty one leaves its slot free.</summary>
    [ActionParameter("fishes")]
    public List<string> fishes = [];

    /// <summary>The game has chosen, not the player.</summary>
    [ActionParameter("is_auto_set")]
    public bool isAutoSet;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimArenaChest : ReplayAction
{
    [ActionParameter("is_deluxe_chest")]
    public bool isDeluxeChest;
}

/// <summary>Turns one of the cards that follow a battle.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimArenaGachaReward : ReplayAction
{
    [ActionParameter("reward_index")]
    public int rewardIndex;

    [ActionParameter("is_watch_ads")]
    public bool isWatchAds;
}

/// <summary>Goes on to another sea area.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ArenaExploreArea : ReplayAction
{
    [ActionParameter("area_id")]
    public int areaId;
}

/// <summary>Counts the battles of the day anew.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ClearBattleHistoryToday : ReplayAction;

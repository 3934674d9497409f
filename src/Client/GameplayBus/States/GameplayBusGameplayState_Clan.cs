/*
 * Remembers the last clan status given to Update and matches only an equal one; a restart of the
 * bus leaves it as it is.
 */
using static ZOLT.ClanManager;

namespace ZOLT;

/// <summary>How the player stands to clans.</summary>
public sealed class GameplayBusGameplayState_Clan : GameplayBusGameplayState
{
    public ClanStatus state { get; private set; }

    public void Update(ClanStatus newState) => state = newState;

    public override bool Match(object? input) => input is ClanStatus wanted && wanted == state;
}

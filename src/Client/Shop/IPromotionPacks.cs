namespace ZOLT;

/// <summary>The manager of offers that come at certain moments of a player's progress.</summary>
public interface IPromotionPacks
{
    /// <summary>Looks which offers the player has reached.</summary>
    void SyncPendingPacks();
}

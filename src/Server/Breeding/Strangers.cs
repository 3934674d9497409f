using Dorvane.BaseGame.Core.Random;

namespace ZOLT.Server;

/// <summary>Now and then a computer player asks for one of the player's sharks, as people do.</summary>
internal static class Strangers
{
    private const long Interval = TimeSpan.SecondsPerDay / 8;

    /// <summary>So long after the beginning of an interval one asks at the latest.</summary>
    private const int Spread = 3600;

    /// <summary>So many players of about the same level may ask.</summary>
    private const int NearEnough = 30;

    /// <remarks>All follows from the time, so that each interval has one request, however often a client looks for messages.</remarks>
    public static void AskNowAndThen(ActionTurn turn)
    {
        long slot = turn.Time / Interval;
        string session = $"stranger-{slot}";
        GLibcRandR dice = new(slot);
        List<FishData> grown = [.. turn.World.Player.GetFishes().GetAllWithCondition(static shark => shark.IsAdult).DistinctBy(static shark => shark.BreedId)];
        if (turn.Time < (slot * Interval) + dice.Next(Spread) || grown.Count == 0
            || !FeatureUnlockSpecification.SatisfyBy(turn.World.ConfigCollection, turn.World.Player, FeatureUnlockConfigItem.eFeature.Broadcasting)
            || Mailbox.Knows(turn.Services.Database, turn.Player.ProfileId, BorrowSharkWorldWideEffect.MessageIdOf(session)))
        {
            return;
        }

        int stranger = turn.Services.ComputerPlayers.FindNear(turn.World.Player.GetPlayerStatus().Level, turn.Time).ElementAt(dice.Next(NearEnough));
        BorrowSharkWorldWideEffect.Ask(
            turn, turn.Player.ProfileId, ComputerPlayers.IdOf(stranger), turn.Services.ComputerPlayers.NameOf(stranger), session,
            grown[dice.Next(grown.Count)].BreedId, turn.Time + turn.World.ConfigCollection.GetBreedingSettingConfig().WorldWideBorrowSharkExpireTime);
    }
}

using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Frees a player from waits that began while the computer's clock ran ahead, once it has been set right.</summary>
/// <remarks>
/// A moment that no right clock could have stored becomes the present one. Counts of a day need no help: what was counted
/// on a day far ahead no longer counts.
/// </remarks>
/// <param name="now">Server seconds.</param>
/// <param name="timeZone">The player's.</param>
public sealed class ClockCorrection(long now, string? timeZone)
{
    /// <summary>Seconds of difference that are left to pass by themselves.</summary>
    /// <remarks>A few hours may as well mean that the clock is behind now, as happens where two systems share a computer.</remarks>
    public const long Tolerance = TimeSpan.SecondsPerDay;

    private readonly long localNow = LocalClock.GetLocalTime(now, timeZone);

    public void Apply(PlayerData player)
    {
        foreach (DataProxy proxy in player.DataProxies.Values)
        {
            switch (proxy.GetGameData())
            {
                case BuildingDatas village:
                    village.buildings
                        .FindAll(building => building.state == BuildingDataState.CONSTRUCTING && IsAhead(building.ConstructTime))
                        .ForEach(building => building.StartConstruct(now));
                    break;
                case ProduceOrderDatas production:
                    production.orders.ForEach(order => order.orderTime = Correct(order.orderTime));
                    break;
                case BreedingStatusesData breeding:
                    breeding.statues.ForEach(Correct);
                    break;
                case TrainingStatuses { statues: var rooms }:
                    rooms.ConvertAll(static room => room.trainData).ForEach(Correct);
                    break;
                case Arena arena:
                    arena.dayStartTimestamp = Correct(arena.dayStartTimestamp);
                    Correct(arena.chestStatus);
                    break;
                case ArenaGacha cards:
                    cards.lastRefreshLocalTime = CorrectLocal(cards.lastRefreshLocalTime);
                    break;
                case MapEvent globe:
                    globe.events.ForEach(one => (one.StartTime, one.JoinTime) = (Correct(one.StartTime), Correct(one.JoinTime)));
                    break;
                case PartyStatusData { playerParty: { } party }:
                    party.startTime = Correct(party.startTime, player.GameConfigCollection.GetPartyConfig().Get(party.partyId)?.prepare_time ?? 0);
                    break;
                case ClubStatus clan:
                    clan.foodRequestTimeStamp = Correct(clan.foodRequestTimeStamp);
                    break;
                case LandMarkExploration seas:
                    seas.GetAll().ForEach(sea => sea.NextChestRefreshTimeStamp = Correct(sea.NextChestRefreshTimeStamp, TimeSpan.SecondsPerDay));
                    break;
                case DailyQuest quests:
                    quests.nextRefreshTimeStamp = Correct(quests.nextRefreshTimeStamp, TimeSpan.SecondsPerDay);
                    break;
                case ReefRequestDatas wishes:
                    wishes.NextRefreshTime = Correct(
                        wishes.NextRefreshTime, player.GameConfigCollection.GetReefRequestConfig().Settings.refresh_interval);
                    break;
                case SeaAnimalInteractionData animals:
                    animals.nextRefreshTime = Correct(
                        animals.nextRefreshTime, player.GameConfigCollection.GetSeaAnimalInteractionConfig().Settings.cd_time);
                    break;
                case DailyLogin login:
                    login.LastLoginLocalTimestamp = CorrectLocal(login.LastLoginLocalTimestamp);
                    login.LastVipLoginLocalTimestamp = CorrectLocal(login.LastVipLoginLocalTimestamp);
                    break;
            }
        }
    }

    private void Correct(BreedingStatusData session)
    {
        session.startTime = Correct(session.startTime);
        if (IsAhead(session.borrowStartTime))
        {
            long ahead = session.borrowStartTime - now;
            session.borrowStartTime = now;
            session.borrowExpiredTime -= ahead;
            session.borrowAILendTime -= session.borrowAILendTime == 0 ? 0 : ahead;
        }
    }

    private void Correct(FishTrainData? training)
    {
        if (training is not null)
        {
            training.startTime = Correct(training.startTime);
        }
    }

    /// <remarks>The wait for the next battle chest is counted from the sight of the last one.</remarks>
    private void Correct(ArenaChestStatus chests)
    {
        if (IsAhead(chests.chestShownTime))
        {
            chests.chestShownTime = chests.chestGeneratedTime = now;
        }

        if (chests.ClaimDay > localNow + LocalClock.ZonesApart)
        {
            chests.ClaimDay = localNow;
        }

        chests.deluxeChestCreateLocalTime = CorrectLocal(chests.deluxeChestCreateLocalTime, TimeSpan.SecondsPerDay);
    }

    /// <param name="moment">Server seconds.</param>
    /// <param name="wait">How far ahead a right clock puts it at most.</param>
    private long Correct(long moment, long wait = 0) => IsAhead(moment - wait) ? now : moment;

    /// <inheritdoc cref="Correct(long, long)"/>
    private long CorrectLocal(long moment, long wait = 0) => moment - wait > localNow + LocalClock.ZonesApart ? localNow : moment;

    private bool IsAhead(long moment) => moment > now + Tolerance;
}

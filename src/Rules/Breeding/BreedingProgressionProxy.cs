using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's breeding sessions and three counters that start anew at midnight UTC.</summary>
public sealed class BreedingProgressionProxy : RecordProxy<BreedingStatusesData>
{
    private const int OutcomeCount = 3;

    private readonly Dictionary<string, BreedingStatusData> byBuilding = [];

    public override void OnMigration()
    {
        if (Record.ConfigMigrationVersion == BreedingStatusesData.ConfigMigrationVersionClearAllProgress)
        {
            Record.ConfigMigrationVersion++;
        }
    }

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        byBuilding.Clear();
        foreach (BreedingStatusData session in Record.statues)
        {
            byBuilding[session.buildingId] = session;
        }
    }

    /// <summary>The session of a building, or null. Pages ask this one: they must not change the record.</summary>
    public BreedingStatusData? Find(string buildingId) => byBuilding.GetValueOrDefault(buildingId);

    /// <summary>The session of a building, made when the building has none.</summary>
    public BreedingStatusData Get(string buildingId)
    {
        if (!byBuilding.TryGetValue(buildingId, out BreedingStatusData? session))
        {
            session = new BreedingStatusData { buildingId = buildingId };
            Record.statues.Add(session);
            byBuilding.Add(buildingId, session);
        }

        return session;
    }

    public List<BreedingStatusData> GetSessionsWithShark(string sharkUid) =>
        Record.statues.FindAll(session => session.parents_uid.Contains(sharkUid));

    /// <summary>The buildings in which a shark is a parent.</summary>
    public List<string> GetRoomsWithShark(string sharkUid) =>
        GetSessionsWithShark(sharkUid).ConvertAll(session => session.buildingId);

    /// <summary>Starts a breeding of two sharks of the player's own.</summary>
    /// <returns>The session's id.</returns>
    public string StartNewNormalSession(string profileId, string buildingId, long actionTime, string? breedingEvent)
    {
        BreedingStatusData session = StartNewSession(profileId, buildingId, actionTime, breedingEvent);
        session.type = BreedingType.Normal;
        session.state = BreedingState.CHOOSED;
        session.startTime = actionTime;
        return session.sessionId!;
    }

    /// <summary>Asks the clan to lend a parent. Sometimes the game lends one itself, after a while.</summary>
    /// <param name="forcedAiInterval">Seconds after which the game lends for certain; below 1, chance decides.</param>
    /// <inheritdoc cref="StartNewNormalSession" path="/returns"/>
    public string StartNewClanSession(
        string profileId, string buildingId, long actionTime, string? breedingEvent, IRandom random, int forcedAiInterval)
    {
        BreedingSettingConfig settings = GameConfigCollection.GetBreedingSettingConfig();
        int interval = forcedAiInterval;
        if (interval < 1)
        {
            int drawn = random.Next(0, settings.BorrowSharkExpireTime);
            interval = drawn > settings.AILendSharkMinTime ? drawn : 0;
        }

        BreedingStatusData session = StartNewSession(profileId, buildingId, actionTime, breedingEvent);
        WaitForHelp(session, BreedingType.Clan, actionTime, interval, settings.BorrowSharkExpireTime);
        return session.sessionId!;
    }

    /// <summary>Asks everybody to lend a parent. The game lends one itself after a fixed time.</summary>
    /// <inheritdoc cref="StartNewNormalSession" path="/returns"/>
    public string StartNewWorldWideSession(string profileId, string buildingId, long actionTime, string? breedingEvent)
    {
        BreedingSettingConfig settings = GameConfigCollection.GetBreedingSettingConfig();
        BreedingStatusData session = StartNewSession(profileId, buildingId, actionTime, breedingEvent);
        WaitForHelp(
            session,
            BreedingType.WorldWide,
            actionTime,
            settings.WorldWideAIlendSharkTime,
            settings.WorldWideBorrowSharkExpireTime);
        return session.sessionId!;
    }

    public void SetActors(string buildingId, string[] parentUids, BreedRecipe recipe)
    {
        BreedingStatusData session = Get(buildingId);
        session.parents_uid = [.. parentUids];
        session.parents_breed = [.. recipe.Parents];
        session.child_breed = recipe.Child;
    }

    public void SetPossibilities(string buildingId, List<int> possibilities) => Get(buildingId).possibilities = possibilities;

    /// <summary>Raises one of the three odds. Half of it is taken from its partner, the rest from the third.</summary>
    public void IncreasePossibility(string buildingId, int index, int delta)
    {
        BreedingStatusData session = Get(buildingId);
        List<int> odds = session.possibilities;
        int partner = (index + 1) % 2;
        int third = OutcomeCount - index - partner;
        odds[index] = Math.Min(100, odds[index] + delta);
        odds[partner] = Math.Max(0, odds[partner] - (delta / 2));
        odds[third] = 100 - odds[index] - odds[partner];
        if (odds[third] < 0)
        {
            odds[third] = 0;
            odds[partner] = 100 - odds[index];
        }

        session.all_increase_possibility_times[index]++;
    }

    /// <summary>Keeps the price that was paid, for a refund.</summary>
    public void SnapshotCost(string buildingId, Item cost) =>
        Get(buildingId).cost_snapshot = new ItemDesc(cost.ItemId, cost.Amount);

    /// <summary>A parent has been lent.</summary>
    public void AcceptLendShark(string buildingId) => Get(buildingId).state = BreedingState.CHOOSED;

    public void ResetSession(string buildingId)
    {
        if (Find(buildingId) is { } session)
        {
            Reset(session);
        }
    }

    public List<string> GetRoomsWaitingForClan() =>
    [
        .. from session in Record.statues
           where session is { type: BreedingType.Clan, state: BreedingState.WAITING_HELP }
           select session.buildingId,
    ];

    public void Finish(string buildingId)
    {
        BreedingStatusData session = Get(buildingId);
        Reset(session);
        session.retry_times = 0;
        session.startTime = 0;
    }

    public void ClearAllProgressionsOnMigration()
    {
        Record.statues.Clear();
        byBuilding.Clear();
    }

    /// <summary>Breedings given up today.</summary>
    public int GetGiveUpTimes(long actionTime) => Today(Record.giveup_times, Record.giveup_refresh_time, actionTime);

    public void AddGiveUpTimes(long actionTime)
    {
        Record.giveup_times = GetGiveUpTimes(actionTime) + 1;
        Record.giveup_refresh_time = actionTime;
    }

    /// <summary>Sharks lent to others today.</summary>
    public int GetLendTimes(long actionTime) => Today(Record.lend_times, Record.lend_refresh_time, actionTime);

    public void AddLendTimes(long actionTime)
    {
        Record.lend_times = GetLendTimes(actionTime) + 1;
        Record.lend_refresh_time = actionTime;
    }

    /// <summary>Waits skipped today for a child of a species that the player owns already.</summary>
    public int GetSkipDuplicatedSharkTimes(long actionTime) =>
        Today(Record.skip_duplicated_shark_times, Record.skip_duplicated_shark_refresh_time, actionTime);

    public void AddSkipDuplicatedSharkTimes(long actionTime)
    {
        Record.skip_duplicated_shark_times = GetSkipDuplicatedSharkTimes(actionTime) + 1;
        Record.skip_duplicated_shark_refresh_time = actionTime;
    }

    private static int Today(int times, long refreshTime, long actionTime) =>
        TimeUtil.HasNewDayBegun(actionTime, refreshTime) ? 0 : times;

    private static void Reset(BreedingStatusData session)
    {
        session.state = BreedingState.NULL;
        session.breedingEvent = null;
    }

    /// <param name="aiInterval">Seconds until the game lends a parent; 0 for never.</param>
    private static void WaitForHelp(
        BreedingStatusData session, BreedingType type, long actionTime, int aiInterval, int expireInterval)
    {
        session.type = type;
        session.state = BreedingState.WAITING_HELP;
        session.borrowStartTime = actionTime;
        session.borrowAILendTime = aiInterval > 0 ? actionTime + aiInterval : 0;
        session.borrowExpiredTime = actionTime + expireInterval;
    }

    private BreedingStatusData StartNewSession(
        string profileId, string buildingId, long actionTime, string? breedingEvent)
    {
        BreedingStatusData session = Get(buildingId);
        session.sessionId = Md5Signature.GenerateSignature($"{profileId}_{actionTime}");
        session.all_increase_possibility_times = [0, 0, 0];
        session.retry_times = 0;
        session.breedingEvent = breedingEvent;
        return session;
    }
}

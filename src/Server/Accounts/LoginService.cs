/*
 * Answers logins: finds or creates the profile behind a device and opens a session for it.
 * LoginAsync reads the token, gets the profile id from ProfileOfAsync and has that player's entry
 * in services.Players run Open, which changes the player in memory and returns the answer together
 * with the statements to store. Open needs Prepare before its later steps, because they work on
 * the account and records that Prepare fills. FindObstacle runs the same Open on a separately
 * loaded player and drops the result.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;

namespace ZOLT.Server;

/// <summary>Opens sessions and sets up new players.</summary>
internal sealed class LoginService(GameServices services, ILogger<LoginService> log)
{
    public async Task<ActionResponse> LoginAsync(SignedRequest request)
    {
        LoginToken token = LoginToken.Read(request.Header(ActionHeader.LoginTokenV2), services.Keys.DeviceIdKey);
        LoginRequest login = request.Read<LoginRequest>();
        Limits.Check(login);
        try
        {
            string device = Digests.Of(token.DeviceId);
            string profileId = await ProfileOfAsync(device);
            return await services.Players[profileId].RunAsync(player => Open(player, login, device));
        }
        catch (Exception fault) when (StorageFaults.IsOfTheDisk(fault))
        {
            log.LogError("A login can't be stored: {Reason}", fault.Message);
            return ReceivedBatch.Error((int)GameActionExceptionCode.PlayerProfileStoreFailed, "The disk takes no more");
        }
        catch (InvalidDataException fault)
        {
            // The stored profile stays as it is, and loads again once the tables or the record are mended.
            log.LogError("A profile can't be loaded: {Reason}", fault.Message);
            return ReceivedBatch.Error((int)GameActionExceptionCode.PlayerLoadProfileFailed, fault.Message);
        }
    }

    /// <summary>Has whoever has played last log in for a trial, which leaves no trace.</summary>
    /// <returns>What goes wrong, in words for the log; null when nothing does.</returns>
    public string? FindObstacle()
    {
        try
        {
            if (services.Database.FindLastPlayer() is { } profileId)
            {
                // Loaded straight from the database and not taken from services.Players, so what
                // Open changes in the player stays in this copy; the statements that it returns
                // are dropped.
                PlayerState player = PlayerState.Load(services.Database, profileId);
                Open(player, new() { TimeZone = player.Account?.TimeZone }, player.Session.Device ?? "");
            }

            return null;
        }
        catch (Exception fault) when (!StorageFaults.IsOfTheDisk(fault))
        {
            return fault.Message;
        }
    }

    /// <remarks>Two logins of a new device at once must meet in one profile: the first that is stored counts.</remarks>
    private async Task<string> ProfileOfAsync(string device)
    {
        if (services.Database.FindProfileOfDevice(device) is { } known)
        {
            return known;
        }

        // With one player, suppose device A leads to P1 and B logs in. TakeOverLastDevice renames
        // the row of A to B, the insert then finds B taken and is ignored, and B opens P1. The
        // insert takes effect only when B still has no row, so it has to come second.
        Statement begin = new("INSERT OR IGNORE INTO device VALUES ($1, $2)", device, services.Options.Chance.NewId().ToString());
        await services.Database.CommitAsync(services.Options.HasOnePlayer ? [TakeOverLastDevice(device), begin] : [begin]);
        // Read again, because another login of this device may have stored its id first, and then
        // the one made here was ignored.
        return services.Database.FindProfileOfDevice(device)!;
    }

    /// <summary>Puts a device in the place of the one that has played last, if there is one.</summary>
    private static Statement TakeOverLastDevice(string device) => new(
        """
        UPDATE OR IGNORE device SET digest = $1 WHERE digest = (
            SELECT d.digest FROM device d LEFT JOIN record r ON r.profile_id = d.profile_id AND r.key = $2
            ORDER BY json_extract(r.json, '$.time') DESC LIMIT 1)
        """,
        device,
        PlayerState.SessionKey);

    /// <summary>
    /// The session usually begins at the server's time. With services.Now at 1000 and the last
    /// action at 1020, it begins at 1020 if the tolerance is at least 20, and at 1000 if it is
    /// less. The last action's time has to be read before player.Begin replaces the session.
    /// </summary>
    private (ActionResponse Answer, IEnumerable<Statement> Changes) Open(PlayerState player, LoginRequest login, string device)
    {
        // Where the last client's clock ran ahead, this session begins no earlier than that one ended: a day that has begun must not begin again.
        long now = player.Session.ActionTime - services.Now is > 0 and <= BatchRun.ClockTolerance ? player.Session.ActionTime : services.Now;
        SessionId id = SessionId.New(player.ProfileId);
        uint seed = services.Options.Chance.NewSeed();
        // A reset player still has the old level here, since Prepare runs later; a new or reset
        // one needs the tables of level 1.
        int level = player.Account is null or { IsReset: true } ? 1 : player.Level;
        ServerTables tables = services.Tables.AtLevel(level);
        PlayerData records = new(tables.Collection);
        // A seed of 0 becomes 1 for this generator, as in glibc's srand, while the session and the
        // answer carry the seed unchanged.
        Prepare(player, records, new GLibcRandR(Math.Max(seed, 1)), now);
        player.Account!.MoveTo(login.TimeZone, now);
        player.Account.ConversionData = NewestOf(player.Account.ConversionData, login.ConversionData);
        player.Account.DeepLink = NewestOf(player.Account.DeepLink, login.FBDeferredDeepLink);
        player.Account.Created = Math.Min(player.Account.Created, now);
        new ClockCorrection(now, player.Account.TimeZone).Apply(records);
        GivenParties.Give(records, player.Account, player.ProfileId, now);
        // Comes after the clock correction and GivenParties, so that the player holds their
        // results. ReadRecords below builds the client's profile from the player, so anything
        // changed in records later would be missing there.
        records.SaveTo(player);
        player.Begin(new()
        {
            IdDigest = id.Digest,
            Device = device,
            RandomSeed = seed,
            TablesDigest = services.Tables.Digest,
            Level = level,
            LiveEventVersion = services.LiveEvents.Current.Version,
            ActionTime = now,
            Opponent = [],
        });

        // Read before the next line overwrites it, so that the answer names the version of the
        // login before this one.
        string? lastVersion = player.Account.GameVersion;
        player.Account.GameVersion = login.ClientVersion;
        PlayerProfileDTO profile = new() { gameDataList = player.ReadRecords() };
        ActionResponse answer = new()
        {
            Result = new LoginResponseDTO
            {
                ProfileId = player.ProfileId,
                ProfileName = player.Account.Name,
                ChangeProfileNameInfo = new() { LastChangeTimestamp = player.Account.NameTime, IsAutoSet = player.Account.NameTime == 0 },
                SessionId = id.ToText(),
                ServerTime = now,
                RandomSeed = seed,
                LastGameVersion = lastVersion,
                PlayerProfileDTO = profile,
                LiveEventsDTO = services.LiveEvents.Current,
                Preference = GameServices.PreferenceOf(player),
                ConfigResponseDTO = new()
                {
                    ConfigVersion = services.Tables.Collection.ConfigVersion,
                    ConfigDTOList = tables.MissingFrom(login.ConfigHashes),
                },
            },
        };
        return (answer,
        [
            .. SessionWorld.Begin(player.ProfileId, profile),
            StorePurchases.CorrectClock(player.ProfileId, now),
            .. services.WelcomeMails.Deliver(player.ProfileId, player.Account, now),
            .. services.Tournaments.Reward(player.ProfileId, now),
        ]);
    }

    /// <remarks>A service that has not answered yet must not wipe out what it told before.</remarks>
    private static string? NewestOf(string? known, string? news) => string.IsNullOrEmpty(news) ? known : news;

    /// <summary>Sets up a new player, or brings an old one up to the present rules.</summary>
    private void Prepare(PlayerState player, PlayerData records, IRandom random, long now)
    {
        PlayerDataFactory factory = PlayerDataFactory.Instance!;
        // A reset wins over a state to load. The fresh account replaces the old one with its marks
        // and starts at the present migration flag, so this branch can return without migrating.
        if (player.Account is null or { IsReset: true })
        {
            records.OnNewPlayer(player.ProfileId, random, now, null);
            player.Account = new() { Name = "", Created = now, Migration = factory.PlayerDataMigrationFlag() };
            return;
        }

        if (player.Account.StateToLoad is { } source)
        {
            // The copied records are at the source's stage of migration, so that stage is copied
            // too. With the source at 3 and the present flag at 5, the check below migrates them;
            // this account's own 5 would skip that. Clearing StateToLoad keeps the next login from
            // copying again.
            PlayerState other = PlayerState.Load(services.Database, source);
            records.Load(other.ReadRecords(), player.ProfileId, random, null);
            (player.Account.StateToLoad, player.Account.Migration) = (null, other.Account!.Migration);
        }
        else
        {
            records.Load(player.ReadRecords(), player.ProfileId, random, null);
        }

        if (player.Account.Migration < factory.PlayerDataMigrationFlag())
        {
            records.OnMirgratePlayer(player.Account.Migration, player.ProfileId, random, now, null);
            player.Account.Migration = factory.PlayerDataMigrationFlag();
        }
    }
}

/*
 * Checks the error code that each malformed, misnumbered or forbidden request gets, and what it
 * does to the player whose session it names. Requests in Harmless must leave the victim able to
 * play on; those in Refused end the session but must keep what was accepted before. Attack holds
 * both sides: the victim's SdkClient, the session id of a second player, and a RawClient for
 * requests made by hand. Its Next must match the victim's real numbering, so Play raises it after
 * each accepted action.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK.Tests;
using ZOLT.GameAction;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Server.Tests.Protocol;

public sealed class BadRequests
{
    /// <summary>
    /// Each request must bring back exactly one code. None may use up a sequence number, since the
    /// victim goes on with the same Next afterwards.
    /// </summary>
    private static readonly Dictionary<string, (int Code, Func<Attack, Task<int[]>> Send)> Harmless = new()
    {
        ["no JSON"] = ((int)CoreActionExceptionCode.RequestCorrupt, attack => attack.Client.SendAsync("{\"actions\": [", attack.Session)),
        ["nothing"] = ((int)CoreActionExceptionCode.RequestIsEmpty, attack => attack.Client.SendAsync("", attack.Session)),
        ["no actions"] = ((int)CoreActionExceptionCode.RequestIsEmpty, attack => attack.SendAsync(attack.Session)),
        ["an empty place"] = ((int)CoreActionExceptionCode.RequestCorrupt, attack => attack.Client.SendAsync("{\"actions\": [null]}", attack.Session)),
        ["an unknown class"] = ((int)CoreActionExceptionCode.RequestCorrupt,
            attack => attack.Client.SendAsync("{\"actions\": [{\"action\": {\"s_t\": \"Nonsense\"}}]}", attack.Session)),
        ["too long"] = ((int)CoreActionExceptionCode.RequestCorrupt,
            attack => attack.Client.SendAsync(new string(' ', 5 << 20), attack.Session)),
        ["unsigned"] = ((int)CoreActionExceptionCode.InvalidSignature,
            attack => attack.Client.SendAsync(RawClient.Batch(attack.Session, attack.Now, (attack.Next, new WatchAds())), attack.Session, signature: "")),
        ["no channel"] = ((int)SessionServiceExceptionCode.ActionChannelEmpty,
            attack => attack.Client.SendAsync(RawClient.Batch(attack.Session, attack.Now, (attack.Next, new WatchAds())), attack.Session, "Nowhere")),
        ["no session"] = ((int)SessionServiceExceptionCode.ActionRequireSessionId, attack => attack.SendAsync(null, (attack.Next, new WatchAds()))),
        ["an invented player"] = ((int)SessionServiceExceptionCode.SessionNotOpen,
            attack => attack.SendAsync($"{Guid.NewGuid()}.{new string('0', 32)}", (attack.Next, new WatchAds()))),
        ["another player's name on the own session"] = ((int)SessionServiceExceptionCode.SessionEndForRelogin,
            attack => attack.SendAsync($"{attack.Session[..36]}.{attack.OwnSession[37..]}", (attack.Next, new WatchAds()))),
        ["an action from the future of the session"] = ((int)SessionServiceExceptionCode.SequenceAhead,
            attack => attack.SendAsync(attack.Session, (attack.Next + 1, new WatchAds()))),
        ["an old request once more"] = ((int)SessionServiceExceptionCode.SequenceDuplicated,
            attack => attack.SendAsync(attack.Session, (1, new WatchAds()))),
    };

    /// <summary>
    /// Delay is added to the time the batch claims: 3600 puts it an hour ahead of the server's
    /// clock, -3600 an hour behind.
    /// </summary>
    private static readonly Dictionary<string, (int Code, BaseAction Action, long Delay)> Refused = new()
    {
        ["against the rules"] = ((int)ZOLTActionExceptionCode.ValidationFailed, new SellShark { sharkId = "none" }, 0),
        ["out of the future"] = ((int)GameActionExceptionCode.PlayerActionInvalidActionTime, new WatchAds(), 3600),
        ["out of the past"] = ((int)GameActionExceptionCode.PlayerActionInvalidActionTime, new WatchAds(), -3600),
        ["on the wrong channel"] = ((int)SessionServiceExceptionCode.ActionChannelMismatched, new ChangeProfileName { newName = "Nemo" }, 0),
        ["a login among actions"] = ((int)CoreActionExceptionCode.UnknownActionType, new LoginRequest(), 0),
        ["a cheat"] = ((int)CoreActionExceptionCode.CheatAction, new Cheat { command = "coins.add", args = ["coins.add", "5"] }, 0),
    };

    [Fact]
    public async Task GetTheirCodeAndDisturbNobody()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        using Attack attack = new(running);
        List<string> found = [];
        // All requests go against the same victim, so any damage one of them does also meets those
        // after it.
        foreach ((string name, (int _, Func<Attack, Task<int[]>> send)) in Harmless)
        {
            found.Add($"{name}: {string.Join(' ', await send(attack))}");
            // The victim's next ordinary action must succeed, which shows that session and
            // numbering have survived the request.
            attack.Play();
        }

        Assert.Equal(Harmless.Select(request => $"{request.Key}: {request.Value.Code}"), found);
        // Null means that the server's records and random state agree with the victim's own.
        Assert.Null(await running.Server.CompareAsync(attack.Victim.Service.DataContext.PlayerData!, attack.Victim.Service.DataContext.SharedRandom!));
    }

    [Fact]
    public async Task ARefusedActionEndsTheSessionButWhatWentBeforeItCounts()
    {
        // Development mode is off because the cheat in the table must be refused.
        await using RunningServer running = await RunningServer.StartAsync(isDevelopment: false);
        foreach ((string name, (int code, BaseAction action, long delay)) in Refused)
        {
            using Attack attack = new(running, name);
            // Kept in a variable so that the last request still names the session after the
            // refusal has ended it.
            string session = attack.Session;
            // After two plays Next is 3: action 3 is accepted, 4 is refused with its own code, and
            // 5 in the same batch and 6 in a later one both get PreviousReplayActionError.
            int[] codes =
            [
                .. await attack.SendAsync(session, (attack.Next, new FinishTutorial { scriptId = "before" })),
                .. await attack.Client.SendAsync(
                    RawClient.Batch(session, attack.Now + delay, (attack.Next + 1, action), (attack.Next + 2, new WatchAds())), session),
                .. await attack.SendAsync(session, (attack.Next + 3, new WatchAds())),
            ];
            const int over = (int)SessionServiceExceptionCode.PreviousReplayActionError;
            Assert.Equal($"{name}: 0 {code} {over} {over}", $"{name}: {string.Join(' ', codes)}");
            Assert.Equal(0, attack.Victim.Login(name));
            // The new login must still know the script finished before the refusal.
            Assert.True(attack.Victim.Service.DataContext.PlayerData!.GetTutorialStatus().IsTutorialComplete("before"));
        }
    }

    /// <summary>A player in the middle of a session, and somebody who knows more than is good.</summary>
    private sealed class Attack : IDisposable
    {
        private readonly RunningServer running;

        public Attack(RunningServer running, string victim = "victim")
        {
            this.running = running;
            Client = new(running.Server);
            Victim = running.NewClient();
            Assert.Equal(0, Victim.Login(victim));
            SdkClient attacker = running.NewClient();
            Assert.Equal(0, attacker.Login("attacker"));
            OwnSession = attacker.Service.DataContext.SessionId!;
            // Two actions bring Next to 3, so number 1, which the table sends again, is already
            // used and is not the latest.
            Play();
            Play();
        }

        public RawClient Client { get; }

        public SdkClient Victim { get; }

        public string Session => Victim.Service.DataContext.SessionId!;

        /// <summary>
        /// The table joins the text from position 37 on to the first 36 characters of the victim's
        /// session, the length of a GUID, with a dot between them.
        /// </summary>
        public string OwnSession { get; }

        /// <summary>The number of the victim's next action.</summary>
        public long Next { get; private set; } = 1;

        /// <summary>
        /// The server's own test clock, so a batch is on time unless a test adds a delay.
        /// </summary>
        public long Now => running.Clock.GetUtcNow().ToUnixTimeSeconds();

        /// <summary>Has the victim run an action, which must succeed.</summary>
        public void Play()
        {
            // Stays null if no answer comes, so a missing answer fails the assertion just as an
            // error does.
            int? code = null;
            Victim.Worker.RunAction(new ExchangeTutorialCoupon { couponID = "1" }, answer => code = answer.ErrorCode);
            running.Clock.Advance(3);
            Victim.Run(3);
            Assert.Equal(0, code);
            // Reached only after success, so Next counts accepted actions alone.
            Next++;
        }

        /// <summary>
        /// A null session and an empty list of actions are both allowed; the table uses them as
        /// cases of their own.
        /// </summary>
        public Task<int[]> SendAsync(string? session, params (long SequenceId, BaseAction Action)[] actions) =>
            Client.SendAsync(RawClient.Batch(session, Now, actions), session);

        public void Dispose() => Client.Dispose();
    }
}

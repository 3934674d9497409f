using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Tests;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Server.Tests.Replay;

/// <summary>
/// A client that plays a seeded script. Time passes only here, so a lost answer costs no real minute. When the protocol
/// ends a session, the player logs in again and goes on.
/// </summary>
internal sealed class ScriptedPlayer
{
    private readonly SdkClient client;
    private readonly UnreliableRoad road;
    private readonly Random dice;
    private ScriptedActions? actions;

    public ScriptedPlayer(SdkClient client, UnreliableRoad road, int seed)
    {
        (this.client, this.road, dice) = (client, road, new(seed));
        client.Worker.ActionRan += action => Drift.OnClient(Session.SessionId!, action, Player, Session.SharedRandom!);
    }

    /// <summary>Moves the server's clock too.</summary>
    public Action<double> TimePasses { get; init; } = _ => { };

    public DriftWatch Drift { get; init; } = new();

    public string Device { get; init; } = "device";

    /// <summary>Seconds.</summary>
    public double LongestPause { get; init; } = 3;

    /// <summary>Hours. Now and then the player leaves the game alone for so long at most.</summary>
    public int LongestAbsence { get; init; }

    public PlayerData Player => Session.PlayerData!;

    public RemoteServiceDataContext Session => client.Service.DataContext;

    public int Logins { get; private set; }

    /// <summary>How often each action has run.</summary>
    public SortedDictionary<string, int> Ran { get; } = [];

    /// <summary>Handlers that failed although their check had nothing against the action.</summary>
    public IEnumerable<string> Surprises => client.Messages
        .Where(message => message.Message == RemoteServiceMessageCommandConst.PreHandleError)
        .Select(message => $"{message.Body}");

    /// <summary>Tutorials that the server has confirmed. They must be there for good.</summary>
    public List<string> Confirmed { get; } = [];

    private bool IsOver => client.Worker.Mode != RemoteServiceActionWorker.WorkMode.Running || Session.SessionId is null;

    /// <summary>Runs actions until the given number of them has run.</summary>
    public void Play(int count)
    {
        for (int number = 0; count > 0; number++)
        {
            if (IsOver)
            {
                Login();
            }

            actions ??= new(() => Player, dice);
            ReplayAction action = actions[number];
            if (client.Worker.FindObstacle(action) is null)
            {
                client.Worker.RunAction(action, OnAnswer);
                Ran[action.GetType().Name] = Ran.GetValueOrDefault(action.GetType().Name) + 1;
                count--;
            }

            if (dice.Next(4) == 0)
            {
                Pass(dice.NextDouble() * LongestPause);
            }

            if (LongestAbsence > 0 && dice.Next(40) == 0)
            {
                Advance(dice.Next(LongestAbsence) * 3600);
            }
        }
    }

    /// <summary>Waits until the server has answered everything, with as many logins as it takes.</summary>
    public void Finish()
    {
        road.AccidentsInHundred = 0;
        while (IsOver || !client.Worker.IsIdle)
        {
            if (IsOver)
            {
                Login();
            }

            Pass(1);
        }
    }

    public void Login()
    {
        for (int? code = null; code != 0; Logins++)
        {
            code = null;
            client.Service.Reset();
            client.Service.Login(DevicePlatform.Windows, Device, new(), (_, _, result, _) => code = result);
            while (code is null)
            {
                Pass(0.1);
            }
        }
    }

    private void OnAnswer(NetActionCallbackContext answer)
    {
        if (answer is { Success: true, ActionRequest: FinishTutorial tutorial })
        {
            Confirmed.Add(tutorial.scriptId!);
        }
    }

    /// <remarks>An answer that is held back makes the client wait until it gives up.</remarks>
    private void Pass(double seconds)
    {
        for (; seconds > 0; seconds -= 0.1)
        {
            Advance(0.1);
            client.Service.Update();
            for (client.Http.Update(); !client.Http.IsIdle; client.Http.Update())
            {
                if (road.IsHolding)
                {
                    Advance(61);
                    client.Http.Update();
                    road.Release();
                }

                Thread.Yield();
            }
        }
    }

    private void Advance(double seconds)
    {
        TimePasses(seconds);
        client.Clock.Advance(seconds);
    }
}

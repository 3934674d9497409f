using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.ClientSDK;
using Dorvane.ClientSDK.Tests;
using Vantor;

namespace ZOLT.Server.Tests.Replay;

/// <summary>
/// A client that plays a seeded script. Time is its own: it passes only here, also for the server, and a lost answer
/// costs no real minute. When the protocol ends a session, the player logs in again and goes on.
/// </summary>
internal sealed class ScriptedPlayer
{
    private readonly SdkClient client;
    private readonly UnreliableRoad road;
    private readonly ManualClock serverClock;
    private readonly DriftWatch drift;
    private readonly ScriptedActions actions;
    private readonly Random dice;

    public ScriptedPlayer(SdkClient client, UnreliableRoad road, ManualClock serverClock, DriftWatch drift, int seed)
    {
        (this.client, this.road, this.serverClock, this.drift, dice) = (client, road, serverClock, drift, new(seed));
        actions = new(() => Player, dice);
    }

    public PlayerData Player => client.Service.DataContext.PlayerData!;

    public RemoteServiceDataContext Session => client.Service.DataContext;

    public int Logins { get; private set; }

    /// <summary>How often each action has run.</summary>
    public SortedDictionary<string, int> Ran { get; } = [];

    /// <summary>Runs actions until the given number of them has run.</summary>
    public void Play(int count)
    {
        for (int number = 0; count > 0; number++)
        {
            if (client.Worker.Mode != RemoteServiceActionWorker.WorkMode.Running || Session.SessionId is null)
            {
                Login();
            }

            ReplayAction action = actions[number];
            if (client.Worker.FindObstacle(action) is null)
            {
                client.Worker.RunAction(action);
                drift.OnClient(action, Player, Session.SharedRandom!);
                Ran[action.GetType().Name] = Ran.GetValueOrDefault(action.GetType().Name) + 1;
                count--;
            }

            if (dice.Next(4) == 0)
            {
                Pass(dice.Next(1, 30) / 10.0);
            }
        }
    }

    /// <summary>Waits until the server has answered everything, with as many logins as it takes.</summary>
    public void Finish()
    {
        road.AccidentsInHundred = 0;
        while (!client.Worker.IsIdle || client.Worker.Mode != RemoteServiceActionWorker.WorkMode.Running)
        {
            if (client.Worker.Mode != RemoteServiceActionWorker.WorkMode.Running)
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
            drift.OnLogin();
            client.Service.Login(
                Dorvane.BaseGame.Essential.Accounts.DevicePlatform.Windows, "device", new(), (_, _, result, _) => code = result);
            while (code is null)
            {
                Pass(0.1);
            }
        }
    }

    /// <summary>Lets time pass. An answer that is held back makes the client wait until it gives up.</summary>
    private void Pass(double seconds)
    {
        for (; seconds > 0; seconds -= 0.1)
        {
            serverClock.Advance(0.1);
            client.Clock.Advance(0.1);
            client.Service.Update();
            for (client.Http.Update(); !client.Http.IsIdle; client.Http.Update())
            {
                if (road.IsHolding)
                {
                    serverClock.Advance(61);
                    client.Clock.Advance(61);
                    client.Http.Update();
                    road.Release();
                }

                Thread.Yield();
            }
        }
    }
}

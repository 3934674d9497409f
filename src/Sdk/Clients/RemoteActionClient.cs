using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.ClientSDK;

/// <summary>Works for the game in the background while a session is open, mostly by asking the server for news.</summary>
public abstract class RemoteActionClient(RemoteService service)
{
    private bool isConnected;
    private bool wantToConnect;

    protected RemoteService Service { get; } = service;

    /// <summary>A session has begun: the next turn starts the client's work.</summary>
    internal void Connect() => wantToConnect = true;

    internal void Disconnect()
    {
        bool wasConnected = isConnected;
        isConnected = wantToConnect = false;
        if (wasConnected)
        {
            OnDisconnect();
        }
    }

    /// <param name="now">The server's time, which the player's clock cannot set back.</param>
    internal void Update(long now)
    {
        if (!isConnected)
        {
            if (!wantToConnect)
            {
                return;
            }

            isConnected = true;
            OnConnect(now);
        }

        OnUpdate(now);
    }

    protected virtual void OnConnect(long now)
    {
    }

    protected virtual void OnDisconnect()
    {
    }

    protected virtual void OnUpdate(long now)
    {
    }

    protected object? Run(BaseAction action, NetActionCallback? callback = null, NetActionContext? context = null) =>
        Service.ActionWorker.RunAction(action, callback, context);
}

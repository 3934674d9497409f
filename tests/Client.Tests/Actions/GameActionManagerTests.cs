/*
 * Runs game actions through the manager with the test class itself as the waiting page, so isOpen
 * tells whether the screen is covered. The constructor puts the service into offline mode and
 * resets it; in that mode an action succeeds once the client has run for a moment. A test that
 * needs an action to stay unanswered turns the mode off again.
 */
using Dorvane.ClientSDK.Tests;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Actions;

public sealed class GameActionManagerTests : IWaitingPage, IDisposable
{
    private readonly SdkClient client = new("http://127.0.0.1:1");
    private readonly GameActionManager manager;
    private bool isOpen;

    public GameActionManagerTests()
    {
        manager = new(client.Service, this);
        client.Service.OfflineMode = true;
        client.Service.Reset();
    }

    public void Dispose() => client.Dispose();

    [Fact]
    public void TheScreenIsCoveredUntilTheLastActionHasEnded()
    {
        bool wasOpenAtFirstAnswer = false;
        // This answer must still find the page open, because the second action has not ended yet.
        manager.RunActionBlockUI<object>(new UpdateParticipantAction(), _ => wasOpenAtFirstAnswer = isOpen);
        manager.RunActionBlockUI<object>(new UpdateParticipantAction(), null);
        Assert.True(isOpen);
        client.Run(0.1);
        Assert.Equal((true, false), (wasOpenAtFirstAnswer, isOpen));
    }

    [Fact]
    public void ATaskAlsoEndsWhenItsSessionDoes()
    {
        RemoteServiceActionTask done = manager.RunActionWithTask(new UpdateParticipantAction());
        client.Run(0.1);
        Assert.Equal((true, true), (done.Completed, done.Success));

        client.Service.OfflineMode = false;
        RemoteServiceActionTask lost = manager.RunActionWithTask(new UpdateParticipantAction());
        Assert.True(lost.ToCoroutine().KeepWaiting);
        // The action has no answer so far, so the reset is what ends it, as a failure that also
        // frees a waiting coroutine.
        client.Service.Reset();
        Assert.Equal((true, false), (lost.Completed, lost.Success));
        Assert.False(lost.ToCoroutine().KeepWaiting);
    }

    [Fact]
    public void ALoginWithoutAServerEndsWithAnError()
    {
        int error = 0;
        RemoteServiceActionTask login = manager.RunLogin(default, "device", new(), (_, _, code, _) => error = code);
        client.WaitForNetwork();
        Assert.Equal((true, false, 0x20002), (login.Completed, login.Success, error));
    }

    void IWaitingPage.Open() => isOpen = true;

    void IWaitingPage.Close() => isOpen = false;
}

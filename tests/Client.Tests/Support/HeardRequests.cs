namespace ZOLT.Client.Tests.Support;

/// <summary>Hears what asks for a quiet moment, in place of the bus, so that a test chooses when the moment comes.</summary>
internal sealed class HeardRequests : List<GameplayBusRequestOrder>, ICommand
{
    public void Execute(IMessage message) => Add((GameplayBusRequestOrder)message.Body!);

    public static HeardRequests Of(AppFacade facade)
    {
        HeardRequests heard = [];
        facade.Controller.RegisterCommand(NotiConst.ADD_GAMEPLAYBUS_REQUEST, heard);
        return heard;
    }
}

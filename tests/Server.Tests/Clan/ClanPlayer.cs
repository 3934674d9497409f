/*
 * Wraps a logged-in client of a running server so that clan tests can act and look in one line
 * each. Ask returns the answer's content, Try the result code inside it, and IsRefused looks at
 * the error code of the response itself. Server and client have separate clocks, which have to be
 * moved together.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Messages;
using Dorvane.ClientSDK.Tests;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.ClanNext;

namespace ZOLT.Server.Tests.Clan;

/// <summary>A player with food in store, of a level that has clans.</summary>
internal sealed class ClanPlayer
{
    private readonly RunningServer running;

    /// <summary>
    /// The same device name leads back to the same player, so a test can log in again after a
    /// restart or a clock change. The cheats then run once more.
    /// </summary>
    public ClanPlayer(RunningServer running, string device)
    {
        (this.running, Client) = (running, running.NewClient());
        Assert.Equal(0, Client.Login(device));
        Cheat("exp.add 16000");
        Cheat("food.add 200000");
    }

    public SdkClient Client { get; }

    public PlayerData Records => Client.Service.DataContext.PlayerData!;

    public string Id => Client.Service.DataContext.ProfileId!;

    /// <summary>
    /// Each read asks the server anew.
    /// </summary>
    public ClanInfoDTO? Clan => Ask<ClanInfoDTO>(new GetClanInfo());

    public static ClanData Settings(ClanType type = ClanType.OPEN) => new() { clanName = "Fins", badgeId = 1, badgeBgId = 1, type = type };

    public TAnswer? Ask<TAnswer>(BaseAction action)
        where TAnswer : class => running.Ask<TAnswer>(Client, action);

    public ErrorCode Try(BaseAction action) => Ask<IClanAnswer>(action)!.Result;

    /// <summary>Whether the server turns an action down with an error.</summary>
    public bool IsRefused(BaseAction action)
    {
        // Null after three seconds means that no answer came, which fails the test instead of
        // counting as a refusal.
        int? code = null;
        Client.Worker.RunAction(action, answer => code = answer.ErrorCode);
        running.Clock.Advance(3);
        Client.Run(3);
        return Assert.NotNull(code) != 0;
    }

    public void Cheat(string command) => running.Cheat(Client, command);

    public string Found(ClanType type) => Ask<CreateClanResponseDTO>(new CreateClan { clanData = Settings(type) })!.clanInfo.clanId!;

    public List<ClubMessage> Board<T>()
        where T : ClubMessageData => Ask<GetClanMsgResponseDTO>(new GetClanMsg())!.messages.FindAll(message => message.data is T);

    public List<PlayerMessage> Mail() =>
        Ask<PlayerMessageListDto>(new PullMessagesAction { start_list = new() { [nameof(PlayerMessageCategory.AttachableMessage)] = -1 } })!.Msgs!;

    /// <summary>
    /// Moves both clocks by the same amount without updating the service, so the client hears of
    /// changes only with its next request.
    /// </summary>
    public void Wait(int seconds)
    {
        running.Clock.Advance(seconds);
        Client.Clock.Advance(seconds);
    }
}

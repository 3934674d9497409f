/*
 * Walks one new client through clans on a running server: refusals, a request that is approved in
 * time, leaving, and the join of the tutorial. The steps share one player and one clock, so each
 * expects the membership that the step before has left, and their order matters.
 */
using _SharedClientServerCode.GameAction.Actions.ClanNext;
using Dorvane.ClientSDK.Tests;
using ZOLT.Data.ClanNext;
using ZOLT.DTO.ClanNext;
using ZOLT.GameAction.ClanNext;

namespace ZOLT.Server.Tests.Clan;

public sealed class Membership
{
    [Fact]
    public async Task PlayersJoinAndLeave()
    {
        await using RunningServer running = await RunningServer.StartAsync();
        SdkClient client = running.NewClient();
        Assert.Equal(0, client.Login());
        running.Cheat(client, "exp.add 16000");
        List<ClanInfoDTO> clans = running.Ask<GetClanListDTO>(client, new GetClanList())!.clanInfos;
        // Counting by profile id shows that the 240 members are different players, since one
        // listed in two clans would count once.
        Assert.Equal((12, 240), (clans.Count, clans.SelectMany(clan => clan.members).DistinctBy(member => member.profileId).Count()));
        string open = clans.Find(clan => clan.clanData is { type: ClanType.OPEN, minTier: 0 })!.clanId!;
        string careful = clans.Find(clan => clan.clanData.type == ClanType.REQUEST_APPROVE)!.clanId!;
        string proud = clans.Find(clan => clan.clanData.minTier > 0)!.clanId!;

        Assert.Equal(ErrorCode.JOIN_CLAN_NOT_ENOUGH_TIER, Join(proud));
        Assert.Equal(ErrorCode.JOIN_CLAN_NEED_APPROVE, Join(careful));
        // The request that still waits at the careful clan blocks even a clan that is open to all.
        Assert.Equal(ErrorCode.JOIN_CLAN_ALREADY_SENT_REQUEST, Join(open));
        // Approval takes time: the clock has to move before Own can report JOINED.
        running.Clock.Advance(60);
        Assert.Equal((ClanStatus.JOINED, careful), Own());
        Assert.Equal(ErrorCode.JOIN_CLAN_ALREADY_HAS_CLAN, Join(open));

        Assert.Equal(ErrorCode.SUCCESS, running.Ask<QuitClanResponseDTO>(client, new QuitClan())!.result);
        Assert.Equal(ErrorCode.QUIT_CLAN_NO_CLAN_YET, running.Ask<QuitClanResponseDTO>(client, new QuitClan())!.result);
        // The same clan that made JoinClan wait for approval takes this join at once.
        Assert.Equal(ErrorCode.SUCCESS, running.Ask<JoinClanResponseDTO>(client, new TutorialJoinClan { clanId = careful })!.result);
        Assert.Equal((ClanStatus.JOINED, careful), Own());

        ErrorCode Join(string clan) => running.Ask<JoinClanResponseDTO>(client, new JoinClan { clanId = clan })!.result;

        (ClanStatus, string?) Own() =>
            running.Ask<ClanInfoDTO>(client, new GetClanInfo()) is { } clan ? (clan.status, clan.clanId) : default;
    }
}

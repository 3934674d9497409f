/*
 * Gives items from the shared configuration and looks for their effect in the player's records,
 * such as the wallet, experience, boosts or storage. Grants maps an item id to a lookup and its
 * expected result, and GrantedItems turns its keys into test cases, so a new entry needs no
 * further code. The other tests follow shark experience across levels and open the random chests
 * in two like worlds with equal seeds. That last one compares results, generator states and record
 * texts, so a difference in any of them shows.
 */
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Items;

public sealed class LiveItemTests
{
    /// <summary>One item of each type that has any, and where it is found afterwards.</summary>
    private static readonly Dictionary<string, (Func<PlayerData, object?> Find, object Expected)> Grants = new()
    {
        ["101001"] = (player => player.GetWallet().GetDiamonds(), 3),
        ["102001"] = (player => player.GetWallet().GetCoins(), 3),
        ["103001"] = (player => player.GetPlayerStatus().Exp, 3),
        ["104001"] = (player => player.GetWallet().GetCurrency("104001"), 3),
        ["106001"] = (player => player.GetWallet().GetCurrency("106001"), 3),
        ["207001"] = (player => Boost(player), "1001 207001 10 -1"),
        ["209001"] = (player => player.GetAvatarData().OwnFrame(1001), true),
        ["211001"] = (player => player.GetWallet().HasPrivilegeItem("211001"), true),
        ["212001"] = (player => player.GetWallet().HasPrivilegeItem("212001"), true),
        ["213001"] = (player => player.GetWallet().HasPrivilegeItem("213001"), true),
        ["215001"] = (player => player.GetWallet().HasPrivilegeItem("215001"), true),
        ["216001"] = (player => player.GetDailyLoginProxy().GetVipTotalDateCount(), 15),
        ["301001"] = (player => player.GetFishes().GetAll().Single().BreedId, "200001"),
        ["303101"] = (player => player.GetBreedCollections().GetUnlockedReason("100001"), "chest"),
        ["304011"] = (player => player.GetFishes().GetAllSeaAnimals().Single().BreedId, "900011"),
        ["501011"] = (player => player.GetStorage().GetItemAmount("501011"), 3L),
    };

    /// <summary>
    /// A case carries only the id, and the test looks up the rest in Grants: a test runner can show
    /// and serialise a string, but not a delegate.
    /// </summary>
    public static TheoryData<string> GrantedItems => [.. Grants.Keys];

    [Theory]
    [MemberData(nameof(GrantedItems))]
    public void ItemIsFoundWhereItBelongs(string itemId)
    {
        PlayerData player = TestWorld.Player();

        // The amount of 3 does not reach each lookup alike: currencies show 3, a frame or
        // privilege is merely owned, and 216001 counts 15. A fish item leaves a single fish, which
        // Single in its lookup insists on.
        ItemCommandService.Produce(player.Context(), itemId, 3);

        Assert.Equal(Grants[itemId].Expected, Grants[itemId].Find(player));
    }

    [Fact]
    public void SharkExperienceReachesItsShark()
    {
        PlayerData player = TestWorld.Player();
        ItemCommandService.Produce(player.Context(), "301001", 1);
        FishData shark = player.GetFishes().GetAll()[0];
        // The sum fills the current level and the next one. With one point more, the shark rises
        // two levels and keeps an Exp of 1.
        long need = shark.Breed.GetMaxExpOflevel(shark.Level) + shark.Breed.GetMaxExpOflevel(shark.Level + 1);
        int level = shark.Level;

        ItemCommandService.Produce(player.Context(), ItemTypeConfig.SharkExp, need + 1, shark.Id);
        // An id that belongs to no shark is passed over without an exception, and the 5 points do
        // not reach the existing shark.
        ItemCommandService.Produce(player.Context(), ItemTypeConfig.SharkExp, 5, "nobody");

        Assert.Equal((level + 2, 1L), (shark.Level, shark.Exp));
    }

    /// <summary>The player stands at the last level, where experience changes nothing.</summary>
    [Fact]
    public void TwoWorldsDrawTheSameFromEveryRandomChest()
    {
        // Players and generators are kept for the whole run, so one differing draw would also
        // upset the chests after it.
        PlayerData[] players = [Rich(), Rich()];
        GLibcRandR[] randoms = [new(20191228), new(20191228)];
        string[] chests =
        [
            .. TestWorld.Configs.GetItemConfig().Elements.Select(row => row.id)
                .Where(id => ItemTypeConfig.TypeOf(id) is ItemTypeConfig.Type.WEIGHT_PACK or ItemTypeConfig.Type.POSSIBILITY_PACK),
        ];
        // Pins how many chests the filter finds, so the loop cannot quietly shrink. A change to
        // the chests in the tables needs a new number here.
        Assert.Equal(138, chests.Length);

        int given = 0;
        foreach (string chest in chests)
        {
            string[] results = [.. players.Zip(randoms, (player, random) => Open(player, random, chest))];
            Assert.Equal(results[0], results[1]);
            // Equal results could still hide a different number of draws; comparing the
            // generators' states reveals it.
            Assert.Equal(randoms[0].GetState(), randoms[1].GetState());
            given += results[0].Length > 0 ? 1 : 0;
        }

        // Two empty results are equal as well, so this makes sure that the comparison had enough
        // to compare.
        Assert.True(given > 100, $"only {given} chests gave anything");
        Assert.Equal(RecordTexts.Of(players[0]), RecordTexts.Of(players[1]));
    }

    private static PlayerData Rich()
    {
        PlayerData player = TestWorld.Player();
        player.GetPlayerStatus().AddPlayerExp(int.MaxValue);
        return player;
    }

    private static string Open(PlayerData player, GLibcRandR random, string chest)
    {
        try
        {
            return string.Join(' ', RewardsProduceHelper.UnPackRewards(player.Context(random), [new ItemDesc(chest, 1)])
                .Select(item => $"{item.ItemId}:{item.Amount}"));
        }
        catch (PackConfigNotExistException)
        {
            // One chest is on no list of packs; it is refused before anything is drawn.
            return "";
        }
    }

    private static string Boost(PlayerData player)
    {
        // Single demands that producing three leaves one productivity boost, not three. The four
        // fields are joined to one text so that Grants can hold the expectation as a plain value.
        BoostData boost = player.GetBoostData().GetBoostDatas(BoostData.TargetType.PRODUCTIVITY).Single();
        return $"{boost.target_id} {boost.config_id} {boost.value_snapshot} {boost.end_time}";
    }
}

/*
 * Opens the same mail item twice: the first time it gives the species and unlocks it, the second
 * time it gives the replacement that the breed names.
 */
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT.Rules.Tests.Mail;

public sealed class MessageItemsTests
{
    /// <summary>The player may have learnt it since the mail was sent.</summary>
    [Fact]
    public void ASpeciesThatIsKnownByNowIsReplaced()
    {
        PlayerData player = TestWorld.NewPlayer();
        ItemConfigItem species = TestWorld.Configs.GetItemConfig().Elements
            .Find(row => row.id.StartsWith("303") && !player.GetBreedCollections().IsUnlocked(row.type_obj))!;
        Item instead = TestWorld.Configs.GetBreedRepository().Get<Breed>(species.type_obj).GetUnlockReplaceRewards().Single();
        ProcessMessageAction open = new() { messageItems = [new() { ItemId = int.Parse(species.id), Amount = 1 }] };

        Assert.Equal([species.id], Given());
        long before = Held();
        Assert.Equal([instead.ItemId], Given());
        Assert.Equal(before + instead.Amount, Held());

        // Each call runs the action again and changes the player. The balance must therefore be
        // read between the two calls, and neither can be repeated just to look at its result.
        IEnumerable<string> Given() => ((List<ReceivedItem>)player.Run(open)!).Single().Given.Select(item => item.ItemId);
        long Held() => ItemQueryService.Holding(player.Context(), instead.ItemId);
    }
}

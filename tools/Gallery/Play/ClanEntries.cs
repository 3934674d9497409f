/*
 * Shows the life of a clan, from the first lesson to the news after an absence. ClanVillage brings
 * a player as far as the clan hall: Preparations gives the means, and Prepare settles lessons,
 * areas and buildings. Its sealed Show then hands the page manager to Begin by way of
 * ShowAfterDive, and each entry starts from there. Entries that need membership create or join a
 * clan first and open their page in the callback, when the clan is there.
 */
using Dorvane.BaseGame;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Client;
using ZOLT.Data.ClanNext;
using ZOLT.Data.ClanNext.Message;
using ZOLT.GameAction;
using ZOLT.GameAction.ClanNext;

namespace ZOLT.Gallery;

/// <summary>A village that has come as far as the clan hall.</summary>
public abstract class ClanVillage : PlayedGame
{
    private const int ClanArea = 12;

    protected override IEnumerable<string> Preparations =>
    [
        "exp.add 16000", "item.add 501061 9000000", "item.add 102001 90000", "item.add 101001 5000", "item.add 104001 900", "item.add 501011 400",
        "shark.star 1 30", "shark.add 200003 30", "shark.add 300013 30",
    ];

    protected override bool StartsAgain => true;

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        // FirstClan is left open for ClanLessonEntry, which depends on it.
        FinishLessons(actions, except: "FirstClan");
        OpenAreas(actions, ClanArea);

        // The two buildings are sent after the areas are opened, and before the loop below, which
        // finishes them together with those the village already has.
        actions.TryRunAction(new SendRewardBuilding { buildingConfigId = "4001", position = new(new GridPos(-8, -15)) });
        actions.TryRunAction(new SendRewardBuilding { buildingConfigId = "4002", position = new(new GridPos(3, -15)) });
        // ToList takes a copy, because the actions in the loop work on the same buildings that are
        // being listed.
        foreach (BuildingData building in DataManager.Buildings!.GetAll().ToList())
        {
            // The waiting time is skipped first, since a building can be finished only when its
            // time is over.
            actions.TryRunAction(new SkipBuildingTime { buildingId = building.Id });
            actions.TryRunAction(new FinishBuilding { buildingId = building.Id });
        }
    }

    protected sealed override void Show(AppFacade facade) =>
        ShowAfterDive(facade, () => Begin(facade.GetManager<PageManager>(ManagerName.PageManager)!));

    protected abstract void Begin(PageManager pages);
}

public sealed class ClanEntry : ClanVillage
{
    public override string Name => "play-clan";

    public override string Summary => "the clans of the computer players: join one, or found one's own";

    protected override void Begin(PageManager pages) => ClanMainPanel.Open();
}

public sealed class ClanMasterEntry : ClanVillage
{
    public override string Name => "play-clan-master";

    public override string Summary => "the master of a young clan: friends have come, and others knock within minutes";

    /// <summary>
    /// The invitations wait for the callback, because there is no clan to invite anyone to before.
    /// The panel opens last, so it shows the clan after the friends have been asked.
    /// </summary>
    protected override void Begin(PageManager pages) => ClanActionHelper.CreateClan(
        new()
        {
            clanName = "Midnight Fins", description = "We swim at dusk and share what we catch.", badgeId = 13, badgeBgId = 6,
            type = ClanType.REQUEST_APPROVE
        },
        _ =>
        {
            foreach (string friend in pages.facade.RequireManager<SocialManager>(ManagerName.Social).FriendIds)
            {
                pages.GameActionManager.RunAction(new InviteFriendJoinClanAction { friendId = friend });
            }

            ClanMainPanel.Open();
        });
}

public sealed class ClanChatEntry : ClanVillage
{
    public override string Name => "play-clan-chat";

    public override string Summary => "the clan's chat on a page of its own";

    /// <summary>
    /// The chat belongs to a clan, so the page is opened only once joining has been answered.
    /// </summary>
    protected override void Begin(PageManager pages) => ClanActionHelper.JoinClan("clan-1", _ => pages.PopUpPage(PageEnum.CLAN_CHAT));
}

public sealed class ClanLessonEntry : ClanVillage
{
    public override string Name => "play-clan-lesson";

    public override string Summary => "Dotty leads the player into a clan";

    protected override bool HasLessons => true;

    /// <summary>
    /// Empty because the lesson does the work: HasLessons is on and the base leaves FirstClan
    /// unfinished, so Dotty opens what is needed.
    /// </summary>
    protected override void Begin(PageManager pages)
    {
    }
}

public sealed class BorrowingEntry : ClanVillage
{
    public override string Name => "play-borrowing";

    public override string Summary => "a member of a clan at the nest for borrowed sharks; the first request is answered within seconds";

    /// <summary>
    /// Adds one item 215001 to the means of the village; the nest for borrowed sharks is opened
    /// right after joining.
    /// </summary>
    protected override IEnumerable<string> Preparations => base.Preparations.Append("item.add 215001 1");

    protected override void Begin(PageManager pages) =>
        ClanActionHelper.JoinClan("clan-1", static _ => BreedingRoomPages.Open(BreedingHelper.GetSocialBreedingHouse()!));
}

public sealed class ClanNewsEntry : ClanVillage
{
    public override string Name => "play-clan-news";

    public override string Summary => "what a player finds after an absence, one page over the other: food, a lent shark, an invitation";

    protected override void Begin(PageManager pages)
    {
        // Breed 200003 is one that the village's Preparations already adds, and it serves both as
        // the lent shark and as the measure of the food received.
        Breed breed = DataManager.Breeds.Get<Breed>("200003");
        // One message serves two pages: the receipt reads the shark's breed and the lender's name,
        // the invitation reads the sender, the clan and its badge. It expires after the present
        // server time, so it still counts as valid.
        PlayerMessage message = new()
        {
            expireTime = pages.TimeManager.ServerTime + 200_000,
            properties = new()
            {
                [SocialBreedingReceiptMsgProps.SHARK_BREED_ID] = breed.BreedId,
                [SocialBreedingReceiptMsgProps.CREDITOR_NAME] = "Marina",
                [JoinClanInvitationMsgProps.SENDER_NAME] = "Marina",
                [JoinClanInvitationMsgProps.CLAN_NAME] = "Night Tide",
                [JoinClanInvitationMsgProps.CLAN_ID] = "clan-2",
                [JoinClanInvitationMsgProps.BADGE_ID] = "2",
                [JoinClanInvitationMsgProps.BADGE_BG_ID] = "2",
            },
        };
        // The four pages are requested in a row without waiting for one to be closed, which is how
        // they come to lie over each other.
        pages.PopUpPage(PageEnum.BREED_DREAM_COME_TRUE, arg: DataManager.Breeds.Get<Breed>("100003"));
        pages.PopUpPage(PageEnum.MAIL_CLAN_INVITATION, arg: new MailEntry(MailConfiguration.GetInstance().ClanInvitation, message));
        pages.PopUpPage(PageEnum.SOCIAL_BREEDING_ALERT, arg: new SimpleObject<NetPlayerMessage>(new(message)));
        // Makes up twelve donors whose gifts grow by 34 each: Diver 1 gives 34, Diver 2 gives 68
        // and Diver 12 gives 408.
        pages.PopUpPage(
            PageEnum.CLAN_RECEIVE_FOOD,
            arg: new ReceivedFood(breed.Food, [.. Enumerable.Range(1, 12).Select(static n => new DonateFoodInfo($"Diver {n}", 34 * n))]));
    }
}

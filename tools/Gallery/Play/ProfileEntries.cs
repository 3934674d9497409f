/*
 * Shows pages and banners about the player's profile, friends, objectives and news. Each entry
 * lists the commands it needs, or none, and its Show runs when the player is prepared. Most of the
 * work is a single page opened with made-up or prepared data; NotificationsEntry instead keeps a
 * routine going that sends one piece of news after another.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT.Gallery;

public sealed class AvatarEntry : PlayedGame
{
    public override string Name => "play-avatar";

    public override string Summary => "a new portrait frame, and from there all frames";

    protected override IEnumerable<string> Preparations =>
        ["item.add 209001 1", "item.add 209002 1", "item.add 209005 1", "item.add 209006 1", "item.add 209012 1"];

    /// <summary>
    /// The id is that of the last frame item added in Preparations, so the two have to change
    /// together.
    /// </summary>
    protected override void Show(AppFacade facade) => AvatarUnlockView.ShowAvatarUnlock("209012");
}

public sealed class FrameObjectiveEntry : PlayedGame
{
    public override string Name => "play-frame-objective";

    public override string Summary => "an objective that brings a portrait frame";

    protected override IEnumerable<string> Preparations => ["quest.newobjective 304", "item.add 101001 50"];

    protected override void Show(AppFacade facade) => FeaturePages.PopUp(PageEnum.QUEST_OBJECTIVE);
}

public sealed class NotificationsEntry : PlayedGame
{
    public override string Name => "play-notifications";

    public override string Summary => "news in the village's banner, one after the other";

    protected override IEnumerable<string> Preparations => [];

    /// <summary>
    /// Show returns as soon as the routine has started, so the entry counts as shown while the news
    /// goes on.
    /// </summary>
    protected override void Show(AppFacade facade) => facade.RequireManager<NotificationManager>(ManagerName.Notification).StartRoutine(Tell(facade));

    /// <remarks>Past the manager, whose pauses would try the patience of whoever looks.</remarks>
    private static IEnumerator<Wait?> Tell(AppFacade facade)
    {
        // Fetched once and shared by the three notifications that concern a shark.
        Breed breed = DataManager.Breeds.Get<Breed>("300002");
        Notification[] news =
        [
            new RequestFoodNotification("Kai"), new GetSharkNotification("Nori Saltfin", breed), new BorrowSharkClanNotification("Marlo Deepwater", breed),
            new ReceiveBreedingHelpNotification(Notification.Type.ReceiveBreedingHelpClan, "Kai", breed), new ReefEventStartNotification("SHOP_PROMOTION"),
        ];
        // Runs without an end: i % 5 gives 0 to 4, and at i = 5 it is 0 again, so with pauses of 4
        // seconds a round takes about 20.
        for (int i = 0; ; i++)
        {
            facade.SendMessageCommand(NotiConst.SHOW_NOTICIFATION, news[i % news.Length]);
            yield return Wait.Seconds(4);
        }
    }
}

public sealed class NotificationPanelEntry : PlayedGame
{
    public override string Name => "play-notification-page";

    public override string Summary => "news above an open page";

    protected override IEnumerable<string> Preparations => [];

    protected override void Show(AppFacade facade)
    {
        // The settings page has to open first, so that the notification comes to lie above it.
        FeaturePages.PopUp(PageEnum.APP_SETTING);
        FeaturePages.PopUp(PageEnum.BASIC_NOTIFICATION, arg: new DonateFoodNotification("Kai"));
    }
}

public sealed class FriendsEntry : PlayedGame
{
    public override string Name => "play-friends";

    public override string Summary => "the friends of a player who is in a clan";

    protected override IEnumerable<string> Preparations => [];

    /// <summary>
    /// The callback drops the result. Show follows after a pause of half a second and doesn't wait
    /// for the join to report back.
    /// </summary>
    protected override void Prepare(AppFacade facade, GameActionManager actions) => ClanActionHelper.JoinClan("clan-1", static _ => { });

    protected override void Show(AppFacade facade) => FeaturePages.PopUp(PageEnum.FRIEND_MAIN);
}

public sealed class TwoProfilesEntry : PlayedGame
{
    public override string Name => "play-two-profiles";

    public override string Summary => "the choice between the village of a device and that of an account";

    protected override IEnumerable<string> Preparations => [];

    /// <summary>
    /// The first profile leaves out arena tier and clan and the second fills them in, so both cases
    /// stand side by side. The two callbacks are empty, so nothing in this entry acts on the
    /// choice.
    /// </summary>
    protected override void Show(AppFacade facade) => FeaturePages.PopUp(PageEnum.SOCIAL_BIND_SELECT_PROFILE, arg: new SocialBindSelectProfilePanelParam(
        "Nori",
        new() { friendProfileId = "here", playerName = "Player_Kelp", playerLevel = 2 },
        new()
        {
            friendProfileId = "there", playerName = "Nori Saltfin", playerLevel = 24, arenaTier = 3, clanId = "clan-1",
            clanData = new() { clanName = "Reef Riders" }
        },
        static _ => { },
        static () => { }));
}

public sealed class RatingEntry : PlayedGame
{
    public override string Name => "play-rating";

    public override string Summary => "the question how the player likes the game";

    protected override IEnumerable<string> Preparations => [];

    /// <summary>
    /// Preparation removes the tutorial pages before it calls Show, so a page opened through
    /// TutorialPanelParam in Prepare would be gone again; here it stays.
    /// </summary>
    protected override void Show(AppFacade facade) =>
        TutorialPanelParam.Open(
            facade.GetManager<PageManager>(ManagerName.PageManager)!, new TutorialPanelParam { page = TutorialPageEnum.NONTUTORIAL_UI_RATING });
}

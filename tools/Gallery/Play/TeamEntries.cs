/*
 * Leads a player with ten sharks to the arena, either to choose a team or to meet an opponent.
 * TeamEntry exposes its commands as Sharks, and MeetingEntry reuses them, so a change to that list
 * alters both.
 */
namespace ZOLT.Gallery;

public sealed class TeamEntry : PlayedGame
{
    public override string Name => "play-team";

    public override string Summary => "a player with ten sharks chooses the arena's team";

    /// <summary>Commands that bring ten sharks.</summary>
    public IEnumerable<string> Sharks { get; } =
    [
        "shark.add 300001 40", "shark.add 100006 12", "shark.add 200001 112", "shark.add 100002 230", "shark.add 200003 60",
        "shark.add 300004 35", "shark.add 100005 80", "shark.add 200006 20", "shark.add 300007 300", "shark.add 100008 5",
    ];

    protected override IEnumerable<string> Preparations => Sharks;

    protected override void Show(AppFacade facade) =>
        facade.GetManager<PageManager>(ManagerName.PageManager)!.transferToNewPage(PageEnum.BATTLE_CHOOSE_DETAIL);
}

public sealed class MeetingEntry : PlayedGame
{
    public override string Name => "play-meeting";

    public override string Summary => "an opponent for a duel is found; another one can be asked for";

    protected override IEnumerable<string> Preparations => new TeamEntry().Sharks;

    protected override void Show(AppFacade facade)
    {
        ArenaManager arena = facade.RequireManager<ArenaManager>(ManagerName.Arena);
        // Sets the team before the opponent's page opens, so the page finds one in place. It takes
        // the first three sharks in GetAll's order, or fewer if the player has fewer.
        arena.DoSetArenaTeamAction([.. Client.DataManager.Fishes!.GetAll().Take(3).Select(static shark => shark.Id)], isAutoSet: true);
        facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(PageEnum.BATTLE_SKIP_OPPONENT, PageAnimationType.SHOW_WITHOUT_ANIM);
    }
}

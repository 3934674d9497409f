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

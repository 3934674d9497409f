using ZOLT.UI.DailyLogin;

namespace ZOLT;

/// <summary>Commands that open pages with made-up arguments, to look at them.</summary>
internal static class UICheat
{
    /// <summary>Names that begin so never go to the server, known or not.</summary>
    public const string Prefix = "ui.";

    private const string AnyStory = "11";
    private const int AnyArea = 10;

    public static void Register(ConsoleCommands commands)
    {
        commands["ui.storyend"] = line =>
            line.Open(PageEnum.MAPEVENT_STORY_END, new MapEventStoryEndingEvent(line.Parts.ElementAtOrDefault(1) ?? AnyStory, AnyArea, []));
        commands["ui.hotarea"] = line =>
        {
            line.Manager<TutorialManager>(ManagerName.Tutorial).ShowHotArea ^= true;
            line.Send(NotiConst.TUTORIAL_HOT_AREA_DEBUG);
        };
        commands["ui.loginreward"] = line =>
        {
            LoginRewardPanel.IsPopUp = false;
            line.Manager<SchedulePageManager>(ManagerName.SchedulePage).SchedulePopUpPage(
                PageEnum.DAILYLOGIN, new ScheduledPageConditions(new ScheduledPageConditionScene(SceneType.VILLAGE)), PageAnimationType.SHOW_WITHOUT_ANIM);
        };
        commands["ui.arenagacha"] = line => line.Open(PageEnum.ARENA_GACHA);
        commands["ui.unlockland"] = line => line.Open(PageEnum.TRIAL_LANDMARK_UNLOCK, line.Required());
        commands["ui.unlockbattle"] = line => line.Open(PageEnum.TRIAL_BATTLE_SECTION_UNLOCK, line.Required());
        commands["ui.abgroup"] = line => line.Open(PageEnum.APP_SELECT_ABGROUP, SelectABGroupPanel.Ask(
            line.Manager<RemoteManager>(ManagerName.Remote).ConfigLoader));
        commands["ui.friends"] = line => line.Open(PageEnum.FRIEND_MAIN, animation: PageAnimationType.SHOW_FROM_BOTTOM);
        commands["clanshop"] = line => line.Open(PageEnum.CLAN_SHOP, animation: PageAnimationType.SHOW_FROM_RIGHT);
        commands["pedia.show"] = line =>
            line.Open(PageEnum.SHARK_LIST, new SharksPanelCustomizer().Pedia().Default(line.Text));
        commands["master.get"] = line =>
            line.Open(PageEnum.TRIAL_GET_MASTER_SHARK, new SimpleObject<string?>(line.Text), PageAnimationType.SHOW_FROM_RIGHT);
    }
}

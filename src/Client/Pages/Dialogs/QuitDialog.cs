using Vantor;

namespace ZOLT;

/// <summary>Asks whether the player really wants to leave the game.</summary>
public static class QuitDialog
{
    public static void Open(PageManager pages) => pages.PopUpPage(
        PopUpLayer.SYSTEM, PageEnum.APP_QUIT, PageAnimationType.SHOW_WITHOUT_ANIM, new ErrorHandlingUIViewParam(null, null, Leave), single: true);

    private static void Leave(ErrorHandlingUIView.Choose choice)
    {
        if (choice == ErrorHandlingUIView.Choose.YES)
        {
            GameEngine.Current.App.Quit();
        }
    }
}

namespace ZOLT;

/// <summary>The info button of a species' card opens its page, on whatever page the card lies.</summary>
[MessageCommand(NotiConst.ON_BREED_INFO_BUTTON_CLICKED)]
public sealed class BreedInfoCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        // The book answers for itself: from there the player leafs through all species.
        if (Facade.GetManager<PageManager>(ManagerName.PageManager) is { } pages
            && pages.GetCurrentPopupPage(PopUpLayer.NORMAL) != PageEnum.SHARK_LIST
            && message.Body is string breedId)
        {
            SharkInfo.Open(pages, breedId);
        }
    }
}

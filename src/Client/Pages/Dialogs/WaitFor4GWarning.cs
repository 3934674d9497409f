using Vantor;

namespace ZOLT;

/// <summary>Lets a routine wait until the player has answered whether to download over a mobile network.</summary>
public sealed class WaitFor4GWarning(PageManager pageManager) : WaitCondition
{
    public override bool KeepWaiting => pageManager.GetPopUpPageInfo(PageEnum.BASIC_WIFI_WARNING) is not null;
}

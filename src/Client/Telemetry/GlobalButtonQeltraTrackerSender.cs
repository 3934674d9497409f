using Vantor;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState;

namespace ZOLT;

/// <summary>Tells the services where the player is and what they have whenever the button on the same object is clicked.</summary>
public sealed class GlobalButtonQeltraTrackerSender : View
{
    /// <summary>The event's name; it begins with "custom.".</summary>
    public string QeltraEvent { get; set; } = "";

    public void SendTracker()
    {
        if (DataManager.PlayerStatus is not { } status)
        {
            return;
        }

        IGameplayInfo? info = TutorialManager.ConsoleInfo;
        GameplayBusGameplayState_UI? pages = info?.StateOf<GameplayBusGameplayState_UI>(eType.UI);
        Qeltra.PushGlobalButtonClick(
            QeltraEvent,
            DataManager.ProfileId ?? "",
            status.Level,
            $"{info?.GameplayStates[eType.SCENE]}",
            $"{pages?.GamePlayUIState}|{pages?.TutorialUIState}",
            DataManager.Fishes!.GetAll().Count,
            DataManager.Wallet!.GetDiamonds(),
            DataManager.Storage!.GetFoodHoldingCount(),
            DataManager.Wallet.GetCurrency(ItemTypeConfig.SocialPoint));
    }

    protected override void OnStart() => SceneObject.GetScript<PressWidget>().AddButtonClickEvent(SendTracker);
}

using Vantor;
using ZOLT.Client;

namespace ZOLT.UI.Party;

/// <summary>Tells of a party that the player is given, and leads to the ship.</summary>
public sealed class SystemPartyCreatedPanel : PopupUIPanel
{
    public PressWidget _bGo { get; set; } = null!;

    public TutorialActionData_VillageCameraFocusGameObject _focusAction { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        _bGo.AddButtonClickEvent(Go);
    }

    private void Go()
    {
        _focusAction.Excute(GameplayBusManager.GameplayInfo, this);
        Leave();
    }
}

/// <summary>Announces a given party as soon as the player has a moment, if it is still there by then.</summary>
[MessageCommand(PlayerDataUpdateEventConst.SYSTEM_PARTY_CREATED)]
public sealed class SystemPartyCreatedCommand : ControllerCommand
{
    public override void Execute(IMessage message) => Facade.AskBus(GamePlayBusId.SystemParty, "system party auto popup", static () =>
    {
        if (DataManager.PartyStatus?.GetSystemParty() is not null)
        {
            FeaturePages.PopUp(PageEnum.PARTY_SYSTEMPARTY_CREATED, PageAnimationType.SHOW_WITHOUT_ANIM);
        }
    });
}

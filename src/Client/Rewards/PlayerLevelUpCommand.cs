using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>Asks for the page of a new level, which comes when nothing else holds the player up.</summary>
[MessageCommand("PlayerLevelUp")]
public sealed class PlayerLevelUpCommand : ControllerCommand
{
    private const string Profile = "PlayerLevelUp";

    public override void Execute(IMessage message)
    {
        if (message.Body is PlayerLevelUpCommandParam levelUp)
        {
            Facade.SendMessageCommand("AddGameplayBusRequest", new GameplayBusRequestOrder
            {
                ProfileId = Profile,
                Log = Profile,
                Action = () => Facade.GetManager<PageManager>(ManagerName.PageManager)?.PopUpPage(
                    PageEnum.VILLAGE_PLAYER_LEVEL_UP, PageAnimationType.SHOW_WITHOUT_ANIM,
                    new SimpleObject<PlayerLevelUpCommandParam>(levelUp), single: true),
            });
        }
    }
}

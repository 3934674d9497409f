/*
 * Fills in a missing profile name, prepares the looks of the village's buildings, and loads local
 * data before it sends START_UP and the bus's GAME_START. It is the last step of both lists in
 * LoadGame and needs the player's records, which the login steps have loaded.
 */
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Brings the managers of the game to life around the player's records.</summary>
internal sealed class EnterGameStep : IStartUpStep
{
    public float Progress => 0.8f;

    public IEnumerable<Wait?> Run(StartUpRun run)
    {
        RemoteServiceDataContext player = run.Remote.DataContext;
        if (string.IsNullOrEmpty(player.ProfileName))
        {
            string name = $"Player_{ArenaLocalMatchMaking.GetRandomDefaultProfileName()}";
            run.Remote.GameActions.RunAction(new ChangeProfileName { newName = name });
            player.ProfileName = name;
        }

        // Worker threads draw the village while the managers start.
        ReefAhead.Begin(DataManager.PlayerStatus!.UnlockedProgress);
        run.Engine.Part<BuildingWorkshop>().Prepare([PartyShipModel.Look, .. DataManager.Buildings!.GetAll().Select(static building => building.VisualId)]);
        DataManager.InitLocalData();
        run.Facade.SendMessageCommand(NotiConst.START_UP);
        run.Facade.TellBus(GameplayBusMVCCommand_Trigger.eTriggerType.GAME_START, new GameplayBusTriggerGameStart());
        // LoadGame passes both waits on, so the first scene opens only after this step has been
        // resumed twice.
        yield return null;
        yield return null;
    }
}

using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Prosperity;

namespace ZOLT;

/// <summary>Lets the player choose where a step of prosperity offers more than one reward.</summary>
/// <remarks>Who leaves the page is asked again at the next step, or when the game is started next.</remarks>
public static class ProsperityChoices
{
    /// <summary>Asks for the first choice that waits, as soon as the player has a moment.</summary>
    public static void Offer(AppFacade facade)
    {
        if (DataManager.ProsperityProgress!.GetOpenChoice() is not null)
        {
            facade.AskBus(GamePlayBusId.ProsperityChoice, "prosperity choice", static () =>
            {
                if (DataManager.ProsperityProgress!.GetOpenChoice() is { } row)
                {
                    FeaturePages.PopUp(PageOf(row), PageAnimationType.SHOW_WITHOUT_ANIM, row.level);
                }
            });
        }
    }

    /// <summary>The page for a row's kind of rewards.</summary>
    public static PageEnum PageOf(ProsperityRewardConfigItem row) => DataManager.ItemGenerator.SpawnItem(row.rewards[0]) is SeaAnimalItem
        ? PageEnum.PROSPERITY_GET_SEA_ANIMAL
        : PageEnum.PROSPERITY_UNLOCK_FOODFACTORY;
}

/// <summary>Asks when the player reaches a step.</summary>
[MessageCommand(PlayerDataUpdateEventConst.PLAYER_EXP_CHANGE)]
public sealed class ProsperityStepCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        if (message.Body is PlayerExpChangeCommandParam change
            && DataManager.GameConfigCollection.GetProsperityRewardConfig()
                .Get(ProsperityOf(change.oldLevel, change.oldExp), ProsperityOf(change.newLevel, change.newExp)).Count > 0)
        {
            ProsperityChoices.Offer(Facade);
        }
    }

    private static int ProsperityOf(int level, int exp) => LevelProsperity.ExperienceBefore(DataManager.ConfigPlayerLevel, level) + exp;
}

/// <summary>Books what the player has chosen, and asks for the next choice: several steps may be open.</summary>
[MessageCommand(NotiConst.ON_PROSPERITY_REWARD_CLAIM)]
public sealed class ProsperityChoiceCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        if (message.Body is int rewardId
            && DataManager.GameConfigCollection.GetProsperityRewardConfig().Get(rewardId) is { } row
            && Facade.GetManager<PageManager>(ManagerName.PageManager)?.GetPageObject(ProsperityChoices.PageOf(row)) is { } page
            && page.GetScriptInTree<ProsperityChoosePanel>() is { } choice)
        {
            Facade.GameActions.TryRunAction(new ChooseProsperityReward { prosperityRewardId = rewardId, index = choice.SelectedIndex });
            ProsperityChoices.Offer(Facade);
        }
    }
}

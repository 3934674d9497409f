/*
 * Holds behaviours that do not fit the plain pattern of opening a page with the building's id.
 * Four of them answer a tap with a page or a place of their own and return false, which ends the
 * tap. The training one leaves taps alone and works by a timer instead.
 */
using ZOLT.Client;
using ZOLT.Feed;

namespace ZOLT;

/// <summary>The shop for coins, diamonds and packs.</summary>
public sealed class BuildingBehaviour_CallIAPUI : BuildingBehaviourBase
{
    public override bool OnVisualSelected()
    {
        IapManager.ShowIapShop(uiSrouce: "iap_building");
        return false;
    }
}

/// <summary>The book of species.</summary>
public sealed class BuildingBehaviour_CallPediaUI : BuildingBehaviourBase
{
    public override bool OnVisualSelected()
    {
        FeaturePages.PopUp(
            PageEnum.SHARK_LIST, PageAnimationType.SHOW_FROM_RIGHT, new SharksPanelCustomizer().Pedia());
        return false;
    }
}

public sealed class BuildingBehaviour_Arena : BuildingBehaviourBase
{
    public override bool OnVisualSelected()
    {
        ArenaWays.GoToArena(offersCard: true);
        return false;
    }
}

/// <summary>The player chooses a shark to feed. The page begins with the hungriest.</summary>
public sealed class BuildingBehaviour_Feeding : BuildingBehaviourBase
{
    public override bool OnVisualSelected()
    {
        // The comparer sorts the hungriest to the front. With no sharks, or none loaded, the page
        // gets an empty id.
        string? hungriest = DataManager.Fishes?.GetAll().Order(new FeedingComparer()).FirstOrDefault()?.Id;
        // Switches the feeding stage on before the page opens.
        facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, true);
        FeaturePages.PopUp(PageEnum.FEED_CHOOSE, arg: new SimpleObject<string?>(hungriest ?? ""));
        return false;
    }
}

/// <summary>Tells every second that a training goes on.</summary>
public sealed class BuildingBehaviour_Training : BuildingBehaviourBase
{
    public override void Init(BuildingData data)
    {
        base.Init(data);
        // Begins without delay and repeats each second, from the moment the building is given.
        StartTimer(nameof(TrainCounter), 0, TrainCounter, 1);
    }

    private void TrainCounter()
    {
        // With no status for this building, or one that is not in training, the tick sends
        // nothing.
        if (DataManager.TrainingStatuses?.Find(Id) is { IsTraining: true })
        {
            facade.SendMessageCommand(NotiConst.SOCIAL_TRAINING_STATUS_CHANGE, Id);
        }
    }
}

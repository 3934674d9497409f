/*
 * Fills the card of one event and connects its button and countdown. Init sets the texts first,
 * then lets the EventCustomView scripts in the card's tree add their part, and one of them may
 * call CreateReward itself. If no reward has been made by then, Init looks one up in the shared
 * configuration. A click runs Go, which leads to the event and records the visit.
 * NoneRecommendEventView extends Init with a second countdown for events that have not begun.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>An event with its reward and the time that it still has. The card goes when that has run out.</summary>
public class BaseEventView : Base
{
    /// <summary>
    /// Set by CreateReward once a template has loaded. It keeps the configured reward from being
    /// added to one that a custom view has made.
    /// </summary>
    private bool hasReward;

    public enum eRewardViewType
    {
        SIMPLE = 0,
        RECOMMEND_SUMMARY = 1,
        RECOMMEND_DETAIL = 2,
    }

    public Label Title { get; set; } = null!;

    public Label? Description { get; set; }

    public IconView? Icon { get; set; }

    public CooldownTimeBar ExpireTime { get; set; } = null!;

    /// <summary>Only events that lead somewhere show it.</summary>
    public Button? GoButton { get; set; }

    /// <summary>For cards that are one large button.</summary>
    public ClickArea? Touch { get; set; }

    public SceneObject RewardViewAnchor { get; set; } = null!;

    public eRewardViewType RewardViewType { get; set; }

    public BaseEvent Event { get; private set; } = null!;

    private static EventRewardUIDataGroup Group => GlobalAssetbundleReference.GetInstance().EventRewards!;

    public virtual void Init(BaseEvent shown)
    {
        Event = shown;
        Title.SetRawText(LumentaLocalization.TryGet(shown.NameLoc, shown.LocParameter));
        Description?.SetRawText(LumentaLocalization.TryGet(shown.DescLoc, shown.LocParameter));
        Icon?.Icon = shown.Icon;
        // For an event that has not begun, the button and the remaining time are both hidden.
        GoButton?.SceneObject.Active = shown is { IsStarted: true, LeadsSomewhere: true };
        GoButton?.SetLocalization(shown.CanClaim ? "QUEST_OPEN" : "QUEST_GO");
        ExpireTime.SetVisiable(shown is { IsStarted: true, CanExpire: true });
        if (ExpireTime.SceneObject.Active)
        {
            ExpireTime.OnCooldownFinished = SceneObject.Destroy;
            // Passes the method, not its result, so the bar can ask the event again for the
            // seconds left.
            ExpireTime.Init(shown.GetLeftSeconds);
        }

        // Must run before the check of hasReward below, or a card with a reward of its own would
        // get the configured one as well.
        foreach (EventCustomView custom in SceneObject.GetScriptsInTree<EventCustomView>())
        {
            custom.Init(shown);
        }

        if (!hasReward)
        {
            CreateRewardFromVisualConfig();
        }
    }

    public void CreateReward(EventRewardUIData reward)
    {
        // The name of the reward's type replaces {0}: a pattern that ends in "{0}" ends in "Coin"
        // for a coin reward.
        string path = string.Format(null, Group.PrefabOf(RewardViewType), reward.RewardType);
        if (Engine.Assets.Load<Template>(path) is not { } template)
        {
            Engine.Log.Error($"can not load reward prefab, path = {path}");
            return;
        }

        // Stays false when the template fails to load, so Init still tries the configured reward
        // after a custom view's attempt has failed.
        hasReward = true;
        template.Copy(RewardViewAnchor).GetScript<EventRewardBaseView>()?.Init(reward);
    }

    protected override void OnCreated()
    {
        GoButton.AddButtonClickEvent(Go);
        Touch?.Clicked += Go;
    }

    private void CreateRewardFromVisualConfig()
    {
        // Takes the first entry for the event's type, then lets it choose by EventID. If either
        // step finds nothing, an error is logged and the card stays without a reward.
        if (Group.EventRewards.Find(entry => entry.EventType == Event.EventType) is not { } ofType)
        {
            Engine.Log.Error($"no reward config for event : {Event.EventTypeID}");
        }
        else if (ofType.Get(Event.EventID) is { } reward)
        {
            CreateReward(reward);
        }
        else
        {
            Engine.Log.Error($"no reward config for event : {Event.EventTypeID} eventid = {Event.EventID}");
        }
    }

    private void Go()
    {
        // The board is told to leave before the event leads elsewhere. A card outside a
        // DailyEventView skips this step.
        SceneObject.GetScriptInParents<DailyEventView>()?.Leave();
        Event.Go();
        EventBoardHelper.ViewRecommendEvent(Event);
        if (RewardViewType == eRewardViewType.RECOMMEND_SUMMARY)
        {
            Qeltra.PushCustomPlayerEventPopClick(Event.EventTypeID, Event.TrackedId, DataManager.PlayerStatus!.Level);
        }
    }
}

/// <summary>A plain card of the board. One for an event that is still to come goes when that begins.</summary>
public sealed class NoneRecommendEventView : BaseEventView
{
    public Panel Ground { get; set; } = null!;

    public CooldownTimeBar StartIn { get; set; } = null!;

    public override void Init(BaseEvent shown)
    {
        base.Init(shown);
        Ground.Skin = shown.IsStarted ? Skin.Owned : Skin.Card;
        StartIn.SetVisiable(!shown.IsStarted);
        // The base class hides ExpireTime for such an event, so this is the card's one running
        // countdown. Its end removes the card.
        if (!shown.IsStarted)
        {
            StartIn.OnCooldownFinished = SceneObject.Destroy;
            StartIn.Init(shown.GetWaitSeconds);
        }
    }
}

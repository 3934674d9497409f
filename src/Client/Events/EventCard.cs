/*
 * Fills a list card from a BaseEvent and keeps its time line current. SetData has to run before
 * the timer or a click, because both read the event it stores in shown. A click marks that event
 * as seen through EventBoardHelper, leaves the enclosing page and then lets the event open its own
 * destination.
 */
using Vantor;

namespace ZOLT;

/// <summary>An event with what it brings and the time that it still has.</summary>
public sealed class EventCard : UIListItemView<BaseEvent>
{
    private static readonly Skin Golden = Skin.Owned with { Top = Rgba.Hex(0xFFF3B8), Bottom = Rgba.Hex(0xFFD977) };

    private BaseEvent shown = null!;

    public IconView Icon { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Label? Description { get; set; }

    public Label Time { get; set; } = null!;

    public Button? GoButton { get; set; }

    public Panel Ground { get; set; } = null!;

    public Label Prize { get; set; } = null!;

    /// <summary>Marks the event that the game recommends.</summary>
    public SceneObject Recommended { get; set; } = null!;

    public override void SetData(BaseEvent item)
    {
        shown = item;
        Icon.Icon = item.Icon;
        Title.SetRawText(LumentaLocalization.TryGet(item.NameLoc, item.LocParameter));
        Description?.SetRawText(LumentaLocalization.TryGet(item.DescLoc, item.LocParameter));
        // An event that has not started gets no button, and neither do the two types named here,
        // even while they run.
        bool leadsSomewhere = item.IsStarted && item.EventType is not (BaseEventType.EarlyShark or BaseEventType.HappyTraining);
        if (GoButton is not null)
        {
            GoButton.SceneObject.Active = leadsSomewhere;
        }

        Prize.SetRawText(item.Prize is { } prize ? $"[{prize.Icon}] {prize.Text}" : "");
        // Compared by instance ID, not by reference: EventBoardHelper wraps map events in new
        // objects at each call.
        Recommended.Active = item.IsStarted && item.EventInstanceID == EventBoardHelper.GetRecommendEvent()?.EventInstanceID;
        Ground.Skin = Recommended.Active ? Golden : item.IsStarted ? Skin.Owned : Skin.Card;
        ShowTime();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        GoButton.AddButtonClickEvent(() =>
        {
            // Any event opened from a card is marked, recommended or not, so IsNews stops
            // reporting it.
            EventBoardHelper.ViewRecommendEvent(shown);
            SceneObject.GetScriptInParents<UIBase>()?.Leave();
            shown.Go();
        });
    }

    protected override void OnStart() => StartTimer(nameof(ShowTime), 1, ShowTime, 1);

    private void ShowTime()
    {
        long wait = shown.GetWaitSeconds();
        long left = shown.GetLeftSeconds();
        string time = TimeManager.GetTimeStr(wait > 0 ? wait : left);
        // A wait of 90 shows the begins-in text with 90 seconds; no wait and 3600 left shows the
        // clock; zero for both clears the text.
        Time.SetRawText(wait > 0 ? LumentaLocalization.TryGet("EVENT_BEGINS_IN", ("TIME", time)) : left > 0 ? $"[clock] {time}" : "");
    }
}

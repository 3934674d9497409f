/*
 * Fills a recommendation card for one objective and opens that objective's page when its button is
 * pressed. Init must run first, because it stores the id and the callback that the button handler
 * uses.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.Client.Quest;

namespace ZOLT;

/// <summary>A card that recommends an objective with its shark and its first reward, and leads to it.</summary>
public sealed class MilestoneQuestRecommendationView : Base
{
    private int objectiveId;
    private Action? clicked;

    public Label ObjectiveTitle { get; set; } = null!;

    public PageShark SharkView { get; set; } = null!;

    public GiftCard Reward { get; set; } = null!;

    public Button GoButton { get; set; } = null!;

    public void Init(int objectiveID, Action onClick)
    {
        Objective objective = new(objectiveID);
        (objectiveId, clicked) = (objectiveID, onClick);
        ObjectiveTitle.SetRawText(objective.Title);
        // Only the first reward is shown, and an objective without rewards hides the gift card.
        Item? first = objective.GetRewards().FirstOrDefault();
        Reward.SceneObject.Active = first is not null;
        if (first is not null)
        {
            Reward.SetData(Gifts.Of(first));
        }

        SharkView.Show(objective.Config);
        // Reported on every Init, so calling it again for the same card counts as another showing.
        Qeltra.PushCustomPlayerQuestPop(Qeltra.QuestPopSource.Recommend, objectiveID, DataManager.PlayerStatus!.Level, Qeltra.QuestStatus.InProgress);
    }

    public void DisplayShark3D(bool isShown) => SharkView.SceneObject.Active = isShown;

    protected override void OnCreated() => GoButton.AddButtonClickEvent(() =>
    {
        // The page is requested before the owner's callback runs, so the callback may dismiss this
        // card.
        FeaturePages.PopUp(PageEnum.QUEST, arg: new ScheduledObjectivePop(objectiveId));
        clicked?.Invoke();
    });
}

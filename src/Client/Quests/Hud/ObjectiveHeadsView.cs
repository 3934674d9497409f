/*
 * Shows the newest objectives as heads and lets one of them speak in a bubble when a
 * recommendation message arrives. Other messages rebuild the heads or update their badges, and a
 * timer checks the badges too. A dialogue runs from ShowDialogue through CloseDialogue to
 * FallSilent, started by a touch or by a timer. The speaker field marks that whole span, and a bus
 * flag tells the rest of the game about it.
 */
using Vantor;
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>The heads of the two latest objectives. When the player has made no progress for a while, one of them speaks.</summary>
public sealed class ObjectiveHeadsView : View
{
    private const float SpeakTime = 10;
    private const int Sayings = 2;

    /// <summary>
    /// Not null from the moment the bubble opens until its closing motion has ended, which keeps a
    /// second dialogue from starting in between.
    /// </summary>
    private ObjectiveIconHud? speaker;

    public ObjectiveIconHud[] ObjectiveIcon { get; set; } = [];

    /// <summary>The speech bubble below the head that speaks.</summary>
    public SceneObject Dialogue { get; set; } = null!;

    public Label Text { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.RECOMMEND_OBJECTIVE:
                ShowDialogue();
                break;
            case PlayerDataUpdateEventConst.CREATE_MILESTONE_OBJECTIVE or PlayerDataUpdateEventConst.REMOVE_MILESTONE_OBJECTIVE:
                RefreshHudIcons();
                break;
            default:
                // The remaining subscribed messages report progress, which can change badges but
                // not which heads are shown.
                CheckClaimIcons();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(
        [
            NotiConst.RECOMMEND_OBJECTIVE, PlayerDataUpdateEventConst.CREATE_MILESTONE_OBJECTIVE, PlayerDataUpdateEventConst.REMOVE_MILESTONE_OBJECTIVE,
            PlayerDataUpdateEventConst.UPDATE_MILESTONE_QUEST, PlayerDataUpdateEventConst.UPDATE_MILESTONE_OBJECTIVE,
        ]);
        base.OnCreated();
        Dialogue.GetScript<ClickArea>()!.Clicked += () =>
        {
            speaker?.OpenObjective();
            CloseDialogue();
        };
    }

    protected override void OnStart()
    {
        RefreshHudIcons();
        StartTimer(nameof(CheckClaimIcons), 1, CheckClaimIcons, 1);
    }

    protected override void OnDestroyed()
    {
        // Destroyed in mid-speech, the view may never reach FallSilent, so the flag is lowered
        // here.
        if (speaker is not null)
        {
            SetFlag(isRecommending: false);
        }

        base.OnDestroyed();
    }

    private void RefreshHudIcons()
    {
        List<ObjectiveData> objectives = DataManager.MilestoneObjective?.GetObjectiveList() ?? [];
        for (int i = 0; i < ObjectiveIcon.Length; i++)
        {
            ObjectiveIcon[i].SceneObject.Active = false;
            if (i < objectives.Count)
            {
                // Reads the list from its end: with five objectives, the first icon gets index 4
                // and the second index 3. Spare icons stay hidden, so the visible ones are always
                // the leading ones.
                ObjectiveIcon[i].Show(objectives[^(i + 1)]);
            }
        }
    }

    private void CheckClaimIcons()
    {
        foreach (ObjectiveIconHud icon in ObjectiveIcon.Where(static icon => icon.SceneObject.Active))
        {
            icon.CheckClaimIcon();
        }
    }

    private void ShowDialogue()
    {
        int heads = ObjectiveIcon.Count(static icon => icon.SceneObject.Active);
        if (speaker is not null || heads == 0 || !DataManager.IsOpen(eFeature.QuestRecommendation) || !DataManager.IsOpen(eFeature.QuestBubble))
        {
            return;
        }

        SetFlag(isRecommending: true);
        // The visible heads fill the front of the array, so an index below their count hits a
        // visible one.
        speaker = ObjectiveIcon[Engine.Random.Range(0, heads)];
        // The upper bound is exclusive, so two sayings give a suffix of 1 or 2.
        Text.SetLocalization($"OBJECTIVE_HEAD_{speaker.BreedId}_{Engine.Random.Range(1, Sayings + 1)}");
        Placement place = Dialogue.GetScript<Placement>()!;
        // Lines up the right edges of bubble and head: in a view 300 wide with the head ending at
        // 220, the bubble is set 80 from the right.
        place.Right = SceneObject.GetScript<Placement>()!.Size.X - speaker.SceneObject.GetScript<Placement>()!.Area.Right;
        Dialogue.Active = true;
        StartTimer(nameof(CloseDialogue), SpeakTime, CloseDialogue);
    }

    private void CloseDialogue()
    {
        // After a touch the timer would otherwise still fire and close the bubble a second time.
        StopTimer(nameof(CloseDialogue));
        Dialogue.GetScript<PopUpMotion>()!.Close(FallSilent);
    }

    /// <summary>
    /// Runs when the closing motion is over; only now may another head speak.
    /// </summary>
    private void FallSilent()
    {
        Dialogue.Active = false;
        speaker = null;
        QuestManager.EndRecommend();
        SetFlag(isRecommending: false);
    }

    private void SetFlag(bool isRecommending) => facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.QUEST_RECOMMEND, isRecommending);
}

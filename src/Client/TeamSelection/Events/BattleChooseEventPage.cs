using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>The choice of sharks for an event of the globe. It is opened with the event's instance id.</summary>
public abstract class BattleChooseEventPage<TEvent> : UIPanel
    where TEvent : MapEventInstance
{
    public BattleChooseBasePanel chooseBasePanel { get; set; } = null!;

    public Button finishChoose { get; set; } = null!;

    public PressWidget? ruleBtn { get; set; }

    /// <summary>Where the event takes place.</summary>
    public ArenaLevelTitle? arenaTitle { get; set; }

    protected TEvent e { get; private set; } = null!;

    protected ArenaManager Arena => ArenaManager;

    /// <summary>The page that explains the event.</summary>
    protected abstract PageEnum Rules { get; }

    /// <summary>One entry a place; null in a free one.</summary>
    protected IReadOnlyList<FishData?> Team => chooseBasePanel.Status.SelectedTeam;

    protected List<FishData> ChosenSharks => [.. Team.OfType<FishData>()];

    public override void SetArg(object? argObj)
    {
        string id = Need<string>(argObj);
        e = DataManager.MapEvent!.GetByInstanceId(id) as TEvent ?? throw new ArgumentException($"{id} is no event of this page", nameof(argObj));
    }

    public override void Back()
    {
        chooseBasePanel.EndModify();
        base.Back();
    }

    protected static List<FishData> SortedAdults() =>
        [.. DataManager.Fishes!.GetAdults().Order(new BattleEventComparer())];

    protected static bool IsFull(IReadOnlyList<FishData?> team) => team.All(static fish => fish is not null);

    protected override void OnStart()
    {
        base.OnStart();
        if (!IsValid)
        {
            return;
        }

        chooseBasePanel.OnTeamDataChanged += UpdateChooseData;
        ruleBtn.AddButtonClickEvent(() => FeaturePages.PopUp(Rules, PageAnimationType.SHOW_WITHOUT_ANIM, e));
        finishChoose.AddButtonClickEvent(() =>
        {
            if (IsValid && MapEventActionHelper.CheckEventExist(e.InstanceId))
            {
                OnConfirm();
            }
        });
        finishChoose.Refused += () => facade.ShowHint(WhyRefused());
        arenaTitle?.Init(e.Point!.AreaId);
        Begin();
    }

    /// <summary>Gives the panel its sharks.</summary>
    protected abstract void Begin();

    /// <summary>Lets lent sharks in the team wear the picture of the event's story.</summary>
    protected void MarkLentSharks() => Array.ForEach(chooseBasePanel.chooseSlots, slot => slot.eventIcon.Icon = $"story-{e.StoryConfig.story_icon}");

    /// <summary>Another team is chosen.</summary>
    protected virtual void UpdateChooseData(IReadOnlyList<FishData?> players) => finishChoose.Disabled = !IsFull(players);

    protected abstract void OnConfirm();

    /// <summary>The text that says why the team cannot go.</summary>
    protected virtual string WhyRefused() => "BATTLE_TEAM_INVALID";
}

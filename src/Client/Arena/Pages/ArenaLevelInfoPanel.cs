/*
 * Explains one area in one of three forms, chosen from the state of the globe and of the area.
 * Open makes that choice and hands it over with the area's id; SetArg then fills the page and
 * hides what the form doesn't need. BreedsOf also serves the sheet on which an area is opened, so
 * both show the same cards.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells about an area: the species that it brings, or the score that leads there.</summary>
public sealed class ArenaLevelInfoPanel : PopupUIPanel
{
    public enum eState
    {
        SHOW_FISH = 0,
        SHOW_UNLOCK_SCORE = 1,
        SHOW_SUMMARY = 2,
    }

    public ITextWidget areaName { get; set; } = null!;

    public ITextWidget introduction { get; set; } = null!;

    public IconView areaIcon { get; set; } = null!;

    public Label targetScore { get; set; } = null!;

    public UIList rewardList { get; set; } = null!;

    public SceneObject rewardTitle { get; set; } = null!;

    public SceneObject emptyRewardView { get; set; } = null!;

    public static void Open(Base script, int areaId, ExplorationGroupState group)
    {
        // The first matching arm wins. While the globe is in EXPLORING, species are shown whatever
        // the area's state; in IDLE, an area in ToUnlockNext shows the score instead. Any other
        // pair, such as IDLE with a state not named here, falls to the summary.
        eState state = (group, DataManager.Arena!.GetAreaState(areaId)) switch
        {
            (ExplorationGroupState.EXPLORING, _) => eState.SHOW_FISH,
            (ExplorationGroupState.IDLE, ArenaProxy.AreaState.Unlocked or ArenaProxy.AreaState.Current) => eState.SHOW_FISH,
            (ExplorationGroupState.IDLE, ArenaProxy.AreaState.ToUnlockNext) => eState.SHOW_UNLOCK_SCORE,
            _ => eState.SHOW_SUMMARY,
        };
        script.PageManager?.PopUpPage(
            PageEnum.ARENA_LEVEL_INFO, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<int, eState>(areaId, state), single: true);
    }

    /// <summary>A card for every species that comes with an area, in the order of the table.</summary>
    public static List<SharkCardData> BreedsOf(int areaId) => areaId < 1
        ? []
        : [.. DataManager.ConfigBreed.FindConfigWithExplorationId(areaId).Select(static row => new SharkCardData(row.breed_id) { AutoClickTrigger = false })];

    public override void SetArg(object? argObj)
    {
        // An argument of another type leaves the page as it was built.
        if (argObj is not SimpleObject<int, eState> { val0: var areaId, val1: var state })
        {
            return;
        }

        ExplorationConfigItem area = DataManager.ConfigExploration.Get(areaId)!;
        areaName.SetRawText(LumentaLocalization.TryGet(area.loc_name));
        introduction.SetRawText(LumentaLocalization.TryGet(area.loc_hint));
        areaIcon.Icon = ArenaLevelTitle.IconOf(areaId);
        // The list stays empty in the other two forms, which hides it and its title. The notice
        // for an area without species therefore has to test the form as well as the count.
        List<SharkCardData> breeds = state == eState.SHOW_FISH ? BreedsOf(areaId) : [];
        rewardTitle.Active = rewardList.SceneObject.Active = breeds.Count > 0;
        emptyRewardView.Active = state == eState.SHOW_FISH && breeds.Count == 0;
        rewardList.Fill(breeds);
        // The score shown is that of the tier after the player's: on tier 4 it is the score of
        // tier 5. With no such row the label is hidden.
        ArenaConfigItem? next = DataManager.ConfigArena.Get(DataManager.Arena!.Tier + 1);
        targetScore.SceneObject.Active = state == eState.SHOW_UNLOCK_SCORE && next is not null;
        targetScore.SetLocalizationParameter(("score", next?.score));
    }
}

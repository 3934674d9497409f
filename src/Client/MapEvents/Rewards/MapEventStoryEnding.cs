/*
 * Presents the end of a story with its name, closing text, area and a row of marks. SetArg has to
 * run before CloseSelf, because it stores the param whose rewards are shown on closing. The reward
 * page thus follows the story instead of covering it.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A story of the globe has ended; its rewards are the player's already.</summary>
public sealed class MapEventStoryEnding : PopupUIPanel
{
    private MapEventStoryEndingEvent param = null!;

    public ITextWidget storyName { get; set; } = null!;

    public ITextWidget storyEndHint { get; set; } = null!;

    public IconView icon { get; set; } = null!;

    /// <summary>Gets one mark for each event of the story.</summary>
    public SceneObject progressRoot { get; set; } = null!;

    public Template SmallMark { get; set; } = null!;

    /// <summary>Stands for the last event.</summary>
    public Template BigMark { get; set; } = null!;

    public ArenaLevelTitle areaInfo { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        param = Need<MapEventStoryEndingEvent>(argObj);
        MapEventStoryConfig story = DataManager.ConfigMapEvent.GetStoryConfig(param.storyID)!;
        storyName.SetRawText(LumentaLocalization.TryGet(story.name_loc));
        storyEndHint.SetRawText(LumentaLocalization.TryGet(story.hint_loc));
        // Tested after the text is set, so the localized words decide, not the key.
        storyEndHint.SceneObject.Active = storyEndHint.Text.Length > 0;
        icon.Icon = $"story-{story.story_icon}";
        areaInfo.Init(param.areaID);
        InitProgress(story.event_list.Count);
    }

    /// <summary>
    /// An invalid panel or an empty reward list opens no reward page, but the base close runs in
    /// either case.
    /// </summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid && param.rewards.Count > 0)
        {
            PageManager?.PopUpPage(
                PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM,
                new GetRewardsParam { rewardItems = param.rewards, chestVisual = eChestVisualType.ARENA_MAP_EVENT }, single: true);
        }

        base.CloseSelf(animType);
    }

    /// <summary>
    /// Counting from 1 leaves the last place to the big mark: 4 events give 3 small marks and 1 big
    /// one. With 0 or 1 event the loop is skipped and the big mark stands alone.
    /// </summary>
    private void InitProgress(int eventCount)
    {
        // Without this, a second SetArg would add its marks to the old ones.
        BasicFunc.ClearChildren(progressRoot);

        for (int i = 1; i < eventCount; i++)
        {
            SmallMark.Copy(progressRoot);
        }

        BigMark.Copy(progressRoot);
    }
}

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

    /// <summary>One mark for each event of the story.</summary>
    public StarRow progress { get; set; } = null!;

    public ArenaLevelTitle areaInfo { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        param = (MapEventStoryEndingEvent)argObj!;
        MapEventStoryConfig story = DataManager.ConfigMapEvent.GetStoryConfig(param.StoryId)!;
        storyName.SetRawText(LumentaLocalization.TryGet(story.name_loc));
        storyEndHint.SetRawText(LumentaLocalization.TryGet(story.hint_loc));
        icon.Icon = $"story-{story.story_icon}";
        areaInfo.Init(param.AreaId);
        progress.Count = progress.Of = Math.Max(1, story.event_list.Count);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid && param.Rewards.Count > 0)
        {
            PageManager?.PopUpPage(
                PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM,
                new GetRewardsParam { rewardItems = param.Rewards, chestVisual = eChestVisualType.ARENA_MAP_EVENT }, single: true);
        }

        base.CloseSelf(animType);
    }
}

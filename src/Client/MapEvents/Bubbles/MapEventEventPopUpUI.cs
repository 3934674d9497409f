/*
 * Fills the bubble of a map event with its title and makes its chests open a page that lists the
 * possible rewards, placed just off the pressed chest.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The bubble of an event, whose data are the event's point. Its chests tell what the event may pay.</summary>
public sealed class MapEventEventPopUpUI : MapEventPopUpUI
{
    private static readonly Vector2 BelowButton = new(0, -20);

    public ITextWidget title { get; set; } = null!;

    public PressWidget[] chestinfoBtn { get; set; } = [];

    /// <summary>
    /// Looked up at each read, so once the event is gone, a press on a chest does nothing.
    /// </summary>
    private MapEventInstance? Event => data is MapEventPoint point ? DataManager.MapEvent!.GetByPoint(point) : null;

    /// <summary>
    /// The pressed chest decides only where the page appears: the rewards are those of the whole
    /// event, with packs unpacked.
    /// </summary>
    public void ShowChestInfo(Placement rect)
    {
        if (Event is { } e)
        {
            List<Item> rewards = ItemPackService.UnpackItems(e.GetRewardDescList().Select(DataManager.ItemGenerator.SpawnItem));
            PageManager?.PopUpPage(
                PageEnum.BASIC_CHEST_INFO, PageAnimationType.SHOW_WITHOUT_ANIM, new ChestInfoPanelParam(rewards, rect.ScreenMiddle + BelowButton),
                single: true);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        title.SetRawText(Event is { } e ? LumentaLocalization.TryGet(e.StorySlotConfig.name_loc) : "");
        foreach (PressWidget chest in chestinfoBtn)
        {
            chest.AddButtonClickEvent(() => ShowChestInfo(chest.Placement));
        }
    }
}

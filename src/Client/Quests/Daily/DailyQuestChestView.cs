/*
 * Draws one chest in its locked, waiting, claimable or claimed state and answers touches on it.
 * The owning panel calls Init or InitLocked, and both set the same widgets, so a chest can change
 * state at any time. The click handler is attached once and acts on whatever quest was stored
 * last.
 */
using Vantor;

namespace ZOLT;

/// <summary>A chest of the day: closed, full, or empty already.</summary>
public sealed class DailyQuestChestView : Base
{
    /// <summary>
    /// Null both for a claimed and for a locked chest, which makes touches on either do nothing.
    /// </summary>
    private QuestItemViewData? chest;

    public IconView Picture { get; set; } = null!;

    public Label Words { get; set; } = null!;

    public SceneObject Light { get; set; } = null!;

    public SceneObject Lock { get; set; } = null!;

    /// <param name="data">The chest's quest; null when it has been claimed.</param>
    /// <param name="target">How many quests fill it.</param>
    public void Init(QuestItemViewData? data, int target)
    {
        chest = data;
        Picture.Icon = data is null ? "chest-open" : "chest";
        (Picture.Grey, Lock.Active) = (0, false);
        Light.Active = data?.CanClaim == true;
        // A claimed chest shows a tick, a full one the invitation to open it, and one still
        // filling its target number.
        Words.SetRawText(data is null ? "[tick]" : data.CanClaim ? LumentaLocalization.TryGet("DAILY_CHEST_OPEN") : Amounts.Write(target));
    }

    public void InitLocked(int unlockLevel)
    {
        chest = null;
        (Picture.Icon, Picture.Grey) = ("chest", 0.85f);
        Light.Active = false;
        Lock.Active = true;
        Words.SetRawText(LumentaLocalization.TryGet("HUD_LEVEL", ("LEVEL", unlockLevel)));
    }

    protected override void OnCreated() => SceneObject.GetScript<ClickArea>()!.Clicked += () =>
    {
        if (chest?.CanClaim == true)
        {
            // Opening needs the enclosing page, because the reward and video offer pages are
            // opened from there.
            DailyQuestClaim.OpenChest(SceneObject.GetScriptInParents<UIBase>()!, chest);
        }
        else if (chest is not null)
        {
            DailyQuestClaim.ShowPossibleRewards(this, chest, Picture.Placement);
        }
    };
}

using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The picture and the amount of a reward, side by side in an object of their own.</summary>
[Authored]
public sealed class MilestoneQuestNotificationViewReward
{
    public IconView Image { get; set; } = null!;

    public Label TextField { get; set; } = null!;

    public void Show(Item reward)
    {
        Image.SceneObject.Parent!.Active = true;
        Image.Icon = ItemIcons.Of(reward);
        TextField.SetRawText($"+ {ItemService.AmountString(reward)}");
    }
}

using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the button beside it name what a press brings, and lets that fly out once the owner has booked it.</summary>
public sealed class RewardButtonController : Base
{
    private IReadOnlyList<Item> rewards = [];

    /// <summary>The owner's part of a press. Answers whether the player has got the rewards.</summary>
    [NotAuthored]
    public Func<bool>? onButtonClicked { get; set; }

    private Button Button => SceneObject.GetScript<Button>()!;

    public void SetData(params IReadOnlyList<Item> items)
    {
        rewards = items;
        Button.Detail = string.Join(" ", items.Select(static item => $"+{ItemService.AmountString(item)}[{ItemIcons.Of(item.ItemId)}]"));
    }

    protected override void OnCreated() => Button.AddButtonClickEvent(() =>
    {
        bool isPaid = onButtonClicked?.Invoke() == true;
        for (int i = 0; isPaid && i < rewards.Count; i++)
        {
            AddRewardAnimation(rewards[i], (i + 1f) / (rewards.Count + 1));
        }
    });

    /// <param name="reward">What flies out.</param>
    /// <param name="share">Where the button names it, as a share of its width.</param>
    private void AddRewardAnimation(Item reward, float share) => facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
        reward, SceneObject.GetScript<Placement>()!.ScreenPoint(new(share, 0.5f)), flyingToHud: false, orderinlayer: 1));
}

using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the button beside it name what a press brings, and lets that fly out when it is pressed.</summary>
/// <remarks>The owner books the rewards; the button only shows them.</remarks>
public sealed class RewardButtonController : Base
{
    private IReadOnlyList<Item> rewards = [];

    /// <summary>The owner's part of a press.</summary>
    public event Action? onButtonClicked;

    private Button Button => SceneObject.GetScript<Button>()!;

    public void SetData(params IReadOnlyList<Item> items)
    {
        rewards = items;
        Button.Detail = string.Join(" ", items.Select(static item => $"+{ItemService.AmountString(item)}[{ItemIcons.Of(item.ItemId)}]"));
    }

    protected override void OnCreated() => Button.AddButtonClickEvent(() =>
    {
        for (int i = 0; i < rewards.Count; i++)
        {
            AddRewardAnimation(rewards[i], (i + 1f) / (rewards.Count + 1));
        }

        onButtonClicked?.Invoke();
    });

    /// <param name="reward">What flies out.</param>
    /// <param name="share">Where the button names it, as a share of its width.</param>
    private void AddRewardAnimation(Item reward, float share) => facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
        reward, SceneObject.GetScript<Placement>()!.ScreenPoint(new(share, 0.5f)), flyingToHud: false, orderinlayer: 1));
}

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
        if (rewards.Count > 0)
        {
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
                [.. rewards], SceneObject.GetScript<Placement>()!.ScreenMiddle, flyingToHud: false, orderinlayer: 1));
        }

        onButtonClicked?.Invoke();
    });
}

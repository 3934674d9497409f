using System.Numerics;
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
        // The owner may close the page.
        CurrencyGainData[] gains = [.. rewards.Select((reward, i) => CreateGain(reward, new((i + 1f) / (rewards.Count + 1), (i + 1) * 0.5f)))];
        if (onButtonClicked?.Invoke() == true)
        {
            Array.ForEach(gains, gain => facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, gain));
        }
    });

    /// <param name="reward">What flies out.</param>
    /// <param name="place">Where the button names it, each a little higher than the one before, as a share of the button's size.</param>
    private CurrencyGainData CreateGain(Item reward, Vector2 place) =>
        new(reward, SceneObject.GetScript<Placement>()!.ScreenPoint(place), flyingToHud: false, orderinlayer: 1);
}

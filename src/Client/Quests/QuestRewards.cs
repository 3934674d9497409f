using Vantor;

namespace ZOLT;

/// <summary>Lets the player see what a claimed quest has brought.</summary>
public static class QuestRewards
{
    /// <param name="view">The script of the page or button that claimed.</param>
    /// <param name="rewards">What the player has got.</param>
    /// <param name="from">Where things fly from.</param>
    public static void Show(Base view, IReadOnlyList<Item> rewards, Placement from)
    {
        view.AudioManager?.Play("ZOLTUILevelUpOs");
        view.AudioManager?.Play("ZOLTSFXFXFlyingCoinClaimOs");
        if (rewards.OfType<BreedItem>().FirstOrDefault() is { } recipe)
        {
            BasicGetBreedRewardPanel.Open(view, recipe.BreedId);
        }
        else if (rewards.OfType<FishItem>().FirstOrDefault() is { } shark)
        {
            TutorialPanelParam.Open(view, new TutorialPanelParam_GainShark
            {
                BreedId = shark.BreedId, Level = shark.Level, ContentLocalization = "SHARK_PACK_RECEIVE_TEXT",
            });
        }
        else if (!rewards.OfType<PackItem>().Any())
        {
            view.facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY,
                new CurrencyGainData([.. rewards.Where(static item => item is not AvatarItem)], from.ScreenMiddle, orderinlayer: -1));
        }

        if (rewards.OfType<AvatarItem>().FirstOrDefault() is { } frame)
        {
            AvatarUnlockView.ShowAvatarUnlock(frame.ItemId);
        }
    }

    /// <summary>The rewards as a line of text with pictures.</summary>
    public static string Words(IEnumerable<Item> rewards) => string.Join("  ", rewards.Select(static item => item is FishItem or BreedItem
        ? $"[{ItemIcons.Of(item)}]"
        : ItemIcons.Price(item)));
}

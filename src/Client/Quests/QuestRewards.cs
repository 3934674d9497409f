using Vantor;

namespace ZOLT;

/// <summary>Lets the player see what a claimed quest has brought.</summary>
public static class QuestRewards
{
    /// <summary>Goods fly to the counters and a shark presents itself; a pack does neither.</summary>
    public static void ShowMilestoneRewards(Base view, IReadOnlyList<Item> rewards, Placement from)
    {
        Cheer(view);
        if (rewards.OfType<FishItem>().FirstOrDefault() is { } shark)
        {
            TutorialPanelParam_GainShark.PresentGift(view, shark.BreedId, shark.Level);
        }
        else if (!rewards.OfType<PackItem>().Any())
        {
            Fly(view, rewards, from);
        }
    }

    public static void ShowDailyRewards(Base view, IReadOnlyList<Item> rewards, Placement from)
    {
        Cheer(view);
        if (!rewards.OfType<FishItem>().Any())
        {
            Fly(view, rewards, from);
        }
    }

    /// <summary>A species or a portrait frame has a page of its own; goods fly to counters that stay in sight for some seconds.</summary>
    public static void ShowObjectiveRewards(Base view, IReadOnlyList<Item> rewards, Placement from, float hudSeconds)
    {
        Cheer(view);
        if (rewards is [BreedItem recipe, ..])
        {
            BasicGetBreedRewardPanel.Open(view, recipe.BreedId);
        }
        else
        {
            Fly(view, rewards, from, hudSeconds);
        }

        if (rewards.OfType<AvatarItem>().FirstOrDefault() is { } frame)
        {
            // Not over the quests, where the player may still reach for the next one.
            view.SchedulePageManager.SchedulePopUpPage(
                PageEnum.AVATAR_UNLOCK, new ScheduledPageConditions(new ScheduledPageConditionScene(SceneType.VILLAGE)),
                PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<string?>(frame.ItemId));
        }
    }

    /// <summary>The rewards as a line of text with pictures.</summary>
    public static string Words(IEnumerable<Item> rewards) => string.Join("  ", rewards.Select(static item => item is FishItem or BreedItem
        ? $"[{ItemIcons.Of(item)}]"
        : ItemIcons.Price(item)));

    private static void Cheer(Base view)
    {
        view.AudioManager.Play("ZOLTUILevelUpOs");
        view.AudioManager.Play("ZOLTSFXFXFlyingCoinClaimOs");
    }

    private static void Fly(Base view, IEnumerable<Item> rewards, Placement from, float hudSeconds = 0) => view.facade.SendMessageCommand(
        NotiConst.COLLECT_CURRENCY,
        new CurrencyGainData([.. rewards.Where(static item => item is not AvatarItem)], from.ScreenMiddle, hudTimeS: hudSeconds));
}

/*
 * Lets the player enter the settings of a new clan and sends them off to found it. SetArg may
 * bring settings to begin with, and has to run before OnStart, which copies them into the widgets.
 * From then on the widgets hold the state: a press on the create button reads them through
 * Entries, and OnAnswer closes the page on success. Messages mark the beginning and the end of the
 * creation. The two small views put the numbers of the type and tier switchers into words.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.Data.ClanNext;

namespace ZOLT;

/// <summary>Founds a clan.</summary>
public sealed class EditClanInfoPanel : PopupUIPanel
{
    private ClanData? clanData;

    public CostButtonController createBtn { get; set; } = null!;

    public TextField clanName { get; set; } = null!;

    public TextField desc { get; set; } = null!;

    public NumberSwitcher badgeBg { get; set; } = null!;

    public NumberSwitcher badge { get; set; } = null!;

    public NumberSwitcher type { get; set; } = null!;

    public NumberSwitcher minTier { get; set; } = null!;

    /// <summary>
    /// Built anew at each read, so it holds what the widgets show at that moment, with blanks
    /// around the name and description cut off.
    /// </summary>
    private ClanData Entries => new()
    {
        clanName = clanName.Text.Trim(),
        description = desc.Text.Trim(),
        badgeId = badge.Value,
        badgeBgId = badgeBg.Value,
        type = (ClanType)type.Value,
        minTier = minTier.Value,
    };

    /// <summary>Takes settings to begin with, if there are any.</summary>
    public override void SetArg(object? argObj) => clanData = argObj as ClanData;

    /// <summary>
    /// A founded clan closes the page through here too, so CLAN_EXIT_CREATE doesn't mean that the
    /// player gave up.
    /// </summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        base.CloseSelf(animType);
        facade.SendMessageCommand(NotiConst.CLAN_EXIT_CREATE);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Without given settings only the badge and its background are drawn by chance, counted
        // from 1 like their switchers below; the rest keeps the defaults of a new ClanData.
        ClanData shown = clanData ?? new()
        {
            badgeId = Engine.Random.Range(1, ClanRules.Badges + 1),
            badgeBgId = Engine.Random.Range(1, ClanRules.BadgeBackgrounds + 1),
        };
        Prepare(clanName, shown.clanName, ClanRules.LongestName, "CLAN_NAME_HINT");
        Prepare(desc, shown.description, ClanRules.LongestDescription, "CLAN_DESC_HINT");
        Prepare(badge, 1, ClanRules.Badges, shown.badgeId);
        Prepare(badgeBg, 1, ClanRules.BadgeBackgrounds, shown.badgeBgId);
        // The switcher moves in steps of one and Entries casts its value back, so the numbers from
        // OPEN to INVITE_ONLY must all be clan types.
        Prepare(type, (int)ClanType.OPEN, (int)ClanType.INVITE_ONLY, (int)shown.type);
        Prepare(minTier, 0, DataManager.ConfigArena.GetMaxTier(), shown.minTier);

        // Only the first entry of the configured cost is shown; an empty or missing cost passes
        // null to the button.
        createBtn.SetData(DataManager.ConfigClan.GetCreateCost() is [var cost, ..] ? DataManager.ItemGenerator.SpawnItem(cost) : null);
        createBtn.OnButtonClick = () => ClanActionHelper.CreateClan(Entries, OnAnswer);
        facade.SendMessageCommand(NotiConst.CLAN_ENTER_CREATE);
    }

    private static void Prepare(TextField field, string? text, int mostLetters, string hintKey) =>
        (field.MostLetters, field.Hint, field.Text) = (mostLetters, LumentaLocalization.TryGet(hintKey), text ?? "");

    private static void Prepare(NumberSwitcher switcher, int min, int max, int value)
    {
        switcher.InitConfig(min, max, value, 1);
        switcher.RefreshView();
    }

    private void OnAnswer(bool isDone)
    {
        // The answer comes through a callback, and the page may be gone by then.
        if (isDone && IsValid)
        {
            CloseSelf();
        }
    }
}

public sealed class ClanTypeSwitchView : NumberSwitcherView
{
    public ITextWidget text { get; set; } = null!;

    public override void Refresh(int value) => text.SetRawText(ClanLocHelper.ClanType((ClanType)value));
}

public sealed class ClanTierRequirementSwitchView : NumberSwitcherView
{
    public ITextWidget text { get; set; } = null!;

    public override void Refresh(int value) => text.SetRawText(ClanLocHelper.TierCondition(value));
}

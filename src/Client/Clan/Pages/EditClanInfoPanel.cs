using Vantor;
using ZOLT.Client;
using ZOLT.Data.ClanNext;

namespace ZOLT;

/// <summary>Founds a clan, or lets its master change it.</summary>
public sealed class EditClanInfoPanel : PopupUIPanel
{
    private ClanData? clanData;

    public ITextWidget Title { get; set; } = null!;

    public CostButtonController createBtn { get; set; } = null!;

    public PressWidget saveBtn { get; set; } = null!;

    public TextField clanName { get; set; } = null!;

    public TextField desc { get; set; } = null!;

    public NumberSwitcher badgeBg { get; set; } = null!;

    public NumberSwitcher badge { get; set; } = null!;

    public NumberSwitcher type { get; set; } = null!;

    public NumberSwitcher minTier { get; set; } = null!;

    private ClanData Entries => new()
    {
        clanName = clanName.Text.Trim(),
        description = desc.Text.Trim(),
        badgeId = badge.Value,
        badgeBgId = badgeBg.Value,
        type = (ClanType)type.Value,
        minTier = minTier.Value,
    };

    /// <summary>Takes the settings to change; without any it founds a clan.</summary>
    public override void SetArg(object? argObj) => clanData = argObj as ClanData;

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        base.CloseSelf(animType);
        facade.SendMessageCommand(NotiConst.CLAN_EXIT_CREATE);
    }

    protected override void OnStart()
    {
        base.OnStart();
        ClanData shown = clanData ?? new()
        {
            badgeId = Engine.Random.Range(1, ClanRules.Badges + 1),
            badgeBgId = Engine.Random.Range(1, ClanRules.BadgeBackgrounds + 1),
        };
        Prepare(clanName, shown.clanName, ClanRules.LongestName, "CLAN_NAME_HINT");
        Prepare(desc, shown.description, ClanRules.LongestDescription, "CLAN_DESC_HINT");
        Prepare(badge, 1, ClanRules.Badges, shown.badgeId);
        Prepare(badgeBg, 1, ClanRules.BadgeBackgrounds, shown.badgeBgId);
        Prepare(type, (int)ClanType.OPEN, (int)ClanType.INVITE_ONLY, (int)shown.type);
        Prepare(minTier, 0, DataManager.GameConfigCollection.GetArenaConfig().GetMaxTier(), shown.minTier);

        Title.SetLocalization(clanData is null ? "CLAN_CREATE" : "CLAN_EDIT_TITLE");
        createBtn.SceneObject.Active = clanData is null;
        saveBtn.SceneObject.Active = clanData is not null;
        createBtn.SetData(DataManager.ConfigClan.GetCreateCost() is [var cost, ..] ? DataManager.ItemGenerator.SpawnItem(cost) : null);
        createBtn.OnButtonClick = () => ClanActionHelper.CreateClan(Entries, OnAnswer);
        saveBtn.AddButtonClickEvent(() => ClanActionHelper.SetClanData(Entries, OnAnswer));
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

/*
 * Buttons that each open one page or panel. HudButtonBase calls OnClick only while the feature is
 * unlocked, and most overrides begin with base.OnClick, which closes open pop-ups before the new
 * page comes. Timers started through Repeat refresh the lock, the mark or both, so these follow
 * the player's data with a delay of up to 2.5 seconds.
 */
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>The building shop. It is marked while something in it is new.</summary>
public sealed class HudButtonShop : HudButtonBase
{
    /// <summary>
    /// Both flags are refreshed by UpdateHint and handed to the shop page on a click, so that it
    /// knows which kind of news the mark stood for.
    /// </summary>
    private bool hasNewBuilding;
    private bool hasNewFactory;

    /// <summary>
    /// The name is not tested, as this class subscribes to the factory unlock alone. The mark set
    /// here lasts until the next UpdateHint, which works both flags out anew.
    /// </summary>
    public override void OnMessage(IMessage message) => StartRoutine(DelayFunc(0, () =>
    {
        hasNewFactory = true;
        SetIsNew(true);
    }));

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.FOOD_FACTORY_UNLOCKED);
        base.OnCreated();
    }

    protected override void OnStart() => Repeat(UpdateHint, 1);

    protected override void OnClick()
    {
        // Sent before the page opens, so that has_tips tells what the player saw when pressing.
        ClientTracker.Send(new ShopEntranceClickTracker { has_tips = IsNew });
        base.OnClick();
        AudioManager.Play("ZOLT_UI_HUD_Build_Os");
        FeaturePages.Transfer(PageEnum.BUILDING_SHOP, arg: new SimpleObject<bool, bool>(hasNewBuilding, hasNewFactory));
    }

    private void UpdateHint()
    {
        hasNewBuilding = DataManager.NewHint?.Get(NewHintType.SHOP_BUILDING) == true;
        // The factory hint counts only below the unlock level: if that were 8, a kept hint would
        // mark the button at level 7 but no longer at level 8.
        hasNewFactory = PlayerLevel < UnlockLevel(eFeature.FoodFactory) && DataManager.NewHint?.Get(NewHintType.SHOP_FOODFACTORY) == true;
        SetIsNew(hasNewBuilding || hasNewFactory);
        CheckFeatureLocked();
    }
}

/// <summary>The player's sharks.</summary>
public sealed class HudButtonShark : HudButtonBase
{
    protected override void OnStart() => Repeat(Check, 1);

    protected override void OnClick()
    {
        // Must come before base.OnClick, which would destroy the open list; a second press
        // therefore does nothing.
        if (PageManager?.GetPopUpPageInfo(PageEnum.SHARK_LIST) is not null)
        {
            return;
        }

        base.OnClick();
        AudioManager.Play("ZOLT_UI_HUD_SharkPedia_Os");
        UserPath.Instance.IsPediaAccessFromVillage = false;
        FeaturePages.PopUp(PageEnum.SHARK_LIST);
    }

    private void Check()
    {
        // While locked, the mark stays as it was.
        if (!CheckFeatureLocked())
        {
            SetIsNew(DataManager.NewHint?.Get(NewHintType.SHARK_GAIN_NEW_SHARK) ?? false);
        }
    }
}

/// <summary>The clan.</summary>
public sealed class HudButtonClub : HudButtonBase
{
    protected override void OnStart() => Repeat(Check, 2);

    protected override void OnClick()
    {
        ClientTracker.Send(new ClubClickTracker { has_tips = IsNew });
        base.OnClick();
        ClanMainPanel.Open();
    }

    private void Check()
    {
        // Unlike the shark button, this one updates its mark even while locked.
        CheckFeatureLocked();
        SetIsNew(ClanManager.NewMessageCount > 0);
    }
}

/// <summary>The shop for coins, diamonds and packs.</summary>
public sealed class HudButtonIAP : HudButtonBase
{
    protected override void OnStart() => Repeat(UpdateFeatureUnlock, 1);

    /// <summary>
    /// Replaces the base text, so BlockHintLocalization has no effect on this button.
    /// </summary>
    protected override string GetLockedHint() => LumentaLocalization.TryGet("ERROR_IAP_LOCK", ("LEVEL", UnlockLevel(eFeature.IAP)));

    protected override void OnClick()
    {
        // As with the shark list, an open shop must not be closed and opened again by another
        // press.
        if (PageManager?.GetPopUpPageInfo(PageEnum.IAP_SHOP) is not null)
        {
            return;
        }

        base.OnClick();
        AudioManager.Play("ZOLTUITrainingStartOs");
        UserPath.Instance.IsPediaAccessFromVillage = false;
        IapManager.ShowIapShop(uiSrouce: "hud_iap_button");
    }
}

/// <summary>Messages and gifts.</summary>
public sealed class HudButtonMail : HudButtonBase
{
    /// <summary>A gift welcomes new players.</summary>
    protected override bool MayCall => true;

    protected override void OnStart() => Repeat(Check, 1);

    /// <summary>
    /// Does not call base.OnClick, so open pop-ups stay and no camera release is sent.
    /// </summary>
    protected override void OnClick()
    {
        AudioManager.Play("ZOLT_UI_Mailbox_Os");
        FeaturePages.PopUp(PageEnum.MAILBOX);

        // At once: the next check may come before the page does, and would bring the mark back.
        MailManager.MarkSeen();
        // Needed besides MarkSeen, because Check keeps a mark that is already set.
        SetIsNew(false);
    }

    /// <summary>The mark stays until the player looks: the manager tells of each mail once.</summary>
    private void Check() => SetIsNew(IsNew || MailManager.HasNewMail());
}

/// <summary>How far the village has come, and its rewards.</summary>
public sealed class HudButtonProsperity : HudButtonBase
{
    protected override void OnCreated()
    {
        // Set before base.OnCreated, which loads the kept mark from this record.
        newHintType = NewHintType.PROSPERITY_HUD_ICON;
        base.OnCreated();
        Repeat(UpdateFeatureUnlock, 2);
    }

    protected override void OnClick()
    {
        base.OnClick();
        // Also clears the player's record; with SetIsNew alone the mark would be loaded again when
        // the button is next created.
        SetIsNewOnAction(false);
        FeaturePages.PopUp(PageEnum.PROSPERITY_LIST);
        AudioManager.Play("ZOLT_UI_HUD_Prosperity_Os");
    }
}

/// <summary>
/// Starts no timer, so its lock is tested on creation and afterwards only if something else calls
/// CheckFeatureLocked.
/// </summary>
public sealed class HudButtonSetting : HudButtonBase
{
    protected override void OnClick()
    {
        base.OnClick();
        FeaturePages.PopUp(PageEnum.APP_SETTING);
        AudioManager.Play("ZOLTUIHorizontalOpenOs");
        AudioManager.Play("ZOLT_UI_HUD_Setting_Os");
    }
}

/// <summary>The friends.</summary>
public sealed class HudButtonSocial : HudButtonBase
{
    protected override void OnStart() => Repeat(UpdateFeatureUnlock, 2.5f);

    protected override void OnClick()
    {
        base.OnClick();
        FeaturePages.PopUp(PageEnum.FRIEND_MAIN, PageAnimationType.SHOW_WITHOUT_ANIM);
        AudioManager.Play("ZOLT_UI_HUD_Friends");
    }
}

/// <summary>The nests: first one in which something waits for the player, then a free one.</summary>
public sealed class HudButtonBreed : HudButtonBase
{
    protected override void OnStart() => Repeat(UpdateFeatureUnlock, 2);

    protected override void OnClick()
    {
        base.OnClick();
        BreedingRoomPages.OpenAny();
    }
}

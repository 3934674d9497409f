using System.Numerics;
using Vantor;
using ZOLT.Client;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>How a button shows that its feature is not open yet.</summary>
public enum eFeatureLockMode
{
    /// <summary>Not at all: the button is absent.</summary>
    HIDDEN = 0,

    /// <summary>A padlock; a click opens a page that explains it.</summary>
    SHOW_WITH_BLOCK_UI = 1,

    /// <summary>A padlock; a click shows a hint.</summary>
    SHOW_WITH_BLOCK_HINT = 2,
}

/// <summary>A button of the heads-up display. It belongs to a feature and is locked until the player has reached it.</summary>
public abstract class HudButtonBase : View
{
    /// <summary>They are the trials' own surface, and stay when a button clears the view.</summary>
    private static readonly PageEnum[] TrialPages = [PageEnum.TRIAL_FARM_ENTRY, PageEnum.TRIAL_MAIN, PageEnum.TRIAL_LEVEL_ENTRY];

    private string newText = "!";

    public eFeature feature { get; set; }

    public eFeatureLockMode FeatureLockMode { get; set; }

    public PageEnum BlockUIPage { get; set; }

    /// <summary>The key of the hint for a locked button; it may name the LEVEL.</summary>
    public string BlockHintLocalization { get; set; } = "";

    /// <summary>A padlock for buttons that have none of their own.</summary>
    public SceneObject? featureLockMark { get; set; }

    public bool IsFeatureLocked { get; private set; }

    /// <summary>Something new waits behind the button.</summary>
    public bool IsNew { get; private set; }

    /// <summary>The player's record that keeps the mark from one session to the next.</summary>
    protected NewHintType? newHintType { get; set; }

    /// <summary>New players get no marks.</summary>
    protected virtual bool MayCall => PlayerLevel >= UnlockLevel(eFeature.RedPoint);

    protected static int PlayerLevel => DataManager.PlayerStatus?.Level ?? 0;

    private PressWidget Button => SceneObject.GetScript<PressWidget>()!;

    /// <summary>Does what a click does.</summary>
    public void TriggerFeature()
    {
        if (!IsFeatureLocked)
        {
            OnClick();
        }
        else if (FeatureLockMode == eFeatureLockMode.SHOW_WITH_BLOCK_HINT)
        {
            facade.SendMessageCommand(NotiConst.SHOW_HINT, GetLockedHint());
        }
        else if (FeatureLockMode == eFeatureLockMode.SHOW_WITH_BLOCK_UI)
        {
            FeaturePages.PopUp(BlockUIPage, PageAnimationType.SHOW_FROM_RIGHT, feature);
        }
    }

    public void SetIsNew(bool isNew)
    {
        IsNew = isNew;
        SetNewState();
    }

    /// <summary>Writes something else on the mark, such as how many things wait.</summary>
    public void SetNewText(string text)
    {
        newText = text;
        SetNewState();
    }

    /// <summary>Sets the mark and keeps it in the player's record.</summary>
    public void SetIsNewOnAction(bool isNew)
    {
        SetIsNew(isNew);
        if (newHintType is { } type)
        {
            SetSubIsNewOnAction(type, isNew);
        }
    }

    /// <summary>Keeps a mark that belongs to something behind the button.</summary>
    public void SetSubIsNewOnAction(NewHintType hintType, bool markValue)
    {
        if (DataManager.NewHint?.Get(hintType) != markValue)
        {
            NewHints.Keep(this, hintType, markValue);
        }
    }

    /// <summary>Locks or unlocks the button by the player's level.</summary>
    public bool CheckFeatureLocked()
    {
        bool isLocked = PlayerLevel < UnlockLevel(feature);
        if (isLocked != IsFeatureLocked)
        {
            IsFeatureLocked = isLocked;
            ShowLocked();
        }

        return isLocked;
    }

    public void UpdateFeatureUnlock() => CheckFeatureLocked();

    protected static int UnlockLevel(eFeature of) => FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, of);

    protected virtual string GetLockedHint() => BlockHintLocalization.Length == 0
        ? $"feature {feature} is locked !"
        : LumentaLocalization.TryGet(BlockHintLocalization, ("LEVEL", UnlockLevel(feature)));

    /// <summary>Clears the view for what the button opens. Buttons begin with this.</summary>
    protected virtual void OnClick()
    {
        PageManager?.DestroyAllPopUpPages(PageAnimationType.NULL, SceneSwitchManager.GetCurrentScene() == SceneType.Trial ? TrialPages : null);
        facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
    }

    /// <summary>Checks something at once and then again and again, also while the button is hidden.</summary>
    protected void Repeat(Action check, float seconds) => StartTimer("Check", 0, check, seconds);

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.AddButtonClickEvent(Click);
        Button.Refused += Click;
        if (newHintType is { } type)
        {
            IsNew = DataManager.NewHint?.Get(type) ?? false;
        }

        SetNewState();
        CheckFeatureLocked();
    }

    private void Click()
    {
        if (CameraManager.IntroFinish)
        {
            TriggerFeature();
        }
        else
        {
            Engine.Log.Info("is playing camera intro!");
        }
    }

    private void SetNewState()
    {
        if (MayCall)
        {
            string mark = IsNew ? newText : "";
            switch (Button)
            {
                case RoundButton round:
                    round.Mark = mark;
                    break;
                case Tile tile:
                    tile.Mark = mark;
                    break;
            }
        }
    }

    private void ShowLocked()
    {
        if (FeatureLockMode == eFeatureLockMode.HIDDEN)
        {
            Transform.LocalScale = IsFeatureLocked ? Vector3.Zero : Vector3.One;
            return;
        }

        if (featureLockMark.Alive())
        {
            featureLockMark.Active = IsFeatureLocked;
        }

        if (Button is RoundButton round)
        {
            round.Locked = IsFeatureLocked;
            string word = round.GetLocalizationKey();
            round.SetRawText(IsFeatureLocked
                ? LumentaLocalization.TryGet("HUD_LEVEL", ("LEVEL", UnlockLevel(feature)))
                : LumentaLocalization.TryGet(word));
        }
        else
        {
            Button.Disabled = IsFeatureLocked;
        }
    }
}

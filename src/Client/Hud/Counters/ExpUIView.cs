/*
 * Draws the player's progress within a level as a ring that rises smoothly. Show reads the
 * player's status and sets the two ends and the start time of the movement, and OnUpdate places
 * the ring between them. The plain Refresh calls Show and then drops the movement, while the
 * delayed one keeps it.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The player's level, the way to the next one and the name. Sits beside a <see cref="LevelRing"/>.</summary>
public sealed class ExpUIView : HudView
{
    private const float RiseSeconds = 0.6f;

    private float from;
    private float to;
    /// <summary>
    /// Null until the first Show; a comparison with null is false, so the level found at the start
    /// doesn't flash.
    /// </summary>
    private int? oldLevel;
    /// <summary>
    /// Infinitely long ago, so the clamped share is 1 and the ring rests at its end until Show sets
    /// a time.
    /// </summary>
    private double changedAt = double.NegativeInfinity;

    public Label? nameText { get; set; }

    public Label? expText { get; set; }

    /// <summary>Leads to the player's page, and from there to the ladder of levels.</summary>
    public ClickArea? showButton { get; set; }

    /// <summary>Shown while the ladder of levels holds something to take.</summary>
    public SceneObject? newHint { get; set; }

    /// <summary>Flashes when a new level has been reached.</summary>
    public SceneObject? FullBar { get; set; }

    public override Vector2 Target => Ring.Placement.ScreenMiddle;

    private LevelRing Ring => SceneObject.GetScript<LevelRing>()!;

    public override string GetID() => ItemTypeConfig.Exp;

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Name is PlayerDataUpdateEventConst.PLAYER_EXP_CHANGE or PlayerDataUpdateEventConst.PLAYER_LEVEL_UP or NotiConst.ON_PROSPERITY_REWARD_CLAIM)
        {
            ForceRefresh();
        }
        else if (message.Name == SetProfileName.ProfileNameChanged)
        {
            Refresh();
        }
    }

    public override void Refresh()
    {
        Show();
        // With both ends equal the ring stands at its new place at once.
        from = to;
        nameText?.SetPlayerText(DataManager.ProfileName);
    }

    public override void Refresh(float aniDelay, float textDelay, bool rollingText)
    {
        if (rollingText)
        {
            StartRoutine(DelayFunc(aniDelay + textDelay, Show));
        }
        else
        {
            Refresh();
        }
    }

    /// <summary>
    /// The number is ignored, as level and progress come from the player's status.
    /// </summary>
    public override void RefreshWithValue(long current) => Refresh();

    protected override void OnCreated()
    {
        MessageList.AddRange([PlayerDataUpdateEventConst.PLAYER_EXP_CHANGE, PlayerDataUpdateEventConst.PLAYER_LEVEL_UP, NotiConst.ON_PROSPERITY_REWARD_CLAIM,
            SetProfileName.ProfileNameChanged]);
        base.OnCreated();
        // The first tap opens the player's page; a tap while that page is up leads on to the
        // ladder.
        showButton?.Clicked += () =>
            FeaturePages.PopUp(PageManager!.GetPopUpPageInfo(PageEnum.APP_SETTING) is null ? PageEnum.APP_SETTING : PageEnum.PROSPERITY_LIST);
    }

    protected override void OnUpdate()
    {
        float share = (float)((Engine.Time.RealNow - changedAt) / RiseSeconds);
        Ring.Level = float.Lerp(from, to, Easing.CubicOut.At(Math.Clamp(share, 0, 1)));
    }

    private void Show()
    {
        if (DataManager.PlayerStatus is not { } status)
        {
            return;
        }

        string level = status.Level.ToString();
        if (status.Level > oldLevel && FullBar is not null)
        {
            // Switched off first, so that the flash starts anew even if the bar is still active
            // from an earlier level.
            FullBar.Active = false;
            FullBar.Active = true;
        }

        oldLevel = status.Level;
        // Within a level the ring goes on from where it stands, even in mid-movement. A new level
        // starts from 0: from 0.8 of level 4 to 30 of 120 in level 5, it rises from 0 to 0.25.
        from = level == Ring.Text ? Ring.Level : 0;
        Ring.Text = level;
        // Without a positive maximum there is nothing to divide by, and the ring is shown full.
        to = status.GetCurrentExpMax() is > 0 and var most ? status.Exp / (float)most : 1;
        changedAt = Engine.Time.RealNow;
        expText?.SetRawText($"{Amounts.Write(status.Exp)}/{Amounts.Write(status.GetCurrentExpMax())}");
        newHint?.Active = DataManager.ProsperityProgress?.CanClaim() == true;
    }
}

using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Says how much the player has gained, where it was gained, and sends it on its way to the counters.</summary>
/// <remarks>
/// The words spring up where something was collected and rise to the nearest place where they hide nothing: no button, text or picture of the
/// page in front, and no other gain. Where a page leaves no such place, they soon fade, unless nothing else tells of the gain; and when another
/// page comes, they go at once.
/// </remarks>
public sealed class CurrencyGain : View
{
    private const float ShownSeconds = 3;
    private const float CrowdedSeconds = 0.7f;
    private const float FadeSeconds = 0.25f;
    private const float SpringSeconds = 0.12f;
    private const float Spring = 1.4f;
    private const float GlideSeconds = 0.12f;
    private const float LookSeconds = 0.2f;
    private const float RiseHeight = 90;
    private const float LongestPush = 600;
    private const float Gap = 9;

    /// <summary>Free at the edge of the screen, for the outline of the digits.</summary>
    private const float Margin = 24;

    /// <summary>Two gains side by side read as one without it.</summary>
    private const float WordGap = 36;

    /// <summary>In this time the buildings of a harvest answer, one after the other.</summary>
    private const float HarvestSeconds = 10;

    /// <summary>Nobody can read more of a harvest at once.</summary>
    private const int HarvestWords = 4;

    private readonly List<Gain> gains = [];
    private double lookAt;
    private double harvestEnd;
    private UIBase? frontPage;

    /// <summary>A <see cref="HudXpAnimation"/>.</summary>
    public Template prefab { get; set; } = null!;

    public Template collectLoginVipPrefab { get; set; } = null!;

    /// <summary>Fills the screen and holds the words.</summary>
    public Placement rect { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name, message.Body)
        {
            case (PlayerDataUpdateEventConst.VILLAGE_COLLECT_ALL_FOOD_FACTORY, null):
                harvestEnd = Engine.Time.RealNow + HarvestSeconds;
                break;
            case (_, CurrencyGainData goods) when IsTooMuch(goods):
                break;
            case (NotiConst.COLLECT_LOGIN_VIP, _):
                Show(collectLoginVipPrefab, rect.ScreenMiddle);
                break;
            case (NotiConst.COLLECT_BONUS, CurrencyGainData bonus):
                foreach (Item item in bonus.items)
                {
                    Show(prefab, bonus.position, IsAside(bonus)).GetScript<HudXpAnimation>()!.SetBonusData(item, item.Amount);
                }

                break;
            case (_, CurrencyGainData gain):
                if (gain.popupAnim)
                {
                    Show(prefab, gain.position, IsAside(gain), !gain.flyingToHud).GetScript<HudXpAnimation>()!.SetData(gain.items);
                    if (gain.Contains(ItemTypeConfig.Coin))
                    {
                        AudioManager.Play("ZOLTSFXFXFlyingCoinOs");
                    }
                }

                if (gain.flyingToHud)
                {
                    facade.SendMessageCommand(NotiConst.HUD_ADD_CURRENCY_ANIM, gain);
                }

                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.COLLECT_CURRENCY, NotiConst.COLLECT_BONUS, NotiConst.COLLECT_LOGIN_VIP,
            PlayerDataUpdateEventConst.VILLAGE_COLLECT_ALL_FOOD_FACTORY]);
        base.OnCreated();
    }

    protected override void OnUpdate()
    {
        double now = Engine.Time.RealNow;
        foreach (Gain gone in gains.FindAll(gain => now >= gain.End))
        {
            gains.Remove(gone);
            gone.Words.Destroy();
        }

        if (gains.Count > 0 && (now >= lookAt || PageManager?.FrontPage != frontPage))
        {
            frontPage = PageManager?.FrontPage;
            lookAt = now + LookSeconds;
            FindRoom();
        }

        gains.ForEach(gain => gain.Move(now, Engine.Time.RealFrameTime, rect.Size - new Vector2(2 * Margin)));
    }

    /// <summary>A harvest of many farms fills neither the screen nor the page that the player has opened meanwhile.</summary>
    private bool IsTooMuch(CurrencyGainData goods) => Engine.Time.RealNow < harvestEnd && IsAside(goods)
        && (gains.Count >= HarvestWords || PageManager?.IsAnyPageShowed() == true);

    /// <summary>It happens in the scene behind the pages, again and again, and nothing flies from it.</summary>
    private static bool IsAside(CurrencyGainData goods) => goods is { flyingToHud: false, orderinlayer: < 0 };

    private SceneObject Show(Template template, Vector2 pixel, bool isAside = false, bool isAlone = false)
    {
        SceneObject words = template.Copy(rect.SceneObject);

        // They may be drawn once before they are placed.
        words.GetScript<CanvasGroup>()!.Alpha = 0;
        gains.Add(new Gain(words, Local(pixel), Engine.Time.RealNow, isAside, isAlone, [.. PageManager?.PagesInSight ?? []]));
        lookAt = 0;
        return words;
    }

    private void FindRoom()
    {
        Area screen = Area.Around(Vector2.Zero, rect.Size.X, rect.Size.Y).Inset(Margin);
        CanvasSurvey survey = Engine.Part<CanvasSystem>().Survey();
        List<Area> taken = survey.FindTaken(rect, Gap, widget => !IsGain(widget));
        taken.AddRange(FindBanners());
        List<Area>? kept = null;
        List<Area> words = [];
        foreach (Gain gain in gains)
        {
            Vector2 size = gain.Words.GetScript<Placement>()!.Size;
            Vector2 before = gain.Goal;
            Vector2 reach = Vector2.Max(Vector2.Zero, (new Vector2(screen.Width, screen.Height) - size) / 2);
            gain.Goal = Vector2.Clamp(gain.Goal, -reach, reach);
            Area wanted = Area.Around(gain.Goal, size.X, size.Y);
            Vector2? push = SignRoom.Find(wanted, screen, taken, LongestPush);
            double fade = Engine.Time.RealNow + FadeSeconds;
            if (frontPage is not null && !gain.Pages.Contains(frontPage))
            {
                gain.End = 0;
            }
            else if (push is null && gain.IsAside)
            {
                gain.End = Math.Min(gain.End, gain.IsPlaced ? fade : 0);
            }
            else if (push is null && !gain.IsAlone)
            {
                gain.End = Math.Min(gain.End, Math.Max(gain.Start + CrowdedSeconds, fade));
            }

            // What fades does so where it was read.
            if (push is null && !(gain.IsAside && gain.IsPlaced))
            {
                kept ??= survey.FindTaken(rect, Gap, widget => !IsGain(widget) && IsKept(widget));
                push = SignRoom.Find(wanted, screen, [.. kept, .. words], LongestPush) ?? SignRoom.Find(wanted, screen, words, LongestPush);
            }

            gain.Goal += push ?? Vector2.Zero;
            if (gain.IsAside && gain.Goal != before)
            {
                gain.Arrive();
            }

            gain.IsPlaced = true;
            if (gain.End == 0)
            {
                continue;
            }

            words.Add(Area.Around(gain.Goal, size.X, size.Y).Inset(-WordGap));
            taken.Add(words[^1]);
        }
    }

    /// <summary>Also between its lines a gain would read as a part of the banner.</summary>
    private IEnumerable<Area> FindBanners() =>
        from banner in Engine.Objects.FindScripts<BannerTurn>()
        where frontPage is null && banner is { IsRunning: true, GivesWay: null or { Alpha: > 0.5f } }
        let place = banner.SceneObject.GetScript<Placement>()!
        select rect.AreaBetween(place.ScreenPoint(Vector2.Zero), place.ScreenPoint(Vector2.One), Gap);

    /// <summary>Stays readable where words have no other room: titles, buttons and the counters at the top.</summary>
    private static bool IsKept(Widget widget) =>
        widget is PressWidget || FrontPageSurvey.IsTitle(widget) || widget.SceneObject.GetScriptInParents<CounterGroup>() is not null;

    /// <summary>The counters that come with a gain stand beside it.</summary>
    private bool IsGain(Widget widget) => widget is not PressWidget && widget.SceneObject.GetScriptInParents<CurrencyGain>() == this;

    private Vector2 Local(Vector2 pixel) => rect.LocalOf(pixel);

    private sealed class Gain(SceneObject words, Vector2 place, double start, bool isAside, bool isAlone, HashSet<UIBase> pages)
    {
        private Vector2 place = place;

        public SceneObject Words { get; } = words;

        public double Start { get; } = start;

        public bool IsAside { get; } = isAside;

        /// <summary>Nothing flies to a counter.</summary>
        public bool IsAlone { get; } = isAlone;

        public double End { get; set; } = start + ShownSeconds;

        /// <summary>What was open when it began.</summary>
        public HashSet<UIBase> Pages { get; } = pages;

        /// <summary>The player has seen it.</summary>
        public bool IsPlaced { get; set; }

        /// <summary>Where the words rest.</summary>
        public Vector2 Goal { get; set; } = place + new Vector2(0, RiseHeight);

        /// <summary>Goes there at once, across nothing that the page says.</summary>
        public void Arrive() => place = Goal;

        /// <param name="room">All digits stay in it, also while the words are larger, and when they come from beyond the edge of the screen.</param>
        public void Move(double now, float passed, Vector2 room)
        {
            place = Vector2.Lerp(place, Goal, 1 - MathF.Exp(-passed / GlideSeconds));
            float size = float.Lerp(Spring, 1, Easing.CubicOut.At((float)((now - Start) / SpringSeconds)));
            Vector2 reach = Vector2.Max(Vector2.Zero, (room - (Words.GetScript<Placement>()!.Size * size)) / 2);
            Words.Transform.LocalPosition = new(Vector2.Clamp(place, -reach, reach), 0);
            Words.Transform.LocalScale = new(size);
            Words.GetScript<CanvasGroup>()!.Alpha = Math.Clamp((float)((End - now) / FadeSeconds), 0, 1);
        }
    }
}

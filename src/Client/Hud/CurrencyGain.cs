using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Says how much the player has gained, where it was gained, and sends it on its way to the counters.</summary>
public sealed class CurrencyGain : View
{
    private const float ShownSeconds = 3;

    private const float LineHeight = 78;

    /// <summary>Free beside the words, for the outline of their digits.</summary>
    private const float Margin = 24;

    /// <summary>A <see cref="HudXpAnimation"/>.</summary>
    public Template prefab { get; set; } = null!;

    public Template collectLoginVipPrefab { get; set; } = null!;

    /// <summary>Fills the screen and holds the words of what is earned in the scene, behind menus and pages.</summary>
    public Placement rect { get; set; } = null!;

    /// <summary>The canvas of the page in front, or the scene's words where no page is open.</summary>
    private Placement Front => PageManager?.PagesInSight.FirstOrDefault()?.SceneObject.GetScriptInParents<Canvas>()!
        .SceneObject.GetScript<Placement>() ?? rect;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name, message.Body)
        {
            case (NotiConst.COLLECT_LOGIN_VIP, _):
                collectLoginVipPrefab.Copy(Front.SceneObject).Destroy(ShownSeconds);
                break;
            case (NotiConst.COLLECT_BONUS, CurrencyGainData bonus):
                foreach (Item item in bonus.items)
                {
                    StartRoutine(Show(bonus, words => words.SetBonusData(item, item.Amount)));
                }

                break;
            case (_, CurrencyGainData gain):
                if (gain.popupAnim)
                {
                    StartRoutine(Show(gain, words => words.SetData(gain.items)));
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
        MessageList.AddRange([NotiConst.COLLECT_CURRENCY, NotiConst.COLLECT_BONUS, NotiConst.COLLECT_LOGIN_VIP]);
        base.OnCreated();
    }

    /// <summary>
    /// Words of a page rise above it, and behind the one that comes next. A page that goes with its gift leaves them to the scene. What is told at one
    /// place stands below each other.
    /// </summary>
    private IEnumerator<Wait?> Show(CurrencyGainData gain, Action<HudXpAnimation> fill)
    {
        yield return null;
        Placement layer = gain.orderinlayer == 0 ? rect : Front;
        HudXpAnimation[] shown = [.. layer.SceneObject.Children.Select(static child => child.GetScript<HudXpAnimation>()).OfType<HudXpAnimation>()];
        SceneObject gained = prefab.Copy(layer.SceneObject);
        HudXpAnimation words = gained.GetScript<HudXpAnimation>()!;
        fill(words);
        Vector2 place = layer.Transform.PointToLocal(new Vector3(gain.position, 0)).AsVector2();
        float reach = MathF.Max(0, ((layer.Size.X - words.Words.Size.X) / 2) - Margin);
        Vector2 start = new(Math.Clamp(place.X, -reach, reach), -place.Y);
        foreach (HudXpAnimation above in shown.OrderBy(static other => other.Start.Y))
        {
            Vector2 way = start - above.Start;
            if (MathF.Abs(way.X) < (above.Words.Size.X + words.Words.Size.X) / 2 && MathF.Abs(way.Y) < LineHeight)
            {
                start.Y = above.Start.Y + LineHeight;
            }
        }

        words.Start = start;
        gained.Destroy(ShownSeconds);
    }
}

using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets diamonds, food, hearts and experience burst out where they were gained, and fly to their counters.</summary>
/// <remarks>Its object fills the screen and lies above all pages.</remarks>
public sealed class FlyingCurrency : View
{
    private const int InstantiateAmount = 4;
    private const int SpecialInstantiateAmount = 100;
    private const float StartEffectSeconds = 2;

    private static readonly string[] Flying = [ItemTypeConfig.Diamond, ItemTypeConfig.CurrencyFood, ItemTypeConfig.SocialPoint, ItemTypeConfig.Exp];

    /// <summary>Where gains with an order of their own fly, by that order.</summary>
    private readonly Dictionary<int, SceneObject> layers = [];

    /// <summary>An icon with a <see cref="BezierObject"/>.</summary>
    public Template itemPrefab { get; set; } = null!;

    public Template startVfxPrefab { get; set; } = null!;

    /// <summary>Flies in swarms, for special gains.</summary>
    public Template specialItemPrefab { get; set; } = null!;

    public Template specialStartVfxPrefab { get; set; } = null!;

    /// <summary>How far the bow of a flight may lean aside: the least and the most.</summary>
    public Vector2 xRange { get; set; }

    public Vector2 yRange { get; set; }

    public Vector2 specialXRange { get; set; }

    public Vector2 specialYRange { get; set; }

    /// <summary>The scene's own counters, if it has any.</summary>
    public UI.Hud.Main? Hud { get; set; }

    /// <summary>The counters for when those are out of sight.</summary>
    public UI.ResourceCollection.MainPanel? Strip { get; set; }

    /// <remarks>The strip hears of the same gain, and has set out by the next frame.</remarks>
    public override void OnMessage(IMessage message)
    {
        if (message.Body is CurrencyGainData gain)
        {
            StartRoutine(FlyNextFrame(gain));
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.HUD_ADD_CURRENCY_ANIM);
        base.OnCreated();
    }

    private static int CountOf(CurrencyGainData gain, Item item) =>
        gain.isSpecial ? SpecialInstantiateAmount
        : gain.nullSpecialAmount != 0 ? gain.nullSpecialAmount
        : (int)Math.Min(InstantiateAmount, item.Amount);

    private IEnumerator<Wait?> FlyNextFrame(CurrencyGainData gain)
    {
        yield return null;
        SceneObject? effect = null;
        Vector3 start = Local(gain.position);
        CounterGroup? counters = Strip?.Takes(gain) == true ? Strip : Hud;
        foreach (Item item in gain.items.Where(static item => Flying.Contains(item.ItemId)))
        {
            HudView? counter = counters?.Find(item.ItemId);
            if ((TargetOf(gain) ?? PlaceOf(counter)) is not { } target)
            {
                continue;
            }

            if (effect is null)
            {
                effect = (gain.isSpecial ? specialStartVfxPrefab : startVfxPrefab).Copy(LayerOf(gain.orderinlayer));
                effect.Transform.LocalPosition = start;
                AudioManager.Play("ZOLTSFXFXFlyingDiamondOs");
            }

            for (int i = CountOf(gain, item); i > 0; i--)
            {
                SceneObject icon = (gain.isSpecial ? specialItemPrefab : itemPrefab).Copy(LayerOf(gain.orderinlayer));
                icon.GetScript<IconView>()!.Icon = ItemIcons.Of(item.ItemId);
                icon.GetScript<BezierObject>()!.StartAnimation(Bow(start, Local(target), gain.isSpecial), () => counter.OrNull()?.Swell());
            }
        }

        yield return Wait.Seconds(StartEffectSeconds);
        effect?.Destroy();
    }

    private SceneObject LayerOf(int order)
    {
        if (order < 0)
        {
            return SceneObject;
        }

        if (!layers.TryGetValue(order, out SceneObject? layer))
        {
            layers[order] = layer = new SceneObject("Layer " + order, SceneObject);
            layer.AddScript<Canvas>(canvas => canvas.Order = order);
        }

        return layer;
    }

    private BezierCurve Bow(Vector3 start, Vector3 end, bool isSpecial)
    {
        (Vector2 across, Vector2 up) = isSpecial ? (specialXRange, specialYRange) : (xRange, yRange);
        return new(start, ((start + end) / 2) + new Vector3(Engine.Random.Range(across), Engine.Random.Range(up), 0), end);
    }

    private Vector3 Local(Vector2 pixel) => Transform.PointToLocal(new Vector3(pixel, 0)) with { Z = 0 };

    /// <summary>Where a counter stands, also while it slides there.</summary>
    private static Vector2? PlaceOf(HudView? counter) =>
        counter?.Target - (counter?.SceneObject.GetScriptInParents<HudSlide>()?.Distance ?? Vector2.Zero);

    /// <summary>On the screen: a part of a page, or something in the village.</summary>
    private Vector2? TargetOf(CurrencyGainData gain)
    {
        if (gain.transFlyTarget.OrNull() is not { } chosen)
        {
            return null;
        }

        if (chosen.GetScript<Placement>() is { } place)
        {
            return place.ScreenMiddle;
        }

        return CameraManager?.VillageCamera?.WorldToScreen(chosen.Transform.Position).AsVector2();
    }
}

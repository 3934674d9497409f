using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A bubble with food. It bursts under a finger, also one that slides over it, or by itself when its time has come.</summary>
public sealed class TrialFarmSharkWanderBoostFoodBubble : Base, IPointerEnter
{
    private const float MoveToReadyAnchorDuration = 0.5f;
    private const float FlightSeconds = 2;

    private Vector2 from;
    private float passed;
    private bool isTriggered;

    [NotAuthored]
    public long FoodAmount { get; set; }

    /// <summary>The food flies there.</summary>
    [NotAuthored]
    public SceneObject FoodAmountVisualTarget { get; set; } = null!;

    [NotAuthored]
    public float LifeTime { get; set; } = 5;

    /// <summary>Called once, when the food has arrived.</summary>
    [NotAuthored]
    public Action<long, TrialFarmSharkWanderBoostFoodBubble> Callback { get; set; } = null!;

    /// <summary>Where it waits, in units of the page from its lower left.</summary>
    public Vector2 Ready { get; private set; }

    private Placement Placement => SceneObject.GetScript<Placement>()!;

    /// <param name="start">Where it comes from, in units of the page from its lower left.</param>
    /// <param name="readyAnchorPosition">Where it waits.</param>
    public void Init(Vector2 start, Vector2 readyAnchorPosition)
    {
        (from, Ready) = (start, readyAnchorPosition);
        Put(start);
    }

    public void OnPointerEnter(PointerEvent e) => SendHint();

    /// <summary>Lets the bubble burst.</summary>
    public void SendHint()
    {
        if (isTriggered)
        {
            return;
        }

        isTriggered = true;
        FoodAmount = FoodAmount < 1 ? Engine.Random.Range(1, 3) : FoodAmount;
        AudioManager.Play("ZOLTUIBattleBubblePopPlayerOs");
        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(
            [DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.CurrencyFood, FoodAmount)], Placement.ScreenMiddle,
            orderinlayer: -1, transFlyTarget: FoodAmountVisualTarget, nullSpecialAmount: 4));
        Transform.LocalScale = Vector3.Zero;
        StartRoutine(DelayFunc(FlightSeconds, () => Callback(FoodAmount, this)));
    }

    protected override void OnUpdate()
    {
        if (isTriggered)
        {
            return;
        }

        passed += Engine.Time.FrameTime;
        float part = MathF.Min(1, passed / MoveToReadyAnchorDuration);
        float eased = Easing.CubicOut.At(part);
        float sway = 9 * MathF.Sin((passed * 2.6f) + Ready.X);
        Put(Vector2.Lerp(from, Ready, eased) + new Vector2(sway, sway * 0.7f));
        float size = 0.4f + (0.6f * eased) + (0.03f * MathF.Sin(passed * 5));
        Transform.LocalScale = new Vector3(size, size, 1);
        float reach = Vector2.Distance(Placement.ScreenMiddle, Placement.ScreenPoint(new Vector2(1, 0.5f)));
        if (passed >= LifeTime || Engine.Input.Touches.Any(finger => !finger.IsWheel && finger.Passes(Placement.ScreenMiddle, reach)))
        {
            SendHint();
        }
    }

    private void Put(Vector2 place) => Placement.Set(Vector2.Zero, place, Placement.Size);
}

using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A food in a row of the market, and how much of it the player would have.</summary>
public sealed class FoodExchangeItemView : Cell
{
    private const float SelectDelay = 0.1f;
    private const float AsideSize = 0.84f;
    private const float Pull = 18;

    private FoodExchangeScrollController scroller = null!;
    private string food = "";
    private long prevExchange;

    /// <summary>Smaller beside the middle than in it.</summary>
    public SceneObject Card { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    public IconView m_Icon { get; set; } = null!;

    public Label m_Amount { get; set; } = null!;

    /// <summary>What a tap brings.</summary>
    public Label m_Rate { get; set; } = null!;

    /// <summary>Each step rises from the card.</summary>
    public RisingTexts m_Delta { get; set; } = null!;

    /// <summary>Marks a food that cannot be exchanged for that of the other row.</summary>
    public SceneObject m_Invalid { get; set; } = null!;

    public SceneObject Chosen { get; set; } = null!;

    public SceneObject Locked { get; set; } = null!;

    public PressWidget m_Button { get; set; } = null!;

    [NotAuthored]
    public bool unlocked { get; private set; }

    public void SetData(string foodId, FoodExchangeScrollController row)
    {
        food = foodId;
        scroller = row;
        unlocked = FoodExchangePanel.IsEaten(foodId);
        m_Icon.Icon = ItemIcons.Of(foodId) + (unlocked ? "" : "-print");
        Ground.Skin = unlocked ? Skin.Card : Skin.Imprint;
        Locked.Active = !unlocked;
        m_Amount.SceneObject.Active = unlocked;
        m_Button.Disabled = !unlocked;
        m_Rate.Text = "+" + Amounts.Write(FoodExchangePanel.Exchanged(FoodExchangePanel.DeltaAmount));
        Card.Transform.LocalScale = new Vector3(AsideSize, AsideSize, 1);
        Select(false);
    }

    public void Select(bool isSelected)
    {
        StopTimer(nameof(Select));
        Chosen.Active = m_Rate.SceneObject.Parent!.Active = m_Invalid.Active = false;
        SetAmount();
        if (isSelected)
        {
            StartTimer(nameof(Select), SelectDelay, () => Chosen.Active = m_Rate.SceneObject.Parent!.Active = true);
        }
    }

    /// <summary>Shows the stock as it is.</summary>
    public void SetAmount() => ShowChange(0);

    /// <param name="valid">The two rows hold foods that can be exchanged.</param>
    /// <param name="amount">What the exchange that is being set up adds or takes.</param>
    public void SetDelta(bool valid, long amount)
    {
        m_Invalid.Active = !valid;

        // Once one of the two is wanted, the other one only gives.
        m_Rate.SceneObject.Parent!.Active = Chosen.Active && amount >= 0;
        if (valid && amount - prevExchange is not 0 and var step)
        {
            m_Delta.Show(
                (step > 0 ? "+" : "-") + Amounts.Fitting(Math.Abs(step)), m_Icon.Placement.ScreenPoint(new(0.5f, 0.05f)),
                step > 0 ? RisingKind.Healing : RisingKind.Hit, 54);
        }

        ShowChange(valid ? amount : 0);
    }

    protected override void OnCreated() => m_Button.AddButtonClickEvent(() => scroller.OnCellClick(Index));

    protected override void OnUpdate()
    {
        float size = float.Lerp(Card.Transform.LocalScale.X, Chosen.Active ? 1 : AsideSize, 1 - MathF.Exp(-Pull * Engine.Time.RealFrameTime));
        Card.Transform.LocalScale = new Vector3(size, size, 1);
    }

    private void ShowChange(long amount)
    {
        prevExchange = amount;
        m_Amount.Text = Amounts.Fitting(DataManager.Storage!.GetItemAmount(food) + amount);
        m_Amount.Color = amount < 0 ? HouseColors.Missing : amount > 0 ? HouseColors.Gain : HouseColors.Text;
    }
}

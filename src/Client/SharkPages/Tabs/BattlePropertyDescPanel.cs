using System.Numerics;
using Dorvane.BaseGame;
using Vantor;

namespace ZOLT;

/// <summary>The numbers that tell what a shark is worth.</summary>
public enum SharkFigure
{
    HP,
    DAMAGE,
    SPEED,
    CRITICAL_RATE,
    POWER,
    FOOD,
}

/// <summary>Explains one of a shark's numbers in a bubble that points at it.</summary>
public sealed class BattlePropertyDescPanel : PopUpHintPanel
{
    private static readonly Dictionary<SharkFigure, (string Title, string Content)> Texts = new()
    {
        [SharkFigure.HP] = ("SHARKSTATS_HP", "SHARK_STAT_HEALTH"),
        [SharkFigure.DAMAGE] = ("SHARKSTATS_ATTACK", "SHARK_STAT_ATTACK"),
        [SharkFigure.SPEED] = ("SHARKSTATS_SPEED", "SHARK_STAT_SPEED"),
        [SharkFigure.CRITICAL_RATE] = ("SHARKSTATS_CRITICALRATE", "SHARK_STAT_CRITICAL"),
        [SharkFigure.POWER] = ("SHARK_STRENGTH_POWER", "SHARK_STAT_POWER"),
        [SharkFigure.FOOD] = ("GENERAL_FOOD", "SHARK_STAT_FOOD"),
    };

    public InfoBubble Bubble { get; set; } = null!;

    public ITextWidget title { get; set; } = null!;

    public ITextWidget content { get; set; } = null!;

    /// <param name="argObj">Which number, and its place on the screen.</param>
    public override void SetArg(object? argObj)
    {
        if (argObj is SimpleObject<SharkFigure, Vector2> figure)
        {
            title.SetLocalization(Texts[figure.val0].Title);
            content.SetLocalization(Texts[figure.val0].Content);
            Bubble.PointAt(figure.val1);
        }
    }
}

/// <summary>Lets a tap on one of a shark's numbers explain it. Sits beside a <see cref="ClickArea"/>.</summary>
public sealed class SharkFigureButton : Base
{
    public SharkFigure Figure { get; set; }

    protected override void OnCreated()
    {
        ClickArea area = SceneObject.GetScript<ClickArea>()!;
        area.Clicked += () => PageManager?.PopUpPage(
            PopUpLayer.NORMAL_HIGH, PageEnum.SHARK_BATTLE_PROPETY_INFO, PageAnimationType.SHOW_WITHOUT_ANIM,
            new SimpleObject<SharkFigure, Vector2>(Figure, area.Placement.ScreenPoint(new(0.5f, 0.7f))));
    }
}

using System.Numerics;
using Vantor;
using Figures = ZOLT.SharkInfoBattleView.Type;

namespace ZOLT;

/// <summary>Explains one of a shark's numbers in a bubble that points at it.</summary>
public sealed class BattlePropertyDescPanel : PopUpHintPanel
{
    private static readonly Dictionary<Figures, (string Title, string Content)> Texts = new()
    {
        [Figures.HP] = ("SHARKSTATS_HP", "SHARK_STAT_HEALTH"),
        [Figures.DAMAGE] = ("SHARKSTATS_ATTACK", "SHARK_STAT_ATTACK"),
        [Figures.SPEED] = ("SHARKSTATS_SPEED", "SHARK_STAT_SPEED"),
        [Figures.CRITICAL_RATE] = ("SHARKSTATS_CRITICALRATE", "SHARK_STAT_CRITICAL"),
        [Figures.POWER] = ("SHARK_STRENGTH_POWER", "SHARK_STAT_POWER"),
        [Figures.FOOD] = ("GENERAL_FOOD", "SHARK_STAT_FOOD"),
    };

    public InfoBubble Bubble { get; set; } = null!;

    public ITextWidget title { get; set; } = null!;

    public ITextWidget content { get; set; } = null!;

    /// <param name="argObj">Which number, and its place on the screen.</param>
    public override void SetArg(object? argObj)
    {
        if (argObj is SimpleObject<Figures, Vector2> figure)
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
    public Figures Figure { get; set; }

    protected override void OnCreated()
    {
        ClickArea area = SceneObject.GetScript<ClickArea>()!;
        area.Clicked += () => PageManager?.PopUpPage(
            PopUpLayer.NORMAL_HIGH, PageEnum.SHARK_BATTLE_PROPETY_INFO, PageAnimationType.SHOW_WITHOUT_ANIM,
            new SimpleObject<Figures, Vector2>(Figure, area.Placement.ScreenPoint(new(0.5f, 0.7f))));
    }
}

using Vantor;

namespace ZOLT;

/// <summary>A number that the player steps up and down with two buttons.</summary>
public sealed class NumberSwitcher : Base
{
    public NumberSwitcherView? numberView { get; set; }

    public int defaultValue { get; set; }

    public int minValue { get; set; }

    public int maxValue { get; set; }

    public int interval { get; set; } = 1;

    /// <summary>Beyond one end it goes on at the other.</summary>
    public bool loop { get; set; }

    public PressWidget decButton { get; set; } = null!;

    public PressWidget incButton { get; set; } = null!;

    public int Value { get; private set; }

    /// <summary>Sets the range and the number; the view is renewed with the next step, or by <see cref="RefreshView"/>.</summary>
    public void InitConfig(int min, int max, int currentValue, int step) => (minValue, maxValue, Value, interval) = (min, max, currentValue, step);

    public void AddValue(int add) => SetValue(Value + add);

    public void SetValue(int value)
    {
        Value = !loop ? Math.Clamp(value, minValue, maxValue) : value > maxValue ? minValue : value < minValue ? maxValue : value;
        RefreshView();
    }

    public void RefreshView() => numberView.OrNull()?.Refresh(Value);

    protected override void OnCreated()
    {
        Value += defaultValue;
        decButton.AddButtonClickEvent(() => AddValue(-interval));
        incButton.AddButtonClickEvent(() => AddValue(interval));
    }
}

/// <summary>Shows the number of a <see cref="NumberSwitcher"/>.</summary>
public abstract class NumberSwitcherView : Base
{
    public abstract void Refresh(int value);
}

public sealed class NumberSwitchTextView : NumberSwitcherView
{
    public ITextWidget? text { get; set; }

    public override void Refresh(int value) => text.SetRawText(value.ToString());
}

/// <summary>Shows a picture for each number, such as the clan's emblems.</summary>
public sealed class NumberSwitchImageView : NumberSwitcherView
{
    public IconView[] icons { get; set; } = [];

    /// <summary>The name of the icons up to their number.</summary>
    public string iconType { get; set; } = "";

    public override void Refresh(int value)
    {
        foreach (IconView icon in icons)
        {
            icon.Icon = iconType + value.ToString();
        }
    }
}

using Vantor;

namespace ZOLT;

/// <summary>Lets the text beside it count from one number to another.</summary>
public sealed class NumberChangeAnimation : Script
{
    private int targetValue;
    private Routine? counting;

    /// <summary>Seconds; small steps end sooner.</summary>
    public float duration { get; set; } = 1;

    /// <summary>Numbers in a second.</summary>
    public float minSpeed { get; set; } = 10;

    [NotAuthored]
    public Func<int, string>? FormatNumber { get; set; }

    /// <summary>The number that the player reads at this moment.</summary>
    public int ShownValue { get; private set; }

    /// <summary>Counts on from where it last went.</summary>
    public void RunAnim(int value) => RunAnim(targetValue, value);

    public void RunAnim(int start, int end)
    {
        Show(end);
        if (start != end && SceneObject.IsActive)
        {
            counting = StartRoutine(Count(start, end));
        }
    }

    /// <summary>Shows a number at once.</summary>
    public void Show(int value)
    {
        counting?.Stop();
        targetValue = value;
        Write(value);
    }

    /// <summary>A count that is hidden on its way must not stay there.</summary>
    protected override void OnDisabled()
    {
        if (counting is not null)
        {
            Write(targetValue);
        }
    }

    private IEnumerator<Wait?> Count(int start, int end)
    {
        Write(start);
        int way = Math.Sign(end - start);
        long whole = Math.Abs((long)end - start);
        float passed = 0;
        for (long gone = 0; passed < duration && gone < whole;)
        {
            yield return null;
            passed += Engine.Time.FrameTime;
            gone = Math.Min(whole, Math.Max((long)(whole * Math.Min(1, passed / duration)), (long)(minSpeed * passed)));
            Write((int)(start + (way * gone)));
        }

        Write(end);
    }

    private void Write(int value)
    {
        ShownValue = value;
        SceneObject.GetScript<ITextWidget>().SetRawText(FormatNumber?.Invoke(value) ?? Amounts.Write(value));
    }
}

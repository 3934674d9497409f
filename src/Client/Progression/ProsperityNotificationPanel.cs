using Vantor;

namespace ZOLT;

/// <summary>Drops in, counts up to the player's new prosperity and goes again. A tap opens the ladder.</summary>
public sealed class ProsperityNotificationPanel : Base
{
    /// <summary>Seconds of waiting, of counting, and of showing the sum.</summary>
    public float duration { get; set; } = 1.5f;

    public int currentAmount { get; set; }

    public int finalAmount { get; set; }

    public Label amountText { get; set; } = null!;

    /// <summary>What is still to be added.</summary>
    public Label bonusText { get; set; } = null!;

    public ClickArea button { get; set; } = null!;

    protected override void OnStart()
    {
        button.Clicked += () =>
        {
            FeaturePages.PopUp(PageEnum.PROSPERITY_LIST);
            SceneObject.Destroy();
        };
        StartRoutine(Play(currentAmount));
    }

    private IEnumerator<Wait?> Play(int from)
    {
        Show(from);
        AudioManager.Play("ZOLT_UI_ProsperityUp_Os");
        yield return Wait.Seconds(duration);
        yield return Wait.Over(duration, Easing.CubicOut, share => Show((int)double.Lerp(from, finalAmount, share)));
        yield return Wait.Seconds(duration);
        SceneObject.GetScript<PopUpMotion>()!.Close(SceneObject.Destroy);
    }

    private void Show(int amount)
    {
        currentAmount = amount;
        amountText.SetRawText(Amounts.Write(amount));
        bonusText.SetRawText(finalAmount > amount ? $"+{Amounts.Write(finalAmount - amount)}" : "");
    }
}

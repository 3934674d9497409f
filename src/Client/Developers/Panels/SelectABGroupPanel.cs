namespace ZOLT;

/// <summary>Asks which group of design tables to play with, and draws lots when nobody answers.</summary>
public sealed class SelectABGroupPanel : ErrorHandlingUIView
{
    private const float AutoSelectTime = 30;

    /// <param name="chosen">Hears "A" or "B", once.</param>
    public static ErrorHandlingUIViewParam Ask(Action<string> chosen) => new(null, null, choice => chosen(choice == Choose.YES ? "A" : "B"));

    protected override void OnStart()
    {
        base.OnStart();
        StartTimer(nameof(Answer), AutoSelectTime, () => Answer(Engine.Random.Range(0, 2) == 0 ? Choose.YES : Choose.NO));
    }
}

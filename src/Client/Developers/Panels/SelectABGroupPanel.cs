using Vantor;

namespace ZOLT;

/// <summary>Asks which group of design tables to play with, and draws lots when nobody answers.</summary>
public sealed class SelectABGroupPanel : ErrorHandlingUIView
{
    private const float AutoSelectTime = 30;

    /// <summary>The question whose answer becomes the stored group.</summary>
    public static ErrorHandlingUIViewParam Ask(ConfigManagerLoader tables) => new(null, null, choice =>
    {
        tables.SetConfigGroup(choice == Choose.YES ? "A" : "B");
        Qeltra.PushCustomPlayerStartChoices(ConfigManagerLoader.GetConfigGroupID());
    });

    /// <summary>Answers by chance.</summary>
    public static Choose Draw(SceneRandom chance) => chance.Range(0, 2) == 0 ? Choose.YES : Choose.NO;

    protected override void OnStart()
    {
        base.OnStart();
        StartTimer(nameof(Answer), AutoSelectTime, () => Answer(Draw(Engine.Random)));
    }
}

using Vantor;

namespace ZOLT;

/// <summary>Tells why the game does not start and lets the player try again. It needs nothing that start-up brings.</summary>
public sealed class StartUpErrorView : Script
{
    private Action? answer;

    public PageHeader Title { get; set; } = null!;

    public Label Text { get; set; } = null!;

    public Button Again { get; set; } = null!;

    /// <summary>What is shown; null while nothing is wrong.</summary>
    public StartUpFailure? Failure { get; private set; }

    public void Show(StartUpFailure failure, Action onAgain)
    {
        (Failure, answer) = (failure, onAgain);
        Title.Text = failure.Title;
        Text.Text = TextMarkup.Plain(failure.Text);
        Again.Text = failure.Button;
        SceneObject.Active = true;
    }

    protected override void OnCreated() => Again.Clicked += () => answer?.Invoke();
}

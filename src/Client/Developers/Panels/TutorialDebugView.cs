using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows where the tutorial stands and what waits on the gameplay bus.</summary>
public sealed class TutorialDebugView : Base
{
    public Label Text { get; set; } = null!;

    protected override void OnUpdate() => Text.Text =
        DataManager.PlayerData is not null
            ? TextMarkup.Plain(new TutorialDebug_Output(TutorialManager).ToString())
            : "";
}

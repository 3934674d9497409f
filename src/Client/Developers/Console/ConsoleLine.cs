using Vantor;

namespace ZOLT;

/// <summary>What a developer has typed: a command's name and its arguments, with colons between them.</summary>
/// <param name="Game">The script through which the command reaches the game's managers.</param>
/// <param name="Parts">The name is the first.</param>
public sealed record ConsoleLine(Base Game, string[] Parts)
{
    public string Name => Parts[0];

    /// <summary>The first argument; empty without one.</summary>
    public string Text => Parts.ElementAtOrDefault(1) ?? "";

    /// <exception cref="FormatException">The first argument is no number.</exception>
    public float Decimal => float.Parse(Text);

    public GameEngine Engine => Game.Engine;

    /// <exception cref="FormatException">The argument is missing.</exception>
    public string Required(int number = 1) =>
        Parts.ElementAtOrDefault(number) ?? throw new FormatException($"\"{Name}\" needs argument {number}.");

    /// <exception cref="FormatException">The argument is missing or no whole number.</exception>
    public int Number(int number = 1) => int.Parse(Required(number));

    public void Log(string text) => Engine.Log.Info(text);

    public void Send(string message, object? body = null) => Game.facade.SendMessageCommand(message, body);

    public T Manager<T>(string name)
        where T : Manager =>
        Game.facade.GetManager<T>(name) ?? throw new InvalidOperationException($"\"{Name}\" needs the manager \"{name}\", which is not there now.");

    public void Open(PageEnum page, object? argument = null, PageAnimationType animation = PageAnimationType.SHOW_WITHOUT_ANIM) =>
        Manager<PageManager>(ManagerName.PageManager).PopUpPage(page, animation, argument, single: true);

    public void ShowMessageBox(string title, string content) =>
        Open(PageEnum.BASIC_CONFIRM, new ErrorHandlingUIViewParam(TextMarkup.Plain(title), TextMarkup.Plain(content)));
}

/// <summary>Commands that the client carries out by itself, by name.</summary>
public sealed class ConsoleCommands : Dictionary<string, Action<ConsoleLine>>;

namespace ZOLT.Client.Tests.Walk;

/// <summary>One page of the walk, and how a prepared player gets there.</summary>
/// <param name="Open">Leads to the page; the walk waits until it is there. It runs anew whenever a button has closed the page.</param>
public sealed record PageRow(PageEnum Page, Action<WalkGame> Open)
{
    /// <summary>Tells several rows of one page apart.</summary>
    public string? Case { get; init; }

    /// <summary>The player has no way to leave the page: it blocks, waits or belongs to its scene, and code takes it away.</summary>
    public bool Stays { get; init; }

    /// <summary>Words of the error with which a button of the page is meant to fail.</summary>
    public string? Refusal { get; init; }

    public string Name => Case is null ? $"{Page}" : $"{Page} ({Case})";

    /// <summary>A pop-up that is opened directly.</summary>
    /// <param name="argument">May also prepare the player.</param>
    public static PageRow PopUp(PageEnum page, Func<WalkGame, object?>? argument = null) =>
        new(page, game => game.Open(argument, arg => game.Pages.PopUpPage(page, arg: arg)));

    /// <summary>A full page that is opened directly.</summary>
    /// <inheritdoc cref="PopUp"/>
    public static PageRow Full(PageEnum page, Func<WalkGame, object?>? argument = null) =>
        new(page, game => game.Open(argument, arg => game.Pages.transferToNewPage(page, arg: arg)));

    /// <summary>A page that the game opens by itself, after what the row does.</summary>
    public static PageRow Reached(PageEnum page, Action<WalkGame> road) => new(page, road);
}

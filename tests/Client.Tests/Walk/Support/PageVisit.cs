using System.Numerics;
using Dorvane.BaseGame;
using Vantor;
using Xunit.Sdk;

namespace ZOLT.Client.Tests.Walk;

/// <summary>Opens one page for one player, looks at it, presses all that can be pressed, and leaves it in every way.</summary>
/// <param name="isExtreme">The extreme player only looks, at every tab; the buttons are the same as those of the usual one.</param>
internal sealed class PageVisit(PageRow row, bool isExtreme, Action<PageFault> report, List<string> diary)
{
    private const int MostPresses = 40;

    /// <summary>Further rows of a list are like those before.</summary>
    private const int MostScreens = 3;

    /// <summary>Seconds for which a page may play before it offers a way out.</summary>
    private const int LongestShow = 12;

    private readonly HashSet<(string, int)> pressed = [];
    private readonly HashSet<(string, int)> searched = [];
    private WalkGame? game;
    private SceneObject? page;
    private HashSet<PageEnum> company = [];
    private int entriesRead;
    private bool hasWayOut;

    private WalkGame Game => game!;

    private bool IsThere => page is not null && Game.ObjectOf(row.Page) == page;

    private bool IsWayOutCovered => IsThere && page!.GetScriptInTree<BackButton>()?.SceneObject is { } button
        && button.Engine.Part<CanvasSystem>().Covers(button.GetScript<Placement>()!.ScreenMiddle, button);

    /// <summary>A game belongs to one thread, and a visit needs many games: so it gets a thread of its own, which may wait for servers.</summary>
    public Task RunAsync() => Task.Factory.StartNew(Run, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    private void Run()
    {
        try
        {
            Open();
            PressAll();
            if (!isExtreme && !row.Stays)
            {
                Leave();
            }
        }
        catch (Exception failure) when (game is not null)
        {
            report(new(page is null ? "does not open" : "breaks the walk", $"{Game.TakeErrors(ref entriesRead)}\n{failure}".Trim()));
        }

        EndGame();
    }

    private void PressAll()
    {
        for (int presses = 0; presses < MostPresses && NextTarget() is { } target; presses++)
        {
            pressed.Add((target.Path, target.Copy));
            Game.Run.Game.Tap(target.Point);
            Game.Pass(0.6);
            Game.Until(() => Game.Run.Engine.Objects.FindScript<FilmPlayer>() is null);
            bool isLeft = !IsThere || Game.HasLeftScene;
            diary.Add(string.Join(' ', [target.Path, .. isLeft ? ["leaves"] : Strangers().Select(static other => $"opens {other}")]));
            hasWayOut |= isLeft || Strangers().Any();
            if (target.IsBack && !isLeft && !Strangers().Any() && !GoesWithin(3))
            {
                report(new($"not left by {target.Path}", "its back button does nothing"));
            }

            PageEnum[] inSight = [.. Game.PagesInSight];
            if (!Strangers().Contains(inSight.FirstOrDefault()) && inSight.Intersect(Strangers()).FirstOrDefault() is not PageEnum.NULL and var hidden)
            {
                report(new($"{hidden} opens behind {inSight[0]} by {target.Path}", "what a press opens lies in front"));
            }

            if (isLeft && target is { IsCross: true, IsBack: false })
            {
                report(new($"left by {target.Path} and not by Escape", "it is no back button"));
            }

            LookAtOtherPages();
            ReportErrors($"error after {target.Path}");
            if (IsThere && !Game.HasLeftScene && Game.IsLoggedIn)
            {
                Look();
                if (target.IsTab)
                {
                    LookAlongLists(target.Copy);
                }
            }

            if (!IsThere || Game.HasLeftScene || !Game.IsLoggedIn)
            {
                Open();
            }
        }
    }

    private PressTarget? NextTarget()
    {
        for (int second = 0; IsThere; second++)
        {
            SendStrangersAway();
            List<PressTarget> targets = PressTarget.On(page!);
            PressTarget? next = targets.Find(target => !pressed.Contains((target.Path, target.Copy)) && (target.IsTab || !isExtreme));
            bool waitsForFirst = targets.Count == 0 && pressed.Count == 0 && PressTarget.AnyOn(page!);
            bool seeksWayOut = !hasWayOut && !row.Stays && !isExtreme;
            if (next is not null || !(waitsForFirst || seeksWayOut))
            {
                return next;
            }

            if (second == LongestShow)
            {
                if (waitsForFirst)
                {
                    report(new("no button can be reached", $"open are {string.Join(", ", Game.OpenPages)}"));
                }

                return null;
            }

            Game.Pass(0.7);
            Look();

            // A page that tells its story step by step wants the same button again.
            if (seeksWayOut && second == 1 && targets.Count > 0)
            {
                pressed.Clear();
            }
        }

        hasWayOut = true;
        return null;
    }

    private void Leave()
    {
        if (!IsThere)
        {
            return;
        }

        if (!hasWayOut)
        {
            Game.Run.Game.Tap(new Vector2(20, 960));
            if (!GoesWithin(LongestShow))
            {
                report(new("no way out", "no button leaves it, nor a tap beside it, nor time"));
            }
        }
        else if (page!.GetScriptInTree<BackButton>() is not null && page!.GetScriptInTree<UIBase>()!.BlockScreenRaycast)
        {
            SendStrangersAway();

            // A wheel that turns covers the button, and the key waits as a finger would.
            for (double waited = 0; waited < LongestShow && IsWayOutCovered; waited++)
            {
                Game.Pass(1);
            }

            // Where the player types, the first one only ends that.
            for (int times = page!.GetScriptInTree<TextField>() is null ? 1 : 2; times > 0 && IsThere; times--)
            {
                Game.Run.Game.Do(new InputEvent(InputKind.KeyDown, Key: GameKey.Escape));
                Game.Run.Game.Do(new InputEvent(InputKind.KeyUp, Key: GameKey.Escape));
                Game.Pass(0.3);
            }

            if (!Strangers().Any(static other => other != PageEnum.APP_QUIT) && !GoesWithin(3))
            {
                report(new("not left by Escape", "it has a back button"));
            }
        }

        ReportErrors("error on leaving");
    }

    /// <summary>Opens the page, in a new game unless the last one is as it was.</summary>
    private void Open()
    {
        page = null;
        if (game is not { IsUntouched: true })
        {
            EndGame();
            WalkGame next = new(isExtreme);
            next.InitializeAsync().GetAwaiter().GetResult();
            (game, entriesRead) = (next, 0);
            game.Resume();
        }

        Game.Pages.DestroyAllPages(PageAnimationType.NULL);
        Game.Pass(0.2);
        row.Open(Game);
        page = Game.AwaitPage(row.Page);
        company = [.. Game.OpenPages];
        Game.NoteScene();
        Game.Pass(0.8);
        Look();
        if (IsThere)
        {
            LookAlongLists();
        }

        ReportErrors("error on opening");
        if (!IsThere && !row.Stays)
        {
            report(new("closes by itself", "within a second: the row has not prepared what the page needs"));
        }
    }

    private void EndGame()
    {
        try
        {
            game?.DisposeAsync().GetAwaiter().GetResult();
        }
        catch (XunitException drift)
        {
            report(new("records differ", drift.Message));
        }

        game = null;
    }

    /// <summary>Judges the page as it stands. What is still on its way is passed over.</summary>
    private void Look()
    {
        SendStrangersAway();
        List<PageFault> faults = ScreenJudge.FaultsOf(page!, Game);
        if (IsThere)
        {
            faults.ForEach(report);
        }
    }

    /// <summary>Judges what the page's lists hold beyond their first screen, once for every tab. What floats over a list may cover it on its way.</summary>
    private void LookAlongLists(int tab = 0)
    {
        foreach (ScrollArea list in page!.GetScriptsInTree<ScrollArea>().Where(list => searched.Add((PageFault.PathOf(list.SceneObject), tab))))
        {
            float start = list.Offset;
            for (int screen = 0; IsThere && list.Alive() && list.Offset < list.Most && screen < MostScreens; screen++)
            {
                list.Offset += list.ViewLength;
                ScreenJudge.FaultsOf(list.SceneObject, Game).ForEach(report);
            }

            if (list.Alive())
            {
                list.Offset = start;
            }
        }
    }

    /// <summary>A page that a button opens has a row of its own, but only here does it get the words that this page hands over.</summary>
    private void LookAtOtherPages()
    {
        CanvasSurvey survey = Game.Survey();
        foreach (PageEnum other in Strangers())
        {
            foreach (PageFault fault in WordChecks.Of(survey, widget => Game.ObjectOf(other) is { } root && widget.SceneObject.IsWithin(root)))
            {
                report(fault with { What = $"{fault.What} of {other}" });
            }
        }
    }

    private IEnumerable<PageEnum> Strangers() => Game.OpenPages.Except(company);

    /// <summary>Closes what has come since the page, and what came with it and covers its buttons, such as rules that are shown once.</summary>
    private void SendStrangersAway()
    {
        if (IsThere && PressTarget.CoverOf(page!) is { Page.type: var cover } && cover != row.Page)
        {
            company.Remove(cover);
        }

        for (int round = 0; round < 5 && Strangers().ToList() is [_, ..] strangers; round++)
        {
            foreach (PageEnum other in strangers.Where(other => !Game.Pages.RemovePopupPage(other) && Game.Pages.GetCurrentPage() == other))
            {
                Game.Pages.back();
            }

            Game.Pass(0.3);
        }
    }

    private bool GoesWithin(int seconds)
    {
        for (int i = 0; i < seconds * 5 && IsThere && !Game.HasLeftScene; i++)
        {
            Game.Pass(0.2);
        }

        return !IsThere || Game.HasLeftScene;
    }

    private void ReportErrors(string occasion)
    {
        if (Game.TakeErrors(ref entriesRead, expected: row.Refusal) is { Length: > 0 } errors)
        {
            report(new(occasion, errors));
        }
        else if (!Game.IsLoggedIn && !Game.HasLeftScene)
        {
            report(new(occasion, "the session has ended"));
        }
    }
}

using Vantor;

namespace ZOLT.Client.Tests.Walk;

public sealed class EveryPageTests : ServedGame
{
    /// <summary>Layouts that have a page's name and are only shown as a part of another one.</summary>
    private static readonly PageEnum[] NeverOpened = [PageEnum.NOTIFICATION_COLLECT_RESROUCE];

    [Fact]
    public void EveryPageWithALayoutHasARowAndEveryKnownFaultToo()
    {
        Begin(OnlyPages);
        PageWalk[] features = [.. typeof(PageWalk).Assembly.GetTypes().Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(PageWalk)))
            .Select(static type => (PageWalk)Activator.CreateInstance(type)!)];

        PageEnum[] without = [.. Enum.GetValues<PageEnum>().Where(HasLayout).Except(NeverOpened)
            .Except(features.SelectMany(static feature => feature.Rows).Select(static row => row.Page))];
        Assert.True(without.Length == 0, $"These pages need a row in tests/Client.Tests/Walk: {string.Join(", ", without)}");
        Assert.Empty(features.SelectMany(static feature => feature.Known.Where(
            fault => !feature.Rows.Any(row => fault.StartsWith($"{row.Name}: ", StringComparison.Ordinal)))));
    }

    private bool HasLayout(PageEnum page) =>
        UIPageRegister.GetInstance()?.GetPageInfo(page) is { } info && Run.Engine.Assets.Exists(info.prefab + AssetPaths.Template);
}

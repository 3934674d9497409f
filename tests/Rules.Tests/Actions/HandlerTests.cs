using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Rules.Tests.Actions;

public sealed class HandlerTests
{
    /// <summary>Both sides ask the check before they run a handler. One without a check has to say that it needs none.</summary>
    [Fact]
    public void NoHandlerRunsUnchecked() =>
        Assert.Empty(ActionHandlers.Instance.ActionsWithoutCheck.Select(action => action.Name));
}

using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Rules.Tests.Actions;

public sealed class HandlerTests
{
    /// <summary>A refused action costs the player the session, so pages must be able to ask.</summary>
    [Fact]
    public void EveryHandlerCanBeAskedFirst() =>
        Assert.Empty(ActionHandlers.Instance.ActionsWithoutCheck.Select(action => action.Name));
}

/*
 * Holds the action library to two rules: its two maps are of equal size, and each concrete action
 * type that is no ReplayAction, apart from LoginRequest, has an entry in ActionEffects.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server.Tests.Protocol;

public sealed class RequestTests
{
    [Fact]
    public void NoTwoActionsShareAName() =>
        Assert.Equal(ActionLibrary.Instance.ActionMap.Count, ActionLibrary.Instance.AlterActionMap.Count);

    /// <summary>The login has an address of its own.</summary>
    [Fact]
    public void EveryRequestHasAnAnswer() => Assert.Empty(ActionLibrary.Instance.ActionMap.Keys
        .Where(type => !type.IsAbstract && !type.IsSubclassOf(typeof(ReplayAction)) && ActionEffects.Of(type) is null)
        .Select(static type => type.Name)
        .Except(["LoginRequest"]));
}

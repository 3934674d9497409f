/*
 * Walks two steps into the UI path and back out once, to show that removing an unknown name takes
 * nothing away with it.
 */
using Dorvane.BaseGame.Core.Utils;

namespace ZOLT.Client.Tests.Hud;

public sealed class UserPathTests : ServedGame
{
    [Fact]
    public void OnlyTheLatestStepOfItsOwnWayIsTakenBack()
    {
        Begin(NoVillage);
        UserPath path = UserPath.Instance;
        path.EnterUI("A");
        path.EnterUI("B");

        path.Remove("never added");
        path.ExitUI();

        Assert.Equal(new UserPathNode("A", TimeUtil.ServerTime), Assert.Single(path.paths["UI"]));
    }
}

/*
 * Checks that a task's callback is called whether it registers before or after the task is
 * invoked, and that a coroutine waiting for the task ends even without a result.
 */
namespace ZOLT.Client.Tests.Actions;

public sealed class ManagedTaskTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NobodyWaitsForEverForATaskWithoutResult(bool registeredBefore)
    {
        CouroutineTask task = new();
        List<string> calls = [];
        if (registeredBefore)
        {
            Register();
        }

        task.invoke(false, null, handled => calls.Add($"after {handled}"));
        if (!registeredBefore)
        {
            Register();
        }

        // The closing handler is told what the callback returned, so it must wait as long as
        // nobody has registered; called at once, it would come first in the list.
        Assert.Equal(["first False", "after True"], calls);
        CoroutinedTask<CouroutineTaskResult> wait = task.ToCoroutine();
        Assert.Equal((false, false, null), (wait.KeepWaiting, wait.Success, wait.InvokedInfo));

        CouroutineTask good = new();
        good.invoke(true, new CouroutineTaskResult("found"), null);
        Assert.Equal((true, "found"), (good.ToCoroutine().Success, good.ToCoroutine().InvokedInfo?.msg));

        void Register() => task.callback((success, _) =>
        {
            calls.Add($"first {success}");
            return true;
        });
    }
}

using Dorvane.BaseGame.Core.Actions;
using Dorvane.ClientSDK.Tests;

namespace ZOLT.Server.Tests;

internal static class ClientQuestions
{
    /// <summary>Runs an action and waits for the server's answer, which must be no error.</summary>
    public static TAnswer? Ask<TAnswer>(this RunningServer running, SdkClient client, BaseAction question)
        where TAnswer : class
    {
        TAnswer? result = null;
        int? code = null;
        client.Worker.RunAction(question, answer => (result, code) = (answer.ActionResult as TAnswer, answer.ErrorCode));
        running.Clock.Advance(3);
        client.Run(3);
        Assert.Equal((question.GetType().Name, 0), (question.GetType().Name, code));
        return result;
    }
}

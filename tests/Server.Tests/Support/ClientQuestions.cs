using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Accounts;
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

    /// <summary>Runs a developer's command, such as "coins.add 500", on a server that goes on to treat its players as players.</summary>
    public static void Cheat(this RunningServer running, SdkClient client, string command) =>
        running.Prepare(client, new Cheat { command = command.Split(' ')[0], args = [.. command.Split(' ')] });

    /// <summary>Runs an action that no page would offer to the player.</summary>
    public static void Prepare(this RunningServer running, SdkClient client, BaseAction action)
    {
        running.IsDevelopment = true;
        running.Ask<object>(client, action);
        running.IsDevelopment = false;
    }
}

using System.Text;

namespace Dorvane.BaseGame.Core.Utils;

/// <summary>Turns an exception and its causes into one text for logs and reports.</summary>
public static class ExceptionUtil
{
    public static string FlattenException(Exception? exception)
    {
        if (exception == null)
        {
            return "Exception is Null";
        }

        try
        {
            StringBuilder text = new();
            int level = 0;
            for (Exception? current = exception; current != null; current = current.InnerException)
            {
                text.Append($"L:{level++}Message:{current.Message}\n");
                text.Append("StackTrace:").Append(current.StackTrace).Append('\n');
            }

            return text.ToString();
        }
        catch (Exception)
        {
            // An exception class may fail while it builds its own message; a report must not fail for that.
            return "Failed to FlattenException";
        }
    }
}

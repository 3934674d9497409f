/*
 * Runs nested iterators as one routine by keeping them on a stack and advancing only the top one,
 * so a caller resumes once the iterator it yielded has run out.
 */
using System.Collections;
using Vantor;

namespace ZOLT;

public static class ScriptComponentExtension
{
    /// <summary>Starts a routine that may yield routines. All run within this one: a failure in any of them ends the whole.</summary>
    public static Routine StartThrowingCouroutine(this Script script, IEnumerator routine) => script.StartRoutine(RunThrowingIterator(routine));

    private static IEnumerator<Wait?> RunThrowingIterator(IEnumerator routine)
    {
        Stack<IEnumerator> inProgress = new([routine]);
        try
        {
            while (inProgress.TryPeek(out IEnumerator? latest))
            {
                // Only peeked at, so an iterator that throws here is still on the stack for the
                // finally block.
                if (!latest.MoveNext())
                {
                    (inProgress.Pop() as IDisposable)?.Dispose();
                }
                else if (latest.Current is IEnumerator nested)
                {
                    // Nothing is yielded here, so the nested iterator takes its first step without
                    // a wait.
                    inProgress.Push(nested);
                }
                else
                {
                    yield return latest.Current as Wait?;
                }
            }
        }
        finally
        {
            // Goes from the top down: inner iterators clean up before their callers.
            foreach (IDisposable left in inProgress.OfType<IDisposable>())
            {
                left.Dispose();
            }
        }
    }
}

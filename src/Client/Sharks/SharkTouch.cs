using Vantor;

namespace ZOLT;

/// <summary>How a shark on a page or a stage takes a finger.</summary>
public static class SharkTouch
{
    private const int Answers = 4;

    /// <summary>It giggles, starts, twirls or rolls over, unless it is still at one of these.</summary>
    public static void AnswerTouch(this Animator shark)
    {
        if (!shark.StateOf().Name.StartsWith("Touch_feedBack", StringComparison.Ordinal))
        {
            shark.Set("FeedbackRand", shark.Engine.Random.Range(0, Answers));
            shark.SetTrigger("Touch");
        }
    }
}

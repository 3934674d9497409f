using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>Lets each action of a session count once, in its order, and answers repeated ones from memory.</summary>
internal sealed class AnswerMemory(ChannelRecord channel, bool isOrdered)
{
    private readonly List<AnswerRecord> answers = [];
    private bool hasNews;

    public ActionResponse Answer(long sequenceId, Func<ActionResponse> apply)
    {
        if (sequenceId <= channel.LastSequenceId)
        {
            if (channel.Answers.Concat(answers).FirstOrDefault(known => known.SequenceId == sequenceId) is not { } remembered)
            {
                return ReceivedBatch.Error((int)SessionServiceExceptionCode.SequenceDuplicated, "The action has already been applied");
            }

            answers.Add(remembered);
            return remembered.Answer!;
        }

        if (isOrdered && sequenceId != channel.LastSequenceId + 1)
        {
            return ReceivedBatch.Error((int)SessionServiceExceptionCode.SequenceAhead, "An action before this one is missing");
        }

        ActionResponse answer = apply();
        answers.Add(new() { SequenceId = sequenceId, Answer = answer });
        channel.LastSequenceId = sequenceId;
        hasNews = true;
        return answer;
    }

    /// <summary>
    /// Keeps the answers of this request. A client that sends something new has received all that came before the
    /// request's first action.
    /// </summary>
    public void Keep()
    {
        if (hasNews)
        {
            channel.Answers = answers;
        }
    }
}

using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>Lets each action of a session count once, in its order, and answers repeated ones from memory.</summary>
internal sealed class AnswerMemory(ChannelRecord channel, ReceivedBatch batch)
{
    private bool hasNews;

    public ActionResponse Answer(long sequenceId, Func<ActionResponse> apply)
    {
        if (sequenceId <= channel.LastSequenceId)
        {
            return channel.Answers.Find(known => known.SequenceId == sequenceId)?.Answer
                ?? ReceivedBatch.Error((int)SessionServiceExceptionCode.SequenceDuplicated, "The action has already been applied");
        }

        if (batch.IsOrdered && sequenceId != channel.LastSequenceId + 1)
        {
            return ReceivedBatch.Error((int)SessionServiceExceptionCode.SequenceAhead, "An action before this one is missing");
        }

        if (!hasNews)
        {
            // A client that sends something new has received all that it does not ask for again.
            channel.Answers.RemoveAll(known => !batch.SequenceIds.Contains(known.SequenceId));
            hasNews = true;
        }

        ActionResponse answer = apply();
        channel.Answers.Add(new() { SequenceId = sequenceId, Answer = answer });
        channel.LastSequenceId = sequenceId;
        return answer;
    }
}

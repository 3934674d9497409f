namespace ZOLT;

/// <summary>How far the player has gone one way.</summary>
internal sealed class TrackerBranch(TrackerBranchData data)
{
    private enum State
    {
        Close = 0,
        Start = 1,
        Finish = 2,
        Cancel = 3,
    }

    private State state;

    public string Name => data.Name;

    public bool IsFinished => state == State.Finish;

    /// <summary>The turn in which it began; who began first is asked first.</summary>
    public int StartTurn { get; private set; }

    public string? Detail { get; private set; }

    public IEnumerable<string> Messages => [.. data.Start, .. data.Finish, .. data.Cancel, .. data.Close, .. data.Detail];

    /// <param name="message">The message's name.</param>
    /// <param name="about">What its content tells, or null.</param>
    /// <param name="turn">Grows with each message.</param>
    public void Hear(string message, string? about, int turn)
    {
        if (data.Start.Contains(message) && state != State.Start)
        {
            (state, StartTurn) = (State.Start, turn);
        }

        if (data.Detail.Contains(message) && about is not null)
        {
            Detail = about;
        }

        if (data.Finish.Contains(message) && state == State.Start)
        {
            state = State.Finish;
        }

        if (data.Cancel.Contains(message) && state != State.Close)
        {
            state = State.Cancel;
        }

        if (data.Close.Contains(message))
        {
            state = State.Close;
            Detail = data.KeepsDetail ? Detail : null;
        }
    }
}

namespace ZOLT;

/// <summary>Calls that a view has asked for, once or again and again, timed by the view's own updates.</summary>
public sealed class Invokers
{
    private readonly List<Invoke> invokers = [];

    public void RegisterOnce(Action action, float time) => invokers.Add(new Invoke(action, time, null));

    public void RegisterRepeating(Action action, float time, float repeatRate) => invokers.Add(new Invoke(action, time, repeatRate));

    /// <summary>Takes back the oldest call of an action, if there is one.</summary>
    public void Remove(Action action)
    {
        int index = invokers.FindIndex(i => i.Method == action && !i.IsOver);
        if (index >= 0)
        {
            invokers[index].IsOver = true;
        }
    }

    /// <summary>Lets time pass. Calls that are registered meanwhile take part.</summary>
    public void ManageUpdate(float dt)
    {
        for (int i = 0; i < invokers.Count; i++)
        {
            if (!invokers[i].IsOver)
            {
                invokers[i].OnUpdate(dt);
            }
        }

        invokers.RemoveAll(static i => i.IsOver);
    }

    private sealed class Invoke(Action method, float startTime, float? repeatRate)
    {
        private float passTime;
        private float interval;
        private bool started;

        public Action Method { get; } = method;

        public bool IsOver { get; set; }

        /// <remarks>What is due is noted before each call: an action that throws is not called again for the same moment.</remarks>
        public void OnUpdate(float dt)
        {
            bool isFirst = !started && passTime >= startTime;
            passTime += dt;
            started |= isFirst;
            IsOver |= started && repeatRate is null;
            bool isRepetition = started && repeatRate is { } rate && (interval += dt) >= rate;
            if (isRepetition)
            {
                interval = 0;
            }

            if (isFirst)
            {
                Method();
            }

            if (isRepetition && !IsOver)
            {
                Method();
            }
        }
    }
}

using Vantor;

namespace ZOLT;

/// <summary>Scripts that want to be called at one moment of the frame, in the order in which they registered.</summary>
/// <remarks>Scripts may come and go while the list is walked: whoever comes is reached in the same walk.</remarks>
internal sealed class UpdateList(Action<UpdateWrapper> update)
{
    private Node? head;
    private Node? tail;

    public bool IsEmpty => head is null;

    public Node Add(UpdateWrapper script)
    {
        Node node = new(script) { Previous = tail };
        head ??= node;
        if (tail is not null)
        {
            tail.Next = node;
        }

        return tail = node;
    }

    /// <summary>Takes a script out. Its node keeps its place in the chain, for a walk that stands on it.</summary>
    public void Remove(Node node)
    {
        if (!node.IsLinked)
        {
            return;
        }

        node.IsLinked = false;
        if (node.Previous is { } previous)
        {
            previous.Next = node.Next;
        }
        else
        {
            head = node.Next;
        }

        if (node.Next is { } next)
        {
            next.Previous = node.Previous;
        }
        else
        {
            tail = node.Previous;
        }
    }

    public void Walk(Guard guard)
    {
        for (Node? node = head; node is not null; node = node.Next)
        {
            if (node.Script.IsDead)
            {
                Remove(node);
            }
            else if (node is { IsLinked: true, Script.IsRunning: true })
            {
                guard.Run(node.Script, update);
            }
        }
    }

    public sealed class Node(UpdateWrapper script)
    {
        public UpdateWrapper Script { get; } = script;

        public Node? Previous { get; set; }

        public Node? Next { get; set; }

        public bool IsLinked { get; set; } = true;
    }
}

/// <summary>The three lists of one running game.</summary>
internal sealed class UpdateLists(GameEngine engine)
{
    public Guard Guard { get; } = engine.Guard;

    public UpdateList Frame { get; } = new(static s => s.ManageUpdate());

    public UpdateList Late { get; } = new(static s => s.ManageLateUpdate());

    public UpdateList Fixed { get; } = new(static s => s.ManageFixedUpdate());
}

namespace Vantor;

/// <summary>An operation that a file binds to an event, such as a button's click. Loading checks the name.</summary>
[Authored]
public sealed class BoundCall : IAuthoredCheck
{
    public SceneObject? Target { get; set; }

    public string Operation { get; set; } = "";

    /// <summary>What to hand over, as a text.</summary>
    public string? Argument { get; set; }

    public void Invoke() => Target.OrNull()?.Call(Operation, Argument);

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (Target is null)
        {
            report("a call needs a target");
        }
        else if (!Target.Scripts.Any(s => Operations.Has(s.GetType(), Operation)))
        {
            report($"no script of \"{Target.Name}\" has an operation \"{Operation}\"");
        }
    }
}

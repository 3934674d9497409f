using Vantor;

namespace ZOLT.UI.State;

/// <summary>Runs the state machine of a view.</summary>
public sealed class StateMachineController : Script
{
    private StateMachine? machine;

    /// <summary>Path of the XML file.</summary>
    public string stateMachineAsset { get; set; } = "";

    /// <summary>Begins the sequence, anew if it runs.</summary>
    public void Init(IStateMachineDelegate listener)
    {
        StateMachine built = StateMachineBuilder.BuildFromXML(GetSourceCode());
        built.Run(listener);
        machine = built;
    }

    public void Trigger(string eventName) => machine?.Trigger(eventName);

    public string GetSourceCode() =>
        Engine.Assets.Load<TextAsset>(stateMachineAsset)?.Text ?? throw new FileNotFoundException($"There is no state machine \"{stateMachineAsset}\".");

    protected override void OnUpdate() => machine?.Update(Engine.Time.FrameTime);
}

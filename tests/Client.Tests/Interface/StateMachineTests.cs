/*
 * Drives a state machine built from XML text and checks what it reports to its delegate, which is
 * this test class itself. Actions land in heard under their names and exits with a leading minus.
 * Step advances the time, compares that record and empties it, so a step sees only what came since
 * the one before. A second test feeds broken texts and expects a FormatException whose message
 * names the fault.
 */
using ZOLT.UI.State;

namespace ZOLT.Client.Tests.Interface;

public sealed class StateMachineTests : IStateMachineDelegate
{
    private readonly List<string> heard = [];
    private StateMachine machine = null!;
    private string? onExit;

    void IStateMachineDelegate.OnAction(string name) => heard.Add(name);

    void IStateMachineDelegate.OnStateExited(string name)
    {
        heard.Add("-" + name);
        // An event can be triggered from inside the exit report, and its transition then decides
        // where the machine goes next.
        if (onExit is not null)
        {
            machine.Trigger(onExit);
        }
    }

    [Fact]
    public void TimeAndEventsLeadFromStateToState()
    {
        machine = StateMachineBuilder.BuildFromXML("""
            <state_machine start="Open">
              <event name="tap"/> <event name="done"/>
              <command name="shine"/> <command name="count"/> <command name="rest"/>
              <state name="Open" life="1" next="Count"> <action command="shine"/> <action command="count"/> </state>
              <state name="Count" life="0.5"> <transition event="done" target="Rest"/> </state>
              <state name="Rest"> <action command="rest"/> <transition event="tap" target="Open"/> </state>
            </state_machine>
            """);
        // Time before Run must not count, however long: no state is entered and no action is
        // heard.
        machine.Update(5);
        Assert.Empty(heard);
        machine.Run(this);
        Step(.6f, "shine count");
        // 0.6 + 0.4 reaches the life of 1 and still reports nothing; the next 0.1 ends Open.
        Step(.4f, "");
        Step(.1f, "-Open");
        // Count has no transition for this event, so nothing may come of it.
        machine.Trigger("tap");
        // Count has a life but no next, so only the event triggered at its exit leads on to Rest.
        onExit = "done";
        Step(.6f, "-Count rest");
        onExit = null;
        // Rest has no life and stays until an event comes.
        Step(60, "");
        machine.Trigger("tap");
        Step(0, "-Rest shine count");
    }

    [Theory]
    [InlineData("<state_machine start='A'><state name='A'", "closed")]
    [InlineData("<state_machine start='B'><state name='A'/></state_machine>", "\"B\" is not declared")]
    [InlineData("<state_machine start='A'><state name='A'><action command='x'/></state></state_machine>", "\"x\" is not declared")]
    [InlineData("<state_machine start='A'><state name='A'/><state name='A'/></state_machine>", "two of the state \"A\"")]
    public void FaultsOfAFileAreNamed(string text, string fault) =>
        Assert.Contains(fault, Assert.Throws<FormatException>(() => StateMachineBuilder.BuildFromXML(text)).Message);

    private void Step(float seconds, string expected)
    {
        machine.Update(seconds);
        Assert.Equal(expected, string.Join(' ', heard));
        heard.Clear();
    }
}

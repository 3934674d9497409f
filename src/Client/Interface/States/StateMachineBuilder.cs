/*
 * Turns XML text into a linked StateMachine in two passes. The first collects the declared events,
 * commands and states and creates the State objects; the second fills in each state's actions,
 * transitions and successor. Because all states exist before any is linked, one may lead to a
 * later one or back to itself. A name that is absent, undeclared or declared twice within its kind
 * ends in a FormatException, so no half-linked machine is returned.
 */
using System.Globalization;
using System.Xml.Linq;

namespace ZOLT.UI.State;

/// <summary>Reads state machines from XML.</summary>
/// <remarks>
/// <c>state_machine start</c> holds <c>event name</c>, <c>command name</c> and <c>state name life next</c>; a state holds
/// <c>action command</c> and <c>transition event target</c>.
/// </remarks>
public static class StateMachineBuilder
{
    /// <exception cref="FormatException">The text is no state machine, or names what it does not declare.</exception>
    public static StateMachine BuildFromXML(string text)
    {
        XElement root = Parse(text);
        // Only the keys of events and commands matter, for checking names; the values are fillers.
        Dictionary<string, string> events = Declare(root, "event", static e => e.Name.LocalName);
        Dictionary<string, string> commands = Declare(root, "command", static e => e.Name.LocalName);
        Dictionary<string, State> states = Declare(root, "state", static e => new State(Attribute(e, "name"), LifeOf(e)));
        foreach (XElement element in root.Elements("state"))
        {
            State state = states[Attribute(element, "name")];
            foreach (XElement action in element.Elements("action"))
            {
                string command = Attribute(action, "command");
                // The result is dropped: the call is there to throw when the command was not
                // declared.
                Find(commands, command);
                state.Actions.Add(command);
            }

            foreach (XElement transition in element.Elements("transition"))
            {
                string name = Attribute(transition, "event");
                Find(events, name);
                if (!state.Transitions.TryAdd(name, Find(states, Attribute(transition, "target"))))
                {
                    throw new FormatException($"State \"{state.Name}\" has two ways for \"{name}\".");
                }
            }

            // Without a successor, a state whose time is over is exited and the machine rests
            // there until an event.
            state.Next = element.Attribute("next") is { } next ? Find(states, next.Value) : null;
        }

        return new StateMachine(Find(states, Attribute(root, "start")));
    }

    private static XElement Parse(string text)
    {
        try
        {
            return XDocument.Parse(text).Root is { Name.LocalName: "state_machine" } root
                ? root
                : throw new FormatException("A state machine begins with <state_machine>.");
        }
        catch (System.Xml.XmlException fault)
        {
            // Callers then meet the same exception type for broken XML as for wrong content.
            throw new FormatException(fault.Message, fault);
        }
    }

    private static Dictionary<string, T> Declare<T>(XElement root, string kind, Func<XElement, T> make)
    {
        Dictionary<string, T> found = [];
        foreach (XElement element in root.Elements(kind))
        {
            if (!found.TryAdd(Attribute(element, "name"), make(element)))
            {
                throw new FormatException($"There are two of the {kind} \"{Attribute(element, "name")}\".");
            }
        }

        return found;
    }

    private static T Find<T>(Dictionary<string, T> declared, string name) =>
        declared.TryGetValue(name, out T? found) ? found : throw new FormatException($"\"{name}\" is not declared.");

    private static string Attribute(XElement element, string name) =>
        element.Attribute(name)?.Value ?? throw new FormatException($"A {element.Name} lacks its \"{name}\".");

    /// <summary>
    /// A missing or negative life gives null, so the state never times out; "0" gives 0, and the
    /// state ends with the first update that adds any time.
    /// </summary>
    private static float? LifeOf(XElement state) =>
        state.Attribute("life") is { } life && float.Parse(life.Value, NumberStyles.Float) is >= 0 and var seconds ? seconds : null;
}

namespace Vantor;

/// <summary>
/// How a surface is drawn: a shader, its named values and its switches. Renderers share materials; see
/// <see cref="Renderer.Material"/> and <see cref="Renderer.Overrides"/> for changes to one renderer alone.
/// </summary>
public sealed class Material : Asset
{
    private readonly SortedSet<string> switches = new(StringComparer.Ordinal);
    private int? queue;

    public Material(string shader, string name = "")
    {
        Shader = shader;
        Name = name;
    }

    /// <summary>One of <see cref="Shaders"/>.</summary>
    public string Shader { get; set; }

    public NamedValues Values { get; } = new();

    public IReadOnlyCollection<string> Switches => switches;

    /// <summary>Place in the order of drawing, see <see cref="DrawingQueue"/>; the shader's own place when not set.</summary>
    public int Queue
    {
        get => queue ?? Shaders.QueueOf(Shader);
        set => queue = value;
    }

    /// <summary>Grows with every change of a switch.</summary>
    public int SwitchVersion { get; private set; }

    /// <summary>Turns a feature of the shader on or off; it ignores switches that it does not know.</summary>
    public void Switch(string name, bool on)
    {
        if (on ? switches.Add(name) : switches.Remove(name))
        {
            SwitchVersion++;
        }
    }

    public bool IsOn(string name) => switches.Contains(name);

    /// <summary>A copy whose changes stay its own.</summary>
    public Material Copy()
    {
        Material copy = new(Shader, Name) { queue = queue };
        copy.Values.CopyFrom(Values);
        copy.switches.UnionWith(switches);
        return copy;
    }
}

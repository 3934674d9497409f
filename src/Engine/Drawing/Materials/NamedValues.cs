/*
 * Keeps shader inputs in two dictionaries with case-sensitive names, one for numbers and one for
 * textures. Floats and colours are turned into a Vector4 and go through SetVector and GetVector,
 * so they share one set of names. Version lets a reader notice changes without comparing the
 * contents.
 */
using System.Numerics;

namespace Vantor;

/// <summary>
/// Numbers, colours and pictures by name, as shaders read them. A shader ignores names that it does not know.
/// </summary>
public sealed class NamedValues
{
    private readonly Dictionary<string, Vector4> numbers = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Texture> textures = new(StringComparer.Ordinal);

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    public bool IsEmpty => numbers.Count == 0 && textures.Count == 0;

    /// <summary>
    /// The number sits in X, where GetFloat reads it: 0.5 is kept as (0.5, 0, 0, 0).
    /// </summary>
    public void SetFloat(string name, float value) => SetVector(name, new Vector4(value, 0, 0, 0));

    public void SetColor(string name, Color32 value) => SetVector(name, value.ToVector4());

    public void SetVector(string name, Vector4 value)
    {
        // Setting an equal value again leaves Version alone. A first zero still counts, because
        // Has and TryGetVector tell it from a missing name.
        if (!numbers.TryGetValue(name, out Vector4 old) || old != value)
        {
            numbers[name] = value;
            Version++;
        }
    }

    /// <summary>Null takes the picture away.</summary>
    public void SetTexture(string name, Texture? value)
    {
        if (value is null)
        {
            textures.Remove(name);
        }
        else
        {
            textures[name] = value;
        }

        Version++;
    }

    /// <summary>0 when the name was never set.</summary>
    public float GetFloat(string name) => GetVector(name).X;

    public Color32 GetColor(string name) => Color32.FromVector(GetVector(name));

    public Vector4 GetVector(string name) => numbers.GetValueOrDefault(name);

    public Texture? GetTexture(string name) => textures.GetValueOrDefault(name);

    public bool Has(string name) => numbers.ContainsKey(name) || textures.ContainsKey(name);

    public bool TryGetVector(string name, out Vector4 value) => numbers.TryGetValue(name, out value);

    public void Clear()
    {
        numbers.Clear();
        textures.Clear();
        Version++;
    }

    /// <summary>
    /// Merges: names in both take the other's value, names only here stay. Version grows by one for
    /// the whole copy, even if nothing differed.
    /// </summary>
    public void CopyFrom(NamedValues other)
    {
        foreach ((string name, Vector4 value) in other.numbers)
        {
            numbers[name] = value;
        }

        foreach ((string name, Texture value) in other.textures)
        {
            textures[name] = value;
        }

        Version++;
    }
}

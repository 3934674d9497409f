/*
 * Compiles a pair of shader sources and learns their inputs from the text itself: the constructor
 * matches the uniform declarations, asks the card for the place of each and keeps those it finds.
 * Callers go through Use, then Set and SetTexture, then draw; values reach whichever program is in
 * use, so Use comes first. A name that the program does not have is passed over silently, so the
 * same values can be offered to different programs.
 */
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>A shader on the graphics card, with the names that it reads.</summary>
internal sealed partial class GpuProgram : GpuResource
{
    private readonly uint id;
    private readonly Dictionary<string, ShaderInput> inputs = new(StringComparer.Ordinal);

    public GpuProgram(string name, string vertexSource, string fragmentSource)
    {
        Name = name;
        id = Compile(vertexSource, fragmentSource);
        // A copy, because reading the field in the release would tie it to this object.
        uint released = id;
        Hold(0, () => Rlgl.UnloadShaderProgram(released));
        foreach (Match match in Declaration().Matches(vertexSource + fragmentSource))
        {
            string input = match.Groups["name"].Value;
            int place = FindInput(input);
            // The card answers -1 for an input that is declared but has no effect on the outcome.
            if (place >= 0)
            {
                ShaderInput found = new(input, place, TypeOf(match), InitialOf(match));
                // An input declared in both sources is matched twice; TryAdd fails the second
                // time, which keeps MaterialInputs free of doubles.
                if (inputs.TryAdd(input, found) && (match.Groups["initial"].Success || input == "picture"))
                {
                    MaterialInputs.Add(found);
                }
            }
        }
    }

    public string Name { get; }

    /// <summary>What materials may set: everything that the shader declares with an initial value, and its picture.</summary>
    public List<ShaderInput> MaterialInputs { get; } = [];

    /// <summary>Which picture's light and camera the program has been told of, to tell it only once a picture.</summary>
    public long KnownPicture { get; set; }

    public void Use() => Rlgl.EnableShader(id);

    /// <summary>
    /// The shorter forms are filled up with zeros: 0.5 is passed on as (0.5, 0, 0, 0).
    /// </summary>
    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public void Set(string name, Vector2 value) => Set(name, new Vector4(value, 0, 0));

    public void Set(string name, Vector3 value) => Set(name, new Vector4(value, 0));

    public void Set(string name, Vector4 value)
    {
        if (inputs.TryGetValue(name, out ShaderInput? input))
        {
            input.Set(value);
        }
    }

    public void Set(string name, in Matrix4x4 value)
    {
        if (inputs.TryGetValue(name, out ShaderInput? input))
        {
            // The library sends rows as columns, which is what vectors on the left of a product need.
            Rlgl.SetUniformMatrix(input.Place, Matrix4x4.Transpose(value));
        }
    }

    /// <summary>
    /// Fills an array from its first element on. The declared type is not consulted, so the input
    /// has to be an array of vec4.
    /// </summary>
    public unsafe void Set(string name, ReadOnlySpan<Vector4> values)
    {
        if (inputs.TryGetValue(name, out ShaderInput? input))
        {
            fixed (Vector4* first = values)
            {
                Rlgl.SetUniform(input.Place, first, (int)ShaderUniformDataType.Vec4, values.Length);
            }
        }
    }

    /// <summary>Lets a picture be read under a name; each name keeps its own slot.</summary>
    public void SetTexture(string name, uint texture, int slot)
    {
        if (inputs.TryGetValue(name, out ShaderInput? input))
        {
            // The slot is chosen first, since the texture is bound to whichever slot is active;
            // the shader is then told that slot's number.
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.EnableTexture(texture);
            input.SetSlot(slot);
        }
    }

    private static unsafe uint Compile(string vertexSource, string fragmentSource)
    {
        // The library reads up to a zero byte, which C# strings do not bring along.
        fixed (byte* vertex = Encoding.UTF8.GetBytes(vertexSource + "\0"))
        fixed (byte* fragment = Encoding.UTF8.GetBytes(fragmentSource + "\0"))
        {
            uint program = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
            // Raylib may hand back its default shader when compiling fails, so that number counts
            // as a failure too.
            return program != 0 && program != Rlgl.GetShaderIdDefault()
                ? program
                : throw new InvalidOperationException("A shader does not compile; the lines above say why.");
        }
    }

    /// <summary>
    /// Reached only for inputs that the card knows: an unused one of another type does no harm.
    /// </summary>
    private static ShaderInputType TypeOf(Match match) => match.Groups["type"].Value switch
    {
        "float" => ShaderInputType.Float,
        "vec2" => ShaderInputType.Vector2,
        "vec3" => ShaderInputType.Vector3,
        "vec4" => ShaderInputType.Vector4,
        "sampler2D" => ShaderInputType.Texture,
        "mat4" => ShaderInputType.Matrix,
        string other => throw new NotSupportedException($"Shaders cannot be given a {other}."),
    };

    /// <summary>The value after "=", so that a material that says nothing gets it back.</summary>
    private static Vector4 InitialOf(Match match)
    {
        // "vec3(1, 0.5, 0)" arrives as "(1, 0.5, 0)" and gives (1, 0.5, 0, 0), while a single
        // "2.0" fills all four parts. Numbers after the fourth are ignored.
        float[] parts = [.. Number().Matches(match.Groups["initial"].Value).Select(number => float.Parse(number.Value))];
        return parts.Length switch
        {
            0 => Vector4.Zero,
            1 => new Vector4(parts[0]),
            _ => new Vector4(parts[0], parts[1], parts.ElementAtOrDefault(2), parts.ElementAtOrDefault(3)),
        };
    }

    /// <summary>
    /// A declaration has to start its line and end with a semicolon. The "vec3" before a value is
    /// matched outside the initial group, or its 3 would be read as a number.
    /// </summary>
    [GeneratedRegex(@"^uniform\s+(?<type>\w+)\s+(?<name>\w+)(\[\w+\])?\s*(=\s*(vec\d)?(?<initial>[^;]*))?;", RegexOptions.Multiline)]
    private static partial Regex Declaration();

    [GeneratedRegex(@"-?\d+(\.\d*)?")]
    private static partial Regex Number();

    private unsafe int FindInput(string name)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(name + "\0"))
        {
            return Rlgl.GetLocationUniform(id, (sbyte*)text);
        }
    }
}

/*
 * Chooses a shader program for a material and fills in the inputs that the material can set. Find
 * turns the material's state, the mesh and the picture's conditions into a switch text, asks the
 * ShaderLibrary for the program, and remembers the answer for each material. Tell then walks the
 * program's MaterialInputs and takes each value from the first source that has it. The program
 * must be in use before Tell, since ShaderInput sets uniforms on the current one.
 */
using System.Runtime.CompilerServices;

namespace Vantor.Desktop;

/// <summary>Finds the program that draws a material, and gives it the material's values.</summary>
internal sealed class MaterialPrograms(ShaderLibrary shaders, GpuStore store, NamedValues globals)
{
    /// <summary>
    /// Stands in where no source names a texture, so that a shader which multiplies by it keeps its
    /// colour.
    /// </summary>
    private static readonly PictureTexture White = new(SinglePixel());

    /// <summary>
    /// The table holds its keys weakly, so a remembered choice does not keep a material alive.
    /// </summary>
    private readonly ConditionalWeakTable<Material, Choice> choices = [];

    /// <param name="renderer">Its own values may need more of the shader than the material's.</param>
    /// <param name="rigid">The mesh has no joints, though the shader could move some.</param>
    /// <param name="conditions">Switches that the picture sets, not the material.</param>
    public GpuProgram Find(Material material, Renderer renderer, bool rigid, string conditions)
    {
        bool painted = material.Values.GetTexture("picture") is not null;
        // Only the presence of a veil or grey value counts here, not its size, and any of the
        // three sources is enough.
        bool veiled = IsVeiled(material.Values) || IsVeiled(globals) || (renderer.HasOverrides && IsVeiled(renderer.Overrides));
        Choice choice = choices.GetOrCreateValue(material);
        (int, string, bool, bool, bool, string) key = (material.SwitchVersion, material.Shader, rigid, painted, veiled, conditions);
        // Only the latest key is kept. A material drawn in turn under two conditions misses here
        // each time, but the library still returns the programs it has built.
        if (choice.Program is null || choice.Key != key)
        {
            // The conditions are joined on without a space, so a text that is not empty must begin
            // with one.
            string switches = string.Join(' ', material.Switches) + conditions + (painted ? " PICTURE" : "") + (rigid ? " RIGID" : "")
                + (veiled ? " VEILED" : "");
            (string vertex, string fragment) = FilesOf(material.Shader);
            (choice.Key, choice.Program) = (key, shaders.Get(vertex, fragment, switches));
        }

        return choice.Program;
    }

    /// <summary>The renderer's own values come first, then the material's, then the global ones.</summary>
    public void Tell(GpuProgram program, Material material, Renderer renderer)
    {
        NamedValues? overrides = renderer.HasOverrides ? renderer.Overrides : null;
        // The main picture has its own fixed slot; other textures take free slots in the order of
        // the inputs.
        int slot = TextureSlots.FirstFree;
        foreach (ShaderInput input in program.MaterialInputs)
        {
            if (input.Type == ShaderInputType.Texture)
            {
                Texture texture = overrides?.GetTexture(input.Name) ?? material.Values.GetTexture(input.Name)
                    ?? globals.GetTexture(input.Name) ?? White;
                bool isMain = input.Name == "picture";
                program.SetTexture(input.Name, store.Get(texture), isMain ? TextureSlots.Picture : slot++);
                if (isMain)
                {
                    program.Set("pictureFromBelow", texture is RenderTexture ? 1 : 0);
                }
            }
            else if (overrides?.TryGetVector(input.Name, out var value) == true
                || material.Values.TryGetVector(input.Name, out value)
                || globals.TryGetVector(input.Name, out value))
            {
                input.Set(value);
            }
            else
            {
                // Uniforms keep their value between draws, so without this a material would show
                // what the previous one had set.
                input.Set(input.Initial);
            }
        }
    }

    private static bool IsVeiled(NamedValues values) => values.Has("veil") || values.Has("grey");

    /// <summary>
    /// Several shaders share a vertex or fragment file; a name not listed serves for both.
    /// </summary>
    private static (string Vertex, string Fragment) FilesOf(string shader) => shader switch
    {
        Shaders.Scenery => ("world", "scenery"),
        Shaders.Shoal => ("shoal", "scenery"),
        Shaders.Picture => ("world", "picture"),
        Shaders.Ghost => ("skin", "ghost"),
        Shaders.Waves or Shaders.Sky => ("open", shader),
        _ => (shader, shader),
    };

    private static Picture SinglePixel()
    {
        Picture picture = new(1, 1);
        picture[0, 0] = Color32.White;
        return picture;
    }

    private sealed class Choice
    {
        public (int Version, string Shader, bool Rigid, bool Painted, bool Veiled, string Conditions) Key { get; set; }

        public GpuProgram? Program { get; set; }
    }
}

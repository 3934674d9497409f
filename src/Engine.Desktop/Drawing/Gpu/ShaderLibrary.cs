/*
 * Assembles shader text from embedded resources and keeps one program for each combination of
 * vertex file, fragment file and switches. Get looks there first; on a miss, Source writes the
 * version line and the defines, and Append adds the file with its includes put in place. The
 * library owns the programs, so callers must not use one after Dispose.
 */
using System.Reflection;
using System.Text;

namespace Vantor.Desktop;

/// <summary>
/// Builds programs out of the files beside this assembly's code: "name.vert" and "name.frag", where a line
/// <c>#include "other"</c> stands for another file and switches arrive as defined names.
/// </summary>
internal sealed class ShaderLibrary : IDisposable
{
    /// <summary>
    /// The switches are compared as plain text, so "A B" and "B A" build two programs.
    /// </summary>
    private readonly Dictionary<(string Vertex, string Fragment, string Switches), GpuProgram> programs = [];

    public GpuProgram Get(string vertex, string fragment, string switches = "")
    {
        if (!programs.TryGetValue((vertex, fragment, switches), out GpuProgram? program))
        {
            program = new GpuProgram(fragment, Source(vertex + ".vert", switches), Source(fragment + ".frag", switches));
            programs.Add((vertex, fragment, switches), program);
        }

        return program;
    }

    public void Dispose()
    {
        foreach (GpuProgram program in programs.Values)
        {
            program.Dispose();
        }

        programs.Clear();
    }

    private static string Source(string file, string switches)
    {
        // GLSL wants the version before everything else, and the defines must precede the code
        // that tests them.
        StringBuilder text = new("#version 330\n");
        foreach (string name in switches.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            text.Append("#define ").Append(name).Append('\n');
        }

        Append(text, file);
        return text.ToString();
    }

    private static void Append(StringBuilder text, string file)
    {
        using Stream stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(file)
            ?? throw new FileNotFoundException($"There is no shader file \"{file}\".");
        using StreamReader reader = new(stream);
        while (reader.ReadLine() is { } line)
        {
            if (line.StartsWith("#include ", StringComparison.Ordinal))
            {
                // The name is what stands between the first two quotes; included files may include
                // others, as this calls itself.
                Append(text, line.Split('"')[1]);
            }
            else
            {
                text.Append(line).Append('\n');
            }
        }
    }
}

using System.Runtime.Loader;
using System.Security.Cryptography;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Changes how the running game behaves.</summary>
public interface ICodePatchInterpreter
{
    /// <exception cref="Exception">The patch does not fit.</exception>
    void Load(Stream patch);
}

/// <summary>What a code patch brings: a public class that puts its own scripts, commands or services in the place of the game's.</summary>
public interface ICodePatch
{
    /// <summary>Comes once in a run of the program, before the login.</summary>
    void Install(GameEngine engine);
}

/// <summary>Takes a patch for a .NET assembly, built against the game's, and installs every <see cref="ICodePatch"/> in it.</summary>
internal sealed class AssemblyInterpreter(GameEngine engine) : ICodePatchInterpreter
{
    /// <summary>Every return to the loading scene brings the same patch again.</summary>
    private readonly HashSet<string> installed = [];

    public void Load(Stream patch)
    {
        string digest = Convert.ToHexString(SHA256.HashData(patch));
        if (installed.Contains(digest))
        {
            return;
        }

        // A context of its own lets a later patch bear the same name.
        patch.Position = 0;
        Type[] types = new AssemblyLoadContext(digest).LoadFromStream(patch).GetExportedTypes();
        foreach (Type type in types.Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(ICodePatch))))
        {
            ((ICodePatch)Activator.CreateInstance(type)!).Install(engine);
        }

        installed.Add(digest);
    }
}

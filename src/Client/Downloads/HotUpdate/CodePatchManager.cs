using System.Security.Cryptography;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Changes how the running game behaves; a platform that can do that brings one.</summary>
public interface ICodePatchInterpreter
{
    /// <exception cref="Exception">The patch does not fit.</exception>
    void Load(Stream patch);
}

/// <summary>Hands downloaded code to the platform's interpreter, if the game's makers have signed it.</summary>
/// <remarks>
/// Whoever names a patch and its digest could name any code. So code also needs a signature under the key that came with the
/// build. A build without interpreter or key runs no downloaded code at all.
/// </remarks>
public sealed class CodePatchManager(GameEngine engine)
{
    /// <summary>The only bundle that may hold code.</summary>
    public const string BundleName = "hotfixcode.b";

    public static readonly string[] PatchNames = ["ZOLT.Client.patch", "ZOLT.Rules.patch"];

    public ICodePatchInterpreter? Interpreter { get; set; }

    internal void ApplyFix(IHotFix source)
    {
        if (Interpreter is null || !source.IsHotfixed(BundleName) || source.LoadHotfixBundle(BundleName) is not { } bundle)
        {
            return;
        }

        try
        {
            foreach (string name in PatchNames)
            {
                if (bundle.Paths.FirstOrDefault(path => Path.GetFileName(path) == name) is { } path)
                {
                    byte[] patch = bundle.Read(path)!;
                    Check(name, patch, bundle.Read(path + ".sig"));
                    Interpreter.Load(new MemoryStream(patch, writable: false));
                }
            }
        }
        catch (Exception fault)
        {
            engine.Log.Failure(fault, "hotfix exception");
        }
        finally
        {
            bundle.Close(unloadAssets: true);
        }
    }

    private void Check(string name, byte[] patch, byte[]? signature)
    {
        using ECDsa key = ECDsa.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(engine.Part<AppConfig>().Data.CodePatchKey ?? ""), out _);
        if (signature is null || !key.VerifyData(patch, signature, HashAlgorithmName.SHA256))
        {
            throw new CryptographicException($"{name} does not come from the game's makers.");
        }
    }
}

using System.Diagnostics;
using System.Security.Cryptography;
using Vantor;

namespace ZOLT.OTA;

/// <summary>Knows which bundles of a patch hold code, and what to do with them.</summary>
public interface ICodeFixProvider
{
    List<string> GetCodeFixFiles();

    /// <summary>Comes when these bundles are here, also for a patch that has none.</summary>
    void ApplyFix(HotfixClient hotfixClient, bool hasFix);
}

/// <summary>Hands downloaded code to the interpreter, if the game's makers have signed it.</summary>
/// <remarks>
/// Whoever names a patch and its digest could name any code. So code also needs a signature under the key that came with the
/// build. A build without a key runs no downloaded code at all.
/// </remarks>
public sealed class CodePatchManager(GameEngine engine) : ICodeFixProvider
{
    /// <summary>The only bundle that may hold code.</summary>
    public const string BundleName = "hotfixcode.b";

    /// <summary>Follows the name of a patch in that of its signature.</summary>
    public const string SignatureEnding = ".sig";

    public static readonly IReadOnlyList<string> PatchNames = ["ZOLT.Client.patch", "ZOLT.Rules.patch"];

    public ICodePatchInterpreter Interpreter { get; set; } = new AssemblyInterpreter(engine);

    private ConfigInfo Build => engine.Part<AppConfig>().Data;

    public List<string> GetCodeFixFiles() => [BundleName];

    public void ApplyFix(HotfixClient hotfixClient, bool hasFix)
    {
        if (hasFix && hotfixClient.LoadHotfixBundle(BundleName) is { } bundle)
        {
            LoadHotFixCode(bundle);
        }
    }

    /// <summary>Tries a patch before it is published: takes it from the player's data folder. Only for developers, and only signed.</summary>
    public void DebugLoadHotfixCode()
    {
        if (Build.ClientDebugOn && engine.Assets.OpenBundle(Path.Combine(engine.Platform.Directories.Persistent, BundleName)) is { } bundle)
        {
            LoadHotFixCode(bundle);
        }
        else
        {
            engine.Log.Error("load hotfixbundle failed");
        }
    }

    private void LoadHotFixCode(AssetBundle bundle)
    {
        try
        {
            foreach (string name in PatchNames)
            {
                LoadHotfixCode(bundle, name);
            }
        }
        catch (Exception fault)
        {
            engine.Log.Error($"hotfix exception : {fault}");
        }
        finally
        {
            bundle.Close(unloadAssets: true);
        }
    }

    private void LoadHotfixCode(AssetBundle bundle, string hotfixcode)
    {
        if (bundle.Paths.FirstOrDefault(path => Path.GetFileName(path) == hotfixcode) is not { } path)
        {
            return;
        }

        byte[] patch = bundle.Read(path)!;
        if (!IsSigned(patch, bundle.Read(path + SignatureEnding)))
        {
            throw new CryptographicException($"{hotfixcode} does not come from the game's makers.");
        }

        engine.Log.Info($"loading {hotfixcode}...");
        Stopwatch watch = Stopwatch.StartNew();
        Interpreter.Load(new MemoryStream(patch, writable: false));
        engine.Log.Info($"patch {hotfixcode}, using {watch.ElapsedMilliseconds} ms");
    }

    private bool IsSigned(byte[] patch, byte[]? signature)
    {
        if (signature is null || string.IsNullOrEmpty(Build.CodePatchKey))
        {
            return false;
        }

        using ECDsa key = ECDsa.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(Build.CodePatchKey), out _);
        return key.VerifyData(patch, signature, HashAlgorithmName.SHA256);
    }
}

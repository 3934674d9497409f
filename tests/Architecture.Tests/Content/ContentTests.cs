/*
 * Runs ContentCheck over the game's content folder and fails with the full list of faults. The
 * types of the game's assemblies, the folder and the sound maker are all registered before the
 * check.
 */
using System.Reflection;
using Vantor;
using ZOLT.Art.Sounds;

namespace ZOLT.Architecture.Tests;

public sealed class ContentTests
{
    [Fact]
    public void EveryFileUnderContentLoadsAndEveryReferenceLeadsSomewhere()
    {
        using var game = new HeadlessGame();
        AssetLibrary assets = game.Engine.Assets;
        foreach (string file in Directory.EnumerateFiles(AppContext.BaseDirectory, "*.dll"))
        {
            string name = Path.GetFileNameWithoutExtension(file);
            // Takes the game's assemblies from the output folder and passes over the test
            // assemblies beside them.
            if (name.StartsWith("ZOLT.", StringComparison.Ordinal) && !name.EndsWith(".Tests", StringComparison.Ordinal))
            {
                assets.Types.Add(Assembly.Load(name));
            }
        }

        assets.AddSource(ContentFolder.OfGame());
        assets.AddMaker(new SoundMaker());
        List<ContentFault> faults = ContentCheck.Run(assets);
        Assert.True(faults.Count == 0, $"{faults.Count} faults in content:\n{string.Join('\n', faults)}");
    }
}

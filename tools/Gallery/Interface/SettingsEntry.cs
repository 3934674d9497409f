using Vantor;

namespace ZOLT.Gallery;

/// <summary>A page that is written in a file.</summary>
public sealed class SettingsEntry : InterfaceEntry
{
    public override string Name => "settings";

    public override string Summary => "a page from a file: options, text entry, rows that share their room";

    protected override void Fill(SceneObject page) => CopyFromFile(page, "Settings.prefab");
}

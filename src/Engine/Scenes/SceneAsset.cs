namespace Vantor;

/// <summary>A scene file: its trees, and the light and water that come with it.</summary>
public sealed class SceneAsset : Asset
{
    internal SceneAsset(SceneObject holder) => Holder = holder;

    /// <summary>Null keeps the light as it is.</summary>
    public LightSetting? Light { get; internal set; }

    internal SceneObject Holder { get; }

    protected override void OnUnloaded() => Holder.Discard();
}

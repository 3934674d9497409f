using Vantor;

namespace ZOLT;

/// <summary>Lets the <see cref="IconView"/> beside it show a kind of chest.</summary>
public sealed class ChestIconView : Base
{
    public eChestVisualType defaultType { get; set; }

    public void ChangeType(eChestVisualType type) => SceneObject.GetScript<IconView>()!.Icon = ChestAssetData.Of(type)?.ChestIcon ?? "";

    protected override void OnCreated() => ChangeType(defaultType);
}

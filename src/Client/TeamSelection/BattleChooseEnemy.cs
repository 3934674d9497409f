using Vantor;

namespace ZOLT;

/// <summary>An opponent in short: its face, its species and its level. A layout shows those that it wants.</summary>
public sealed class BattleChooseEnemy : Base
{
    public IconView? icon { get; set; }

    public Label? breedName { get; set; }

    public List<Label> level { get; } = [];

    /// <summary>Says that it cannot fight.</summary>
    public SceneObject? disableFlag { get; set; }

    public void SetData(IUnitFightable data)
    {
        breedName?.SetRawText(BattleClassLook.Species(data));
        icon?.Icon = BattleClassLook.Face(data);
        SetLevel(data.Level);
        SetEnable(true);
    }

    public void SetLevel(int levelValue) => level.ForEach(text => text.Text = levelValue.ToString());

    public void SetEnable(bool enable) => disableFlag?.Active = !enable;
}

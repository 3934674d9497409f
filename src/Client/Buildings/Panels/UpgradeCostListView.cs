namespace ZOLT;

/// <summary>Lists what an upgrade costs. Sits beside a <see cref="UIList"/>.</summary>
public sealed class UpgradeCostListView : Base
{
    public void Init(List<Item> costs)
    {
        SceneObject.GetScript<UIList>()!.Fill(costs);
        SceneObject.Active = costs.Count > 0;
    }
}

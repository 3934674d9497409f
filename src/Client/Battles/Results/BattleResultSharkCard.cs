using Vantor;

namespace ZOLT;

/// <summary>A shark on a result page: with a cross when it was beaten.</summary>
public sealed class BattleResultSharkCard : UIListItemView<IBattleSharkDataInfo>
{
    public IconView Avatar { get; set; } = null!;

    public Label Level { get; set; } = null!;

    public SceneObject DeadMark { get; set; } = null!;

    public override void SetData(IBattleSharkDataInfo item)
    {
        Avatar.Icon = BattleClassLook.Face(item.StaticData);
        Avatar.Grey = item.IsDead ? 1 : 0;
        Level.Text = item.IsDead ? "" : item.StaticData.Level.ToString(System.Globalization.CultureInfo.InvariantCulture);
        DeadMark.Active = item.IsDead;
    }
}

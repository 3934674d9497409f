using Vantor;

namespace ZOLT;

/// <summary>A shark on a result page: with a cross when it was beaten.</summary>
public sealed class BattleResultSharkCard : UIListItemView<IBattleSharkDataInfo>
{
    public required IconView Avatar { get; set; }

    public required Label Level { get; set; }

    public required SceneObject DeadMark { get; set; }

    public override void SetData(IBattleSharkDataInfo item)
    {
        Avatar.Icon = BattleClassLook.Face(item.StaticData);
        Avatar.Grey = item.IsDead ? 1 : 0;
        Level.Text = item.IsDead ? "" : item.StaticData.Level.ToString(System.Globalization.CultureInfo.InvariantCulture);
        DeadMark.Active = item.IsDead;
    }
}

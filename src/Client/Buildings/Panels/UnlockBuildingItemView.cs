using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A building, or a group of them, that the player may have from now on.</summary>
public sealed class UnlockBuildingItemViewData : DataObject
{
    public enum eType
    {
        SINGLE,
        GROUP,
    }

    public eType Type { get; init; }

    /// <summary>A building's id in the table, or the name of a group's picture.</summary>
    public required string Id { get; init; }

    /// <summary>False when the player could have some before.</summary>
    public bool New { get; init; }
}

/// <summary>Announces such a building in a list, and comes and goes with a leap.</summary>
public sealed class UnlockBuildingItemView : UIListItemView<UnlockBuildingItemViewData>
{
    public IconView icon { get; set; } = null!;

    public Badge hint { get; set; } = null!;

    public Animator anim { get; set; } = null!;

    public override void SetData(UnlockBuildingItemViewData item)
    {
        icon.Icon = item.Type == UnlockBuildingItemViewData.eType.GROUP
            ? BuildingPictures.Of(item.Id)
            : BuildingPictures.Of(DataManager.Buildings!.NewBuildingIllusion(item.Id, 1));
        hint.SetRawText(item.New ? LumentaLocalization.TryGet("GENERAL_NEW") : "+1");
    }

    public void Show() => anim.SetTrigger("UnlockShow");

    public void Hide() => anim.SetTrigger("UnlockHide");
}

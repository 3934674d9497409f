using Vantor;

namespace ZOLT;

/// <summary>Names a group. A tap on its button folds the group away, or unfolds it.</summary>
public sealed class SharkListHeaderView : SharkListCellView
{
    private const float RoomForButton = 96;

    private SharkListItemHeaderData? header;

    public ITextWidget title { get; set; } = null!;

    public Label amount { get; set; } = null!;

    public RoundButton foldButton { get; set; } = null!;

    /// <summary>The list, if its groups can be folded.</summary>
    [NotAuthored]
    public SharkListController? List { get; set; }

    public override void SetData(SharkListItemData data)
    {
        header = (SharkListItemHeaderData)data;
        title.SetRawText(header.Icon.Length > 0 ? $"[{header.Icon}] {header.Title}" : header.Title);
        amount.SetRawText(header.Amount);
        foldButton.SceneObject.Active = List?.CanFold == true;
        amount.Placement.Right = foldButton.SceneObject.Active ? RoomForButton : 12;
        foldButton.Icon = List?.IsFolded(header) == true ? "sign-down" : "sign-up";
    }

    protected override void OnCreated() => foldButton.AddButtonClickEvent(() => List?.ToggleFold(header!));
}

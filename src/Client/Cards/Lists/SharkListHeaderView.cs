/*
 * Fills a reusable header cell from one group's data and passes fold taps to the list. SetData
 * stores the header and sets texts, button and colours anew, since the cell may have shown another
 * group before. The fold state itself lives in List, which is asked for it here.
 */
using Vantor;

namespace ZOLT;

/// <summary>Names a group. A tap on its button folds the group away, or unfolds it.</summary>
public sealed class SharkListHeaderView : SharkListCellView
{
    private const float RoomForButton = 90;

    private SharkListItemHeaderData? header;

    public Label title { get; set; } = null!;

    public Label amount { get; set; } = null!;

    public RoundButton foldButton { get; set; } = null!;

    /// <summary>Shows for groups that have a colour of their own.</summary>
    public Panel backgroundImage { get; set; } = null!;

    public Panel amountBackgroundImage { get; set; } = null!;

    /// <summary>The list, if its groups can be folded.</summary>
    [NotAuthored]
    public SharkListController? List { get; set; }

    public override void SetData(SharkListItemData data)
    {
        // Data of another kind makes this cast throw.
        header = (SharkListItemHeaderData)data;
        title.SetRawText(header.Icon.Length > 0 ? $"[{header.Icon}] {header.Title}" : header.Title);
        amount.SetRawText(header.Amount);
        amountBackgroundImage.SceneObject.Active = header.Amount.Length > 0;
        foldButton.SceneObject.Active = List?.CanFold == true;
        // The amount moves left to 90 when the fold button shows and sits at 12 when it does not.
        amountBackgroundImage.Placement.Right = foldButton.SceneObject.Active ? RoomForButton : 12;
        foldButton.Icon = List?.IsFolded(header) == true ? "sign-plus" : "sign-minus";
        Colour(header.Ground);
    }

    /// <summary>
    /// The header is read at the time of the tap, so a reused cell folds the group that it shows
    /// now.
    /// </summary>
    protected override void OnCreated() => foldButton.AddButtonClickEvent(() => List?.ToggleFold(header!));

    private void Colour(Skin? ground)
    {
        // Without a ground the panel is hidden, so its old skin can stay.
        backgroundImage.SceneObject.Active = ground is not null;
        title.Color = ground?.Lip.Darker(.25f) ?? HouseColors.Text;
        amount.Color = ground is null ? HouseColors.Text : Rgba.White;
        amountBackgroundImage.Skin = ground is null ? Skin.SandWell : Skin.Flat(ground.Lip, 26);
        if (ground is not null)
        {
            backgroundImage.Skin = Skin.Card with { Top = ground.Top.Lighter(.65f), Bottom = ground.Top.Lighter(.3f), Outline = ground.Lip.Fade(.6f) };
        }
    }
}

using Vantor;

namespace ZOLT;

/// <summary>Something that the player is given.</summary>
/// <param name="Text">An amount or a name.</param>
/// <param name="Rarity">The ground of the card.</param>
/// <param name="IsOneMore">The player may have one more of something that is not new.</param>
public sealed record Gift(string Icon, string Text, Skin Rarity, bool IsNew = false, bool IsOneMore = false)
{
    /// <summary>Sharks and sea animals have a picture that fills the card, and a golden frame.</summary>
    public string? Portrait { get; init; }

    /// <summary>A species that the player's sharks can have from now on, but no shark.</summary>
    public bool IsToBreed { get; init; }

    /// <summary>What the card says beside the amount or name.</summary>
    public string Mark => IsToBreed ? LumentaLocalization.TryGet("CARD_TO_BREED") : IsNew ? LumentaLocalization.TryGet("GENERAL_NEW") : "+1";
}

/// <summary>A card with a gift on it.</summary>
public sealed class GiftCard : UIListItemView<Gift>
{
    /// <summary>Shares of the ground's height. A head fills it; an animal leaves room for the outline round it.</summary>
    private const float HeadAside = -.1f;
    private const float AnimalSize = 1.08f;

    public IconView Icon { get; set; } = null!;

    public Label Text { get; set; } = null!;

    public Panel Frame { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    public Glow Light { get; set; } = null!;

    public SceneObject New { get; set; } = null!;

    public override void SetData(Gift item)
    {
        Icon.Icon = item.Portrait ?? item.Icon;

        // A head is cut off behind the gills, so it looks in from the edge.
        bool isHead = item.Portrait is not null && IconLibrary.IsCropped(item.Portrait);
        float height = Ground.Placement.Height!.Value;
        (Icon.Size, Icon.Placement.CentreX) = item.Portrait is null ? (0, 0) : isHead ? (height, height * HeadAside) : (height * AnimalSize, 0);
        Skin frame = item.Portrait is null ? Skin.Owned : Skin.Sun with { Top = Rgba.Hex(0xFFE98A), Bottom = Rgba.Hex(0xFFD060) };
        Frame.Skin = Frame.Skin with { Top = frame.Top, Bottom = frame.Bottom, Lip = frame.Lip };

        // Names take two lines where an amount takes one.
        (Text.Wraps, Text.Size) = item.Text.Any(char.IsLower) ? (true, 33) : (false, 45);
        Text.SetRawText(item.Text);
        Ground.Skin = Ground.Skin with { Top = item.Rarity.Top, Bottom = item.Rarity.Bottom };
        Light.Color = item.Rarity.Top.Fade(.55f);
        New.Active = item.IsNew || item.IsOneMore || item.IsToBreed;
        New.GetScript<Badge>().SetRawText(item.Mark);
    }
}

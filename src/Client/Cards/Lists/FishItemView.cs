using Vantor;

namespace ZOLT;

/// <summary>A shark as a plain entry of a list. A tap marks it, the next one lifts the mark. A layout may leave out any part.</summary>
public class FishItemView : View, IPointerClick
{
    public ITextWidget? breedName { get; set; }

    public IconView? icon { get; set; }

    /// <summary>Shows while the entry is marked.</summary>
    public Widget? highlight { get; set; }

    /// <summary>The sign of its class.</summary>
    public IconView? sharktype { get; set; }

    public ITextWidget? sharkLevel { get; set; }

    [NotAuthored]
    public FishData? data { get; private set; }

    [NotAuthored]
    public bool selected { get; private set; }

    /// <summary>Shows another shark. The mark stays as it is.</summary>
    public virtual void SetData(FishData shark)
    {
        data = shark;
        breedName?.SetRawText(SharkNames.Of(shark.Breed));
        icon?.Icon = SharkPictures.Of(shark.Breed);
        sharktype?.Icon = SharkPictures.ClassIcon(shark.Breed.SharkClass);
        sharkLevel?.SetRawText(Amounts.Write(shark.Level));
    }

    public virtual void OnPointerClickInternal()
    {
        selected = !selected;
        highlight?.Enabled = selected;
    }

    void IPointerClick.OnPointerClick(PointerEvent e) => OnPointerClickInternal();
}

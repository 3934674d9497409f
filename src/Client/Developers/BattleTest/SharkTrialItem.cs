using Vantor;

namespace ZOLT;

/// <summary>A shark that can be picked for a test team; a picked one shows the number of its place.</summary>
public sealed class SharkTrialItem : Cell
{
    private FishData? shark;
    private SharkTrialList? status;

    public Button Pick { get; set; } = null!;

    public static string Describe(FishData shark) =>
        $"[{SharkPictures.ClassIcon(shark.Breed.SharkClass)}] {SharkNames.Of(shark.Breed)} {shark.Level}";

    public void Init(FishData data, SharkTrialList list)
    {
        (shark, status) = (data, list);
        Refresh();
    }

    public override void Refresh()
    {
        int slot = status!.SlotOf(shark!);
        Pick.Text = slot < 0 ? Describe(shark!) : $"{slot + 1}. {Describe(shark!)}";
        Pick.Skin = slot < 0 ? Skin.Pearl : Skin.Kelp;
    }

    protected override void OnCreated() => Pick.Clicked += () => status?.OnClickItem(shark);
}

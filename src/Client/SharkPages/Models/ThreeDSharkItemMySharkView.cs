using ZOLT.Client;

namespace ZOLT;

/// <summary>A shark. Whenever it is looked at anew it shows off, cheers for a level, or grows up.</summary>
public sealed class ThreeDSharkItemMySharkView : ThreeDSharkItemView
{
    private int oldLevel;

    public bool HasGrown => data.Level > oldLevel;

    public override void Init(IUnitDisplayable unit, InfoSharkVisualFactory factory, ThreeDSharkInfoView beside)
    {
        base.Init(unit, factory, beside);
        oldLevel = unit.Level;
        InitInfo(visible: true, unit.IsNew);
    }

    public override void RefreshCellView()
    {
        if (!HasGrown)
        {
            sharkVisual.Show();
        }
        else if (data.IsAdult() && oldLevel < DataManager.Breeds.Get<Breed>(data.BreedId).AdultAge)
        {
            sharkVisual.GrowUp();
        }
        else
        {
            sharkVisual.LevelUp();
        }

        oldLevel = data.Level;
    }
}

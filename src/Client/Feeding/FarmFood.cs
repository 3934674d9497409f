namespace ZOLT.Feed;

/// <summary>The food of sharks with a taste of their own: only a fish farm makes it.</summary>
public static class FarmFood
{
    public static string NameOf(string food) => LumentaLocalization.TryGet("FOOD_" + Client.DataManager.ConfigItem.Get(food)!.name.ToUpperInvariant());
}

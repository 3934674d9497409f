namespace Vantor;

public static class DataAssetCopies
{
    /// <summary>
    /// A record of one's own that begins as another stands now and keeps its name. Other assets that it refers to stay shared.
    /// </summary>
    public static T Copy<T>(this T asset)
        where T : DataAsset
    {
        var copy = (T)Copier.CopyRecord(asset, asset.GetType());
        copy.Name = asset.Name;
        return copy;
    }
}

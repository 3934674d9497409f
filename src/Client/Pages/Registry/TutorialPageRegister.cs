namespace ZOLT;

/// <summary>Where the contents of tutorial pages are.</summary>
public sealed class TutorialPageRegister : DataAsset
{
    public List<TutorialPageData> pages = [];
}

[Authored]
public sealed class TutorialPageData
{
    public TutorialPageEnum page;

    /// <summary>Path of the content's template.</summary>
    public string prefab = "";
}

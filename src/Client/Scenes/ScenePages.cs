namespace ZOLT;

/// <summary>Lets a scene show pages from its first frame on.</summary>
public sealed class ScenePages : UIPageInit
{
    protected override void OnCreated()
    {
        base.OnCreated();
        InitPageManager();
    }
}

namespace ZOLT;

/// <summary>A small fish that sharks snap up in passing.</summary>
public sealed class FishBalance : BalanceBaseClass
{
    /// <returns>Never true: nobody gets a reward for it.</returns>
    public override bool DeadMan()
    {
        FrogmanAndSharkManager.Instance?.m_BalanceList.Remove(this);
        ShowBite(isLast: true);
        SceneObject.Destroy();
        return false;
    }

    protected override void OnStart() => FrogmanAndSharkManager.Instance?.m_BalanceList.Add(this);
}

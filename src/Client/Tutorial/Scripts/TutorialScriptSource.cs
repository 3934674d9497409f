namespace ZOLT;

/// <summary>Chooses the collection of lessons for the player who is logged in.</summary>
public sealed class TutorialScriptSource
{
    public TutorialScriptSource(IGameplayInfo player)
    {
        TutorialConfiguration configuration = GlobalAssetbundleReference.GetInstance().TutorialConfiguration!;
        Collection = configuration.ABTestCollectionItems.Find(item => item.Condition?.Match(player) == true)?.Collection
            ?? configuration.Collection!;
    }

    public TutorialScriptCollectionData Collection { get; }
}

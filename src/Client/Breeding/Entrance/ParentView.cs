using Vantor;

namespace ZOLT;

/// <summary>The place of one parent of a pair.</summary>
public sealed class ParentView : Base
{
    public SharkCardParent sharkCard { get; set; } = null!;

    /// <summary>Ticks a parent that the player has.</summary>
    public Animator anim { get; set; } = null!;

    public void Init(PrepareStep step, string breedID)
    {
        sharkCard.Init(step, breedID);
        anim.Set("HasParent", sharkCard.HasShark());
    }
}

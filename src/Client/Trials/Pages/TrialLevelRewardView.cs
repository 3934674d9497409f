using Vantor;

namespace ZOLT;

/// <summary>Shows over a level which species it brings, and hands the species over once.</summary>
public sealed class TrialLevelRewardView : View
{
    private Func<bool> claim = static () => false;
    private string breedId = "";
    private bool canClaim;
    private bool isTaken;

    public SharkCardController breedCard { get; set; } = null!;

    /// <summary>Shown while the species can be taken.</summary>
    public List<SceneObject> oClaimView { get; } = [];

    /// <summary>Shown while it cannot.</summary>
    public List<SceneObject> oNoClaimView { get; } = [];

    public SceneObject oRewardGroup { get; set; } = null!;

    /// <summary>Keeps the previews of the first and the last level on the page.</summary>
    public float fOffsetForBorderLevel { get; set; } = 120;

    public Button bClaim { get; set; } = null!;

    /// <param name="claimAction">Takes the species; false when that was refused.</param>
    /// <param name="side">1 for a level at the left border, -1 for one at the right, 0 between.</param>
    public void Init(bool offersClaim, string breed, Func<bool> claimAction, int side)
    {
        canClaim = offersClaim;
        breedId = breed;
        claim = claimAction;
        breedCard.Init(breed);
        oClaimView.ForEach(part => part.Active = canClaim);
        oNoClaimView.ForEach(part => part.Active = !canClaim);
        Placement place = oRewardGroup.GetScript<Placement>()!;
        place.CentreX = (place.CentreX ?? 0) + (side * fOffsetForBorderLevel);
    }

    protected override void OnStart() => bClaim.AddButtonClickEvent(Claim);

    /// <summary>A preview goes with the next touch, wherever that is.</summary>
    protected override void OnUpdate()
    {
        if (!canClaim && Engine.Input.Touches.Any(static touch => touch.Phase == TouchPhase.Began))
        {
            SceneObject.Destroy();
        }
    }

    private void Claim()
    {
        if (!isTaken)
        {
            isTaken = true;
            if (claim())
            {
                BasicGetBreedRewardPanel.Open(this, breedId);
            }

            SceneObject.Destroy();
        }
    }
}

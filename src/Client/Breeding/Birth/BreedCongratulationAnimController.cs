namespace ZOLT;

/// <summary>Presents a newborn. The sequence of its layout calls these operations.</summary>
public sealed class BreedCongratulationAnimController : Base
{
    private Breed ownBreed = null!;

    public PageShark breedTarget { get; set; } = null!;

    public AnimationSequence anim { get; set; } = null!;

    /// <summary>From nose to tail, in units of the page.</summary>
    public float BabyLength { get; set; } = 720;

    public float AdultLength { get; set; } = 880;

    public void Run(Breed breed)
    {
        ownBreed = breed;
        anim.Run();
    }

    public void SpawnBabyShark() => Spawn(isBaby: true);

    public void SpawnAdultShark() => Spawn(isBaby: false);

    public void TriggerSharkAnim(string trigger) => breedTarget.Perform(trigger);

    /// <summary>Ends the sequence; the page shows the shark from now on.</summary>
    public void Stop() => anim.Enabled = false;

    private void Spawn(bool isBaby)
    {
        breedTarget.Length = isBaby ? BabyLength : AdultLength;
        breedTarget.Show(ownBreed, isBaby);
    }
}

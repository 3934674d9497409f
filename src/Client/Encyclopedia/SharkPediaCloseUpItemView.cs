using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A species in its family's portrait: a shadow in the water until the player has a shark of it.</summary>
public sealed class SharkPediaCloseUpItemView : Script
{
    private const float DawnSeconds = 0.7f;

    private static readonly Vector3 Shadow = new(0.02f, 0.035f, 0.08f);

    public PageShark Shark { get; set; } = null!;

    /// <summary>Greets a new member.</summary>
    public Template? NewVFX { get; set; }

    [NotAuthored]
    public string breedID { get; private set; } = "";

    /// <param name="length">From nose to tail, in units of the scene.</param>
    public void Init(Breed breed, float length)
    {
        breedID = breed.Id;
        Shark.Length = length;
        Shark.Show(breed);
        Tint(Shadow);
    }

    /// <summary>Shows the species when it may be shown and the player has it.</summary>
    public void UpdateActive(bool isActive)
    {
        if (isActive && DataManager.Fishes!.OwnsBreed(breedID))
        {
            Tint(Vector3.One);
        }
    }

    /// <summary>Lets the shadow come to life.</summary>
    public void ShowNew()
    {
        NewVFX?.Copy(SceneObject);
        Shark.Perform("FeelGreat");
        StartRoutine(Dawn());
    }

    /// <summary>The colours come with a flash.</summary>
    private IEnumerator<Wait?> Dawn()
    {
        yield return Wait.OverRealTime(DawnSeconds, Easing.Linear, share =>
            Tint(Vector3.Lerp(Shadow, Vector3.One, share) + new Vector3(1.6f * float.SinPi(share))));
    }

    private void Tint(Vector3 color)
    {
        foreach (Renderer renderer in Shark.SceneObject.GetScriptsInTree<Renderer>())
        {
            renderer.Overrides.SetVector("tint", new Vector4(color, 1));
        }
    }
}

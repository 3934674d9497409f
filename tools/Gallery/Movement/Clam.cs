using Vantor;

namespace ZOLT.Gallery.Movement;

/// <summary>Opens when tapped; its pearl throws sparks when the clip says so.</summary>
public sealed class Clam : Script, IColliderTouch
{
    public Animator? Shells { get; set; }

    public ParticleSystem? Sparks { get; set; }

    /// <summary>Called by the clip when the shells stand open.</summary>
    public void Sparkle(int count) => Sparks?.Emit(count);

    void IColliderTouch.OnPress(Touch touch)
    {
    }

    void IColliderTouch.OnDrag(Touch touch)
    {
    }

    void IColliderTouch.OnRelease(Touch touch, bool inside)
    {
        if (inside && !Engine.Input.IsOverUi)
        {
            Shells?.SetTrigger("Touch");
        }
    }
}

namespace Vantor;

/// <summary>A script that hears, once each, when its object's colliders begin and cease to touch others.</summary>
public interface IContactListener
{
    void OnContactBegan(Collider other);

    void OnContactEnded(Collider other)
    {
    }
}

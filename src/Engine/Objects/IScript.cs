namespace Vantor;

/// <summary>Base of interfaces that only scripts have: files can refer to any script with such an interface.</summary>
public interface IScript : IMortal
{
    SceneObject SceneObject { get; }
}

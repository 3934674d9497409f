namespace Vantor;

/// <summary>A script whose members hang together, so that setting them one by one would not give the same state.</summary>
public interface ICopiesItself
{
    /// <summary>Takes over the state of another of the same class. References into its tree are not followed.</summary>
    void CopyFrom(object other);
}

namespace Vantor;

/// <summary>A script with state that setting its public members one by one does not bring over.</summary>
public interface IAfterCopy
{
    /// <summary>Called on the copy when its members are set, before any hook.</summary>
    /// <param name="original">Of the same class.</param>
    /// <param name="twins">Finds what stands in the copied tree for something of the original's.</param>
    void AfterCopy(object original, CopyTwins twins);
}

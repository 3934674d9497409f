namespace ZOLT;

/// <summary>A table that the game brings along, with the points at which a config group may change its rows.</summary>
public interface IBuiltInTable
{
    void PatchA()
    {
    }

    void PatchB()
    {
    }

    void PatchC()
    {
    }
}

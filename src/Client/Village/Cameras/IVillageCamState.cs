namespace ZOLT;

/// <summary>Who holds the village's camera, and what requests lead to then.</summary>
public interface IVillageCamState<in T>
{
    void Focus(T target);

    void Release();

    void Free();

    string GetStateName();
}

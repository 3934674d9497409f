namespace ZOLT;

/// <summary>A state of the village's camera: it decides what a request leads to.</summary>
public interface IVillageCamState<in T>
{
    void Focus(T target);

    void Release();

    void Free();

    string GetStateName();
}

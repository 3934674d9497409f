using System.Numerics;

namespace ZOLT;

/// <summary>Moves the village's camera; one of them is at work at a time.</summary>
public interface IVillageCameraController
{
    const string Free = "VILLAGE_FREE_CONTROL";
    const string Focus = "VILLAGE_FOCUS_CONTROL";

    /// <summary><see cref="Free"/> or <see cref="Focus"/>.</summary>
    string GetControllerName();

    void MoveTo<T>(T target);

    /// <summary>Leaves what is in focus.</summary>
    void Release();

    void SetEnabled(bool flag);

    void OnDoubleTap(Vector2 pos);
}

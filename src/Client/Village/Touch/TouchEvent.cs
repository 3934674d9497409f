namespace ZOLT;

/// <summary>Answers a touch on something in the scene.</summary>
public delegate void TouchEvent(TouchEventData data);

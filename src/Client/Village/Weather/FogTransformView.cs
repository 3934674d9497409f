using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Keeps the murk of the deep below the terraces that the player can reach. When one opens, it sinks.</summary>
public sealed class FogTransformView : View
{
    private const float SinkSeconds = 0.8f;

    private Vector3? wanted;
    private Vector3 speed;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is Vector3 place)
        {
            place.X = Transform.LocalPosition.X;
            Transform.LocalPosition = wanted is null ? place : Transform.LocalPosition;
            wanted = place;
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.UPDATE_FOG_POSITION);
        base.OnCreated();
    }

    protected override void OnUpdate()
    {
        if (wanted is { } place && place != Transform.LocalPosition)
        {
            Transform.LocalPosition = SmoothDamp.Step(Transform.LocalPosition, place, ref speed, SinkSeconds, Engine.Time.FrameTime);
        }
    }
}

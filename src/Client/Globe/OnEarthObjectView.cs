using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Something that stands on a globe. It knows its longitude and latitude as seen now, and faces away from the globe.</summary>
public sealed class OnEarthObjectView : View
{
    private static readonly Vector3 Front = new(0, 0, 5);

    private bool isRegistered;
    private Vector3 upward;

    /// <summary>The middle of the globe in the world.</summary>
    public Vector3 earthposition { get; set; } = new(0, 2.64f, 0);

    /// <summary>Whether the object turns away from the globe in every frame.</summary>
    public bool ControlRotation { get; set; } = true;

    /// <summary>Longitude and latitude in degrees from 0 to 360; they change as the globe turns. See <see cref="UpdateGPS"/>.</summary>
    public Vector2 GPS { get; private set; }

    /// <summary>Tells the scene of this object, once.</summary>
    public void Register()
    {
        if (isRegistered)
        {
            return;
        }

        isRegistered = true;
        UpdateGPS();
        facade.SendMessageCommand(NotiConst.ARENA_REGISTER_EARTH_OBJECT, this);
    }

    public void UpdateGPS()
    {
        Vector3 way = Transform.Position - earthposition;
        float longitude = Angles.FromRotation(Angles.FromTo(way with { Y = 0 }, Front)).Y;
        float latitude = Angles.FromRotation(Angles.FromTo(way with { X = 0 }, Front)).X;
        GPS = new Vector2(longitude, Angles.Wrap(-latitude));
    }

    public override void ManageLateUpdate()
    {
        if (ControlRotation && Transform.Position != earthposition)
        {
            Transform.Rotation = Angles.LookRotation(Transform.Position - earthposition, upward);
        }
    }

    protected override void OnStart()
    {
        RegisterLateUpdateScript();
        upward = Engine.Part<DrawingWorld>().Cameras.FirstOrDefault(static camera => camera.SceneObject.Tag == "MainCamera")?.Transform.Up ?? Vector3.UnitY;
        Register();
    }
}

using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Something that stands on a globe. It knows its longitude and latitude, and faces away from the globe.</summary>
public sealed class OnEarthObjectView : View
{
    private static readonly Vector3 Front = new(0, 0, 5);

    private bool isRegistered;
    private Vector3 upward;

    /// <summary>The middle of the globe in the world.</summary>
    public Vector3 earthposition { get; set; } = new(0, 2.64f, 0);

    /// <summary>Whether the object turns away from the globe in every frame.</summary>
    public bool ControlRotation { get; set; } = true;

    /// <summary>Longitude and latitude in degrees from 0 to 360, as the globe stood when they were measured. See <see cref="UpdateGPS"/>.</summary>
    public Vector2 GPS { get; private set; }

    /// <summary>Longitude from 0 to 360 and latitude from -90 to 90 of a place, given from the globe's middle; 0, 0 faces the viewer.</summary>
    public static Vector2 GetGPSFromEarthObject(Vector3 objectPosition)
    {
        Vector3 place = objectPosition with { Z = -objectPosition.Z };
        float aside = GetAngleFromPoints(Vector3.Zero, place with { X = 0 }, place);
        float up = GetAngleFromPoints(Vector3.Zero, place with { Y = 0 }, place);
        float longitude = (place.X, place.Z) switch
        {
            ( > 0, < 0) => 180 - aside,
            ( < 0, < 0) => 180 + aside,
            ( < 0, > 0) => 360 - aside,
            _ => aside,
        };
        return new Vector2(longitude, place.Y < 0 ? -up : up);
    }

    /// <summary>Degrees at B between the ways to A and to C. A way without a length stands square to any other.</summary>
    public static float GetAngleFromPoints(Vector3 B, Vector3 A, Vector3 C) => A == B || C == B
        ? 90
        : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(A - B), Vector3.Normalize(C - B)), -1, 1)));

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
        upward = Engine.Part<GlobeViewer>().Camera?.Transform.Up ?? Vector3.UnitY;
        Register();
    }
}

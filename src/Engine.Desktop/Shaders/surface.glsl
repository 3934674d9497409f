// What vertex shaders work out for scenery.frag. Its triangles are small, so that fog may be mixed between their corners.

// Leaning the plane keeps the painted grain unstretched on walls and on floors.
vec2 grainPlane(vec3 place)
{
    return vec2(place.x, place.y + place.z * 0.8) * patternScale;
}

// Surfaces other than plain ones have negative numbers, see SurfaceKind.
float fogOnSurface(vec3 place, float glowOrKind)
{
    return fogAt(place, 0.6 + 0.4 * step(0.5, -glowOrKind));
}

// Rounded boxes that cut what is drawn, while CUT is on. Places are pixels from the lower left.
#ifdef CUT
uniform vec4 outerBox;   // centre, half size
uniform vec4 outerEdge;  // radius, width of the edge, 1 to cut a hole, 1 while it holds
uniform vec4 innerBox;
uniform vec4 innerEdge;
#endif

float box(vec2 p, vec2 half_, float radius)
{
    vec2 d = abs(p) - half_ + radius;
    return min(max(d.x, d.y), 0.0) + length(max(d, 0.0)) - radius;
}

float cover(float distance_)
{
    return clamp(0.5 - distance_, 0.0, 1.0);
}

#ifdef CUT
float through(vec4 place, vec4 edge)
{
    // Wide edges fade within the box, not across its border.
    float away = box(gl_FragCoord.xy - place.xy, place.zw, edge.x) + (edge.y - 1.0) * 0.5;
    float inside = clamp(0.5 - away / edge.y, 0.0, 1.0);
    return edge.z > 0.5 ? 1.0 - inside : inside;
}

float shown()
{
    float share = 1.0;
    if (outerEdge.w > 0.5)
    {
        share = through(outerBox, outerEdge);
        if (innerEdge.w > 0.5)
        {
            share *= through(innerBox, innerEdge);
        }
    }

    return share;
}
#else
float shown()
{
    return 1.0;
}
#endif

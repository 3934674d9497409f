// Takes the glare and the motley out of a picture that stands behind another one, and lets its foot sink into the deep.
in vec2 uv;

uniform sampler2D scene;
uniform float ceiling;
uniform vec4 wash; // the water's colour, and how much all others lean to it
uniform vec3 deep;
uniform vec2 foot; // heights between which the picture rises out of the deep

out vec4 color;

const vec3 brightness = vec3(0.3, 0.59, 0.11);

void main()
{
    vec3 light = texture(scene, uv).rgb;
    light *= light;
    vec3 water = wash.rgb * wash.rgb;
    light = mix(light, water * (dot(light, brightness) / max(dot(water, brightness), 0.001)), wash.a);
    light /= 1.0 + max(light.r, max(light.g, light.b)) / ceiling;
    color = vec4(mix(deep, sqrt(light), smoothstep(foot.x, foot.y, uv.y)), 0.0);
}

// The light round a circle of the board. It breathes while there is something to do.
uniform float _GlowAmount;
uniform vec4 _GlowColor;

vec4 paint()
{
    vec4 light = texture(tex, uv) * _GlowAmount * (0.74 + 0.26 * sin(time * 4.5));
    return vec4(_GlowColor.rgb * light.a, light.a * 0.45) * color.a;
}

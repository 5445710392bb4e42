// Darkness with a hole in it: the hole's picture lets the screen through where it is green, and shines where it is red.
uniform sampler2D _HallTex;
uniform vec4 _HallTex_ST;
uniform float _UScale, _VScale;

vec4 paint()
{
    vec2 at = (vec2(uv.x, 1.0 - uv.y) * _HallTex_ST.xy + _HallTex_ST.zw - 0.5) * vec2(_UScale, _VScale) + 0.5;
    vec2 within = step(vec2(0.0), at) * step(at, vec2(1.0));
    vec4 hole = texture(_HallTex, at) * within.x * within.y;
    float light = hole.r * (0.8 + 0.2 * sin(time * 4.0)) * color.a;
    return color * (1.0 - hole.g) * (1.0 - light) + vec4(1.0, 0.82, 0.42, 0.6) * light;
}

// A damage track: the picture's upper half shows all slots empty, its lower half full; each slot is taken from one of them.
// _Offset grows towards the limit and makes the full ones glow.
uniform float _Count, _Offset;
uniform vec4 _Alpha;

vec4 paint()
{
    vec2 size = vec2(textureSize(tex, 0));
    float slot = floor(uv.x * size.x / (size.y * 0.5));
    float full = step(slot + 0.5, _Count);
    vec4 part = textureGrad(tex, vec2(uv.x, (uv.y + full) * 0.5), dFdx(uv) * vec2(1.0, 0.5), dFdy(uv) * vec2(1.0, 0.5));
    part.rgb *= 1.0 + 0.12 * full * _Offset;
    return part * _Alpha.a * color;
}

// A side's lights: each damage puts one out, the last one decides the fight. The picture's upper half shows all slots dark, its lower half lit;
// each slot is taken from one of them. _Offset grows towards the limit and makes the last lights glow.
uniform float _Count, _Offset;
uniform vec4 _Alpha;

vec4 paint()
{
    vec2 size = vec2(textureSize(tex, 0));
    float slot = floor(uv.x * size.x / (size.y * 0.5));
    float lit = step(_Count, slot + 0.5);
    vec4 part = textureGrad(tex, vec2(uv.x, (uv.y + lit) * 0.5), dFdx(uv) * vec2(1.0, 0.5), dFdy(uv) * vec2(1.0, 0.5));
    part.rgb *= 1.0 + 0.12 * lit * _Offset;
    return part * _Alpha.a * color;
}

// Gauges: the picture's left part, up to _FillAmount.
uniform float _FillAmount;

vec4 paint()
{
    return texture(tex, uv) * color * clamp((_FillAmount - uv.x) / max(fwidth(uv.x), 1e-5), 0.0, 1.0);
}

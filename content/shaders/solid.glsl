// Cut card: a pale line, one pixel wide, runs along each side of a face.
vec4 paint()
{
    vec2 away = min(uv, 1.0 - uv) / max(fwidth(uv), 1e-6);
    float cut = clamp(1.35 - min(away.x, away.y), 0.0, 1.0);
    float lit = max(color.r, max(color.g, color.b));
    return vec4(mix(color.rgb, vec3(1.0, 0.95, 0.86) * color.a, cut * (0.08 + 0.26 * lit)), color.a);
}

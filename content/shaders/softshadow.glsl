// Where a thing stands it is a little darker, without an edge.
vec4 paint()
{
    vec2 out2 = abs(uv - 0.5) * 2.0;
    float deep = (1.0 - smoothstep(0.42, 1.0, out2.x)) * (1.0 - smoothstep(0.42, 1.0, out2.y));
    return vec4(0.08, 0.02, 0.14, 1.0) * deep * 0.46 * color.a;
}

// Takes the colour out of a picture, as far as _Ratio says.
uniform float _Ratio;

vec4 paint()
{
    vec4 c = texture(tex, uv) * color;
    return vec4(mix(c.rgb, vec3(dot(c.rgb, vec3(0.30, 0.59, 0.11))), _Ratio), c.a);
}

// A ring that runs outwards from the middle since _Since and fades on its way.
uniform float _Since, _Speed;

vec4 paint()
{
    float far = length(uv - 0.5) * 2.0;
    float front = clamp((time - _Since) * _Speed, 0.0, 1.0);
    float ring = 1.0 - smoothstep(0.0, 0.16, abs(far - front * 0.84));
    return color * ring * (1.0 - front);
}

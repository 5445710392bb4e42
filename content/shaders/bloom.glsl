// What is brighter than _Threshold.
uniform float _Threshold;

vec4 paint()
{
    vec4 c = texture(tex, uv);
    return vec4(max(c.rgb - _Threshold, 0.0) / max(1.0 - _Threshold, 0.01), 1.0);
}
---
// Blurred across.
uniform float _BlurPower;

vec4 paint()
{
    vec2 step = vec2(_BlurPower * 2.0 / textureSize(tex, 0).x, 0.0);
    return texture(tex, uv) * 0.2270 + (texture(tex, uv + step * 1.3846) + texture(tex, uv - step * 1.3846)) * 0.3162
        + (texture(tex, uv + step * 3.2308) + texture(tex, uv - step * 3.2308)) * 0.0703;
}
---
// Blurred up and down.
uniform float _BlurPower;

vec4 paint()
{
    vec2 step = vec2(0.0, _BlurPower * 2.0 / textureSize(tex, 0).y);
    return texture(tex, uv) * 0.2270 + (texture(tex, uv + step * 1.3846) + texture(tex, uv - step * 1.3846)) * 0.3162
        + (texture(tex, uv + step * 3.2308) + texture(tex, uv - step * 3.2308)) * 0.0703;
}
---
// The picture with its light laid over it.
uniform sampler2D _BloomTex;
uniform float _Saturation, _FinalBlend;

vec4 paint()
{
    vec4 c = texture(tex, uv);
    vec3 light = texture(_BloomTex, uv).rgb;
    light = mix(vec3(dot(light, vec3(0.30, 0.59, 0.11))), light, _Saturation) * _FinalBlend;
    return vec4(c.rgb + light * (1.0 - c.rgb), c.a);
}

// An opening that closes: dark parts of the mask are covered first. _Ratio 0 shows the scene, 1 covers it.
uniform sampler2D _MaskTex;
uniform float _Ratio;

vec4 paint()
{
    const float soft = 0.06;
    return color * clamp((_Ratio * (1.0 + soft) - texture(_MaskTex, uv).r) / soft, 0.0, 1.0);
}

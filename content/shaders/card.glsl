// A card: the picture, over it the frame and the two icons, cut to shape, toned.
// Sizes are those of the picture, 504 by 657; the icons are a sheet of 6 by 2 cells.
uniform sampler2D _RareTex, _MaskTex, _IconTex;
uniform float _Grade, _RIcon, _ToneRatio, ENABLE_DRAW_ICON, ENABLE_GLINT, _Shine;
uniform vec4 _ToneColor;

const vec2 size = vec2(504.0, 657.0);
const float cell = 128.0;
const vec2 sheet = vec2(6.0, 2.0);

vec4 over(vec4 below, vec4 above) { return above + below * (1.0 - above.a); }

// Most of a card lies outside its icons: nothing is looked up there.
vec4 icon(float left, vec2 which, vec2 across, vec2 down)
{
    vec2 at = (uv * size - vec2(left, -1.0)) / cell;
    if (any(lessThan(at, vec2(0.0))) || any(greaterThan(at, vec2(1.0)))) return vec4(0.0);
    return textureGrad(_IconTex, (which + clamp(at, 0.02, 0.98)) / sheet, across, down);
}

// Foil: light bands in all colours, bright where the picture is.
vec3 foil(vec3 picture)
{
    float band = uv.x * 2.1 + uv.y * 3.4 + 0.14 * sin(uv.y * 19.0 + uv.x * 7.0);
    vec3 rainbow = 0.5 + 0.5 * cos(6.2832 * (band + vec3(0.0, 0.33, 0.67)));
    float light = max(picture.r, max(picture.g, picture.b));
    return picture + mix(vec3(1.0, 0.94, 0.80), rainbow, 0.45) * (0.05 + 0.20 * light) * pow(0.5 + 0.5 * sin(band * 6.2832), 3.0);
}

vec4 paint()
{
    vec4 card = texture(tex, uv);
    if (ENABLE_GLINT + _Shine > 0.5) card.rgb = foil(card.rgb);
    card = over(card, texture(_RareTex, uv));
    if (ENABLE_DRAW_ICON > 0.5)
    {
        vec2 across = dFdx(uv) * size / cell / sheet, down = dFdy(uv) * size / cell / sheet;
        card = over(card, icon(-1.0, vec2(_Grade - 1.0, 0.0), across, down));
        card = over(card, icon(size.x + 1.0 - cell, vec2(_RIcon, 1.0), across, down));
    }

    vec3 toned = dot(card.rgb, vec3(0.30, 0.59, 0.11)) * _ToneColor.rgb;
    card.rgb = mix(card.rgb, toned, _ToneRatio);
    return card * texture(_MaskTex, uv).a * color;
}

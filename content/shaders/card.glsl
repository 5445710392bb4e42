// A card: the picture, over it the frame and the two icons, cut to shape, toned.
// Sizes are those of the picture, 504 by 657; the icons are a sheet of 6 by 2 cells.
uniform sampler2D _RareTex, _MaskTex, _IconTex;
uniform float _Grade, _RIcon, _ToneRatio;
uniform vec4 _ToneColor;

const vec2 size = vec2(504.0, 657.0);
const float cell = 128.0;
const vec2 sheet = vec2(6.0, 2.0);

vec4 over(vec4 below, vec4 above) { return above + below * (1.0 - above.a); }

// One look-up for both: the grade stands in the corner, the trigger below it. So they show where cards overlap.
vec4 icon()
{
    bool upper = uv.y * size.y < cell - 6.0;
    vec2 which = upper ? vec2(_Grade - 1.0, 0.0) : vec2(_RIcon, 1.0);
    vec2 at = (uv * size - vec2(-1.0, upper ? -1.0 : cell - 6.0)) / cell;
    vec2 inside = step(abs(at - 0.5), vec2(0.5)), part = size / cell / sheet;
    return inside.x * inside.y * textureGrad(_IconTex, (which + clamp(at, 0.02, 0.98)) / sheet, dFdx(uv) * part, dFdy(uv) * part);
}

// Foil: light bands in all colours, bright where the picture is. A special print is known by it from afar.
#ifdef ENABLE_GLINT
const vec2 glow = vec2(0.16, 0.34);
const float colours = 0.85;
#else
const vec2 glow = vec2(0.05, 0.20);
const float colours = 0.45;
#endif

vec3 foil(vec3 picture)
{
    float band = uv.x * 2.1 + uv.y * 3.4 + 0.14 * sin(uv.y * 19.0 + uv.x * 7.0);
    vec3 rainbow = 0.5 + 0.5 * cos(6.2832 * (band + vec3(0.0, 0.33, 0.67)));
    float light = max(picture.r, max(picture.g, picture.b));
    return picture + mix(vec3(1.0, 0.94, 0.80), rainbow, colours) * (glow.x + glow.y * light) * pow(0.5 + 0.5 * sin(band * 6.2832), 3.0);
}

vec4 paint()
{
    vec4 card = texture(tex, uv);
#if defined(ENABLE_GLINT) || defined(SHINE)
    card.rgb = foil(card.rgb);
#endif
    card = over(card, texture(_RareTex, uv));
#ifdef ENABLE_DRAW_ICON
    card = over(card, icon());
#endif

    vec3 toned = dot(card.rgb, vec3(0.30, 0.59, 0.11)) * _ToneColor.rgb;
    card.rgb = mix(card.rgb, toned, _ToneRatio);
    return card * texture(_MaskTex, uv).a * color;
}

// A card: the picture, over it the frame and the two icons, cut to shape, toned.
// Sizes are those of the picture, 504 by 657; the icons are a sheet of 6 by 2 cells.
uniform sampler2D _RareTex, _MaskTex, _IconTex;
uniform float _Grade, _RIcon, _ToneRatio, _Dent;
uniform vec4 _ToneColor;
// How far it leans to the right and upwards, and how bright the light is that runs to the finger.
uniform vec4 _Tilt;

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
    float band = uv.x * 2.1 + uv.y * 3.4 + _Tilt.x * 0.6 - _Tilt.y * 0.8 + 0.14 * sin(uv.y * 19.0 + uv.x * 7.0);
    vec3 rainbow = 0.5 + 0.5 * cos(6.2832 * (band + vec3(0.0, 0.33, 0.67)));
    float light = max(picture.r, max(picture.g, picture.b));
    return picture + mix(vec3(1.0, 0.94, 0.80), rainbow, colours) * (glow.x + glow.y * light) * pow(max(0.5 + 0.5 * sin(band * 6.2832), 0.0), 3.0);
}

// Paper that was hit: the picture is drawn into the dent, and sharp folds run through it, each bright on one side.
vec2 from_dent() { return (uv - vec2(0.5, 0.46)) * size / size.x; }

float fold(vec2 p, float turn, float past)
{
    float far = dot(p, vec2(cos(turn), sin(turn))) - past;
    return clamp(far * 160.0, -1.0, 1.0) * exp(-abs(far) * 7.0);
}

float folds(vec2 p)
{
    return fold(p, 0.35, 0.03) + fold(p, 1.25, -0.05) + fold(p, 2.05, 0.06) + fold(p, 2.75, -0.02)
        + 0.7 * fold(p, 0.85, -0.19) + 0.7 * fold(p, 2.4, 0.22) + 0.6 * fold(p, 1.65, 0.27);
}

vec4 paint()
{
    vec2 hit = from_dent();
    float dent = _Dent * (1.0 - smoothstep(0.1, 0.85, length(hit)));
    vec4 card = texture(tex, uv + hit * dent * 0.25);
#if defined(ENABLE_GLINT) || defined(SHINE)
    card.rgb = foil(card.rgb);
#endif
    card = over(card, texture(_RareTex, uv));
    vec2 lit = uv - 0.5 - _Tilt.xy * vec2(0.5, -0.5);
    card.rgb += card.a * _Tilt.z * vec3(0.24, 0.21, 0.14) * (1.0 - smoothstep(0.0, 0.75, length(lit * vec2(1.0, 1.3))));
#ifdef ENABLE_DRAW_ICON
    card = over(card, icon());
#endif

    if (dent > 0.0) card.rgb *= 1.0 + dent * (0.24 * folds(hit) - 0.08);

    vec3 toned = dot(card.rgb, vec3(0.30, 0.59, 0.11)) * _ToneColor.rgb;
    card.rgb = mix(card.rgb, toned, _ToneRatio);
    return card * texture(_MaskTex, uv).a * color;
}

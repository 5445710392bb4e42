// Floors and walls: a sheet of pattern under the room's light.
uniform sampler2D _Sheet;

vec4 paint()
{
    return texture(_Sheet, uv) * color;
}

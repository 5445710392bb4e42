// The picture's shape in one colour.
vec4 paint() { return texture(tex, uv).a * color; }

// A row of arrows that creep from left to right. Arrows near an end are hidden as a whole.
uniform vec4 _UV_Tile_Arrow = vec4(1.0, 1.0, 0.0, 0.0); // x: how many arrows fit
uniform float _Creep;                                   // how far they have moved, from 0 to 1
uniform vec2 _Gaps;                                     // how many are hidden at each end

#picture
vec4 paint(vec4 texel, vec4 tint, vec2 place)
{
    float count = _UV_Tile_Arrow.x;
    float along = place.x * count - _Creep;
    float center = floor(along) + 0.5 + _Creep;
    float shown = smoothstep(_Gaps.x, _Gaps.x + 0.6, center) * smoothstep(_Gaps.y, _Gaps.y + 0.6, count - center);

    // In the arrow's own units: 30 wide and high, pointing right.
    float x = fract(along) * 30.0;
    float y = (place.y - 0.5) * 30.0;
    float side = abs(y);
    float outside = max(max(((13.0 - x) * 11.0 - side * 9.0) / 14.2, (x - 26.0 + side) / 1.414), side - 11.0);
    float soft = max(fwidth(y), 0.1) * 0.7;
    float ink = 1.0 - smoothstep(2.5 - soft, 2.5 + soft, outside);
    float fill = 1.0 - smoothstep(-soft, soft, outside);
    vec3 color = y > 0.0 ? vec3(1.0, 0.878, 0.475) : vec3(0.969, 0.647, 0.18);
    return vec4(mix(vec3(0.165, 0.086, 0.125), color, fill), 1.0) * (ink * shown * texel.a) * tint;
}
